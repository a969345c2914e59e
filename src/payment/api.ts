import type { PayApplyResult, PayResult } from '@/domain/payment/api';
import type { PayChannelName } from '@/domain/payment/channels';
import type { PriceGrade } from '@/domain/promotion/priceTrend';
import type { Id } from '@/kernel/id';
import { isWeb, isWechat } from '@/kernel/platform';
import { request } from '@/kernel/request';

export type CashierDetail = {
  /** Every later call names this id, whatever the cashier was opened with. */
  orderId: number;
  /** Fen. */
  totalAmount: number;
  orderDetail: { subOrderIds: number[] };
  payChannelGroups: { name?: string; payChannels: { channelName: string }[] }[];
};

export const getCashierDetail = (orderId: Id) =>
  request<CashierDetail | null>('/api/pay/center/cashier', {
    data: { orderId, environment: isWeb ? (isWechat ? 'wechat' : 'wap') : 'app' },
  });

export const getCheckoutDetailByTradeNo = (query: { tradeNo: string }) =>
  request<PayResult | null>('/api/pay/center/payment/result/query', { data: query });

/** Hours that an unpaid order waits. */
export type PayOverTime = { result?: { orderPayOverTime?: number } };

export const getPayOverTime = (orderId: Id) =>
  request<PayOverTime | null>(`/api/trade/app/overtime/get/${encodeURIComponent(orderId)}`);

export type CurrentShop = {
  /** Whether the shop may pay by its company's online banking, and from which amount, in fen. */
  b2bPayEnable?: boolean;
  b2bPayThreshold?: number;
};

/** The cashier waits for this answer, so it times out early. */
export const currentShop = () =>
  request<CurrentShop | null>('/api/item/shop/currentShop', { timeout: 3_000 });

export type Bank = { id: number; bankCode: string; bankName: string };

export const getBankList = () => request<Bank[] | null>('/api/pay/center/bank/list');

/** A timed deal whose price falls with each friend who joins. */
export type InviteData = {
  priceGrades?: PriceGrade[] | null;
  price?: number;
  skuId?: number;
  skuName?: string;
  mainImage?: string;
  marketingActivityId?: number;
};

export const getInviteData = (query: { orderId: Id }) =>
  request<InviteData | null>('/api/trade/order/dsyh/invite', { data: query });

/** Starts the payment of somebody else's order. */
export const requestFriendPayWXPayInfo = (payment: {
  orderId: Id;
  payChannel: PayChannelName;
  buyerId: Id;
}) =>
  request<PayApplyResult | null>('/api/pay/center/payment/payOnBehalf', {
    method: 'POST',
    data: payment,
  });

/** The bank account to which buyers transfer. */
export type CollectAccount = {
  username?: string;
  bankName?: string;
  bankCardNo?: string;
  /** Codes to be scanned with a bank's app. */
  paymentImages?: string[] | null;
};

export const getOfflinePay = () =>
  request<CollectAccount | null>('/api/item/shop/getOfflinePay', {
    data: { keys: 'collectAccount' },
  });

export type UnpaidPurchase = { payExpireAt?: string; paidFee?: number };

export const getCreateOfflineOrderDetail = (id: Id) =>
  request<UnpaidPurchase | null>(
    `/api/trade/order/management/purchaseorder/${encodeURIComponent(id)}/query`,
  );

export type AuditStatus = 'WAIT_AUDIT' | 'AUDIT_PASS' | 'AUDIT_REJECT';

/** The voucher of a bank transfer, as it was sent and judged. */
export type VoucherDetail = {
  payStatus?: AuditStatus;
  paidAmount?: number;
  autoCancelTime?: string;
  /** JSON text of a list of addresses. */
  payCertificate?: string;
  buyerRemark?: string;
  refuseReason?: string;
};

export const getOfflineOrderDetail = (purchaseOrderId: Id) =>
  request<VoucherDetail | null>('/api/trade/offlinePay/order/detail', {
    data: { purchaseOrderId },
  });

export const commitOfflineOrder = (voucher: {
  purchaseOrderId: Id;
  payCertificates: string[];
  buyerRemark: string;
}) => request('/api/trade/offlinePay/order/create', { method: 'POST', data: voucher });
