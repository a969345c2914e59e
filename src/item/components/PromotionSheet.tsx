/*
 * Puts a titled head above a scrolling list and limits the height of both, so that part of the
 * page stays visible above the sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';

type Props = { title: string; onHide: () => void; children: ReactNode };

/** The frame of a sheet with a list of coupons or promotions. */
export function PromotionSheet({ title, onHide, children }: Props) {
  // For a height of 800 the sheet ends at 550 and the list at 500, which leaves 50 for the head.
  // With flexGrow 0, a short list keeps the sheet low.
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, { maxHeight: height - 250 }]}>
      <SheetHead title={title} onClose={onHide} />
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

const styles = createStyle({
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#F7F7F7',
  },
  list: { paddingHorizontal: 12, paddingBottom: 16 + SafeBottomInset },
});
