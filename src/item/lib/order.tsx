/*
 * Turns the chosen SKU and the page's shared data into a cart entry or a pre-order with a single
 * line. For a promotion that hasn't begun, a separate step asks for consent and reports the answer
 * through callbacks, so the caller decides what follows. The shared data come in as an argument
 * instead of through the hook, which lets event handlers call these functions.
 */
import { Text } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { themes } from '@/components/theme';
import type { AddressArea } from '@/domain/area/area';
import { addToCart } from '@/domain/buying/addToCart';
import { getDivisionIdsString } from '@/domain/buying/api';
import type { ChosenSku } from '@/domain/buying/SkuSheetButtons';
import { ORDER_SOURCE } from '@/domain/checkout/api';
import { openPreOrder } from '@/domain/checkout/handOver';
import { formatPrice } from '@/kernel/format';
import { store } from '@/kernel/store';
import type { ItemDetailValue } from './itemContext';

/** Puts the chosen SKU into the cart. */
export const addChosen = (
  { staticData, dynamicData, customer }: ItemDetailValue,
  { sku, quantity }: ChosenSku,
) =>
  addToCart(
    {
      name: staticData.itemInfo.itemName,
      skuId: sku.id,
      itemId: staticData.itemInfo.itemId ?? sku.itemId,
      price: dynamicData.price,
      quantity,
      shopId: staticData.itemInfo.shopId,
      operatorId: sku.areaSku.operatorId,
    },
    customer,
    { toast: '加入购物车成功' },
  );

/** Takes the chosen SKU to the order confirmation. */
export function buyChosen(
  { staticData, dynamicData, customer }: ItemDetailValue,
  { sku, quantity }: ChosenSku,
  area: AddressArea | undefined,
): void {
  const { itemId, operatorId } = staticData.itemInfo;
  const { promotionType, activity } = dynamicData.singlePromotion;
  const user = store.get('user');
  // `activityId` is null, not undefined, when the promotion has no activity. The `valetId` and
  // `valetName` come from the stored user, whether or not there is a customer.
  openPreOrder('itemDetail', {
    operatorId,
    orderLineList: [
      {
        skuId: sku.id,
        itemId,
        quantity,
        promotionTag: promotionType,
        activityId: activity?.id ?? null,
      },
    ],
    orderSource: ORDER_SOURCE.pdp,
    divisionIds: getDivisionIdsString(area),
    buyerId: customer?.buyerId,
    authId: customer?.authId,
    customer,
    valetId: user?.id,
    valetName: user?.nickname,
  });
}

/** Before a promotion has begun, the goods cost the normal price. The buyer has to agree to that. */
export function confirmEarly(
  { dynamicData }: ItemDetailValue,
  onAgree: () => void,
  onRefuse: () => void,
): void {
  const { hasSinglePromotion, isStart } = dynamicData.singlePromotion;
  // Without a promotion, or once it has begun, `onAgree` runs at once and no dialog appears.
  if (!hasSinglePromotion || isStart) {
    onAgree();
    return;
  }
  // The amount is in fen, so 1200 reads as ￥12, and a missing price as 0.
  showConfirmDialog(
    '温馨提示',
    <Text>
      活动未开始，你需要以
      <Text
        style={{ color: themes.$primaryColor }}
      >{`￥${formatPrice(dynamicData.price ?? 0)}`}</Text>
      购买
    </Text>,
    onAgree,
    { onCancel: onRefuse },
  );
}
