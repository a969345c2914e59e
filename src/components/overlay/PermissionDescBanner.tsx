import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStyle } from '@/components/theme';
import { openLayer } from './layers';

export interface PermissionDesc {
  title: string;
  content: string;
  title2?: string;
  content2?: string;
}

/** Says at the top of the screen what a permission is needed for, while the system asks for it. */
export function PermissionDescBanner({ title, content, title2, content2 }: PermissionDesc) {
  const { top } = useSafeAreaInsets();
  return (
    <View accessibilityRole="alert" style={[styles.card, { top: top + 8 }]}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.content}>{content}</Text>
      {title2 ? <Text style={[styles.title, styles.second]}>{title2}</Text> : null}
      {content2 ? <Text style={styles.content}>{content2}</Text> : null}
    </View>
  );
}

/** Shows the banner above everything; the returned function hides it. */
export const showPermissionDesc = (desc: PermissionDesc): (() => void) =>
  openLayer('toast', <PermissionDescBanner {...desc} />).close;

const styles = createStyle({
  card: {
    position: 'absolute',
    left: 12,
    right: 12,
    minHeight: 88,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
    // The shadow sets it off from white pages.
    boxShadow: '0 2px 12px rgba(0,0,0,0.16)',
    pointerEvents: 'none',
  },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: '$colorText' },
  content: { marginTop: 4, fontSize: 14, lineHeight: 20, color: '$gray' },
  second: { marginTop: 12 },
});
