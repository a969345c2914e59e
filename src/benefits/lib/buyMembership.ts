import { toast } from '@/components/overlay/toast';
import { getAddressFromStorage } from '@/domain/area/area';
import { getDivisionIdsString } from '@/domain/buying/api';
import {
  createOrder,
  getOrderRenderData,
  isRefused,
  ORDER_SOURCE,
  PAYMENT_TYPE,
  type PurchaseStatus,
} from '@/domain/checkout/api';
import { openPayment, sendUntilAnswered } from '@/domain/checkout/placeOrder';
import { toCreateRequest, toRenderRequest } from '@/domain/checkout/request';
import type { MemberProduct } from '@/domain/promotion/membershipApi';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';

/** The address id of an order that is not delivered. */
const NO_ADDRESS = -1;

/**
 * Orders a membership, once, and opens the payment. If the user has left the page meanwhile, the order waits
 * among his own. No confirmation page shows the price, so a price that has risen is shown before anything is
 * ordered.
 */
export async function buyMembership(
  { skuId, itemId, price }: Pick<MemberProduct, 'skuId' | 'itemId' | 'price'>,
  isInFront: () => boolean,
  showPrices: () => Promise<unknown>,
): Promise<void> {
  const [area, { sellerId }] = await Promise.all([getAddressFromStorage(), readOperatorInfo()]);
  const redirectParams = {
    operatorId: sellerId,
    orderLineList: [{ skuId, itemId, quantity: 1 }],
    orderSource: ORDER_SOURCE.pdp,
    divisionIds: getDivisionIdsString(area),
  };
  const order = await getOrderRenderData(toRenderRequest({ redirectParams }, {}));
  if (!mayBuy(order.purchaseStatus) || !isInFront()) return;
  if ((order.priceInfo?.totalFee ?? 0) > price) {
    await showPrices();
    toast.info('会员卡价格有变化，请确认后重新开通');
    return;
  }

  const request = toCreateRequest(
    redirectParams,
    order,
    { selectedAddressId: NO_ADDRESS },
    { code: PAYMENT_TYPE.online },
  );
  const result = await sendUntilAnswered(() => createOrder(request));
  if (!isInFront()) return;
  if (!result) NavigationService.replace('Orders');
  else if (result.purchaseOrderId) openPayment(result, order);
  else mayBuy(result.purchaseStatus);
}

/** Whether the platform allows the order; if not, the user is told why. */
function mayBuy(status: PurchaseStatus | null | undefined): boolean {
  if (!isRefused(status)) return true;
  toast.info(status?.content || '暂时无法购买，请稍后再试');
  return false;
}
