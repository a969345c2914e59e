/*
 * Shows a small mark, a dot or a pill with a short text, either by itself or on the upper right
 * corner of what it wraps. The dot wins when both are given. With children the mark is positioned
 * absolutely, so it takes no room and doesn't move them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';

export type BadgeProps = {
  /** A dot in place of a number. */
  dot?: boolean;
  /** A number, "99+" above 99; nothing shows for 0. */
  text?: number | string;
  style?: StyleProp<ViewStyle>;
  /** What the badge sits on, at its upper right; alone it stands in the line. */
  children?: ReactNode;
};

export function Badge({ dot = false, text, style, children }: BadgeProps) {
  // Only a number is capped: 100 becomes 99+, while the string 100 stays as it is. The number 0
  // and an empty string are falsy and draw no pill, but the string 0 does.
  const label = typeof text === 'number' && text > 99 ? '99+' : text;
  const mark = dot ? (
    <View
      role="img"
      accessibilityLabel="有新消息"
      style={[styles.dot, children ? styles.onCorner : null]}
    />
  ) : label ? (
    <View style={[styles.pill, children ? styles.pillOnCorner : null]}>
      <Text style={styles.text}>{label}</Text>
    </View>
  ) : null;
  return (
    <View style={[styles.holder, style]}>
      {children}
      {mark}
    </View>
  );
}

const styles = createStyle({
  holder: { alignSelf: 'flex-start' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '$primaryColor' },
  onCorner: { position: 'absolute', top: -4, right: -4 },
  pill: {
    minWidth: 16,
    height: 16,
    borderRadius: 8,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  pillOnCorner: { position: 'absolute', top: -8, right: -10 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '500', color: '$white' },
});
