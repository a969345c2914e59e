import { orderStatusMap } from '@/domain/order/orderStatus';

/** The rest of a presale is due. */
export const REST_IS_DUE = 201;

/** Whether an order can still be paid on behalf of its buyer. */
export type PayState = 'unpaid' | 'paid' | 'closed' | 'other';

const PAID = [200, 300, 301, 302, 400, 401];
const CLOSED = [500, 501, 502, 503, 504, 505];

export function payStateOf(status = 0): PayState {
  if (status === 100 || status === REST_IS_DUE) return 'unpaid';
  if (PAID.includes(status)) return 'paid';
  return CLOSED.includes(status) ? 'closed' : 'other';
}

/** The words for an order that can't be paid on behalf of its buyer, such as one in a refund. */
export const otherStateText = (status: number | undefined) =>
  orderStatusMap[status ?? 0] || '订单暂时无法支付';
