/*
 * Fits the shared add page to SKUs of one operator, for two kinds of caller. The confirmed choice
 * goes straight to the caller's `setData`.
 */
import { formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { getPresentGoodsList } from '../api';
import { AddPage } from '../components/AddPage';

/** Adds single SKUs: gifts of an activity, or the product of a stocking activity. */
export default function ActivityAddGiftGoods({ route }: ScreenProps<'ActivityAddGiftGoods'>) {
  const { operatorIds, data, setData, applyType } = route.params;
  // `ActivityGiftGoods` passes no `applyType` and so gets the gift title and no single choice.
  const isForShops = applyType === 'AUTU_SET_SHOP';
  return (
    <AddPage
      title={isForShops ? '添加商品' : '添加赠送商品'}
      isSingle={isForShops}
      load={(search) => getPresentGoodsList({ ...search, operatorId: operatorIds })}
      chosen={data}
      textsOf={({ skuId, name, attrInfo, price }) => ({
        id: skuId,
        name,
        attrInfo,
        price: `¥${formatPrice(price)}`,
      })}
      onConfirm={setData}
    />
  );
}
