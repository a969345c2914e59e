/*
 * Loads one batch of related goods, splits it into pages for a carousel and draws a row of marks
 * that follows the page shown. The same array of pages feeds carousel and marks, so their numbers
 * agree.
 */
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { createStyle } from '@/components/theme';
import { GridProductList } from '@/domain/cards/MoreCombosModal';
import { getBrowseSearch } from '@/domain/goods/api';
import { useRecord } from '@/kernel/useRecord';
import { Card } from './Section';

/**
 * With the 18 goods requested at most, this makes up to three pages.
 */
const ON_PAGE = 6;

/** Goods that buyers of these goods have also looked at; nothing if there are none. */
export function RecommendedItems({ itemId }: { itemId: number }) {
  const found = useRecord(() => getBrowseSearch({ itemIds: itemId, pageNo: 1, pageSize: 18 }), []);
  const { width } = useWindowDimensions();
  const [shown, setShown] = useState(0);
  // The defaults also cover the time before the search has answered, so the card appears only once
  // goods are there.
  const { data = [], total = 0 } = found.value ?? {};
  if (!data.length) return null;
  // Rounding up keeps an incomplete last page: 14 goods give pages of 6, 6 and 2.
  const pages = Array.from({ length: Math.ceil(data.length / ON_PAGE) }, (_, page) =>
    data.slice(page * ON_PAGE, (page + 1) * ON_PAGE),
  );
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        平台精选
      </Text>
      <ControlCarousel height={total > 3 ? 440 : 220} afterChange={setShown}>
        {pages.map((items) => (
          <GridProductList key={items[0]?.id} items={items} width={width - 24} />
        ))}
      </ControlCarousel>
      <View style={styles.marks}>
        {pages.map((items, page) => (
          <View key={items[0]?.id} style={[styles.mark, page === shown && styles.shown]} />
        ))}
      </View>
    </Card>
  );
}

/**
 * The current page is marked by width as well as colour, 20 against 3 for the others.
 */
const styles = createStyle({
  title: { padding: 12, fontSize: 16, fontWeight: '500', color: '#121212' },
  marks: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
  },
  mark: { width: 3, height: 3, borderRadius: 1.5, backgroundColor: '$line' },
  shown: { width: 20, backgroundColor: '$inkOff' },
});
