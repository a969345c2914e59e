/*
 * Looks after purchases, the unit in which orders are paid, between placing and payment. A
 * presale's rest is quoted and then fixed, several unpaid purchases can become one, and a bank
 * transfer is proved by a voucher that is judged later. Each function makes its own checks before
 * it changes the state, and most find their purchase through `findPurchase`, which refuses unknown
 * ids.
 */
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import { openId } from '../../state/ids';
import type { Purchase } from '../../state/orders';
import { refuseLonely } from '../deals/teams';
import { dueFor, isBeingPaid, pay } from '../money/money';
import { type Ask, type Quote, quote } from '../money/quote';
import { dueOf, ordersOf } from './orders';

export function findPurchase({ purchases }: Pick<PlatformState, 'purchases'>, id: number) {
  const purchase = purchases.find((each) => each.id === id);
  if (!purchase) throw new Refusal('订单不存在');
  return purchase;
}

/** Prices the rest of a presale with the coupons that the buyer chooses now. */
export function quoteBalance(
  state: PlatformState,
  purchaseId: number,
  coupons: Pick<Ask, 'areaCoupon' | 'platformCoupon'>,
  now = Date.now(),
): Quote {
  const [order] = ordersOf(state, purchaseId);
  if (!order || dueOf(order)?.stage !== 2) throw new Refusal('订单当前不需要支付尾款');
  const { buyerId, operatorId, lines } = order;
  // Each line takes along the price at which it was ordered, as `agreedPrice`.
  const agreed = lines.map((line) => ({ ...line, agreedPrice: line.price }));
  return quote(
    state,
    { buyerId, operatorId, purchaseId, lines: agreed, stage: 2, ...coupons },
    now,
  );
}

/** Fixes the price of a presale's rest, which can then be paid like any purchase. */
export function settleBalance(
  ...[state, purchaseId, coupons, now]: Parameters<typeof quoteBalance>
) {
  // Quotes again from the chosen coupons instead of taking sums from the caller; this also refuses
  // orders that don't owe their second stage.
  const { coupons: offers, lines, sums } = quoteBalance(state, purchaseId, coupons, now);
  const purchase = findPurchase(state, purchaseId);
  const [order] = ordersOf(state, purchaseId);
  if (!order || isBeingPaid(state, purchaseId)) throw new Refusal('订单已支付，正在确认结果');
  order.sums = sums;
  // A line that the quote doesn't contain keeps its former sums.
  for (const line of order.lines)
    line.sums = lines.find(({ id }) => id === line.id)?.sums ?? line.sums;
  // Replaces the purchase's coupons by those chosen now: none, one or two ids, the area's first.
  purchase.couponIds = [offers.area, offers.platform].flatMap(({ chosen }) =>
    chosen ? [chosen.mine.id] : [],
  );
  return purchase;
}

/** Joins several purchases into one payment: their orders move to a new purchase. */
export function mergePurchases(
  state: PlatformState,
  buyerId: number,
  purchaseIds: number[],
  now = Date.now(),
  id = openId(),
): Purchase {
  // Repeated ids count once, so [7, 7] is a single purchase and is refused below.
  const merged = [...new Set(purchaseIds)].map((each) => findPurchase(state, each));
  const [first] = merged;
  if (!first || merged.length < 2) throw new Refusal('请选择要合并支付的订单');
  for (const purchase of merged) {
    const isUnpaid = dueFor(state, purchase.id)?.stage === 1 && !isBeingPaid(state, purchase.id);
    const isAlike = purchase.buyerId === buyerId && purchase.payType === first.payType;
    if (!isUnpaid || !isAlike) throw new Refusal('所选订单不能合并支付');
  }
  // The other fields come from the first purchase. The earliest expiry wins, so merging gains no
  // time: of 10:00 and 10:20, 10:00 stays. `vouchers` needs a new array, or the first purchase
  // would share its list with this one.
  const purchase: Purchase = {
    ...first,
    id,
    placedAt: now,
    expiresAt: Math.min(...merged.map(({ expiresAt }) => expiresAt)),
    cacheKey: undefined,
    couponIds: merged.flatMap(({ couponIds }) => couponIds),
    vouchers: [],
  };
  state.purchases.push(purchase);
  // The old purchases stay in the state; only their orders point elsewhere.
  for (const each of merged)
    for (const order of ordersOf(state, each.id)) order.purchaseId = purchase.id;
  return purchase;
}

/** Sends pictures that prove a bank transfer, for the operator to check. */
export function sendVoucher(
  state: PlatformState,
  purchaseId: number,
  pictures: string[],
  remark = '',
  now = Date.now(),
) {
  const { vouchers } = findPurchase(state, purchaseId);
  if (!dueFor(state, purchaseId)) throw new Refusal('订单已支付或已关闭');
  // After a rejection the buyer can send another voucher. As none can follow a waiting one,
  // `judgeVoucher` needs to look only at the last.
  if (vouchers.at(-1)?.status === 'WAIT_AUDIT') throw new Refusal('支付凭证正在审核中');
  if (!pictures.length) throw new Refusal('请上传付款凭证');
  refuseLonely(state, ordersOf(state, purchaseId), now);
  vouchers.push({ pictures, remark, sentAt: now, status: 'WAIT_AUDIT' });
}

export function judgeVoucher(
  state: PlatformState,
  purchaseId: number,
  isPassed: boolean,
  reason?: string,
  now = Date.now(),
) {
  const voucher = findPurchase(state, purchaseId).vouchers.at(-1);
  if (voucher?.status !== 'WAIT_AUDIT') throw new Refusal('没有待审核的支付凭证');
  // Paying comes before the new status: if `pay` throws, the voucher still waits and can be judged
  // again.
  if (isPassed) pay(state, purchaseId, { channel: 'offline' }, now);
  voucher.status = isPassed ? 'AUDIT_PASS' : 'AUDIT_REJECT';
  voucher.reason = isPassed ? undefined : reason;
}
