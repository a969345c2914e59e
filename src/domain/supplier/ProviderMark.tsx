/*
 * Turns a cooperation status into a small bordered label, whose text and border share one colour
 * from a table.
 */
import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { ServiceProviderStatus } from './supplierApi';

const { settling, covered, pending } = ServiceProviderStatus;
const marks: Record<number, { text: string; color: string } | undefined> = {
  [settling]: { text: '入驻中', color: '#FF7D00' },
  [covered]: { text: '已覆盖', color: '#00B42A' },
  [pending]: { text: '待处理', color: '#F53F3F' },
};

/** The state of the supplier's cooperation with a provider, to stand before the provider's name. */
export function ProviderMark({ status }: { status: number | null | undefined }) {
  // `??` keeps status 0, which is a real key. Null becomes NaN, which matches no key, so it gets
  // the default text in the style's own grey, as does status 2, which the table leaves out.
  const { text = '待处理', color } = marks[status ?? Number.NaN] ?? {};
  return <Text style={[styles.mark, color && { color, borderColor: color }]}>{text}</Text>;
}

const styles = createStyle({
  mark: {
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '$line',
    fontSize: 12,
    lineHeight: 18,
    color: '$inkSoft',
  },
});
