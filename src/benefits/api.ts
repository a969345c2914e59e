import { requestPage } from '@/components/list/requestPage';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import type { MemberOrder } from '@/domain/promotion/membershipApi';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { settings } from '@/kernel/settings';

// What a shop has besides money: coupons, gift cards, points, a membership. All money is in fen.

type PageQuery = { pageNo: number; pageSize: number };

// Coupons

/** Coupons that the user may claim. */
export const getPageCoupons = (data: PageQuery) =>
  requestPage<UserCoupon>('/api/promotion/activity/pageCoupons', { data });

/** The mini program in which an outside brand's club gives its coupons. */
export type BrandMiniProgram = { path?: string; wxOriginalAppId?: string };

/** Null for shops that have nothing to do with the brand. */
export const getBrandMiniConfig = (authId: Id) =>
  request<BrandMiniProgram | null>(settings.brandClub.configPath, { data: { authId } });

// Gift cards

export type GiftCard = {
  id?: number;
  /** Its number. */
  resourceId?: string;
  /** The face value. */
  display?: { details?: { discount?: number } | null } | null;
  balance?: number;
  startAt?: number | null;
  expiredAt?: number | null;
  activity?: {
    startAt?: number;
    expiredAt?: number;
    /** Where it may be used. */
    extra?: { useRemark?: string | null } | null;
  } | null;
};

/** `history`: those that can't be used any more. */
export const getCardList = (data: PageQuery & { history: boolean; needReload: boolean }) =>
  requestPage<GiftCard>('/api/promotion/user/card/paging', { data });

export type GiftCardUsage = {
  id: number;
  /** The order that took something from the card, or gave it back. */
  eventId?: Id;
  /** 1: taken; anything else was given back. */
  type?: number;
  delta?: number;
  createdAt?: number;
  /** The card's balance afterwards. */
  remain?: number;
};

export const getCardUseRecord = (data: PageQuery & { benefitId: Id }) =>
  requestPage<GiftCardUsage>('/api/promotion/user/card/usage', { data });

// Points

/** The `status` of a closed offer: all exchanged, expired, withdrawn. Any other is open. */
export const OFFER_CLOSED = { gone: 2, expired: 3, invalid: 4 } as const;

/** A coupon that points buy. */
export type IntegralExchangeItem = Pick<UserCoupon, 'type' | 'display'> & {
  id: number;
  name?: string;
  activity?: { name?: string } | null;
  /** The coupon's price in points, and the points that the user has. */
  exchangeIntegral: number;
  remainingIntegral: number;
  /** How often the user may still exchange points for it; -2 is no limit. */
  remainingRedeemableTimes?: number;
  status?: number;
  startAt?: number;
  expiredAt?: number;
};

export const getExchangeIntegralPage = () =>
  request<IntegralExchangeItem[] | null>(
    '/api/promotion/web/integralExchange/findExchangeIntegralPage',
  );

/** True when the exchange was made. */
export const integralExchangeCoupon = (data: { id: number }) =>
  request<boolean | null>('/api/promotion/userCoupon/integralExchangeCoupon', {
    method: 'POST',
    data,
  });

export type ScoreRecord = {
  displayName?: string;
  pointsChangeAt?: string;
  /** Below 0 when they were spent. */
  changePoints: number;
};

export type ScorePage = { data: ScoreRecord[]; pageCount?: number };

const getScores = (path: string) => (pageNo: number) =>
  request<ScorePage>(path, { data: { pageNo } });

export const getReceiveScoreList = getScores('/api/promotion/web/integralUserRecord/receive-page');
export const getExchangeScoreList = getScores(
  '/api/promotion/web/integralUserRecord/exchange-page',
);

export const getBuyRecord = (pageNo: number) =>
  requestPage<MemberOrder>('/api/trade/order/member/buyer/list', {
    data: { pageNo, pageSize: 20 },
  });
