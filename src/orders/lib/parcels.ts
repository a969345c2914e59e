import type { OrderLine } from '@/domain/order/orderRecord';
import type { ParcelItem } from '@/domain/order/parcels';

/** Goods of a parcel as a line of an order. */
export function lineOfParcel(item: ParcelItem): OrderLine {
  const { itemId, skuId, skuName, skuImage, skuAttr, barcode, skuExtra, ...line } = item;
  return { ...line, skuInfo: { itemId, skuId, skuName, skuImage, skuAttr, barcode, skuExtra } };
}

export const parcelTitle = (at: number) => `包裹${at + 1}`;
