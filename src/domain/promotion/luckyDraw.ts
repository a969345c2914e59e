import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** A coupon on the wheel. Money is in fen; its times are texts as the platform writes them. */
export type PrizeCoupon = {
  id: number;
  name?: string;
  display?: {
    key?: string;
    details?: { discount?: number; percent?: number; fee?: number | string } | null;
  } | null;
  startAt?: string | number;
  expireAt?: string | number;
};
/** Goods on the wheel. The values of `attrs` stand between "，". */
export type PrizeGoods = {
  image?: string;
  name?: string;
  attrs?: string;
  quantity?: number;
  unit?: string;
};

export const PrizeType = { nothing: 1, coupons: 2, goods: 3 } as const;

export type PrizeItem = { id: number; name?: string } & (
  | { type: 1; prize?: unknown }
  | { type: 2; prize?: PrizeCoupon[] | null }
  | { type: 3; prize?: PrizeGoods | null }
);

/** The prize wheel. An order that is big enough earns one draw. */
export type LuckyDrawInfo = {
  /** There is a draw left. */
  show?: boolean;
  id?: number;
  /** The orders whose draws are left. */
  orderIds?: number[] | null;
  /** Seven slots, from the top clockwise. Missing when no draw is left. */
  prizeItems?: PrizeItem[] | null;
  totalLuckyDrawsNum?: number;
  todayLuckyDrawsNum?: number;
  perDayTimes?: number;
  /** In fen. */
  minPayAmount?: number;
  expireAt?: number;
  currentTime?: number;
};

/** `type`: 0 from the home, 1 from the result of a payment. */
export const getShowPrizeModal = (authId: Id | undefined, type: 0 | 1) =>
  request<LuckyDrawInfo | null>('/api/promotion/luckDraw/webCommon/turntable', {
    data: { authId, type },
    quiet: true,
  });

/** `result` is the id of the prize. The path has two slashes on the server, too. */
export const luckDraw = (data: {
  authId: Id | undefined;
  orderId: number | undefined;
  activityId: number | undefined;
}) =>
  request<{ success: boolean; result?: number | string } | null>(
    '/api/promotion/luckDraw/webCommon//luckDraw',
    { method: 'POST', data },
  );
