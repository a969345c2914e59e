/*
 * Decides which buttons an order, a line or a parcel shows, as lists of keys built by `offers`.
 * `orderOperations` and `salesmanOperations` go through the order's status case by case and return
 * at the first that fits, so the order of their checks matters. The conditions are worked out from
 * the state at each call, and nothing is changed.
 */
import type { OrderOperation } from '@/domain/order/orderRecord';
import type { PlatformState } from '../../state';
import type { Order, OrderLine, Parcel, Purchase } from '../../state/orders';
import { claimsFor, waitsForCancel } from '../aftersale/claimStatus';
import { canClaim } from '../aftersale/claims';
import { dealOf, runs } from '../deals/deals';
import { giftIn, isGiven, portionsOf } from '../deals/gifts';
import { daysIn } from '../deals/memberships';
import { isWithoutTeam } from '../deals/teams';
import { mayComment } from '../goods/comments';
import { statusOf } from './orders';
import { whyKeepsPrices } from './priceChange';

/**
 * Drops `false` and empty keys, so callers can write `condition && 'key'` in place; the rest keep
 * their order. Each key is marked for the buyer, including those for the salesman.
 */
const offers = (...keys: (string | false)[]): OrderOperation[] =>
  keys.flatMap((text) => (text ? { text, operator: ['buyer'] } : []));

/**
 * Endings for the `offlinePay` key: a rejected voucher gives `offlinePayAuditFail`, while a passed
 * one gives the plain key, as if there were no voucher.
 */
const VOUCHER_KEYS = { WAIT_AUDIT: 'NeedAudit', AUDIT_REJECT: 'AuditFail', AUDIT_PASS: '' };

/** The buyer may extend the time for a parcel on its way once. */
const mayPostpone = ({ receivedAt, postponedDays }: Parcel) => !receivedAt && !postponedDays;

/** The buttons that the buyer has for an order. */
export function orderOperations(
  state: PlatformState,
  order: Order,
  purchase: Purchase,
): OrderOperation[] {
  const status = statusOf(order);
  const reverseView = claimsFor(state, order.id).length > 0 && 'reverseView';
  // The last voucher counts, so a new upload after a rejection replaces the old result.
  const voucher = purchase.vouchers.at(-1)?.status;
  if (status === 100 || status === 201)
    return offers(
      status === 100 && 'buyerCancelBeforePay',
      order.payType === 'OFFLINE_PAY' ? `offlinePay${voucher ? VOUCHER_KEYS[voucher] : ''}` : 'pay',
    );
  // Must come before the cases for 200, 400 and 500 and above, which would otherwise offer their
  // claim and invoice buttons for a gift order. Cancelling ends as soon as the order has a
  // portion.
  if (status >= 200 && giftIn(state, order))
    return offers(
      'buyerViewGiftForward',
      status === 200 && !portionsOf(state, order.id).length && 'buyerCancelAfterPay',
      isGiven(state, order) && status !== 504 && 'delete',
    );
  // Cash-on-delivery orders can only ask for a cancellation, and that button disappears while a
  // request waits.
  if (status === 200)
    return offers(
      order.payType !== 'COD'
        ? 'buyerCancelAfterPay'
        : !waitsForCancel(state, order.id) && 'buyerCancelAfterPayNeedAudit',
      reverseView,
    );
  if (status === 400)
    return offers(
      !daysIn(state, order) && 'checkExpressTrack',
      mayClaim(state, order) && 'buyerApplyReverse',
      reverseView,
      !purchase.invoiceTitle && 'makeupInvoice',
      'delete',
      mayComment(state, order) && 'comment',
    );
  if (status >= 500) return offers(reverseView, status !== 504 && 'delete');
  // Reached by the statuses that no case above took, such as 302 or 401. One parcel that meets the
  // condition is enough to show the button for the whole order.
  return offers(
    'checkExpressTrack',
    order.lines.some((line) => canClaim(state, order, line)) &&
      'buyerBatchCancelAfterShipNeedAudit',
    reverseView,
    order.parcels.some(mayPostpone) && 'buyerPostponeConfirmDeadline',
    order.parcels.some(({ receivedAt }) => !receivedAt) && 'confirm',
  );
}

/** The buttons that the shop's salesman has for an order; he may also cancel it for the shop. */
export function salesmanOperations(
  state: PlatformState,
  order: Order,
  purchase: Purchase,
): OrderOperation[] {
  const status = statusOf(order);
  // A recorded price change takes the place of the offer to change prices, so the salesman sees at
  // most one of the two.
  const record = order.priceChange && 'salemanChangeDetail';
  if (status === 100)
    return offers(
      'buyerCancelBeforePay',
      record ?? (!whyKeepsPrices(state, order, purchase) && 'salemanChangeOrder'),
    );
  // While a cancellation waits for an answer, the salesman can neither cancel nor send. `?? false`
  // turns a missing record into something that `offers` accepts.
  if (status !== 200 || waitsForCancel(state, order.id)) return offers(record ?? false);
  const cancel = order.payType === 'COD' ? 'buyerCancelAfterPayNeedAudit' : 'buyerCancelAfterPay';
  return offers(record ?? false, cancel, !isHeldBack(state, order) && 'orderSendShow');
}

/** Whether an order can't be sent yet: its timed deal still runs, or its team isn't complete. */
function isHeldBack(state: PlatformState, order: Order) {
  // The deal's running time matters just for timed deals; other kinds are held back only by an
  // incomplete team.
  const deal = dealOf(state, order.dealId);
  const runsStill = deal?.kind === 'timedDeal' && runs(state, deal, Date.now());
  return runsStill || isWithoutTeam(state, order);
}

/**
 * Judges one parcel by itself, where the order's buttons ask whether some parcel qualifies. A
 * received parcel gets an empty list.
 */
export const parcelOperations = (parcel: Parcel) =>
  offers(mayPostpone(parcel) && 'buyerPostponeConfirmDeadline', !parcel.receivedAt && 'confirm');

/** Whether the buyer can still claim anything for a completed order. */
export const mayClaim = (state: PlatformState, order: Order) =>
  statusOf(order) === 400 && order.lines.some((line) => canClaim(state, order, line));

/** The claim button of a single line. */
export const lineOperations = (state: PlatformState, order: Order, line: OrderLine) =>
  offers(
    canClaim(state, order, line) &&
      (statusOf(order) === 400 ? 'buyerApplyReverse' : 'buyerCancelAfterShipNeedAudit'),
  );
