/*
 * Lists goods as full cards in one column under the shared section header, converting each with
 * `readGoods` first.
 */
import { View } from 'react-native';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { WidgetProps } from '../widget';
import { DesignSectionHeader, type SectionSettings } from './SectionHeader';

/** Goods below each other. */
export default function DesignWaterSections({
  designContext,
  serviceDatas,
  gotoPage,
}: WidgetProps<SectionSettings, MallGoodsItem[]>) {
  const goods = serviceDatas._DATA_ ?? [];
  // The header goes as well when there are no goods, so no title is left standing over nothing.
  if (!goods.length) return null;
  return (
    <View>
      <DesignSectionHeader {...designContext} gotoPage={gotoPage} />
      {goods.map(readGoods).map((item) => (
        <HorizontalGoodsCard key={item.id} item={item} showActivityLabel />
      ))}
    </View>
  );
}
