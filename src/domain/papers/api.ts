import type { ShopCertification } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** The certification that a form sends, with the area as the user chose it. */
type CustomerCertification = Partial<Omit<ShopCertification, 'location'>> & { location: object };

/** The certification of a customer, if he has one. */
export const getAuthInfo = (data: { id: Id }) =>
  request<ShopCertification | null>('/api/user/web/userAuthentication/query', { data });

export const createUserAuth = (data: CustomerCertification) =>
  request<unknown>('/api/user/web/userAuthentication/create', { method: 'POST', data });

export const updateUserAuth = (data: CustomerCertification) =>
  request<unknown>('/api/user/web/userAuthentication/update', { method: 'POST', data });
