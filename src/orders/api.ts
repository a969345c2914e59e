/*
 * Sends the requests behind the screens for orders, comments, group buys and parcels, and types
 * the replies they read. Each function shapes its arguments into the `data` of one `request` call
 * and hands back what that call returns; none of them catches a failure or keeps state. Wherever a
 * reply is typed here it may be null, so a caller has to check it before reading fields or
 * looping.
 */
import type { CommentPage } from '@/domain/goods/types';
import type { OrderListQuery, OrderPage } from '@/domain/order/api';
import type { MergePayInfo, SkuAttr } from '@/domain/order/orderRecord';
import { getAppVersionName } from '@/kernel/appInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { compressQuery, isValidObject } from '@/kernel/utils';

export type TrackEvent = { context?: string; formatTime?: string };

/** What the courier tells of a parcel, the newest first. */
export const getShipmentTimeline = (data: { corpCode?: string; trackingNum: string }) =>
  request<TrackEvent[] | null>('/api/trade/order/management/common/express/track/query', { data });

/** The supplier behind goods. */
export type VendorCompany = {
  name?: string;
  tin?: string | null;
  shopNames?: string | null;
  extra?: { contactName?: string | null; contactMobile?: string | null } | null;
  address?: string | null;
};

export const getEnterpriseDetails = (data: { operatorId?: Id; id?: Id }) =>
  request<VendorCompany | null>('/api/item/shop/renderVendor', { data });

/**
 * Both paged queries spread these values after their own defaults, so the caller wins: `{ pageNo:
 * 2 }` asks for 10 records, `{ pageNo: 2, pageSize: 20 }` for 20. A `pageSize` passed explicitly
 * as undefined also replaces the default.
 */
type PageQuery = { pageNo: number; pageSize?: number };

/** Orders that wait for a comment. */
export const queryUnCommentList = (params: PageQuery) =>
  request<OrderPage | null>('/api/trade/order/management/buyer/list', {
    data: { pageSize: 10, canComment: 1, ...params },
  });

export const queryCommentedList = (params: PageQuery) =>
  request<CommentPage | null>('/api/item/comment/buyer/paging-tree', {
    data: { withPursues: true, pageSize: 10, ...params },
  });

export type LineToComment = {
  orderLineId: number;
  unit?: string | null;
  shop?: { shopId?: number } | null;
  skuInfo?: {
    itemId?: number;
    skuName?: string;
    skuImage?: string;
    skuAttr?: SkuAttr[] | string | null;
    barcode?: string | null;
    extra?: { selling_price?: number | string } | null;
  };
};

export const getCommentOrderLine = (orderLineIds: string) =>
  request<LineToComment[] | null>('/api/trade/order/management/orderline/info', {
    data: { orderLineIds },
  });

/**
 * `skuAttributes` accepts only an empty object, since no value fits `never`.
 */
export type NewComment = {
  itemId?: number;
  shopId?: number;
  orderLineId: number;
  skuAttributes: Record<string, never>;
  /** Stars; a follow-up has none. */
  quality?: number;
  comment: string;
  images: string[];
  /** The comment that is followed up, or "-1". */
  sourceId: Id;
};

/**
 * The array itself is the body, not a field of an object, so comments on several order lines can
 * go out in one call.
 */
export const submitComment = (comments: NewComment[]) =>
  request('/api/trade/order/management/buyer/app/order/add/comment', {
    method: 'POST',
    data: comments,
  });

/**
 * `appVersion` is set after the spread, so a value of that name in the query cannot replace the
 * real one.
 */
export const getOrderList = (query: OrderListQuery) =>
  request<OrderPage | null>('/api/trade/order/management/buyer/app/list', {
    data: compressQuery({ ...query, appVersion: getAppVersionName() }),
  });

/** How far a group buy has come. */
export type GroupBuyInfo = { status?: number; flowingStatus?: number };

/** Asks by the group, by the order, or by both. */
export function getGroupBuyInfo(teamworkId?: Id | null, orderId?: Id | null) {
  // Ids that `isValidObject` rejects are left out instead of being sent as null. With both
  // rejected the request still goes out, with empty data.
  const known = Object.entries({ teamworkId, orderId }).filter(([, id]) => isValidObject(id));
  return request<GroupBuyInfo | null>('/api/promotion/web/marketingActivity/get/teamwork', {
    data: Object.fromEntries(known),
    headers: { 'device-type': 'H5' },
  });
}

export const buyerBatchConfirmReceiving = (data: { orderId: Id; shipmentInfoIdList: Id[] }) =>
  request('/api/trade/order/management/buyer/batch/confirm', { method: 'PUT', data });

export const getMergePayOrderInfo = (orderIds: Id[]) =>
  request<MergePayInfo | null>('/api/trade/order/management/merge/statistics', {
    method: 'POST',
    data: orderIds,
  });
