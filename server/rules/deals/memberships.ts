import type { PlatformState } from '../../state';
import type { Order } from '../../state/orders';
import { findSku } from '../goods/stock';
import { isPayment, statusOf } from '../orders/orders';

const DAY = 24 * 3_600_000;

/** The membership of seeded members, who have no order for it; it begins with the stand-in. */
const FIRST_TERM = 90 * DAY;

/** A period of membership, and the order that paid for it. */
export type Term = { order: Order; startAt: number; endAt: number };

/** How many days of membership an order brings, 0 for ordinary goods. */
export const daysIn = (
  { goods }: Pick<PlatformState, 'goods'>,
  { lines }: { lines: { skuId: number; quantity: number }[] },
) =>
  lines.reduce(
    (sum, { skuId, quantity }) => sum + (goods.get(skuId)?.membershipDays ?? 0) * quantity,
    0,
  );

/** A buyer's memberships: each begins when it is paid, or when the one before it ends. */
export function termsOf(state: PlatformState, userId: number): Term[] {
  const paid = state.orders
    .filter(({ buyerId, closed }) => buyerId === userId && !closed)
    .flatMap((order) => {
      const days = daysIn(state, order);
      const at = days ? order.moneyMoves.find(isPayment)?.at : undefined;
      return at === undefined ? [] : [{ order, days, at }];
    })
    .sort((one, other) => one.at - other.at);
  let until = firstEnd(state, userId);
  return paid.map(({ order, days, at }) => {
    const startAt = Math.max(until, at);
    until = startAt + days * DAY;
    return { order, startAt, endAt: until };
  });
}

const firstEnd = ({ accounts, startedAt }: PlatformState, userId: number) =>
  accounts.find(({ id }) => id === userId)?.isMember ? startedAt + FIRST_TERM : 0;

/** When a user's membership ends or ended, 0 if he never had one. */
export const memberUntil = (state: PlatformState, userId: number): number =>
  termsOf(state, userId).at(-1)?.endAt ?? firstEnd(state, userId);

export const isMemberOf = (state: PlatformState, userId: number, now: number) =>
  memberUntil(state, userId) > now;

/** The client's numbers: -1 not for this user, 0 never a member, 1 a member, 2 expired. */
export function membershipStatusOf(state: PlatformState, userId: number, now = Date.now()) {
  if (state.accounts.find(({ id }) => id === userId)?.kind === 'salesman') return -1;
  const until = memberUntil(state, userId);
  if (until > now) return 1;
  return until ? 2 : 0;
}

/** An order for a membership, as its buyer and whoever invited him see it. */
export function drawMembership(state: PlatformState, order: Order) {
  const { startAt, endAt } =
    termsOf(state, order.buyerId).find((term) => term.order === order) ?? {};
  return {
    orderId: order.id,
    orderCreatedDate: order.placedAt,
    cardName: findSku(state, order.lines[0]?.skuId ?? 0)?.goods.name,
    paidAmount: order.sums.total,
    orderStatus: startAt ? 1 : statusOf(order) === 100 ? 0 : 2,
    validDate: startAt,
    expiredDate: endAt,
  };
}
