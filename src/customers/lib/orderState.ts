import type { SalesmanOrderDetail } from '../api';

const CANCELLED = 'REVERSE_STATUS_CANCELLED';
const CLOSED = 'REVERSE_STATUS_CLOSED';

type States = Pick<SalesmanOrderDetail, 'orderStatus' | 'payStatus'>;

export const isOver = ({ orderStatus = '' }: States): boolean =>
  [CANCELLED, CLOSED].includes(orderStatus);

/** The shop has not paid yet, and still can. */
export const isUnpaid = (order: States): boolean =>
  order.payStatus === 'PAY_STATUS_UN_PAID' && !isOver(order);

/** One payment settles it together with other orders. */
export const isPaidTogether = (order: States & Pick<SalesmanOrderDetail, 'isInGroup'>): boolean =>
  isUnpaid(order) && Number(order.isInGroup) === 1;

/** States that the order's own record tells better than the list from which it was opened. */
const PASSING = ['待付款', '待发货'];

/** Its state in words. Its list has told one; meanwhile it may have been paid, sent or cancelled. */
export function stateText(order: SalesmanOrderDetail | undefined, told = ''): string {
  if (!order) return told;
  if (order.orderStatus === CANCELLED) return '订单已取消';
  if (order.orderStatus === CLOSED) return '订单已关闭';
  if (told && !PASSING.includes(told)) return told;
  if (isUnpaid(order)) return '待付款';
  const isWaiting = order.goods.some((line) => line.availableShipmentQuantity);
  return isWaiting ? '待发货' : '已发货';
}
