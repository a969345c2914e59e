import { View } from 'react-native';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { nameGoods } from '@/domain/goods/nameGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { WidgetProps } from '../widgetMap';
import { DesignSectionHeader, type SectionSettings } from './SectionHeader';

/** Goods below each other. */
export default function DesignWaterSections({
  designContext,
  serviceDatas,
  gotoPage,
}: WidgetProps<SectionSettings, MallGoodsItem[]>) {
  const goods = serviceDatas._DATA_ ?? [];
  if (!goods.length) return null;
  return (
    <View>
      <DesignSectionHeader {...designContext} gotoPage={gotoPage} />
      {goods.map(nameGoods).map((item) => (
        <HorizontalGoodsCard key={item.id} item={item} showActivityLabel />
      ))}
    </View>
  );
}
