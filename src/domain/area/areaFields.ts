import { type FieldsOf, id, text } from '@/kernel/param';
import type { RegionAddress } from './addressApi';

/** An area, or an address in one, as the parameter of a route. */
export const areaFields = {
  provinceId: id,
  province: text,
  cityId: id,
  city: text,
  regionId: id,
  region: text,
  streetId: id,
  street: text,
} satisfies FieldsOf<RegionAddress>;
