import type { Id } from '@/kernel/id';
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

export type MemberOrder = {
  orderId: Id;
  orderCreatedDate?: number | string;
  cardName?: string;
  paidAmount?: number;
  /** 1 done, 0 to be paid, anything else is closed. */
  orderStatus?: number;
  /** The first and the last day. */
  validDate?: number | string | null;
  expiredDate?: number | string | null;
  /** 0: the user came by himself, else somebody has invited him. */
  buyMode?: number;
  inviterId?: Id | null;
  inviterName?: string | null;
  inviterMobile?: string | null;
};
