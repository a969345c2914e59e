/*
 * Derives the buttons a buyer gets for an order, a parcel or a single line from the order's
 * status, its parcels and the purchase's vouchers. Conditions are written as false or a key, and a
 * shared helper drops the false ones, so no match gives an empty list.
 */
import type { OrderOperation } from '@/domain/order/orderRecord';
import type { PlatformState } from '../state';
import type { Order, OrderLine, Parcel, Purchase } from '../state/orders';
import { refundedOf, statusOf } from './orders';
import { findSku } from './stock';

const offers = (...keys: (string | false)[]): OrderOperation[] =>
  keys.flatMap((text) => (text ? { text, operator: ['buyer'] } : []));

/**
 * Endings for offlinePay: a rejected voucher gives offlinePayAuditFail, a passed one or none plain
 * offlinePay.
 */
const VOUCHER_KEYS = { WAIT_AUDIT: 'NeedAudit', AUDIT_REJECT: 'AuditFail', AUDIT_PASS: '' };

/** Once for each parcel that is on its way. */
const mayPostpone = ({ receivedAt, postponedDays }: Parcel) => !receivedAt && !postponedDays;

/** What the buyer may do with an order now. */
export function orderOperations(order: Order, purchase: Purchase): OrderOperation[] {
  const status = statusOf(order);
  // Only the latest voucher counts, so a new one replaces a rejected one.
  const voucher = purchase.vouchers.at(-1)?.status;
  // At 201 the deposit is already paid, so cancelling before payment is offered at 100 only.
  if (status === 100 || status === 201)
    return offers(
      status === 100 && 'buyerCancelBeforePay',
      order.payType === 'OFFLINE_PAY' ? `offlinePay${voucher ? VOUCHER_KEYS[voucher] : ''}` : 'pay',
    );
  if (status === 200)
    return offers(order.payType === 'COD' ? 'buyerCancelAfterPayNeedAudit' : 'buyerCancelAfterPay');
  if (status === 400)
    return offers(
      'checkExpressTrack',
      'buyerApplyReverse',
      !purchase.invoiceTitle && 'makeupInvoice',
      'delete',
      !order.commentedAt && 'comment',
    );
  if (status >= 500) return offers(status !== 504 && 'delete');
  // What remains are orders on their way, wholly or partly received.
  return offers(
    'checkExpressTrack',
    'buyerBatchCancelAfterShipNeedAudit',
    order.parcels.some(mayPostpone) && 'buyerPostponeConfirmDeadline',
    order.parcels.some(({ receivedAt }) => !receivedAt) && 'confirm',
  );
}

export const parcelOperations = (parcel: Parcel) =>
  offers(mayPostpone(parcel) && 'buyerPostponeConfirmDeadline', !parcel.receivedAt && 'confirm');

/** What may be claimed for a single line. */
export function lineOperations(
  state: Pick<PlatformState, 'goods'>,
  order: Order,
  line: OrderLine,
): OrderOperation[] {
  const isNotReturnable = findSku(state, line.skuId)?.goods.isNotReturnable;
  // Gifts, goods that can't be returned and fully refunded lines offer nothing, whatever the
  // status.
  if (line.giftOf || isNotReturnable || refundedOf(order, line) === line.quantity) return [];
  const status = statusOf(order);
  if (status === 400) return offers('buyerApplyReverse');
  // Before shipping and after closing this yields an empty list.
  return offers([300, 302, 401].includes(status) && 'buyerCancelAfterShipNeedAudit');
}
