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
  /** Missing until somebody has typed or the shop's own came; cleared it is an empty text. */
  contactPerson?: string;
  contactWay: string;
  remark?: string;
};

const HIGHEST_PRICE = 9999;

/** What stays of a typed price; what can't become one leaves the former price. */
export function typedPrice(text: string, former = ''): string {
  const price = toPlainNumber(text).replace(/[^\d.]/g, '');
  if (!isMoneyString(price)) return former;
  return Number(price) > HIGHEST_PRICE ? String(HIGHEST_PRICE) : price;
}

/** What the form begins with; a new listing has nothing but its quantity. */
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

/** What is sent; an edited listing keeps its id and status. */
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
