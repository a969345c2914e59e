/*
 * Shows a partnership status as a bordered word, with the text and the one colour for both word
 * and border taken from `statusOf`.
 */
import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { statusOf } from '../lib/partnerships';

export function PartnershipMark({ status }: { status: number | undefined }) {
  const { text, color } = statusOf(status);
  return <Text style={[styles.mark, { color, borderColor: color }]}>{text}</Text>;
}

const styles = createStyle({
  mark: { paddingHorizontal: 6, borderWidth: 1, borderRadius: 4, fontSize: 12, lineHeight: 18 },
});
