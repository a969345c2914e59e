import type { SalesmanOrderDetail } from '../api';

const CANCELLED = 'REVERSE_STATUS_CANCELLED';
const CLOSED = 'REVERSE_STATUS_CLOSED';

type States = Pick<SalesmanOrderDetail, 'orderStatus' | 'payStatus'>;

export const isOver = ({ orderStatus = '' }: States): boolean =>
  [CANCELLED, CLOSED].includes(orderStatus);

/** The shop has not paid yet, and still can. */
export const isUnpaid = (order: States): boolean =>
  order.payStatus === 'PAY_STATUS_UN_PAID' && !isOver(order);

/** The order is still to be paid, in one payment with others. */
export const isPaidTogether = (order: States & Pick<SalesmanOrderDetail, 'isInGroup'>): boolean =>
  isUnpaid(order) && Number(order.isInGroup) === 1;

/** Texts of the list that may be outdated by now: the order's own record counts. */
const PASSING = ['待付款', '待发货'];

/** The state of an order in words. `told` is the text of the list, from which it may have moved on. */
export function stateText(order: SalesmanOrderDetail | undefined, told = ''): string {
  if (!order) return told;
  if (order.orderStatus === CANCELLED) return '订单已取消';
  if (order.orderStatus === CLOSED) return '订单已关闭';
  if (told && !PASSING.includes(told)) return told;
  if (isUnpaid(order)) return '待付款';
  const isWaiting = order.goods.some((line) => line.availableShipmentQuantity);
  return isWaiting ? '待发货' : '已发货';
}
