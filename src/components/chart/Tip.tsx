/*
 * Draws a small raised card with two lines of text, the first one fainter; where it stands is up
 * to the chart.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';

/** The note beside the touched place of a chart: its label and its value. */
export const Tip = ({
  title,
  text,
  style,
}: {
  title: string;
  text: string;
  /**
   * Comes after the card's own look, so a chart can place it or override parts of it.
   */
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.tip, style]}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = createStyle({
  tip: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '$white',
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.18)',
  },
  title: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
});
