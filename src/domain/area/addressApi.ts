import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** Names and ids of an area, province first. A district need not have streets. */
export type RegionAddress = {
  provinceId: Id;
  province: string;
  cityId: Id;
  city: string;
  regionId: Id;
  region: string;
  streetId?: Id | null;
  street?: string | null;
};

/** Where a buyer has his goods sent. */
export type ShippingAddress = RegionAddress & {
  id: number;
  receiveUserName: string;
  mobile: string;
  postcode?: string | null;
  /** The rest of the address: street, building, house number. */
  detail: string;
  isDefault: boolean;
  /** Whether the operator of the query delivers to this address. */
  isAvailable?: boolean;
};

export const updateAddress = (address: Partial<ShippingAddress> & { id: number }) =>
  request<unknown>('/api/user/web/shipping-address/edit', { method: 'PUT', data: address });

export const updateDefaultAddress = (id: number) => updateAddress({ id, isDefault: true });

/** The area of a certified shop, by default the user's own. */
export const getUserAddress = (authId?: Id) =>
  request<RegionAddress | null>('/api/user/web/userAuthentication/getAddress', {
    data: { authId: authId || undefined },
    preventToLogin: true,
    quiet: true,
  });

/** The platform's area for the map service's district code and town name. */
export const queryRegion = (adcode: string, streetName: string) =>
  request<RegionAddress | null>('/api/user/web/address/list/tree', {
    data: { regionId: adcode, streetName },
  });
