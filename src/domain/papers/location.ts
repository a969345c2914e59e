import type { Area } from '@/domain/area/AreaRow';
import type { ShopLocation } from '@/domain/session/api';

/** An area as certifications have it: what is not known is blank. */
export const toLocation = (area: Area): ShopLocation => ({
  province: area.province ?? '',
  provinceId: area.provinceId ?? '',
  city: area.city ?? '',
  cityId: area.cityId ?? '',
  region: area.region ?? '',
  regionId: area.regionId ?? '',
  street: area.street ?? '',
  streetId: area.streetId ?? '',
});
