/*
 * Makes the functions that fetch the supplier dashboard's lists. `list` ties a path, and where
 * needed some fixed fields, to a function that takes a typed query and posts it through
 * `requestPage`. The queries are put together from shared pieces for page, time, city and
 * category. The row types only describe the answer; nothing here checks or converts it.
 */
import { requestPage } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';

// What a supplier sold, in lists of twenty rows a page. Amounts are in yuan.

type Page = { pageNo: number };
/** "2026-01-31 23:59:59" */
type PaidBetween = { payAtStart: string; payAtEnd: string };
/**
 * Both may be left out, which leaves the city out of the query.
 */
type InCity = { provinceId?: Id; cityId?: Id };
/** Only one of them is sent: the deepest category that was chosen. */
type InCategory = {
  /**
   * The type would let all three through, so whoever builds the query has to keep to one.
   */
  skuCategoryIdOneLevel?: Id;
  skuCategoryIdTwoLevel?: Id;
  skuCategoryIdThreeLevel?: Id;
};

type Sold = { orderCount: number; quantity: number };

export type DayRow = Sold & {
  orderDate: string;
  totalAmount: number;
  buyerCount: number;
  avgAmount: number;
};
export type CityRow = Sold & { cityName: string; totalAmount: number; avgAmount: number };
/**
 * The sums are called `orderAmount` and `orderAvgAmount` here, not `totalAmount` and `avgAmount`
 * as for days, cities and shops, so these rows can't stand in for one another.
 */
export type OperatorRow = Sold & {
  operatorName: string;
  orderAmount: number;
  orderAvgAmount: number;
};
export type ShopRow = Sold & { buyerShopName: string; totalAmount: number; avgAmount: number };
export type GoodsRow = Sold & { itemName: string; totalAmount: number };
/**
 * Not built on `Sold`: refunds have counts of their own.
 */
export type RefundRow = {
  itemName: string;
  refundAmount: number;
  /** The number of orders, not an amount of money. */
  refundOrderAmount: number;
  refundNum: number;
};
export type CategoryRow = Sold & {
  skuCategoryNameOneLevel: string;
  skuCategoryNameTwoLevel: string;
  skuCategoryNameThreeLevel: string;
  orderAmount: number;
};
export type StockRow = { skuName: string; realQuantity: number };

/**
 * `more` is spread after the query and `pageSize` comes last, so a caller can override neither. A
 * query of { pageNo: 2 } with { isDetail: true } is sent as { pageNo: 2, isDetail: true, pageSize:
 * 20 }. `Row` can't be inferred from the arguments, so each use names both types.
 */
const list =
  <Query extends Page, Row>(path: string, more?: object) =>
  (query: Query) =>
    requestPage<Row>(path, {
      method: 'POST',
      data: { ...query, ...more, pageSize: 20 },
    });

/**
 * The trend and city lists take `startTime` and `endTime`, where others take the time of payment.
 */
export const getVendorOrderTrendStatisticsDetail = list<
  Page & { startTime: string; endTime: string },
  DayRow
>('/api/trade/order/vendor/dashboard/vendorOrderTrendStatisticsDetail');

export const getVendorOrderCityStatisticsDetail = list<
  Page & { startTime: string; endTime: string } & InCity,
  CityRow
>('/api/trade/order/vendor/dashboard/vendorOrderCityStatisticsDetail');

export const getSalesInfoGroupByOperator = list<
  Page & PaidBetween & InCity & { operatorName?: string },
  OperatorRow
>('/api/trade/order/vendor/dashboard/salesInfoGroupByOperator');

export const getStatisticShopOrderDetail = list<Page & PaidBetween & { regionId?: Id }, ShopRow>(
  '/api/trade/order/vendor/dashboard/statisticShopOrderDetail',
);

export const getStatisticItemOrderDetail = list<
  Page & PaidBetween & { itemName?: string; skuCategoryId?: Id },
  GoodsRow
>('/api/trade/order/vendor/dashboard/statisticItemOrderDetail');

/**
 * Takes no time span, only a category and a name.
 */
export const getReverseTop10 = list<Page & InCategory & { itemName?: string }, RefundRow>(
  '/api/trade/order/vendor/dashboard/reverseTop10',
);

/**
 * `isDetail` goes along with each page, and callers don't have to know of it.
 */
export const getSaleInfoGroupByCategory = list<Page & PaidBetween & InCategory, CategoryRow>(
  '/api/trade/order/vendor/dashboard/saleInfoGroupByCategory',
  { isDetail: true },
);

export const getInventory = list<Page & { skuName?: string }, StockRow>(
  '/api/trade/order/vendor/dashboard/inventoryGroupBySku',
);
