/*
 * Shows a grid of product cards for the tab that is selected. The tabs come from the settings and
 * the goods from the service data, and both are matched by position alone. Selecting a tab only
 * changes the index in the state; the lists of all tabs are already in the data, so nothing is
 * loaded here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { NoDataView } from '@/components/page/Empty';
import { createStyle } from '@/components/theme';
import { ProductCard } from '@/domain/cards/ProductCard';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { WidgetProps } from '../widget';
import { type Margins, useWidthBetween } from './useWidthBetween';

type Settings = {
  /**
   * The order matters: the entry at index 1 labels the goods at index 1 of the service data.
   */
  categoryList: { name?: string }[];
  /**
   * Colours both the active label and its underline; an empty value falls back to the same red for
   * the two.
   */
  categoryCurrentColor: string;
  categoryDefaultColor: string;
  itemInLine: string;
  showCart: boolean;
  __styles: Margins;
};

/** Goods behind tabs. */
export default function DesignProductCategory({
  designContext,
  serviceDatas,
}: WidgetProps<Settings, MallGoodsItem[][]>) {
  const { categoryList = [], itemInLine = '3', showCart, __styles } = designContext;
  // Rounding down keeps a line of cards from being wider than the space. At 370 with three in a
  // line each gets 123, together 369; rounded up, the third would wrap.
  const width = Math.floor(useWidthBetween(__styles) / Number(itemInLine));
  const [selected, setSelected] = useState(0);
  // A tab without a list of its own is treated as empty and shows `NoDataView`.
  const goods = serviceDatas._DATA_?.[selected] ?? [];
  return (
    <View>
      {categoryList.length ? (
        <UnderlineTabs
          tabs={categoryList.map(({ name = '' }) => ({ title: name }))}
          activeTab={selected}
          goToPage={setSelected}
          tabBarActiveTextColor={designContext.categoryCurrentColor || '#F51E1D'}
          tabBarInactiveTextColor={designContext.categoryDefaultColor || '#363433'}
          underlineStyle={{ backgroundColor: designContext.categoryCurrentColor || '#F51E1D' }}
        />
      ) : null}
      {goods.length ? (
        <View style={styles.goods}>
          {goods.map(readGoods).map((item) => (
            <ProductCard
              key={item.id}
              itemData={item}
              itemInLine={itemInLine}
              width={width}
              showCart={showCart}
            />
          ))}
        </View>
      ) : (
        <NoDataView />
      )}
    </View>
  );
}

const styles = createStyle({ goods: { flexDirection: 'row', flexWrap: 'wrap' } });
