import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** In fen. */
export type SalesmanIncome = {
  /** What this month will come to. */
  monthPre?: number;
  total?: number;
  month?: number;
  yesterday?: number;
  /** What can be withdrawn. */
  account?: number;
};

/** Of a salesman; with `userType` 3 what a shop earns by sharing goods. */
export const getMineData = (data: { userType?: number } = {}) =>
  request<{ data?: SalesmanIncome | null } | null>('/api/trade/saleman/management/getMyIncome', {
    data,
  });

export type TaskCount = { finished: number; total: number };
export const getMyTaskCount = () =>
  request<TaskCount | null>('/api/user/web/usertask/getMyTaskCount');

/** Whether the user may open the report on all members. */
export const getAppReportPermissonPhones = () =>
  request<boolean | null>('/api/user/web/userAuthentication/getAppReportPermissonPhones');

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

/** The mini program in which a shop takes its prizes. */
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
