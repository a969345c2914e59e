import type { Page } from '@/components/list/requestPage';
import { request } from '@/kernel/request';

/** "0" under review, "1" certified, "2" refused; "4" and any other: nobody has applied yet. */
export type PartnerStatus = '0' | '1' | '2' | '4';

/** "0" male, "1" female. */
export type Sex = '0' | '1';

/** An application to join the partner programme. */
export type PartnerCommit = {
  mobile: string;
  name: string;
  sex: Sex;
  idCard: string;
  provinceId: number;
  cityId: number;
  /** Keys of skills, joined by ",". */
  skilled: string;
  headPortrait: string;
  inviterMobile?: string;
};

/** The application as the platform keeps it. */
export type PartnerRecord = PartnerCommit & {
  userId: number;
  sellerId?: number;
  province?: string;
  city?: string;
  status: PartnerStatus;
  /** Why it was refused. */
  reason?: string | null;
  levelCode?: string | null;
  checkAt?: number | null;
};

/** Some answers have a record in `result`, as it is or as JSON text. */
export type InResult<Value> = { result?: Value | string | null };

export type RecommendCode = {
  /** Picture of the code. */
  data: string;
  /** The link that is behind it. */
  qrcode: string;
};

export type PartnerLevelInfo = { levelName: string; nextDate: string };
export type PartnerCounts = { allNum?: number | string; newNum?: number | string };

/** "1" all, "2" those who are no members, "3" members. */
export type PromotedUserType = '1' | '2' | '3';
export type PromotedUser = {
  avatar?: string | null;
  nickname?: string | null;
  /** 0 for a certified member. */
  authPartnerStatus?: number | null;
  mobile?: string | null;
  createdAt: number;
};

export const getQueryUserPartner = () =>
  request<PartnerRecord | null>('/api/user/web/userPartner/queryUserPartner', { method: 'GET' });

/** The mobile number of the partner who invited the user. */
export const getMobile = () =>
  request<InResult<{ data?: string }> | null>('/api/user/web/userPartner/getMobile', {
    method: 'GET',
  });

export const getSkillList = () =>
  request<{ skilled?: { key: string }[] } | null>('/api/user/web/userPartner/getSkilled', {
    method: 'GET',
  });

export const postCreatePartnerCommit = (data: PartnerCommit) =>
  request<unknown>('/api/user/web/userPartner/createPartner', { method: 'POST', data });

export const postUpdateUserPartnerCommit = (data: PartnerCommit) =>
  request<unknown>('/api/user/web/userPartner/updateUserPartner', { method: 'POST', data });

export const getQrcodeUrl = () =>
  request<InResult<RecommendCode> | null>('/api/user/web/userPartner/qrcode-url', {
    method: 'GET',
  });

/** JSON text of `PartnerLevelInfo`. */
export const getAuthInfo = (data: {
  levelCode?: string;
  userId?: number;
  sellerId?: number;
  checkDate?: string;
}) =>
  request<string>('/api/settle/web/settleSalesmanLevel/queryLevelInfo', { method: 'GET', data });

export const getCountPartner = () =>
  request<PartnerCounts | null>('/api/user/web/userPartner/countPartner', { method: 'GET' });

export const getListPartner = (type: PromotedUserType, pageNo: number, pageSize: number) =>
  request<Page<PromotedUser> | null>('/api/user/web/userPartner/listPartner', {
    method: 'GET',
    data: { type, pageNo, pageSize },
  });
