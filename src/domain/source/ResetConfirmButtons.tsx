/*
 * Draws two buttons of equal width and passes their presses on; the choice itself is kept by the
 * parent.
 */
import { View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';

/**
 * `onCancel` belongs to the reset button: it is meant for emptying the choice, and the parent
 * decides whether the panel stays open.
 */
type Props = { onCancel: () => void; onSubmit: () => void };

/** The buttons below a choice of filters: to reset it, or to confirm it. */
export const ResetConfirmButtons = ({ onCancel, onSubmit }: Props) => (
  <View style={styles.row}>
    <KitButton style={styles.button} textStyle={styles.resetText} onPress={onCancel}>
      重置
    </KitButton>
    <KitButton type="primary" style={styles.button} textStyle={styles.text} onPress={onSubmit}>
      确定
    </KitButton>
  </View>
);

const styles = createStyle({
  row: { flexDirection: 'row', columnGap: 12, padding: 12 },
  button: { flex: 1, height: 36, borderRadius: 18 },
  text: { fontSize: 14 },
  resetText: { fontSize: 14, color: '$gray' },
});
