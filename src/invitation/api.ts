import { type Page, requestPage } from '@/components/list/requestPage';
import type { MemberOrder } from '@/domain/promotion/membershipApi';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** The current invitation activity; without `startAt` there is none. */
export type InvitationActivity = {
  startAt?: number | string | null;
  expireAt?: number | string | null;
  /** Its rules. */
  desc?: string | null;
};
export const getProgressActivityInfo = () =>
  request<InvitationActivity | null>(
    '/api/promotion/web/newCouponActivity/getProgressActivityInfo',
  );

export type InvitedUser = {
  newUserMobile?: string | null;
  newUserAt?: number | string | null;
  /** 1 certified, 0 not yet. */
  newAuthStatus?: number;
};

/** What a shop's invitations have brought. Only the rows follow the filter, not the counts. */
export type InvitationRewards = {
  userCouponCount?: number | null;
  allUserCount?: number | null;
  authUserCount?: number | null;
  unAuthUserCount?: number | null;
  infoResponsePaging?: Page<InvitedUser> | null;
};
export const invitationRewardsView = (data: {
  pageNo: number;
  pageSize: number;
  newAuthStatus: 0 | 1 | '';
}) =>
  request<InvitationRewards | null>('/api/promotion/web/newCouponRecord/invitationRewardsView', {
    method: 'POST',
    data,
  });

/** The code with which shops become members through a salesman. */
export type MemberCode = {
  nickName?: string | null;
  mobile?: string | null;
  /** A picture. */
  qrCodeUrl?: string | null;
};
export const getMemberCode = () => request<MemberCode | null>('/api/item/member/code');

/** A membership that a shop has ordered through a salesman. */
export type InvitedMembership = Omit<
  MemberOrder,
  'buyMode' | 'inviterId' | 'inviterName' | 'inviterMobile'
> & { id: Id; authName?: string | null };
export const getBuyerMemberBuyLog = (pageNo: number) =>
  requestPage<InvitedMembership>('/api/trade/saleman/management/getBuyerMemberBuyLog', {
    data: { pageNo, pageSize: 20 },
  });

/** A user's code and the link that it holds; some servers write the record as JSON text. */
export type ReferralCode = { data?: string | null; qrcode?: string | null };
export const getQrcodeUrl = () =>
  request<{ result?: ReferralCode | string | null } | null>(
    '/api/user/web/userRegionRelations/qrcode-url',
  );
