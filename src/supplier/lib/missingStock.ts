import { showConfirmDialog } from '@/components/overlay/dialogs';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { quietly } from '@/kernel/request';
import { type SupplierItemDetail, searchInventory } from '../goodsApi';

/** What the phone edits and stocks: goods with one SKU that belong to no group. */
export const onlySkuOf = ({ group, skuInfos }: SupplierItemDetail) =>
  group || skuInfos?.length !== 1 ? undefined : skuInfos[0];

/** Whether one of some operators has nothing to sell of a SKU that its supplier stocks himself. */
export async function lacksStock(skuId: Id, operatorIds: readonly Id[]): Promise<boolean> {
  const rows = await quietly(() => searchInventory(skuId)).catch(() => []);
  return rows.some(
    ({ operatorId, logisticsMode, realQuantity }) =>
      logisticsMode === 2 && !realQuantity && operatorIds.includes(operatorId),
  );
}

/** Leads whoever has released goods without stock to it. */
export const askForStock = (itemId: Id, skuId: Id) =>
  showConfirmDialog(
    '提示',
    '新发布的区域还没有库存，门店会看到“已售罄”',
    () => NavigationService.navigate('SupplierSetStock', { itemId, skuId }),
    { okText: '设置库存', cancelText: '稍后设置', activeOk: true },
  );
