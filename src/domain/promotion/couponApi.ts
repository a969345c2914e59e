import type { Id } from '@/domain/area/positionApi';
import { request } from '@/kernel/request';

/** How many this user can still claim, and all users together. An absent number counts as 0. */
export type ClaimResult = { remain?: number; totalRemain?: number } | null;

const post = <Answer>(path: string, data?: object) =>
  request<Answer>(`/api/promotion/userCoupon/${path}`, { method: 'POST', data });

export const receiveCouponRemain = (activityId: Id) =>
  post<ClaimResult>('obtainAndRemain', { activityId });

/** Claims for the customer whom a salesman serves. */
export const receiveCouponValets = (claim: {
  activityId: Id;
  receiveUserId: Id;
  receiveUserAuthId: Id | null;
}) => post<ClaimResult>('valets/obtain', claim);

/** `ids`: the activities, joined by ",". */
export const receiveNewUserCoupon = (ids: string) =>
  post(`obtainForNewUser?activityIds=${encodeURIComponent(ids)}`);

export const receiveCoupon = (activityId: Id) =>
  post(`obtain?activityId=${encodeURIComponent(activityId)}`);

/** Some shares bring coupons. */
export type ShareGrant = { result?: boolean; num?: number };

export const obtainForShare = () =>
  request<ShareGrant | null>('/api/promotion/userCoupon/obtainForShare');

/** Makes the coupon of a code the user's. */
export const exchangeCoupon = (resourceCode: string) => post('exchange', { resourceCode });

/** Binds the gift card of a code to the user. */
export const exchangeCard = (resourceCode: string) =>
  request('/api/promotion/user/card/exchange', { method: 'POST', data: { resourceCode } });
