/*
 * Draws a text in a box whose border or fill follows `type`; styles from the caller stand last in
 * each array, so they win over the built-in ones.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';

export type TagProps = {
  type?: 'default' | 'primary';
  text?: string;
  styles?: { containerStyle?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };
};

/** A small red label, outlined or filled. */
export function Tag({ type = 'default', text, styles: custom }: TagProps) {
  const filled = type === 'primary';
  return (
    <View style={[styles.box, filled ? styles.filled : styles.outlined, custom?.containerStyle]}>
      <Text style={[styles.text, filled && styles.filledText, custom?.textStyle]}>{text}</Text>
    </View>
  );
}

/**
 * Both looks take the same room: outlined adds a border of 1 to a padding of 1 and a line height
 * of 12, which makes 2 at each side and 14 in height, just what filled sets directly.
 */
const styles = createStyle({
  box: { paddingHorizontal: 1, borderRadius: 2 },
  outlined: { borderWidth: 1, borderStyle: 'solid', borderColor: '$primaryColor' },
  filled: { paddingHorizontal: 2, backgroundColor: '$primaryColor' },
  text: { fontSize: 10, lineHeight: 12, textAlign: 'center', color: '$primaryColor' },
  filledText: { lineHeight: 14, color: '$white' },
});
