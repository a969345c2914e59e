/*
 * Sends the requests around a shop's certification: finding the operators of an area and the
 * salesman behind a user, and creating or changing the records. The functions keep no state and
 * catch nothing, so a caller gets the promise of `request` with its failures. Many replies are
 * typed as nullable, and null has to be handled where they are used.
 */
import type { ShopCertification } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** A regional operator that serves the shops of an area. */
export type AreaMall = { sellerId: number; sellerName: string };
/**
 * Every level is optional, so an area can be given only as far down as it is known.
 */
export type AreaIds = { provinceId?: Id; cityId?: Id; regionId?: Id; streetId?: Id };

export const getListShopInfoByLocation = (ids: AreaIds) =>
  request<AreaMall[] | null>('/api/item/shop/listShopInfoByLocation', {
    method: 'POST',
    data: ids,
  });

/** Whether a salesman works for the operator. */
export const checkSalesManTel = (tel: string, sellerId: number) =>
  request<boolean>('/api/user/web/checkSalesManTel', { method: 'POST', data: { tel, sellerId } });

/** 1: the user was brought by a salesman. */
export const getUserSource = () =>
  request<number>('/api/user/web/userAuthentication/getUserSource', { method: 'POST' });

/** Phone of the salesman who looks after a user; `sellerId` narrows it to an operator's. */
export const querySalesManInfo = (userId: Id, sellerId?: Id) => {
  // The ids travel in the address although this is a POST without a body. User 7 and operator 3
  // give `userId=7&sellerId=3`.
  const query = new URLSearchParams({ userId: String(userId) });
  // Without a `sellerId`, or with 0, the parameter is left out and the question is not narrowed.
  if (sellerId) query.set('sellerId', String(sellerId));
  return request<{ result?: string | null } | null>(
    `/api/user/web/userAuthentication/querySalesManInfoByUserIdForApp?${query}`,
    { method: 'POST' },
  );
};

/** A link that opens the platform's mini program. */
export const getMiniHomePageRoute = () =>
  request<{ wx_index_url?: string } | null>('/api/pay/center/payment/create/wxIndexScheme');

export const createNewUserRegionRelations = (data: {
  sellerId: number | string;
  salesmanTel: string;
  authId: number | string;
  id: number | string;
}) =>
  request<unknown>('/api/user/admin/userAuthentication/createNewUserRegionRelations', {
    method: 'POST',
    data,
  });

export const createUserAuthenticationByClone = (data: {
  authId: number | string;
  userId: number | string;
}) =>
  request<unknown>('/api/user/web/userAuthentication/createUserAuthenticationByClone', {
    method: 'POST',
    data,
  });

/**
 * `Partial` lets any field be missing, so the compiler does not notice an incomplete record; the
 * caller has to see to that.
 */
export const customInfoCreateAuthAndRelationCommit = (data: Partial<ShopCertification>) =>
  request<unknown>('/api/user/web/userAuthentication/createAuthAndRelation', {
    method: 'POST',
    data,
    quiet: true,
  });

export const queryUserByIdentifier = (identifier: string) =>
  request<{ id: number; mobile?: string; nickname?: string; username?: string } | null>(
    '/api/user/web/buyer/sign-up/getinfo-by-identifier',
    { method: 'GET', data: { identifier } },
  );

/**
 * `authId` and `relationId` may be omitted by the caller, yet the defaults keep both names in the
 * request.
 */
export const regionListByCity = (
  citycode: number | string,
  authId: number | string = '',
  relationId: number | string = '',
) =>
  request<{ id: number; name: string }[] | null>('/api/user/web/userRegion/regionListByCity', {
    method: 'GET',
    data: { citycode, authId, relationId },
  });

export const updateByCondition = (data: Partial<ShopCertification>) =>
  request<unknown>('/api/user/web/userAuthentication/updateByCondition', {
    method: 'POST',
    data,
    quiet: true,
  });
