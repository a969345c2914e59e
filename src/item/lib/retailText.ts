/*
 * Builds the price text from the lowest and highest original price, or an empty string if a price
 * it needs is missing.
 */
import type { ItemDynamicData } from '@/domain/goods/shapeItem';
import { formatPrice, formatUnit } from '@/kernel/format';

type Retail = Pick<
  ItemDynamicData,
  | 'minSkuInfoOriginalPrice'
  | 'minSkuInfoOriginalPriceUnit'
  | 'maxSkuInfoOriginalPrice'
  | 'maxSkuInfoOriginalPriceUnit'
>;

/** The suggested retail price of a piece; a range where it differs between the SKUs. */
export function retailText(data: Retail, isMultiple: boolean): string {
  const low = Number(data.minSkuInfoOriginalPrice);
  const high = Number(data.maxSkuInfoOriginalPrice);
  const lowUnit = formatUnit(data.minSkuInfoOriginalPriceUnit);
  const highUnit = formatUnit(data.maxSkuInfoOriginalPriceUnit);
  // `!(low > 0)` also catches the NaN of a missing price, which `low <= 0` would let through.
  if (!(low > 0) || (isMultiple && !(high > 0))) return '';
  if (!isMultiple || (low === high && lowUnit === highUnit))
    return `¥${formatPrice(low)}${lowUnit}`;
  // A common unit stands once, at the end: "¥2 - ¥2.5/瓶".
  const ownUnit = lowUnit === highUnit ? '' : lowUnit;
  return `¥${formatPrice(low)}${ownUnit} - ¥${formatPrice(high)}${highUnit}`;
}
