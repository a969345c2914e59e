import type { UserCoupon } from '@/domain/buying/userCoupon';
import { request } from '@/kernel/request';

/** Coupons that an operator offers in a pop-up over the home. */
export type PopUpCouponActivity = {
  popUpSwitch?: boolean;
  title?: string;
  activityInfos?: (UserCoupon & { remain?: { activityId: number } })[] | null;
  /** The page on which the coupons can be used. */
  skipUrl?: string | null;
};

export const findPopUpCouponActivity = () =>
  request<PopUpCouponActivity | null>('/api/promotion/userCoupon/findPopUpCouponActivity', {
    quiet: true,
  });

/** Claims several coupons at once; `msg` says why the platform refused. */
export const commitCouponsService = (activityIdList: number[]) =>
  request<{ result?: boolean; msg?: string } | null>('/api/promotion/userCoupon/obtainBatch', {
    method: 'POST',
    data: { activityIdList },
  });

export const getNewUserCouponList = () =>
  request<{ activities?: { coupon?: UserCoupon[] | null } | null } | null>(
    '/api/promotion/statistics/pagingTreeActivityForNewUserByCode',
    { quiet: true },
  );
