import type { ShopCertification } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** A regional operator that serves the shops of an area. */
export type AreaMall = { sellerId: number; sellerName: string };

type AreaIds = { provinceId?: Id; cityId?: Id; regionId?: Id; streetId?: Id };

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
  const query = new URLSearchParams({ userId: String(userId) });
  if (sellerId) query.set('sellerId', String(sellerId));
  return request<{ result?: string | null } | null>(
    `/api/user/web/userAuthentication/querySalesManInfoByUserIdForApp?${query}`,
    { method: 'POST' },
  );
};

/** A link that opens the platform's mini program. */
export const getMiniHomePageRoute = () =>
  request<{ wx_index_url?: string } | null>('/api/pay/center/payment/create/wxIndexScheme');

/** The certification that a form sends, with the area as the user chose it. */
type CustomerCertification = Partial<Omit<ShopCertification, 'location'>> & { location: object };

/** The certification of a customer, if he has one. */
export const getAuthInfo = (data: { id: Id }) =>
  request<ShopCertification | null>('/api/user/web/userAuthentication/query', { data });

export const createUserAuth = (data: CustomerCertification) =>
  request<unknown>('/api/user/web/userAuthentication/create', { method: 'POST', data });

export const updateUserAuth = (data: CustomerCertification) =>
  request<unknown>('/api/user/web/userAuthentication/update', { method: 'POST', data });
