/*
 * Draws a coloured bar with a centred title. The radius of 22.5 is half the height of 45, which
 * makes the ends round. The press handler checks `enabled` before it passes the event on.
 */
import {
  type GestureResponderEvent,
  type StyleProp,
  Text,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  title?: string;
  onPress?: (event: GestureResponderEvent) => unknown;
  enabled?: boolean;
  /**
   * Laid last, so it can replace even the disabled opacity; a greater height needs a greater
   * radius to keep round ends.
   */
  style?: StyleProp<ViewStyle>;
};

/** The one button that a form ends with. */
export function PrimaryButton({ title, onPress, enabled = true, style }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-disabled={!enabled}
      activeOpacity={0.7}
      onPress={(event) => enabled && onPress?.(event)}
      style={[styles.bar, !enabled && styles.disabled, style]}
    >
      <Text style={styles.title}>{title}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  bar: {
    height: 45,
    borderRadius: 22.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  disabled: { opacity: 0.4 },
  title: { fontSize: 16, fontWeight: '600', color: '$white' },
});
