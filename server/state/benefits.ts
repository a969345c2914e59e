import { pointTasks } from '../data/pointTasks';

/** A change of a user's points. It is negative when he has spent them. */
export type PointMove = {
  at: number;
  userId: number;
  points: number;
  reason: string;
  orderId?: number;
  /** The task that has earned the points, if it was one. */
  taskCode?: number;
  /** The offer for which the points were exchanged. */
  offerId?: number;
};

/** A coupon that a user has claimed. Whether it was used, his orders tell. */
export type UserCoupon = {
  id: number;
  userId: number;
  couponId: number;
  claimedAt: number;
  /** The user got it for sharing goods. */
  isForShare?: boolean;
};

export type GiftCard = { id: number; userId?: number; name: string; secret: string };
export type CardMove = { at: number; cardId: number; amount: number; orderId?: number };

/** A draw at the prize wheel that an order has earned, with its prize. */
export type Draw = { userId: number; orderId: number; prizeId: number; drawnAt?: number };

/** What a buyer has besides money: points, coupons and gift cards. */
export type BenefitsState = {
  pointMoves: PointMove[];
  coupons: UserCoupon[];
  cards: GiftCard[];
  cardMoves: CardMove[];
  draws: Draw[];
};

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export function createBenefits(now: number): BenefitsState {
  // The shop without prompts, and the one whose cart has every case.
  const owners = [20001, 20011];
  return {
    pointMoves: owners.flatMap((userId) => [
      { at: now - 40 * DAY, userId, points: 500, reason: '认证奖励' },
      // Both have done all of today's tasks, so that no message about points disturbs them.
      ...pointTasks.map(({ code, name, points }) => ({
        at: now - HOUR,
        userId,
        points,
        reason: name,
        taskCode: code,
      })),
    ]),
    coupons: owners.flatMap((userId) =>
      [9101, 9102, 9103].map((couponId) => ({
        id: userId * 10 + (couponId % 10),
        userId,
        couponId,
        claimedAt: now - 3 * DAY,
      })),
    ),
    cards: [
      { id: 7001, userId: 20001, name: '小禾礼品卡', secret: 'XH7001AB' },
      { id: 7002, name: '小禾礼品卡', secret: 'XH7002CD' },
    ],
    cardMoves: [
      { at: now - 20 * DAY, cardId: 7001, amount: 5000 },
      { at: now - 20 * DAY, cardId: 7002, amount: 10000 },
    ],
    draws: [
      { userId: 20009, orderId: 500062, prizeId: 9062 },
      { userId: 20009, orderId: 500063, prizeId: 9063 },
    ],
  };
}
