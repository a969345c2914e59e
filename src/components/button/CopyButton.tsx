/*
 * Draws a small outlined button that hands `text` to `copyAndTell` along with the success message.
 * The visible caption is fixed; `what` goes into the accessibility label alone, which lets screen
 * readers tell several such buttons apart.
 */
import { Pressable, Text } from 'react-native';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';

type Props = {
  text: string;
  /** What screen readers say is copied. */
  what?: string;
};

/** Copies a number that stands beside it. */
export const CopyButton = ({ text, what = '' }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`复制${what}`}
    hitSlop={8}
    style={styles.button}
    onPress={() => copyAndTell(text, '复制成功 !')}
  >
    <Text style={styles.text}>复制</Text>
  </Pressable>
);

const styles = createStyle({
  button: { paddingHorizontal: 8, borderWidth: 0.5, borderColor: '$inkOff', borderRadius: 10 },
  text: { fontSize: 12, lineHeight: 19, color: '$gray' },
});
