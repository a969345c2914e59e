import { ADDRESS_STORAGE_KEY, DEFAULT_ADDRESS } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';

/** A delivery area, as far as its levels were chosen. */
export type AddressArea = {
  provinceId: number | string;
  province: string;
  cityId?: number | string;
  city?: string;
  regionId?: number | string;
  region?: string;
  streetId?: number | string;
  street?: string;
  isDefaultAdd?: boolean;
};

/** The chosen delivery area, else the default one. */
export async function getAddressFromStorage(): Promise<AddressArea> {
  const stored = readParam<AddressArea>(await appStorage.get(ADDRESS_STORAGE_KEY));
  return stored.provinceId ? (stored as AddressArea) : DEFAULT_ADDRESS;
}
