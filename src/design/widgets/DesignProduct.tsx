import { ScrollView, View } from 'react-native';
import { ProductCard } from '@/domain/cards/ProductCard';
import { nameGoods } from '@/domain/goods/nameGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { WidgetProps } from '../widgetMap';
import { DesignSectionHeader, type SectionSettings } from './SectionHeader';

type Settings = SectionSettings & { showName: boolean; showPrice: boolean };

/** Goods in a row that slides; one more peeps in. */
export default function DesignProduct({
  designContext,
  serviceDatas: { _DATA_: goods = [] },
  gotoPage,
}: WidgetProps<Settings, MallGoodsItem[]>) {
  const { showName, showPrice } = designContext;
  return (
    <View>
      <DesignSectionHeader {...designContext} gotoPage={gotoPage} />
      {goods.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {goods.map(nameGoods).map((item) => (
            <ProductCard
              key={item.id}
              itemData={item}
              itemInLine="3.2"
              showName={showName}
              showPrice={showPrice}
            />
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}
