import { showConfirmDialog } from '@/components/overlay/dialogs';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { quietly } from '@/kernel/request';
import { type SupplierItemDetail, searchInventory } from '../goodsApi';

/** The SKU of goods that can be edited and stocked on the phone: those with one SKU and no group. */
export const onlySkuOf = ({ group, skuInfos }: SupplierItemDetail) =>
  group || skuInfos?.length !== 1 ? undefined : skuInfos[0];

/** Whether one of the operators has no stock of a SKU that the supplier delivers himself. */
export async function lacksStock(skuId: Id, operatorIds: readonly Id[]): Promise<boolean> {
  const rows = await quietly(() => searchInventory(skuId)).catch(() => []);
  return rows.some(
    ({ operatorId, logisticsMode, realQuantity }) =>
      logisticsMode === 2 && !realQuantity && operatorIds.includes(operatorId),
  );
}

/** Offers to set the stock after goods were released without any. */
export const askForStock = (itemId: Id, skuId: Id) =>
  showConfirmDialog(
    '提示',
    '新发布的区域还没有库存，门店会看到“已售罄”',
    () => NavigationService.navigate('SupplierSetStock', { itemId, skuId }),
    { okText: '设置库存', cancelText: '稍后设置', activeOk: true },
  );
