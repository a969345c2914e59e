import type { Sums } from '../rules/money/sums';
import type { Address, InvoiceTitle } from './addresses';

export type PayType = 'ONLINE_PAY' | 'OFFLINE_PAY' | 'COD';

export type OrderLine = {
  id: number;
  skuId: number;
  quantity: number;
  /** What a piece cost after the member price. */
  price: number;
  sums: Sums;
  /** Pieces that a price cut made cheaper: some may be had only a few times. */
  cut?: { dealId: number; pieces: number };
  giftOf?: number;
  exchangeOf?: number;
  /** The shop through whose link the buyer came to it: it earns a part. */
  sharedBy?: number;
  /** 2 surprise goods, 3 and 4 exchanges, 5 a group buy, 6 a timed deal, 7 a prize, 8 and 9 presents. */
  masterId?: number;
};

/** Goods that left together. */
export type Parcel = {
  id: number;
  /** Sent by a driver, it has neither. */
  courier?: string;
  trackingNumber?: string;
  lines: { lineId: number; quantity: number }[];
  shippedAt: number;
  receivedAt?: number;
  /** Days by which the buyer put off the end of the delivery. */
  postponedDays?: number;
};

/** Money for an order; what goes back is below 0. */
export type MoneyMove = {
  at: number;
  kind: 'payment' | 'refund';
  /** 1 the whole or a deposit, 2 the rest of a presale. */
  stage: 1 | 2;
  amount: number;
  channel: string;
  tradeNo?: string;
  /** The pieces that a refund is for. */
  lineId?: number;
  pieces?: number;
  /** The claim that it settles, and what the pieces were worth if the shop asked for less. */
  claimId?: number;
  worth?: number;
};

export type OrderKind = 'normal' | 'timedDeal' | 'groupBuy' | 'presale' | 'easy';

/** What one warehouse packs. Its state and what was paid follow from its steps and the moves. */
export type Order = {
  id: number;
  purchaseId: number;
  kind: OrderKind;
  buyerId: number;
  authId?: number;
  /** The salesman who ordered for the shop. */
  valetId?: number;
  /** Who has won the buyer for a membership. */
  invitedBy?: number;
  operatorId: number;
  warehouseCode: string;
  dealId?: number;
  /** The promotions that it has reached, and what each took off. */
  promotions?: { dealId: number; off: number }[];
  /** Of a group buy: the shops that it belongs to once it is paid. */
  teamId?: number;
  placedAt: number;
  payType: PayType;
  lines: OrderLine[];
  /** What it kept of its quote; of a presale that of the rest. */
  sums: Sums;
  /** Of a presale: what is due first. */
  deposit?: number;
  /** Paid in the platform's own coin, this many. */
  coins?: number;
  /** Pieces that the operator took out, as he could not send them. */
  changes?: { lineId: number; before: number; cancelled: number }[];
  note?: string;
  /** What the operator notes for whoever packs it. */
  remark?: string;
  /** A manufacturer's salesman ordered for the shop. */
  isByFactory?: boolean;
  /** The prices that the shop's salesman has lowered, by line; he may do so once. */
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

/** What is paid at once: the orders of one checkout, or of several that were merged. */
export type Purchase = {
  id: number;
  buyerId: number;
  placedAt: number;
  expiresAt: number;
  payType: PayType;
  /** The rendered order from which it came: sent again, it buys nothing more. */
  cacheKey?: string;
  address?: Address;
  invoiceTitle?: InvoiceTitle;
  /** Who is told when the rest of a presale is due. */
  mobile?: string;
  /** The buyer's coupons that it uses up. */
  couponIds: number[];
  vouchers: Voucher[];
};

export type OrdersState = { purchases: Purchase[]; orders: Order[] };
