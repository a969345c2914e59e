/*
 * Turns a certification status into a short text with matching colours and draws it as a small
 * label.
 */
import { Text } from 'react-native';
import { createStyle } from '@/components/theme';

const STATUS = {
  '1': { text: '认证成功', color: '#26BD85', backgroundColor: '#EFFCF8' },
  '2': { text: '认证失败', color: '#F51E1D', backgroundColor: '#FFF2F3' },
} as const;
const REVIEWED = { text: '认证中', color: '#FC8D0C', backgroundColor: '#FFF2E2' };

/** The state of a shop's certification. */
export function CertificationBadge({ status }: { status: string | undefined }) {
  // A status without an entry, such as '0' or undefined, gets `REVIEWED`. What remains after
  // `text` is used directly as a style.
  const { text, ...colours } = STATUS[status as keyof typeof STATUS] ?? REVIEWED;
  return <Text style={[styles.badge, colours]}>{text}</Text>;
}

const styles = createStyle({
  badge: { paddingHorizontal: 8, fontSize: 12, lineHeight: 22, borderRadius: 4 },
});
