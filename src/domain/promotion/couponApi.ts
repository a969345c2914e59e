import type { Page } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { gainOnce } from '@/kernel/sending';
import type { UserCoupon } from '../buying/userCoupon';

/** How many coupons this user can still claim, and all users together. An absent number is 0. */
export type ClaimResult = { remain?: number; totalRemain?: number } | null;

const post = <Answer>(path: string, data?: object) =>
  request<Answer>(path, { method: 'POST', data });

export const receiveCouponRemain = (activityId: Id) =>
  post<ClaimResult>('/api/promotion/userCoupon/obtainAndRemain', { activityId });

/** Claims for the customer whom a salesman serves. */
export const receiveCouponValets = (claim: {
  activityId: Id;
  receiveUserId: Id;
  receiveUserAuthId: Id | null;
}) => post<ClaimResult>('/api/promotion/userCoupon/valets/obtain', claim);

export const receiveCoupon = (activityId: Id) =>
  post(`/api/promotion/userCoupon/obtain?activityId=${encodeURIComponent(activityId)}`);

/** Whether sharing has brought the user coupons, and how many. */
export type ShareGrant = { result?: boolean; num?: number };

export const obtainForShare = () =>
  request<ShareGrant | null>('/api/promotion/userCoupon/obtainForShare');

/** Makes the coupon of a code the user's. */
export const exchangeCoupon = (resourceCode: string) =>
  getCoupon(resourceCode, () => post('/api/promotion/userCoupon/exchange', { resourceCode }));

/** Binds the gift card of a code to the user. */
export const exchangeCard = (resourceCode: string) =>
  gainOnce(
    resourceCode,
    () => request('/api/promotion/user/card/exchange', { method: 'POST', data: { resourceCode } }),
    async () => (await getCardSummary())?.availableCount ?? 0,
  );

/** A page of somebody's coupons of one status, and how many he has of each. */
export type MyCoupons = {
  detail?: Page<UserCoupon> | null;
  availableCount?: number;
  usedCount?: number;
  expiredCount?: number;
};

/** `usedStatus`: 0 to be used, 1 used, -1 invalid or expired. */
export const getCouponList = async (data: {
  pageNo: number;
  pageSize: number;
  usedStatus: number;
}) => (await request<MyCoupons | null>('/api/promotion/userCoupon/paging', { data })) ?? {};

/** How many coupons the user can use. */
const countCoupons = async () =>
  (await getCouponList({ pageNo: 1, pageSize: 1, usedStatus: 0 })).availableCount ?? 0;

/** Sends what gains the user the coupon `what`. If the answer is lost, his coupon count tells. */
export const getCoupon = <Answer>(what: Id, send: () => Promise<Answer>) =>
  gainOnce(`coupon ${what}`, send, countCoupons);

/** How many gift cards the user has, by status. */
export type CardSummary = { availableCount?: number; expiredCount?: number; usedCount?: number };

export const getCardSummary = () => request<CardSummary | null>('/api/promotion/user/card/summary');
