import { getClaim, type OrderListQuery, type OrderPage } from '@/domain/order/api';
import { REVERSE_BIZTYPE } from '@/domain/order/orderCodes';
import type { SkuAttr } from '@/domain/order/orderRecord';
import { getAppVersionName } from '@/kernel/appInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { compressQuery } from '@/kernel/utils';

/** Calls the platform about claims. A `reverseBizType` in `data` is overwritten. */
export const reverse = <Answer>(
  path: string,
  data: object = {},
  method: 'GET' | 'POST' | 'PUT' = 'GET',
): Promise<Answer> =>
  request<Answer>(path, { method, data: { ...data, reverseBizType: REVERSE_BIZTYPE } });

/** Goods on their way: back to the merchant, or from him to the shop. */
export type ClaimParcel = {
  expressCorpName?: string | null;
  /** The courier's code. */
  expressCorpNo?: string | null;
  trackingNumber?: string | null;
};

export type ClaimedGoods = {
  itemName?: string;
  name?: string;
  skuImage?: string;
  barcode?: string | null;
  unitPrice?: number;
  skuAttr?: SkuAttr[] | string | null;
  quantity?: number;
  orderLineId?: number;
  isGift?: number;
  unit?: string | null;
  sourceType?: number;
};

export type ReturnWarehouse = {
  contactName?: string | null;
  contactMobile?: string | null;
  refundProvince?: string | null;
  refundCity?: string | null;
  refundRegion?: string | null;
  street?: string | null;
  refundDetailAddress?: string | null;
};

export type ReverseOrder = {
  reverseOrderId: Id;
  orderId: Id;
  /** The supplier's shop; missing in lists of claims. */
  shopId?: number;
  shopName?: string;
  operatorId?: number;
  operatorName?: string;
  logisticsMode?: string;
  createdAt?: string;
  /** `value` is "return", "replacement", "only_refund", "cod_cancel", or a newer one. */
  reverseType?: { value?: string; desc?: string } | null;
  status?: { code?: number } | null;
  /** "0": the merchant fetches the goods himself. */
  extra?: { isOnePieceShipping?: string } | null;
  /** How it ended: "REFUND_SUCCESS", "REQUEST_CLOSED" or "REQUEST_REJECTED"; else it is open. */
  outId?: string | null;
  /** The refund that the shop asked for, and the one that it got. */
  refundAmount?: number;
  actualRefundAmount?: number;
  reasonText?: string;
  buyerNotes?: string | null;
  skuDetail?: ClaimedGoods[] | null;
  reverseOrderLineGroupInfoList?:
    | { masterReverseOrderLineInfoList?: { masterId?: number }[] | null }[]
    | null;
  buyerLogisticInfo?: ClaimParcel | null;
  warehouseLogisticInfo?: ClaimParcel | null;
  warehouseInfo?: ReturnWarehouse | null;
};

/** What may be done with a claim now, and who may do it. */
export type AfterSaleOperation = { event: string; operators?: string[] | null };

export type RejectReason = { reasonEventMap?: { [event: string]: string | undefined } | null };

export type AfterSaleListEntry = {
  reverseOrder: ReverseOrder;
  operations?: AfterSaleOperation[] | null;
  rejectReason?: RejectReason | null;
  roleStatusDisplayMap?: { BUYER?: string } | null;
};
export type AfterSalePage = { data?: AfterSaleListEntry[]; total?: number };

export type AfterSaleDetail = Omit<AfterSaleListEntry, 'roleStatusDisplayMap'> & {
  imageInfo?: { applyImageList?: string[] | null } | null;
};

export type AfterSaleLogEntry = {
  /** Later entries have higher ones. */
  id: Id;
  datetimeHappened?: string;
  currentStatus?: { code?: number; desc?: string } | null;
  currentStatusDisplay?: string | null;
  needDisplayCurrentStatus?: boolean;
};
export type AfterSaleLog = { data?: AfterSaleLogEntry[] | null; empty?: boolean };

type ClaimListQuery = Pick<
  OrderListQuery,
  'afterId' | 'pageSize' | 'orderId' | 'keyword' | 'barcode'
>;

/** A shop's claims. `statusType` 1: the open ones, 2: the closed ones, maybe with the open ones. */
export const getAfterSalesList = ({
  statusStr,
  ...query
}: ClaimListQuery & { statusType: 1 | 2; statusStr?: string }) =>
  reverse<AfterSalePage | null>(
    '/api/trade/reverse/order/buyer/paging-with-operation',
    compressQuery({ ...query, reverseTypeListStr: '2,3,4,5,7', statusListStr: statusStr }),
  );

/** Orders with goods that can still be claimed for. */
export const getFinishedOrderList = (query: ClaimListQuery) =>
  request<OrderPage | null>('/api/trade/order/management/buyer/app/list', {
    data: {
      ...query,
      appVersion: getAppVersionName() || undefined,
      readyToApplyReverse: 1,
      status: 800,
    },
  });

export const getAfterSalesDetail = (id: Id) => getClaim<AfterSaleDetail>(id);

export const getAfterSaleLogs = (id: Id) =>
  reverse<AfterSaleLog | null>(
    `/api/trade/reverse/order/log/paging?pageNo=1&pageSize=50&reverseOrderId=${encodeURIComponent(id)}`,
  );

type OneClaim = { reverseOrderId: Id };

export const buyerCancelReturn = (claim: OneClaim) =>
  reverse('/api/trade/reverse/returned/buyer/cancel', claim, 'PUT');

export const buyerCancelReplacement = (claim: OneClaim) =>
  reverse('/api/trade/reverse/replacement/buyer/cancel', claim, 'PUT');

export const buyerConfirmReceiveReplacement = (claim: OneClaim) =>
  reverse('/api/trade/reverse/replacement/buyer/confirm', claim, 'PUT');

export type SentBack = OneClaim & Required<ClaimParcel>;

export const buyerSendBackReturn = (parcel: SentBack) =>
  reverse('/api/trade/reverse/returned/buyer/delivery', parcel, 'PUT');

export const buyerSendBackReplacement = (parcel: SentBack) =>
  reverse('/api/trade/reverse/replacement/buyer/delivery', parcel, 'PUT');

export type Courier = { companyCode: string; companyName?: string };

export const getExpressList = () =>
  request<Courier[] | null>('/api/trade/order/management/common/express/list');
