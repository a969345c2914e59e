import type { PlatformState } from '../../state';
import type { Order, OrderLine } from '../../state/orders';
import { refund, unclaimedOf } from '../money/money';
import { isPayment, refundedOf } from '../orders/orders';
import { dealOf, offerNow, timesOf } from './deals';
import { membersOf, progressOf } from './teams';

/** The refund that a line got for a lower final price, without returning a piece. */
const settledFor = ({ moneyMoves }: Order, line: OrderLine) =>
  moneyMoves.find(({ lineId, pieces }) => lineId === line.id && pieces === 0);

/** What a timed deal refunds at its end, as its price has fallen since the order. */
export function differenceFor(state: PlatformState, order: Order, line: OrderLine): number {
  const settled = settledFor(order, line);
  if (settled) return -settled.amount;
  const deal = dealOf(state, order.dealId);
  const now = deal?.kind === 'timedDeal' ? offerNow(state, deal, line.skuId) : undefined;
  const off = Math.max(0, line.price - (now?.price ?? line.price));
  return off * (line.quantity - refundedOf(order, line));
}

/** Refunds the price differences of timed deals that are over. */
export function settleTimedDeals(state: PlatformState, now: number) {
  for (const deal of state.deals) {
    if (deal.kind !== 'timedDeal' || timesOf(state, deal).endAt > now) continue;
    for (const order of state.orders) {
      if (order.dealId !== deal.id || order.closed || !order.moneyMoves.some(isPayment)) continue;
      for (const line of order.lines) {
        const most = unclaimedOf(state, order, line).worth;
        const amount = Math.min(most, differenceFor(state, order, line));
        if (amount > 0 && !settledFor(order, line))
          refund(state, order.id, [{ lineId: line.id, quantity: 0, amount }], now);
      }
    }
  }
}

/** Failed teams are refunded an hour later: until then members see the failure, and may start another. */
const REFUND_AFTER = 3_600_000;

/** Refunds the orders of teams that have failed, also after the end of their deal. */
export function settleTeams(state: PlatformState, now: number) {
  for (const team of state.teams) {
    const { status, endsAt } = progressOf(state, team, now);
    if (status !== 2) continue;
    for (const order of membersOf(state, team)) {
      const paidAt = order.moneyMoves.find(isPayment)?.at ?? 0;
      if (Math.max(endsAt, paidAt) + REFUND_AFTER > now) continue;
      refund(state, order.id, undefined, now);
      if (order.closed) order.closed.by = 'time';
    }
  }
}
