import { isConfirmed } from '@/components/overlay/dialogs';
import { CART_ORDERED } from '@/domain/buying/events';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { untellFailure } from '@/kernel/notify';
import { isAnswer, NO_ANSWER, type RequestError } from '@/kernel/request';
import { store } from '@/kernel/store';
import {
  isRefused,
  ORDER_SOURCE,
  type OrderCreateParams,
  type OrderCreateResult,
  PAYMENT_TYPE,
  type PreOrderData,
} from './api';
import type { RedirectParams } from './handOver';

/**
 * Sends an order until the platform has answered. After a lost answer the buyer can send it again, which
 * never buys twice, or look at his orders: then the result is undefined. `look` is called before each
 * further try.
 */
export async function sendUntilAnswered(
  send: () => Promise<OrderCreateResult>,
  look?: () => Promise<unknown>,
): Promise<OrderCreateResult | undefined> {
  const page = NavigationService.getPageKey();
  for (let isFirst = true; ; isFirst = false) {
    try {
      const result = await send();
      // An answer with neither an order nor a refusal counts as no answer.
      if (result?.purchaseOrderId || isRefused(result?.purchaseStatus)) return result;
      throw new Error(NO_ANSWER);
    } catch (failure) {
      // A login that has run out doesn't tell what became of the earlier tries.
      if (!isFirst && (failure as RequestError).status === 401) return undefined;
      if (isAnswer(failure)) throw failure;
      untellFailure(failure);
      if (!(await wantsToSendAgain(page))) return undefined;
      await look?.();
    }
  }
}

const wantsToSendAgain = (page: string | undefined) =>
  isConfirmed('提示', '网络不稳定，暂时不知道订单是否提交成功。重新提交不会重复下单。', {
    okText: '重新提交',
    activeOk: true,
    cancelText: '查看订单',
    page,
  });

/**
 * Marks a placed order as sent: a buyer who comes back to it, as after a login, is led to his orders and
 * can't place it again. An order that he has begun since stays.
 */
export function forgetOrder(placed: RedirectParams | undefined) {
  if (store.get('preOrderCommonData')?.redirectParams === placed)
    store.set('preOrderCommonData', { redirectParams: placed, isSent: true });
  if (placed?.orderSource === ORDER_SOURCE.cart) deviceEvents.emit(CART_ORDERED);
  store.reload('cartCount');
}

/** Replaces the confirmation with the page for the payment. */
export function openPayment(
  { purchaseOrderId, orderInfos, extra }: OrderCreateResult,
  { isPreSale, preSale }: PreOrderData,
  payType?: OrderCreateParams['payType'],
) {
  const orderId = purchaseOrderId ?? '';
  const { orderType, teamworkId } = orderInfos?.[0] ?? {};
  if (payType === PAYMENT_TYPE.cod)
    NavigationService.replace('Checkout', { orderId, payType: 'delivery' });
  else if (payType === PAYMENT_TYPE.offline)
    NavigationService.replace('OfflineCheckOut', { orderId, newCreate: true });
  else if (extra?.isFreeOrder === 1)
    NavigationService.replace('Checkout', {
      orderId,
      stage: (isPreSale && preSale?.stage) || 1,
    });
  else
    NavigationService.replace('Cashier', {
      orderId,
      orderType,
      ...(orderType === 2 && teamworkId && { teamworkId }),
    });
}
