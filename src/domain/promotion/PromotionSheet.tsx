/*
 * Lays out a sheet with a titled header over a scrolling list, and limits its height by that of
 * the window. Hiding is left to the owner, who is told through onHide.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';

type HeaderProps = { title: string; onHide: () => void };

/**
 * The close button is placed absolutely, so it takes no room and the title stays centred.
 */
export const PromotionSheetHeader = ({ title, onHide }: HeaderProps) => (
  <View style={styles.header}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="关闭"
      hitSlop={12}
      onPress={onHide}
      style={styles.close}
    >
      <Icon type="close" size="xs" color={themes.$lightGray} />
    </Pressable>
  </View>
);

/** What a sheet with a list of coupons or promotions shows. */
export function PromotionSheet({ title, onHide, children }: HeaderProps & { children: ReactNode }) {
  // Comes from a hook, so the limits follow a rotation. In a window 800 high the sheet may reach
  // 550 and the list 500, which with the header of 48 stays within the sheet. A short list does
  // not grow, so the sheet is then lower.
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, { maxHeight: height - 250 }]}>
      <PromotionSheetHeader title={title} onHide={onHide} />
      <ScrollView
        bounces={false}
        style={{ flexGrow: 0, flexShrink: 1, maxHeight: height - 300 }}
        contentContainerStyle={styles.list}
      >
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * The bottom inset belongs to the list's content, so the last entry can be scrolled clear of the
 * screen's edge.
 */
const styles = createStyle({
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#F7F7F7',
  },
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, color: '$darkGray' },
  close: { position: 'absolute', right: 12 },
  list: { paddingHorizontal: 12, paddingBottom: 16 + SafeBottomInset },
});
