import { isMoneyString, toCents, toPlainNumber, toYuan } from '@/kernel/money';
import type { ExchangeListing, ListingDraft } from '../api';
import { LISTED } from '../constants';

export type ListingValues = {
  goodsName: string;
  unit: string;
  quantity: number;
  residueValidPeriod: string;
  /** In yuan, as it was typed. */
  price?: string;
  /** Undefined until it is typed, or filled in from the shop's papers; '' once cleared. */
  contactPerson?: string;
  contactWay: string;
  remark?: string;
};

const HIGHEST_PRICE = 9999;

/** Cleans a price while it is typed. A text that can't become a price leaves `former`. */
export function typedPrice(text: string, former = ''): string {
  const price = toPlainNumber(text).replace(/[^\d.]/g, '');
  if (!isMoneyString(price)) return former;
  return Number(price) > HIGHEST_PRICE ? String(HIGHEST_PRICE) : price;
}

/** The first values of the form; a new listing only has a quantity. */
export function valuesOf(listing: Partial<ExchangeListing>): Partial<ListingValues> {
  if (!listing.id) return { quantity: 1 };
  const { goodsName, unit, quantity, residueValidPeriod, contactWay } = listing;
  return {
    goodsName,
    unit,
    quantity: Math.floor(Number(quantity)) || 1,
    residueValidPeriod,
    price: listing.price ? toYuan(listing.price) : '',
    contactPerson: listing.contactPerson ?? '',
    contactWay,
    remark: listing.remark ?? '',
  };
}

/** What is sent to the platform; an edited listing keeps its id and status. */
export const draftOf = (
  values: ListingValues,
  { id, status = LISTED }: Partial<ExchangeListing>,
): ListingDraft => ({
  goodsName: values.goodsName.trim(),
  unit: values.unit,
  quantity: values.quantity,
  residueValidPeriod: values.residueValidPeriod,
  price: toCents(values.price),
  contactPerson: values.contactPerson?.trim() ?? '',
  contactWay: values.contactWay,
  remark: values.remark?.trim() ?? '',
  status,
  ...(id && { id }),
});
