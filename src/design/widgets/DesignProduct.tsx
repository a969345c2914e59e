/*
 * Shows a header and below it a sideways row of product cards, sized so that the last one in sight
 * is cut off. The number of cards drawn comes from `useGrowing`, and only those are passed through
 * `readGoods`. Without goods the row is left out but the header remains.
 */
import { ScrollView, View } from 'react-native';
import { useGrowing } from '@/components/list/useGrowing';
import { ProductCard } from '@/domain/cards/ProductCard';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { WidgetProps } from '../widget';
import { DesignSectionHeader, type SectionSettings } from './SectionHeader';
import { type Margins, useWidthBetween } from './useWidthBetween';

type Settings = SectionSettings & { showName: boolean; showPrice: boolean; __styles: Margins };

/** Cards in sight: a fifth of the next one shows that the row goes on. */
const IN_LINE = 3.2;

/** Goods in a row that scrolls sideways. */
export default function DesignProduct({
  designContext,
  serviceDatas: { _DATA_: goods = [] },
  gotoPage,
}: WidgetProps<Settings, MallGoodsItem[]>) {
  const { showName, showPrice, __styles } = designContext;
  // A width of 375 gives 375 / 3.2 = 117.19, rounded down to 117.
  const width = Math.floor(useWidthBetween(__styles) / IN_LINE);
  // The second argument is 3.2 rounded up, so 4: the cut-off card counts as a whole one.
  const drawn = useGrowing(goods.length, Math.ceil(IN_LINE));
  return (
    <View>
      <DesignSectionHeader {...designContext} gotoPage={gotoPage} />
      {goods.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {goods
            .slice(0, drawn)
            .map(readGoods)
            .map((item) => (
              <ProductCard
                key={item.id}
                itemData={item}
                itemInLine={IN_LINE}
                width={width}
                showName={showName}
                showPrice={showPrice}
              />
            ))}
        </ScrollView>
      ) : null}
    </View>
  );
}
