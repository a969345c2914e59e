import { pointTasks } from '../data/pointTasks';
import { pointOffers } from '../data/savings';
import { dueFor } from '../rules/money/money';
import type { PlatformState } from '../state';
import { type Placing, place } from './place';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const BUYER = 20014;

/** The coupons of the shop, and how many of each it has. */
const COUPONS: [couponId: number, count: number][] = [
  [91421, 2],
  [91411, 5],
  [91412, 3],
  [91413, 3],
  [91414, 2],
  [91415, 1],
  [91416, 3],
  [91417, 2],
  [91418, 2],
  [91419, 2],
  [91420, 1],
  // Exchanged for points.
  [91431, 2],
  // Claimed, while others can still claim them.
  [91443, 1],
  [91453, 1],
];

/** The shop's gift cards. The last two can't be used any more. */
const CARDS: [amount: number, daysAgo: number][] = [
  [3000, 90],
  [20000, 400],
  [10000, 60],
  [20000, 45],
  [5000, 30],
  [50000, 20],
  [10000, 10],
  [100000, 120],
];

/** A shop with coupons of every kind, points and gift cards, some of which it has used. */
export function seedBenefits(state: PlatformState, now: number) {
  for (const [couponId, count] of COUPONS)
    for (let at = 0; at < count; at++)
      state.coupons.push({
        id: couponId * 10 + at,
        userId: BUYER,
        couponId,
        claimedAt: now - 20 * DAY,
      });

  const earned = [...pointTasks, ...pointTasks, ...[5, 5, 7, 7, 3, 3].map((at) => pointTasks[at])];
  const [cheapest] = pointOffers;
  const moves = [
    { points: 500, reason: '认证奖励' },
    ...earned.map((task) => ({
      points: task?.points ?? 0,
      reason: task?.name ?? '',
      taskCode: task?.code,
    })),
    ...Array.from({ length: 2 }, () => ({
      points: -(cheapest?.points ?? 0),
      reason: '兑换积分满减券',
      offerId: cheapest?.id,
    })),
  ];
  moves.forEach((move, at) => {
    state.pointMoves.push({ ...move, userId: BUYER, at: now - (27 - at) * DAY - 3 * HOUR });
  });

  CARDS.forEach(([amount, daysAgo], at) => {
    const id = 14001 + at;
    state.cards.push({ id, userId: BUYER, name: '小禾礼品卡', secret: `XH${id}Q` });
    state.cardMoves.push({ at: now - daysAgo * DAY, cardId: id, amount });
  });

  // The gift cards pay for the goods, but not for the freight.
  const order = (n: number, ago: number, more: Partial<Placing>) => {
    const placed = place(state, {
      n: 14000 + n,
      ago: ago * 24,
      buyerId: BUYER,
      goods: { 100503: 2 },
      cardIds: [14008],
      ...more,
    });
    return dueFor(state, placed.purchase.id) ? placed.pay() : placed;
  };
  const [used, ofAll, freight] = [91411, 91413, 91416].map((couponId) => couponId * 10);
  order(3, 19, { areaCoupon: used }).ship().receive();
  order(4, 17, { areaCoupon: ofAll, goods: { 100503: 4 } })
    .ship()
    .receive();
  order(5, 14, { areaCoupon: freight, goods: { 100503: 1 } })
    .ship()
    .receive();
  order(6, 12, {}).cancelPaid();
  order(7, 9, {}).ship().receive();
  order(8, 6, { cardIds: [14001, 14008], goods: { 100503: 1 } }).ship();
}
