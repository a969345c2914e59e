/*
 * Draws one choice of a wheel as a pressable radio button that keeps no state: the parent says
 * whether it is selected and handles the press.
 */
import { Pressable, type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '../theme';

interface WheelRowProps {
  label: string;
  selected: boolean;
  /**
   * Has to equal the row height that the wheel scrolls by, or rows and scroll offsets drift apart.
   */
  height: number;
  style?: StyleProp<TextStyle>;
  isSmall?: boolean;
  onPress: () => void;
}

export function WheelRow({ label, selected, height, style, isSmall, onPress }: WheelRowProps) {
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.row, { height }]}
    >
      <Text numberOfLines={2} style={[styles.text, style, isSmall && styles.small]}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = createStyle({
  row: { justifyContent: 'center', paddingHorizontal: 2 },
  small: { fontSize: 12, lineHeight: 14 },
  text: { fontSize: 17, lineHeight: 18, color: '$darkGray', textAlign: 'center' },
});
