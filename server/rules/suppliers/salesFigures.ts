import type { PlatformState } from '../../state';
import type { Account } from '../../state/people';
import { isComplete } from '../orders/orders';
import { soldBy, teamOf } from '../people/salesmen';
import type { Sale } from './sales';

/** What the shops have kept of some sales: by this salesmen are measured, and paid. */
export const moneyOf = (some: Sale[]) =>
  some.reduce((sum, { paid, refunded }) => sum + paid - refunded.amount, 0);

/** Orders and stores count once each, as long as anything is left of them. */
export function figuresOf(some: Sale[]) {
  const left = some.filter(({ pieces, refunded }) => refunded.pieces < pieces);
  return {
    money: moneyOf(some),
    orderCount: new Set(left.map(({ order }) => order.id)).size,
    buyerCount: new Set(left.map(({ order }) => order.authId)).size,
  };
}

/** Somebody and his team; without one there is nobody to list. */
export function teamWith(state: PlatformState, leader: Account): Account[] {
  const team = teamOf(state, leader);
  return team.length ? [leader, ...team] : [];
}

/** What each of them has sold, who has sold most first. */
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

/** The month of a moment, or one so many months away from it. */
export function monthAt(at: number | Date, away = 0): Month {
  const date = new Date(at);
  const [year, month] = [date.getFullYear(), date.getMonth() + away];
  return { from: new Date(year, month).getTime(), until: new Date(year, month + 1).getTime() };
}

/** Sales count in the month in which they were ordered, as commissions do. */
export const orderedIn = <Some extends Pick<Sale, 'order'>>(some: Some[], { from, until }: Month) =>
  some.filter(({ order }) => from <= order.placedAt && order.placedAt < until);

/** How far the orders of some sales are. */
export function progressOf(some: Sale[]) {
  const sent = some.filter(({ order }) => order.parcels.length);
  return {
    validOrderAmount: moneyOf(some),
    deliveryOrderAmount: moneyOf(sent),
    receiveOrderAmount: moneyOf(sent.filter(({ order }) => isComplete(order))),
  };
}
