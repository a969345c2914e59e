import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import type { PayChannelName } from './channels';

export type PayRequest = {
  orderId: Id;
  payChannel: PayChannelName;
  /** The bank, for a company's online banking. */
  accNo?: string;
  /** For the bank-account wallet. */
  mobile?: string;
  smsCode?: string;
};

/** A payment that the platform has started. */
export type PayApplyResult = {
  channel: string;
  /** The pay page of a payment on behalf. */
  redirectUrl?: string;
  redirectInfo?: {
    tradeNo?: string;
    /** For a company's online banking. */
    toPayUrl?: string;
    /** What the channel's app, mini program or pay page is opened with. */
    orderStr?: {
      pay_info?: string;
      wx_h5_pay_url?: string;
      path?: string;
      g_id?: string;
      miniprogramType?: string | number;
    };
    [field: string]: unknown;
  };
};

export const doPay = (payment: PayRequest) =>
  request<PayApplyResult | null>('/api/pay/center/payment/apply', {
    method: 'POST',
    data: payment,
  });

export type PayStatus =
  'PAY_SUCCESS' | 'UNPAID' | 'PARTIAL_PAID' | 'CLOSED_BY_CANCEL' | 'CLOSED_BY_TIMEOUT';

export type PayResult = {
  orderId: number;
  subOrderIds?: number[];
  orderTime?: string;
  payAmount?: number;
  /** Nothing while the platform has no answer. */
  payStatus?: PayStatus | '';
  paidJournalList?: { payChannel: string; payStatus: string }[];
};

export const getCheckoutDetailById = (query: { orderId: Id; stage: number }) =>
  request<PayResult | null>('/api/pay/center/payment/order/query', { data: query });

/** A line of an order that somebody else may pay. */
export type FriendPayLine = {
  skuImage?: string;
  skuName?: string;
  skuAttr?: { attrVal: string }[] | null;
  /** Fen. */
  displayFee?: number;
  quantity?: number;
  /** The kind of deal: a key of `dealTags`. */
  masterId?: number | null;
  /** 1: a brand bundle. */
  sourceType?: number | null;
};

/** A purchase as its payer sees it. */
export type FriendPayOrder = {
  /** The state of an order. */
  status?: number;
  /** What is to be paid, in fen. */
  paidAmount?: number;
  /** Whose order it is. */
  buyerId?: number;
  buyerName?: string;
  avatar?: string;
  /** When the unpaid order is closed. */
  autoCancelTime?: string;
  orderLineDetail?: FriendPayLine[];
};

export const requestFriendPayInfo = (purchaseOrderId: Id) =>
  request<FriendPayOrder | null>(
    `/api/trade/order/management/pay/order/${encodeURIComponent(purchaseOrderId)}/detail`,
  );
