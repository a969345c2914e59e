import type { AttributeValue, SkuAttribute } from '@/domain/goods/types';
import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import type { PriceGrade } from '@/domain/promotion/priceTrend';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

// All money is in fen, all times are in ms since 1970.

// Deals

/** Some calls about deals are sent as the web client's. */
const asWeb = { 'device-type': 'H5' };

export type MarketingActivityTheme = ActivityTimes & {
  /** Its terms. */
  desc?: string | null;
  /** The search finds the activity's goods by this key. */
  marketingActivityKey?: string | null;
  /** The banner. */
  image?: string | null;
};

export const getMarketingActivity = (data: { id: Id; customerAuthId?: Id }) =>
  request<MarketingActivityTheme | null>('/api/promotion/web/marketingActivity/theme', { data });

/** Why goods of a deal can't be had. */
type Shortage = {
  /** "shortage": there is not enough of it. */
  giftLineInventoryStatus?: string | null;
  /** "SOLD_OUT" */
  invalidType?: string | null;
};

/** Goods whose price falls with the sales of a timed deal. */
export type TimedDealSku = {
  skuId: number;
  skuName: string;
  mainImage?: string;
  attributes?: SkuAttribute[] | null;
  /** Sold so far. */
  salesVolume: number;
  /** The regular price, and that of the moment. */
  channelPrice: number;
  price: number;
  priceGrades: PriceGrade[];
  extra?: Shortage | null;
};

export type TimedDealActivity = ActivityTimes & {
  id: number;
  activityType: number;
  promotionTag?: string | null;
  skuList?: TimedDealSku[] | null;
};

/** The one timed deal that the platform offers now. */
export const getActivityData = () =>
  request<TimedDealActivity | null>('/api/promotion/web/marketingActivity/dsyh/theme');

/** Goods of a timed deal, with what limits how many can be bought. */
export type BuyNowInfo = {
  skuId: number;
  mainImage?: string;
  barcode?: string;
  stock?: number | null;
  price: number;
  /** The suggested retail price, and the unit that it is for. */
  originalPrice?: number | null;
  originalPriceUnit?: string | null;
  unit?: string | null;
  minQuantity: number;
  /** 1: ordered in multiples of `minQuantity`. */
  supportOverlay?: number;
  /** What the customer may have in all, and what he has ordered of it; 0 is no limit. */
  quotaNum?: number | null;
  orderQuantity?: number | null;
  /** 1: `quotaNum` counts for the whole deal, 2: for each order. */
  limitType?: number | null;
  purchaseLimitPerOrder?: number | null;
  priceGrades: PriceGrade[];
  attributes?: ValueGroup[] | null;
};

/** The values that goods have of one attribute. */
type ValueGroup = {
  attrKey: string;
  attributes?: Omit<AttributeValue, 'attrKey'>[] | null;
  /** Takes the place of `attributes` where there is only one group. */
  skuAttributes?: AttributeValue[] | null;
};

export const getBuyNowInfo = (data: { activityId: Id; skuId: Id }) =>
  request<BuyNowInfo>('/api/promotion/web/marketingActivity/dsyh/buyNow', { data, headers: asWeb });

/** Goods that get cheaper once enough shops buy them together. */
export type GroupBuyGoods = {
  skuId: number;
  itemId: number;
  name: string;
  mainImage?: string;
  attributes?: SkuAttribute[] | null;
  /** Shops that a team needs. */
  teamworkNum: number;
  minNum: number;
  unit?: string | null;
  /** The regular price, and that of a team. */
  channelPrice: number;
  teamworkPrice: number;
};

export type GroupBuyActivity = ActivityTimes & {
  id: number;
  operatorId: number;
  activityType: number;
  promotionTag?: string | null;
  /** Goods of the page that was asked for. */
  skuInfoList?: GroupBuyGoods[] | null;
};

/** The group buying that the platform offers now, with a page of its goods. */
export const getActivityGroup = (data: { pageNo: number; pageSize: number }) =>
  request<GroupBuyActivity | null>('/api/promotion/web/marketingActivity/group', { data });

/** A team that still wants shops. */
export type TeamworkRecord = {
  id: number;
  /** The shop that began the team. */
  buyShopName?: string | null;
  teamworkNum: number;
  /** Shops that have joined. */
  offeredNum: number;
  endTime: number;
};

/** How goods are sold to teams. */
export type ProductTeamworkInfo = {
  mainImage?: string;
  price: number;
  unit?: string | null;
  barcode?: string;
  minNum?: number;
  /** Ordered in multiples of `minNum`. */
  supportOverlay?: boolean;
  stock?: number;
  /** Most in one order; 0 is no limit. */
  purchaseNumLimit?: number;
  /** 1: the limit counts for the whole deal. */
  limitType?: number;
};

type TeamworkData = ProductTeamworkInfo & { teamworkRecordList?: TeamworkRecord[] | null };

export const getTeamworkDataByProduct = (data: { activityId: Id; operatorId: Id; skuId: Id }) =>
  request<TeamworkData>('/api/promotion/web/marketingActivity/initiate/teamwork', {
    data,
    headers: asWeb,
  });

const post = <Answer>(path: string, data: object) =>
  request<Answer>(path, { method: 'POST', data });

/** Goods of a sale period. */
export type FlashSaleGoods = {
  itemId: number;
  name: string;
  mainImage?: string;
  /** The price in the sale, and the one before. */
  minPrice: number;
  maxPrice: number;
  /** Sold in the sale, of how many. */
  orderGoodsCount?: number;
  totalCount?: number;
  /** 0: the sale has a quota, of which `residueCount` is left; else the stock counts. */
  isNotQuota?: number;
  residueCount?: number | null;
  inventoryCount?: number | null;
  /** On the first row: how many goods the period has. */
  totalPageCount?: number;
};

type SaleGoodsQuery = { pageNo: number; pageSize: number; id: Id; operatorId?: Id; itemId?: Id };

export const getGoodsListPage = (data: SaleGoodsQuery) =>
  post<FlashSaleGoods[] | null>(
    '/api/promotion/preferentialLimitTimeActivity/getGoodsListPage',
    data,
  );

/** Whether a sale period runs: 1 not begun, 2 running, 3 over, -1 withdrawn. */
export const jumentActiviting = (id: Id) =>
  post<{ status?: number } | null>('/api/promotion/preferentialLimitTimeActivity/view/app', { id });
