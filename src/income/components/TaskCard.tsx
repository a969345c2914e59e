/*
 * Draws one task as a pressable row with its name, period and bonus. What a press opens is left to
 * the caller. The look is split in two: `taskStyles` is exported for tasks drawn elsewhere, and
 * the private `styles` adds what a pressable row needs.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import type { SalesmanTask } from '../api';
import { periodText } from '../lib/periodText';

/**
 * The result of `onPress` is ignored, so a handler that returns a promise or a navigation result
 * fits too.
 */
type Props = { task: SalesmanTask; onPress: () => unknown };

/** A task in a salesman's list. */
export const TaskCard = ({ task, onPress }: Props) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={task.taskName}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text style={styles.name}>{task.taskName}</Text>
      <Text style={styles.fact}>{`时间：${periodText(task)}`}</Text>
      <Text style={styles.fact}>
        奖励：<Text style={styles.bonus}>{`+ ${formatPrice(task.taskBonus)}`}</Text> 元
      </Text>
    </View>
    <Text style={styles.more}>详情</Text>
    <Icon type="ic-zorva-right" size={12} color={themes.$inkFaint} />
  </Pressable>
);

/**
 * A change here also reaches whatever else imports these styles.
 */
export const taskStyles = createStyle({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, marginRight: 12, rowGap: 6 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  fact: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  bonus: { fontWeight: '600', color: '$primaryColor' },
});

/**
 * With equal names the later spread would win, so a key added below can override a shared one for
 * this card alone.
 */
const styles = {
  ...taskStyles,
  ...createStyle({
    pressed: { opacity: 0.7 },
    more: { marginRight: 2, fontSize: 13, color: '$inkFaint' },
  }),
};
