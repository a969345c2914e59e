import { isConfirmed } from '@/components/overlay/dialogs';
import { CART_ORDERED } from '@/domain/buying/events';
import { ORDER_SOURCE, PAYMENT_TYPE } from '@/domain/order/orderCodes';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { untellFailure } from '@/kernel/notify';
import { isAnswer, NO_ANSWER, type RequestError } from '@/kernel/request';
import { store } from '@/kernel/store';
import {
  isRefused,
  type OrderCreateParams,
  type OrderCreateResult,
  type PreOrderData,
} from './api';
import type { RedirectParams } from './handOver';

/**
 * Sends an order until the platform has answered. Who doesn't know what became of his order would
 * place a second one: he sends the same one again, which buys once, or looks at his orders, and
 * then there is no result. `look` goes before each further try.
 */
export async function sendUntilAnswered(
  send: () => Promise<OrderCreateResult>,
  look?: () => Promise<unknown>,
): Promise<OrderCreateResult | undefined> {
  const page = NavigationService.getPageKey();
  for (let isFirst = true; ; isFirst = false) {
    try {
      const result = await send();
      // Neither an order nor a reason why there is none: nobody knows.
      if (result?.purchaseOrderId || isRefused(result?.purchaseStatus)) return result;
      throw new Error(NO_ANSWER);
    } catch (failure) {
      // A login that has run out since says nothing of the tries before.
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
 * Nothing of a placed order may be ordered again: who comes back to it, as after a login, is led to his
 * orders. What has been begun since stays.
 */
export function forgetOrder(placed: RedirectParams | undefined) {
  if (store.get('preOrderCommonData')?.redirectParams === placed)
    store.set('preOrderCommonData', { redirectParams: placed, isSent: true });
  if (placed?.orderSource === ORDER_SOURCE.cart) deviceEvents.emit(CART_ORDERED);
  store.reload('cartCount');
}

/** Puts the page that follows in the place of the confirmation. */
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
