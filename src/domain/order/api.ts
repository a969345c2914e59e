import { getAppVersionName } from '@/kernel/appInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { REVERSE_BIZTYPE } from './orderCodes';
import type { MergePayInfo, OrderRecord } from './orderRecord';

export type OrderPage = { data?: OrderRecord[]; total?: number };

export const getOrderDetail = (orderId: Id) =>
  request<OrderRecord | null>(
    `/api/trade/order/management/buyer/order/${encodeURIComponent(orderId)}/detail?appVersion=${encodeURIComponent(getAppVersionName())}`,
  );

/** Cancels all orders of an unpaid purchase. */
export const buyerCancelOrder = (purchaseOrderId: Id) =>
  request(`/api/trade/order/management/buyer/close/${encodeURIComponent(purchaseOrderId)}`, {
    method: 'PUT',
  });

type ParcelOf = { orderId: Id; shipmentInfoId?: Id };

export const buyerConfirmReceiving = (data: ParcelOf) =>
  request('/api/trade/order/management/buyer/confirm', { method: 'PUT', data });

/** Puts off the day on which a parcel counts as received by itself. */
export const buyerProlongReceiving = (data: ParcelOf) =>
  request('/api/trade/order/management/buyer/postpone', { method: 'PUT', data });

export const buyerDeleteOrder = (orderId: Id, buyerId?: Id) =>
  request('/api/trade/order/management/buyer/deleteOrder', {
    method: 'POST',
    data: { orderId, buyerId },
  });

/** True where the receipt has to be confirmed in the platform's mini program. */
export const checkWXConfirm = (transactionId?: string | null) =>
  request<boolean>('/api/trade/order/management/buyer/checkWXConfirm', {
    method: 'POST',
    data: { transaction_id: transactionId },
  });

export type RefundOrder = {
  orderId: Id;
  initiateOrderLineParamList: { orderLineId: Id; quantity?: number }[];
  initiateReason: string;
};
const startRefund = (path: string, order: object) =>
  request(path, {
    method: 'POST',
    data: { ...order, reverseBizType: REVERSE_BIZTYPE },
  });
export const buyerRefundOrder = (order: RefundOrder) =>
  startRefund('/api/trade/reverse/v2/only-refund/buyer/order/initiate', order);
export const valetsBuyerRefundOrder = (order: {
  orderId: Id;
  initiateReason: string;
  buyerId?: Id;
}) => startRefund('/api/trade/reverse/v2/only-refund/valets/order/initiate', order);

/** A claim for goods of an order, or the request to cancel the order. */
export const getClaim = <Claim = { reverseOrder?: { reasonText?: string } }>(id: Id) =>
  request<Claim | null>(
    `/api/trade/reverse/order/buyer/${encodeURIComponent(id)}/detail-with-operation`,
    { data: { reverseBizType: REVERSE_BIZTYPE } },
  );

/** Merges the payments of several orders into one; answers with its id. */
export const submitMergePay = (orders: { orderId: Id; purchaseOrderId: Id }[]) =>
  request<number | null>('/api/trade/order/management/buyer/merge/pay', {
    method: 'POST',
    data: { orders },
  });

export const queryPurchaseOrder = (purchaseOrderId: Id) =>
  request<MergePayInfo | null>(
    `/api/trade/order/management/purchaseorder/${encodeURIComponent(purchaseOrderId)}/query`,
  );

export type OrderListQuery = {
  /** How many rows come before these. */
  afterId?: number;
  pageSize: number;
  status?: number;
  orderId?: Id;
  canComment?: boolean;
  /** A text, or the bar code of goods. */
  keyword?: string;
  barcode?: string;
};
