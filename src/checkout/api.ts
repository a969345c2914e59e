/*
 * Wraps three requests of the checkout: rendering and placing the order for the balance due, and
 * loading the goods of a rendered order page by page. All of them are POST requests and return the
 * promise of request.
 */
import type {
  BalanceConfirmParams,
  BalanceRenderParams,
  OrderCreateResult,
  OrderGoods,
  PreOrderData,
} from '@/domain/checkout/api';
import { request } from '@/kernel/request';

/**
 * The optional callback is handed to request as its errorCB.
 */
export const getBalancePayRenderData = (order: BalanceRenderParams, onRefused?: () => unknown) =>
  request<PreOrderData>('/api/trade/buy/render-order-balance-due', {
    errorCB: onRefused,
    method: 'POST',
    data: order,
  });

export const balancePayConfirm = (order: BalanceConfirmParams) =>
  request<OrderCreateResult>('/api/trade/buy/place-order-balance-due', {
    method: 'POST',
    data: order,
  });

export type OrderGoodsQuery = {
  /** The key of the rendered order, which the platform keeps. */
  cacheKey: string;
  warehouseCode: string;
  /** The place of the goods in the `activityOrderList` of the warehouse. */
  arrayIndex: number;
  isGift: 0 | 1;
};

/**
 * The list may be missing or null, so a caller needs a fallback for it.
 */
export type OrderGoodsPage = { orderLineList?: OrderGoods[] | null; pageCount?: number };

/**
 * Asks for 6 goods at a time, so 13 goods take three pages.
 */
export const getOrderGoodsList = (pageNo: number, query: OrderGoodsQuery) =>
  request<OrderGoodsPage>('/api/trade/buy/render-order-list', {
    method: 'POST',
    data: { pageNo, pageSize: 6, ...query },
  });
