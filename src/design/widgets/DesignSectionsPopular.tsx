/*
 * Shows goods as a wrapped grid of cards, spread over slides if there are too many for one page.
 * The goods are converted, cut into pages, and each page is drawn by the same function. A single
 * page stands alone, while several go into a carousel with a bar for each below it. The carousel
 * reports its position to the state, which widens the matching bar.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { createStyle } from '@/components/theme';
import { ProductCard } from '@/domain/cards/ProductCard';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import { chunkArray } from '@/kernel/utils';
import type { WidgetProps } from '../widget';
import { DesignSectionHeader, type SectionSettings } from './SectionHeader';
import { type Margins, useWidthBetween } from './useWidthBetween';

type Settings = SectionSettings & { itemInLine: string; __styles: Margins };

/**
 * With the default of three cards in a line, a full page has two lines.
 */
const PAGE_SIZE = 6;

/** Goods in pages of six that are turned sideways. */
export default function DesignSectionsPopular({
  designContext,
  serviceDatas: { _DATA_: goods = [] },
  gotoPage,
}: WidgetProps<Settings, MallGoodsItem[]>) {
  const { itemInLine = '3', __styles } = designContext;
  // The setting is text, hence the conversion. 375 / 3 gives cards of 125; a fraction is cut off
  // so that the cards of a line still fit side by side.
  const width = Math.floor(useWidthBetween(__styles) / Number(itemInLine));
  const [current, setCurrent] = useState(0);
  // Fourteen goods make pages of six, six and two.
  const pages = chunkArray(goods.map(readGoods), PAGE_SIZE);
  const [first] = pages;
  // Without goods the header disappears too. The check comes after the hooks, which have to run on
  // every render.
  if (!first) return null;

  // Shared by both branches below, so a lone page looks the same as one inside the carousel.
  const draw = (page: typeof first) => (
    <View style={styles.page}>
      {page.map((item) => (
        <ProductCard key={item.id} itemData={item} itemInLine={itemInLine} width={width} />
      ))}
    </View>
  );
  return (
    <View>
      <DesignSectionHeader {...designContext} gotoPage={gotoPage} />
      {pages.length === 1 ? (
        draw(first)
      ) : (
        <>
          <ControlCarousel afterChange={setCurrent}>
            {pages.map((page) => (
              <View key={page[0]?.id}>{draw(page)}</View>
            ))}
          </ControlCarousel>
          <View style={styles.bars}>
            {pages.map((page, index) => (
              <View
                key={page[0]?.id}
                style={[styles.bar, index === current && styles.currentBar]}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * `currentBar` is applied after `bar` and overrides its width and colour, while height and radius
 * carry over.
 */
const styles = createStyle({
  page: { flexDirection: 'row', flexWrap: 'wrap' },
  bars: { flexDirection: 'row', justifyContent: 'center', columnGap: 4, paddingVertical: 8 },
  bar: { width: 8, height: 3, borderRadius: 2, backgroundColor: '$line' },
  currentBar: { width: 16, backgroundColor: '$primaryColor' },
});
