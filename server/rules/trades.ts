import { Refusal } from '../call';
import type { PlatformState } from '../state';
import { nextId } from '../state/ids';
import type { Trade } from '../state/payments';
import { settleTeams, settleTimedDeals } from './deals/dealEnds';
import { endGifts } from './deals/gifts';
import { refuseLonely } from './deals/teams';
import { cancel, dueFor, isBeingPaid, pay, WALLET_CHANNEL } from './money/money';
import { dueOf, ordersOf } from './orders/orders';

/** Opens a payment in an outside wallet. No money moves before `payTrade`. */
export function openTrade(
  state: PlatformState,
  purchaseId: number,
  channel: string,
  now = Date.now(),
): Trade {
  const due = dueFor(state, purchaseId);
  if (!due) {
    const isOpen = ordersOf(state, purchaseId).some(({ closed }) => !closed);
    throw new Refusal(isOpen ? '订单已支付' : '订单已关闭');
  }
  if (isBeingPaid(state, purchaseId)) throw new Refusal('订单已支付，正在确认结果');
  refuseLonely(state, ordersOf(state, purchaseId), now);
  const tradeNo = `T${nextId(state)}`;
  const trade: Trade = { tradeNo, purchaseId, ...due, channel, openedAt: now };
  state.trades.push(trade);
  return trade;
}

/**
 * The owner of the wallet confirms a payment. Only one of a purchase's open trades can be paid. The platform
 * learns of it a little later.
 */
export function payTrade(state: PlatformState, tradeNo: string, now = Date.now()): Trade {
  const trade = state.trades.find((each) => each.tradeNo === tradeNo);
  if (!trade) throw new Refusal('交易不存在');
  if (trade.paidAt) return trade;
  const due = dueFor(state, trade.purchaseId);
  if (due?.stage !== trade.stage || isBeingPaid(state, trade.purchaseId))
    throw new Refusal('该订单已支付或已关闭，请勿重复付款');
  if (due.amount !== trade.amount) throw new Refusal('订单金额已变化，请重新发起支付');
  // This wallet belongs to the platform, which therefore knows at once.
  if (trade.channel === WALLET_CHANNEL) {
    pay(state, trade.purchaseId, trade, now);
    trade.isBooked = true;
  }
  trade.paidAt = now;
  return trade;
}

/** Makes up for the time since the last call: payments arrive, unpaid purchases and deals end. */
export function catchUp(state: PlatformState, paymentDelay: number, now = Date.now()) {
  for (const trade of state.trades) {
    if (trade.isBooked || !trade.paidAt || trade.paidAt + paymentDelay > now) continue;
    trade.isBooked = true;
    pay(state, trade.purchaseId, trade, now);
  }
  settleTimedDeals(state, now);
  settleTeams(state, now);
  endGifts(state, now);
  // Skips paid purchases first, to save time: this runs with every call.
  const unpaid = new Set(
    state.orders.filter((order) => dueOf(order)?.stage === 1).map(({ purchaseId }) => purchaseId),
  );
  if (!unpaid.size) return;
  for (const { id, expiresAt, payType, vouchers } of state.purchases) {
    if (!unpaid.has(id) || expiresAt > now || payType === 'COD') continue;
    const isUnderReview = vouchers.at(-1)?.status === 'WAIT_AUDIT';
    if (!isUnderReview && !isBeingPaid(state, id)) cancel(state, id, 'time', now);
  }
}
