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

export const valetsBuyerCancelOrder = (order: { purchaseOrderId: Id; buyerId: Id }) => {
  const [purchaseOrderId, buyerId] = [order.purchaseOrderId, order.buyerId].map(encodeURIComponent);
  const query = `purchaseOrderId=${purchaseOrderId}&buyerId=${buyerId}`;
  return request(`/api/trade/order/management/valets/close?${query}`, { method: 'PUT' });
};

type ParcelOf = { orderId: Id; shipmentInfoId?: Id };

export const buyerConfirmReceiving = (data: ParcelOf) =>
  request('/api/trade/order/management/buyer/confirm', { method: 'PUT', data });

export const buyerBatchConfirmReceiving = (data: { orderId: Id; shipmentInfoIdList: Id[] }) =>
  request('/api/trade/order/management/buyer/batch/confirm', { method: 'PUT', data });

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

export const getMergePayOrderInfo = (orderIds: Id[]) =>
  request<MergePayInfo | null>('/api/trade/order/management/merge/statistics', {
    method: 'POST',
    data: orderIds,
  });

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

type SentItem = { orderLineId: Id; quantity?: number };
export type OrderToSend = {
  buyerId?: Id;
  simpleItems?: SentItem[] | null;
  goods?: { orderLineId: Id; availableShipmentQuantity?: number }[] | null;
};

/** A salesman tells that he has sent the goods. */
export function salesManSendOrder({ buyerId, simpleItems, goods }: OrderToSend) {
  const items = goods?.length
    ? goods.map(({ orderLineId, availableShipmentQuantity }) => ({
        orderLineId,
        quantity: availableShipmentQuantity,
      }))
    : simpleItems;
  const courier = { corpCode: '', corpName: '', trackingNum: '', expressType: '3' };
  return request('/api/trade/saleman/management/send/order', {
    method: 'POST',
    data: { buyerId, ...courier, isShowPrint: '0', ...(items?.length && { simpleItems: items }) },
  });
}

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
