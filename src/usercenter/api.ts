import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

export type TaskCount = { finished: number; total: number };
export const getMyTaskCount = () =>
  request<TaskCount | null>('/api/user/web/usertask/getMyTaskCount');

/** Whether salesmen can invite members. */
export const getIsMemberEnable = () => request<boolean | null>('/api/item/shop/isMemberEnable');

type Activity = { id?: number | null } | null;
export const getEffectiveActivity = () =>
  request<Activity>('/api/promotion/web/newCouponActivity/getEffectiveActivity', {
    method: 'POST',
  });
export const getLxHistoryActivity = () =>
  request<Activity>('/api/promotion/web/newCouponActivity/getActivity', {
    method: 'POST',
    data: {},
  });

/** The mini program in which a shop collects its prizes. */
export type WKJConfig = {
  isNeedRedeem?: boolean;
  wxOriginalAppId?: string;
  wxPath?: string;
};
export const getWKJConfig = (authId: Id) =>
  request<WKJConfig | null>('/api/item/shop/wkj/wxConfig', { data: { authId } });

type Signed = { timestamp: number; level: number; mobile?: string; sign: string };
/** Address of the page on which a shop signs up with the sibling service. */
export const getQEVLink = (data: Signed) =>
  request<{ url?: string } | null>('/api/user/web/buyer/sign-up/xhjSignUp', { data });
