import { getAppVersionName } from '@/kernel/appInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { REVERSE_BIZTYPE } from './orderCodes';
import type { MergePayInfo, OrderRecord } from './orderRecord';

const MANAGEMENT = '/api/trade/order/management/';
export type OrderPage = { data?: OrderRecord[]; total?: number };

export const getOrderDetail = (orderId: Id) =>
  request<OrderRecord | null>(
    `${MANAGEMENT}buyer/order/${encodeURIComponent(orderId)}/detail?appVersion=${encodeURIComponent(getAppVersionName())}`,
  );

/** Cancels all orders of an unpaid purchase. */
export const buyerCancelOrder = (purchaseOrderId: Id) =>
  request(`${MANAGEMENT}buyer/close/${encodeURIComponent(purchaseOrderId)}`, { method: 'PUT' });

export const valetsBuyerCancelOrder = (order: { purchaseOrderId: Id; buyerId: Id }) => {
  const [purchaseOrderId, buyerId] = [order.purchaseOrderId, order.buyerId].map(encodeURIComponent);
  const query = `purchaseOrderId=${purchaseOrderId}&buyerId=${buyerId}`;
  return request(`${MANAGEMENT}valets/close?${query}`, { method: 'PUT' });
};

type ParcelOf = { orderId: Id; shipmentInfoId?: Id };

export const buyerConfirmReceiving = (data: ParcelOf) =>
  request(`${MANAGEMENT}buyer/confirm`, { method: 'PUT', data });

export const buyerBatchConfirmReceiving = (data: { orderId: Id; shipmentInfoIdList: Id[] }) =>
  request(`${MANAGEMENT}buyer/batch/confirm`, { method: 'PUT', data });

/** Puts off the day on which a parcel counts as received by itself. */
export const buyerProlongReceiving = (data: ParcelOf) =>
  request(`${MANAGEMENT}buyer/postpone`, { method: 'PUT', data });

export const buyerDeleteOrder = (orderId: Id, buyerId?: Id) =>
  request(`${MANAGEMENT}buyer/deleteOrder`, { method: 'POST', data: { orderId, buyerId } });

/** True where the receipt has to be confirmed in the platform's mini program. */
export const checkWXConfirm = (transactionId?: string | null) =>
  request<boolean>(`${MANAGEMENT}buyer/checkWXConfirm`, {
    method: 'POST',
    data: { transaction_id: transactionId },
  });

export type RefundOrder = {
  orderId: Id;
  initiateOrderLineParamList: { orderLineId: Id; quantity?: number }[];
  initiateReason: string;
};
const startRefund = (who: 'buyer' | 'valets', order: object) =>
  request(`/api/trade/reverse/v2/only-refund/${who}/order/initiate`, {
    method: 'POST',
    data: { ...order, reverseBizType: REVERSE_BIZTYPE },
  });
export const buyerRefundOrder = (order: RefundOrder) => startRefund('buyer', order);
export const valetsBuyerRefundOrder = (order: {
  orderId: Id;
  initiateReason: string;
  buyerId?: Id;
}) => startRefund('valets', order);

/** A claim for goods of an order, or the request to cancel the order. */
export const getClaim = <Claim = { reverseOrder?: { reasonText?: string } }>(id: Id) =>
  request<Claim | null>(
    `/api/trade/reverse/order/buyer/${encodeURIComponent(id)}/detail-with-operation`,
    { data: { reverseBizType: REVERSE_BIZTYPE } },
  );

export const getMergePayOrderInfo = (orderIds: Id[]) =>
  request<MergePayInfo | null>(`${MANAGEMENT}merge/statistics`, { method: 'POST', data: orderIds });

/** Merges the payments of several orders into one; answers with its id. */
export const submitMergePay = (orders: { orderId: Id; purchaseOrderId: Id }[]) =>
  request<number | null>(`${MANAGEMENT}buyer/merge/pay`, { method: 'POST', data: { orders } });

export const queryPurchaseOrder = (purchaseOrderId: Id) =>
  request<MergePayInfo | null>(
    `${MANAGEMENT}purchaseorder/${encodeURIComponent(purchaseOrderId)}/query`,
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
