import { useEffect, useState } from 'react';
import type { ComboComponent, ComboGoodsItem } from '@/domain/cards/combos/types';
import { getComboWithSubItemInfos, queryChildrenList } from '@/domain/goods/api';
import { useRecord } from '@/kernel/useRecord';
import { useItemDetail } from './itemContext';

/** How long the rest of the page waits for the groups. */
const PATIENCE = 1500;

/**
 * The components of a goods group, or the groups that contain the chosen SKU. What stands below them waits
 * until they have loaded. If they are late, they are drawn further down, where they move nothing.
 */
export function useCombos() {
  const { staticData, dynamicData } = useItemDetail();
  const { sku, comboItem, sourceType } = dynamicData;
  const { operatorId } = staticData.itemInfo;
  const found = useRecord(
    () => (sku.id ? load(sku.id, sku.itemId, operatorId, comboItem, sourceType) : undefined),
    [sku.id],
    { keepValue: true },
  );

  const [outcome, settle] = useState<'inTime' | 'late'>();
  if (!outcome && (!found.loading || found.value)) settle('inTime');
  useEffect(() => {
    const timer = setTimeout(() => settle((last) => last ?? 'late'), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return { ...found.value, isSettled: outcome !== undefined, isLate: outcome === 'late' };
}

type Combos = {
  components?: ComboComponent[];
  groups?: ComboGoodsItem[];
};

async function load(
  skuId: number,
  itemId: number | undefined,
  operatorId: number | undefined,
  comboItem: number | undefined,
  sourceType: number | undefined,
): Promise<Combos> {
  if (comboItem === 1 && sourceType === 1 && itemId && operatorId)
    return { components: await queryChildrenList<ComboComponent>({ itemId, operatorId }) };
  if (comboItem !== 0) return {};
  const found = await getComboWithSubItemInfos<ComboGoodsItem>({
    ...{ pageNo: 1, pageSize: 20, combineItem: 1, sourceType: 1, inStock: 1 },
    childrenSkuId: skuId,
  });
  return { groups: found.entities.data };
}
