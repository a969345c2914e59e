import { request } from '@/kernel/request';

export type MemberProduct = {
  productName?: string;
  skuId: number;
  itemId: number;
  price: number;
  originalPrice?: number | null;
  /** 1: for the first time only, 2: for a limited time. */
  priceType?: number;
  /** How long the membership lasts. */
  productDay?: number;
};

export type MemberOffer = {
  /** 0 no member yet, 1 a member, anything else: it is over. */
  memberShipStatus?: number;
  memberShipEndAt?: number | string | null;
  memberProductList?: MemberProduct[] | null;
};

export const getMemberProduct = () => request<MemberOffer | null>('/api/item/member-product');
