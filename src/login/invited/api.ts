import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** Whether an operator wants to know the name of a shop that registers. */
export const checkNeedShopName = (operatorId: Id) =>
  request<boolean | null>('/api/user/web/check/needShopName', { data: { operatorId } });

/** Truthy where the number has an account. */
export const checkUserAuth = (userMobile: string, sellerId: Id) =>
  request<unknown>('/api/user/web/check/userAuth', {
    method: 'POST',
    data: { userMobile, sellerId },
  });
