import type { PlatformState } from '../../state';
import type { Account } from '../../state/people';
import { isComplete } from '../orders/orders';
import { soldBy, teamOf } from '../people/salesmen';
import type { Sale } from './sales';

/** What shops paid for these sales, minus refunds: salesmen are measured and paid by it. */
export const moneyOf = (some: Sale[]) =>
  some.reduce((sum, { paid, refunded }) => sum + paid - refunded.amount, 0);

/** Money, number of orders and number of shops; fully refunded lines don't count. */
export function figuresOf(some: Sale[]) {
  const left = some.filter(({ pieces, refunded }) => refunded.pieces < pieces);
  return {
    money: moneyOf(some),
    orderCount: new Set(left.map(({ order }) => order.id)).size,
    buyerCount: new Set(left.map(({ order }) => order.authId)).size,
  };
}

/** A salesman with his team; empty if he has no team. */
export function teamWith(state: PlatformState, leader: Account): Account[] {
  const team = teamOf(state, leader);
  return team.length ? [leader, ...team] : [];
}

/** The sales of each salesman, the best first. */
export function rankingOf(state: PlatformState, salesmen: Account[]) {
  const sold = soldBy(state, salesmen);
  return salesmen
    .map((salesman) => {
      const own = sold.filter((sale) => sale.salesman === salesman);
      return { salesman, sold: own, ...figuresOf(own) };
    })
    .sort((one, other) => other.money - one.money);
}

export type Month = { from: number; until: number };

/** The month that contains `at`, or the one `away` months later. */
export function monthAt(at: number | Date, away = 0): Month {
  const date = new Date(at);
  const [year, month] = [date.getFullYear(), date.getMonth() + away];
  return { from: new Date(year, month).getTime(), until: new Date(year, month + 1).getTime() };
}

/** The sales whose orders were placed in a month, as commissions count them. */
export const orderedIn = <Some extends Pick<Sale, 'order'>>(some: Some[], { from, until }: Month) =>
  some.filter(({ order }) => from <= order.placedAt && order.placedAt < until);

/** How much of these sales is ordered, sent and received. */
export function progressOf(some: Sale[]) {
  const sent = some.filter(({ order }) => order.parcels.length);
  return {
    validOrderAmount: moneyOf(some),
    deliveryOrderAmount: moneyOf(sent),
    receiveOrderAmount: moneyOf(sent.filter(({ order }) => isComplete(order))),
  };
}
