import type { Sums } from '../rules/money/sums';
import type { Address, InvoiceTitle } from './addresses';

export type PayType = 'ONLINE_PAY' | 'OFFLINE_PAY' | 'COD';

export type OrderLine = {
  id: number;
  skuId: number;
  quantity: number;
  /** The price of a piece, after the member price. */
  price: number;
  sums: Sums;
  /** The price cut, and how many pieces it counts for, as it may be limited. */
  cut?: { dealId: number; pieces: number };
  giftOf?: number;
  exchangeOf?: number;
  /** The shop through whose link the buyer came to the goods. It earns a part of their price. */
  sharedBy?: number;
  /** 2 surprise goods, 3 and 4 exchanges, 5 a group buy, 6 a timed deal, 7 a prize, 8 and 9 presents. */
  masterId?: number;
};

/** The goods of an order that were sent together. */
export type Parcel = {
  id: number;
  /** Missing if a driver brings the parcel. */
  courier?: string;
  trackingNumber?: string;
  lines: { lineId: number; quantity: number }[];
  shippedAt: number;
  receivedAt?: number;
  /** By how many days the buyer has postponed the automatic receipt. */
  postponedDays?: number;
};

/** A payment or a refund for an order. Refunds are negative. */
export type MoneyMove = {
  at: number;
  kind: 'payment' | 'refund';
  /** 1 the whole price or a deposit, 2 the rest of a presale. */
  stage: 1 | 2;
  amount: number;
  channel: string;
  tradeNo?: string;
  /** The pieces for which a refund was made. */
  lineId?: number;
  pieces?: number;
  /** The claim that is settled by it, and the value of the pieces if the shop has asked for less. */
  claimId?: number;
  worth?: number;
};

export type OrderKind = 'normal' | 'timedDeal' | 'groupBuy' | 'presale' | 'easy';

/** What one warehouse sends. Its status and payments follow from its parcels and money moves. */
export type Order = {
  id: number;
  purchaseId: number;
  kind: OrderKind;
  buyerId: number;
  authId?: number;
  /** The salesman who ordered for the shop. */
  valetId?: number;
  /** The salesman who has brought the buyer to a membership. */
  invitedBy?: number;
  operatorId: number;
  warehouseCode: string;
  dealId?: number;
  /** The promotions that have counted, and the discount of each. */
  promotions?: { dealId: number; off: number }[];
  /** The team of a group buy, to which the shop belongs once the order is paid. */
  teamId?: number;
  placedAt: number;
  payType: PayType;
  lines: OrderLine[];
  /** The sums of the quote; for a presale those of the rest. */
  sums: Sums;
  /** The deposit of a presale. */
  deposit?: number;
  /** How many of the platform's coins have paid it. */
  coins?: number;
  /** Pieces that the operator has removed, as he couldn't send them. */
  changes?: { lineId: number; before: number; cancelled: number }[];
  note?: string;
  /** A note of the operator for the warehouse. */
  remark?: string;
  /** A manufacturer's salesman has ordered it for the shop. */
  isByFactory?: boolean;
  /** The prices that the shop's salesman has lowered, by line. He can do that only once. */
  priceChange?: { at: number; salesmanId: number; prices: Record<number, number> };
  moneyMoves: MoneyMove[];
  parcels: Parcel[];
  closed?: { at: number; by: 'buyer' | 'time' | 'seller' };
  commentedAt?: number;
  deletedAt?: number;
};

export type Voucher = {
  pictures: string[];
  remark: string;
  sentAt: number;
  status: 'WAIT_AUDIT' | 'AUDIT_PASS' | 'AUDIT_REJECT';
  reason?: string;
};

/** The orders that are paid together: those of one checkout, or several that were merged. */
export type Purchase = {
  id: number;
  buyerId: number;
  placedAt: number;
  expiresAt: number;
  payType: PayType;
  /** The key of the rendered order from which it was placed. The same key can't place a second one. */
  cacheKey?: string;
  address?: Address;
  invoiceTitle?: InvoiceTitle;
  /** The number that gets a message when the rest of a presale is due. */
  mobile?: string;
  /** The coupons that it uses. */
  couponIds: number[];
  vouchers: Voucher[];
};

export type OrdersState = { purchases: Purchase[]; orders: Order[] };
