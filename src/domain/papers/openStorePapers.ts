/*
 * Opens the page `CustomAuthData` with a shop's papers packed into the single parameter `param`.
 * Province, city, region and address are joined to one line beforehand, so the page gets no
 * separate parts.
 */
import { addressLine } from '@/domain/area/addressLine';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';

/** The papers of a shop, as lists of customers have them. */
export type StorePapers = {
  shopName?: string;
  license?: string;
  contact?: string;
  tel?: string;
  province?: string;
  city?: string;
  region?: string;
  address?: string;
  salesManTel?: string | null;
  salesManName?: string | null;
  images?: string[] | null;
};

/**
 * Null or missing salesman fields become empty strings and missing images an empty list, sent
 * under the key `imagess`.
 */
export const openStorePapers = ({ address, images, ...shop }: StorePapers): void =>
  NavigationService.navigate('CustomAuthData', {
    param: writeParam({
      shopName: shop.shopName,
      license: shop.license,
      contact: shop.contact,
      tel: shop.tel,
      address: addressLine({ ...shop, address }),
      salesManTel: shop.salesManTel ?? '',
      salesManName: shop.salesManName ?? '',
      imagess: images ?? [],
    }),
  });
