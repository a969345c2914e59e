/*
 * Sends the account pages' calls about shipping addresses: adding and deleting go through
 * `request`, reading the list through `requestList`.
 */
import { requestList } from '@/components/list/requestPage';
import type { ShippingAddress } from '@/domain/area/addressApi';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

export const createAddress = (address: Omit<ShippingAddress, 'id' | 'isDefault'>) =>
  request<unknown>('/api/user/web/shipping-address/add', { method: 'POST', data: address });

/**
 * The id is a part of the path, so the call sends no body.
 */
export const deleteAddress = (id: number) =>
  request<unknown>(`/api/user/web/shipping-address/delete/${id}`, { method: 'DELETE' });

/** The buyer's addresses; each tells whether the operator delivers there. */
export const getOperatorAddressList = (query: { operatorId?: Id } = {}) =>
  requestList<ShippingAddress>('/api/user/web/shipping-address/ov/list-all', { data: query });
