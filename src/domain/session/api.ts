import { request } from '@/kernel/request';

/** What every login answers; the server keeps the session itself, in cookies. */
export type LoginAnswer = {
  userId: number;
  isDefaultRegister?: boolean;
};

/** "0" under review, "1" certified, "2" rejected, "3" not certified yet, "4" and "5" no longer valid. */
export type AuthenticationStatus = '0' | '1' | '2' | '3' | '4' | '5';

/** One shop of a user together with the regional operator that serves it. */
export type OperatorRelation = {
  id: number;
  /** The operator. */
  sellerId: number;
  sellerName?: string;
  shopname?: string;
  appId: string;
  customerChannel?: unknown;
  authenticationStatus?: AuthenticationStatus;
  authenticationDesc?: string;
  authId?: number;
  salesmanTel?: string;
  source?: string;
  sourceType?: string;
};

/**
 * The current relation as it is stored under "storage_operator_info". Some writers know the
 * first four fields only; a login that has no shop yet stores `userId` alone.
 */
export type OperatorInfo = {
  sellerId: number;
  userRegionRelationId: number;
  appId: string;
  userId: number;
  customerChannel?: unknown;
  authenticationStatus?: AuthenticationStatus;
  authenticationDesc?: string;
  authId?: number;
  salesmanTel?: string;
  /** The home has told the user of the rejection. */
  alreadyShowFailDialog?: boolean;
};

export type ShopLocation = {
  province: string;
  provinceId: number | string;
  city: string;
  cityId: number | string;
  region: string;
  regionId: number | string;
  street: string;
  streetId: number | string;
};

/** The certification of a shop, as it is sent and as the server returns it. */
export type ShopCertification = {
  id: number | string;
  shopName: string;
  license: string;
  licenseName: string;
  contact: string;
  tel: string;
  address: string;
  location: ShopLocation;
  shopType: string;
  /** The customer channel: what kind of store it is. */
  channelId?: number;
  channelName?: string;
  /** A temporary store needs no licence. */
  isTemp?: boolean;
  authenticationStatus: AuthenticationStatus;
  authenticationDesc?: string;
  images: string[];
  doorHeadPicture: string;
  sellerId: number;
  sellerName?: string;
  salesManTel: string;
  salesManId?: number;
  salesManName?: string;
  createdBy?: number;
  tenantId?: number;
  channelName2?: string;
  shareUserId?: number | string;
  authMethod?: number | string;
  buyerId?: number;
  registerMobile?: string;
  /** The store's code in the easy-ordering service. */
  zupStoreCode?: string;
  /** The customer groups that its operator has put it in. */
  userTagRedefineIds?: number[];
  /** When its salesman has put it on top of his lists. */
  topAt?: string | null;
  /** 1: another shop has invited it. */
  userSource?: number | string;
  oldUserMobile?: string;
  oldStoreName?: string;
};

export type Article = {
  id: number;
  title?: string;
  content: string;
  headImageUrl?: string;
  description?: string;
};

export const getArticle = (id: number | string) =>
  request<Article>('/api/misc/articles-center/article/query', { data: { id } });

export const getOperatorList = (userId: number | string, { quiet = false } = {}) =>
  request<OperatorRelation[]>(
    '/api/user/web/userRegionRelations/findAuthRegionInfoListByUserIdAndIndustry',
    { method: 'POST', data: { userId }, quiet },
  );

export const getShopCategoryInfo = () =>
  request<number | string>('/api/user/web/current-user-industryid');

export const loginAgainByUserId = (userId: number | string) =>
  request<LoginAnswer>('/api/user/web/login/singinByUserId', {
    method: 'POST',
    data: { userid: userId },
  });

export const logout = ({ quiet = false } = {}) =>
  request<unknown>('/api/user/web/logoutv2', { method: 'POST', quiet, preventToLogin: quiet });

export const queryByAuthid = (id: number | string) =>
  request<ShopCertification>('/api/user/web/userAuthentication/queryByAuthid', {
    method: 'GET',
    data: { id },
  });

/** Makes a relation the user's current one on the server. */
export const updateUserOperatorRelation = (
  userId: number | string,
  operatorId: number | string,
  relationId: number | string,
  appId: string,
) =>
  request<unknown>('/api/user/web/changeUserRegion', {
    method: 'POST',
    data: {
      changeType: 1,
      userId,
      regionId: operatorId,
      userRegionRelationId: relationId,
      appId,
    },
  });

/** Not among the login's own calls: other pages would load the login's cipher with them. */
export const sendSmsForNoRegisterLogin = (mobile: string) =>
  request<unknown>('/api/user/web/login/login-send-sms-code-NoCaptcha', {
    method: 'POST',
    data: { mobile },
  });
