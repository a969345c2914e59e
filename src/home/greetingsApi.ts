import type { UserCoupon } from '@/domain/buying/userCoupon';
import { request } from '@/kernel/request';

/** The reward of a new user; without an `id` he got none. */
export type RewardRecord = {
  id?: number | string | null;
  /** In yuan, as it is shown. */
  faceValue?: number | string | null;
  activity?: { id: number; name?: string } | null;
};

export const alertUserNewGetRewardsShow = () =>
  request<RewardRecord | null>('/api/promotion/web/newCouponRecord/alertUserNewGetRewards', {
    method: 'POST',
    quiet: true,
  });

/** Coupons that the user has just been given. */
export const getNewUserCouponShow = () =>
  request<{ userBenefitInfo?: UserCoupon[] | null } | null>('/api/user/web/coupon/show', {
    quiet: true,
  });

/** How many coupons are new. */
export const queryUserCuponNum = () =>
  request<{ result?: number } | null>('/api/promotion/statistics/queryUserCuponNum', {
    quiet: true,
  });
