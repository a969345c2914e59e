import { addressLine } from '@/domain/area/addressLine';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { StorePapers } from './storePapers';

/** Shows the papers of a shop, as a list has them. */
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
