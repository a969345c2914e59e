/*
 * Spreads buttons, each a text with an icon, across a white bar. They share one `onPress` without
 * an argument, and the bar keeps no state, so it shows no tool as active.
 */
import { Pressable, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';

/**
 * `name` is the React key too, so it has to be unique in the bar.
 */
export type Tool = { name: string; icon: string };

type Props = {
  tools: readonly Tool[];
  onPress: () => unknown;
};

/** The buttons that sort and filter a list. */
export const ToolBar = ({ tools, onPress }: Props) => (
  <View style={styles.bar}>
    {tools.map(({ name, icon }) => (
      <Pressable
        key={name}
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.tool, pressed && styles.pressed]}
      >
        <Text style={styles.name}>{name}</Text>
        <SvgIcon icon={icon} />
      </Pressable>
    ))}
  </View>
);

/**
 * The tools stretch to the bar's height, so a tap above or below the text counts as well.
 */
const styles = createStyle({
  bar: {
    height: 44,
    paddingHorizontal: 14,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderColor: '$colorBorder',
    backgroundColor: '$white',
  },
  tool: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { fontSize: 14, color: '$ink' },
  pressed: { opacity: 0.6 },
});
