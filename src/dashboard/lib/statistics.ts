/*
 * Describes every statistics list by its route: the filters it offers and how a page of it becomes
 * cards. `paged` joins the two halves of a `load`, a request built from the filters and a function
 * that turns an answered row into a card. The small helpers each turn one filter into request
 * fields, to be spread into the request; for a filter that isn't chosen they add no field. What a
 * list offers and what its request spreads must go together, or a choice would have no effect.
 */
import type { Page } from '@/components/list/requestPage';
import type { AddressRecord } from '@/domain/area/regions';
import type { BackCategory } from '@/domain/supplier/goodsApi';
import * as api from '../api';

/** The filters of all lists; each list has some of them. */
export type Filters = {
  /** The first and the last day, "2024-02-29". */
  days: readonly [start: string, end: string];
  /**
   * Empty means no search; `wordAs` then leaves the field out of the request.
   */
  word: string;
  /**
   * Requests use its ids, while the filter bar shows its names.
   */
  place?: AddressRecord;
  /** A category with all that lie above it, the first level first. */
  category?: readonly BackCategory[];
};

/** A row as it is shown: the first figure stands out. */
export type StatisticsCard = { title: string; figures: (readonly [label: string, text: string])[] };

type Load = (filters: Filters, pageNo: number) => Promise<Page<StatisticsCard>>;

export type StatisticsList = {
  title: string;
  load: Load;
  /**
   * `days` is always set in the filters; a list without this flag simply doesn't send them, as
   * with refunds and inventory.
   */
  hasDates?: true;
  /** The placeholder of the search field. */
  search?: string;
  /** The level of the places to choose from, and the button's text before a choice. */
  place?: { level: 'city' | 'region'; label: string };
  hasCategories?: true;
  /** The rows are days, in their own order: they have no rank. */
  hasNoRank?: true;
};

/**
 * `Row` is inferred from `ask`, so `toCard` is checked against the answer of that very request.
 * The resulting `Load` no longer mentions the row, which lets lists with different rows share one
 * type.
 */
const paged =
  <Row>(
    ask: (filters: Filters, pageNo: number) => Promise<Page<Row>>,
    toCard: (row: Row) => StatisticsCard,
  ): Load =>
  async (filters, pageNo) => {
    const { data, total } = await ask(filters, pageNo);
    return { data: data.map(toCard), total };
  };

/**
 * The days 2028-02-01 and 2028-02-29 become 2028-02-01 00:00:00 and 2028-02-29 23:59:59, so that
 * the last day counts whole.
 */
const timesOf = ({ days: [start, end] }: Filters) => ({
  startTime: `${start} 00:00:00`,
  endTime: `${end} 23:59:59`,
});
/**
 * The same bounds as in `timesOf`, for the requests that take them as `payAtStart` and `payAtEnd`.
 */
const paidIn = ({ days: [start, end] }: Filters) => ({
  payAtStart: `${start} 00:00:00`,
  payAtEnd: `${end} 23:59:59`,
});
/**
 * Undefined without a place, and spreading undefined adds nothing. The region is left out, because
 * these lists choose by city.
 */
const cityOf = ({ place }: Filters) =>
  place && { provinceId: place.provinceId, cityId: place.cityId };

/**
 * The place in this list is the depth of the category less one, so the order matters.
 */
const LEVELS = [
  'skuCategoryIdOneLevel',
  'skuCategoryIdTwoLevel',
  'skuCategoryIdThreeLevel',
] as const;

/** The deepest category stands for those above it. */
const levelOf = ({ category = [] }: Filters) => {
  // For the categories 1 and, below it, 12 the length is 2, so `LEVELS[1]` gives `{
  // skuCategoryIdTwoLevel: 12 }`. Without a category the index is -1, which finds nothing, and no
  // field is sent; the same goes for a depth beyond three.
  const level = LEVELS[category.length - 1];
  return level && { [level]: category.at(-1)?.id };
};

/** What is empty is not sent. */
const wordAs = <Name extends string>(name: Name, { word }: Filters) =>
  (word ? { [name]: word } : {}) as { [Key in Name]?: string };

/** Figures stand as they were sent; what the platform doesn't count is 0. */
const count = (figure: number | null | undefined) => `${figure ?? 0}`;
/**
 * Neither rounds nor groups digits: 99.5 becomes ¥99.5, and null becomes ¥0.
 */
const yuan = (amount: number | null | undefined) => `¥${count(amount)}`;

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `StatisticsRoute` is derived.
 * The keys must equal the route names in `screens.ts`.
 */
export const statistics = {
  SupplierOrderTrend: {
    title: '订单趋势统计',
    hasDates: true,
    hasNoRank: true,
    load: paged(
      (filters, pageNo) => api.getVendorOrderTrendStatisticsDetail({ pageNo, ...timesOf(filters) }),
      (row) => ({
        title: row.orderDate,
        figures: [
          ['销售金额', yuan(row.totalAmount)],
          ['订单量', count(row.orderCount)],
          ['下单门店', count(row.buyerCount)],
          ['客单价', count(row.avgAmount)],
          ['销售件数', count(row.quantity)],
        ],
      }),
    ),
  },
  SupplierCitySalesStatistics: {
    title: '城市销售统计',
    hasDates: true,
    place: { level: 'city', label: '全部城市' },
    load: paged(
      (filters, pageNo) =>
        api.getVendorOrderCityStatisticsDetail({
          pageNo,
          ...timesOf(filters),
          ...cityOf(filters),
        }),
      (row) => ({
        title: row.cityName,
        figures: soldFigures(row.totalAmount, row, yuan(row.avgAmount)),
      }),
    ),
  },
  SupplierAreaSalesStatistics: {
    title: '区域运营销售统计',
    hasDates: true,
    search: '请输入区域运营商',
    place: { level: 'city', label: '全部城市' },
    load: paged(
      (filters, pageNo) =>
        api.getSalesInfoGroupByOperator({
          pageNo,
          ...paidIn(filters),
          ...cityOf(filters),
          ...wordAs('operatorName', filters),
        }),
      (row) => ({
        title: row.operatorName,
        figures: soldFigures(row.orderAmount, row, count(row.orderAvgAmount)),
      }),
    ),
  },
  SupplierShopOrderStatistics: {
    title: '门店下单统计',
    hasDates: true,
    place: { level: 'region', label: '选择门店地址' },
    load: paged(
      (filters, pageNo) =>
        api.getStatisticShopOrderDetail({
          pageNo,
          ...paidIn(filters),
          ...(filters.place && { regionId: filters.place.regionId }),
        }),
      (row) => ({
        title: row.buyerShopName,
        figures: soldFigures(row.totalAmount, row, count(row.avgAmount)),
      }),
    ),
  },
  SupplierGoodsSalesStatistics: {
    title: '单品销售统计',
    hasDates: true,
    search: '请输入商品名称',
    hasCategories: true,
    load: paged(
      (filters, pageNo) =>
        api.getStatisticItemOrderDetail({
          pageNo,
          ...paidIn(filters),
          ...wordAs('itemName', filters),
          ...(filters.category && { skuCategoryId: filters.category.at(-1)?.id }),
        }),
      (row) => ({ title: row.itemName, figures: soldFigures(row.totalAmount, row) }),
    ),
  },
  SupplierGoodsRefundStatistics: {
    title: '单品退款统计',
    search: '请输入商品名称',
    hasCategories: true,
    load: paged(
      (filters, pageNo) =>
        api.getReverseTop10({ pageNo, ...levelOf(filters), ...wordAs('itemName', filters) }),
      (row) => ({
        title: row.itemName,
        figures: [
          ['退款金额', yuan(row.refundAmount)],
          ['退款单量', count(row.refundOrderAmount)],
          ['退款件数', count(row.refundNum)],
        ],
      }),
    ),
  },
  SupplierCategorySalesStatistics: {
    title: '品类销售统计',
    hasDates: true,
    hasCategories: true,
    load: paged(
      (filters, pageNo) =>
        api.getSaleInfoGroupByCategory({ pageNo, ...paidIn(filters), ...levelOf(filters) }),
      (row) => ({
        title: [
          row.skuCategoryNameOneLevel,
          row.skuCategoryNameTwoLevel,
          row.skuCategoryNameThreeLevel,
        ].join('>'),
        figures: soldFigures(row.orderAmount, row),
      }),
    ),
  },
  SupplierGoodsinventoryStatistics: {
    title: '单品库存统计',
    search: '请输入商品名称',
    load: paged(
      (filters, pageNo) => api.getInventory({ pageNo, ...wordAs('skuName', filters) }),
      (row) => ({ title: row.skuName, figures: [['库存', count(row.realQuantity)]] }),
    ),
  },
} satisfies Record<string, StatisticsList>;

export type StatisticsRoute = keyof typeof statistics;

/**
 * `average` comes as finished text because lists differ: by city it carries the ¥, elsewhere it
 * doesn't. An average of 0 or null arrives as a text that isn't empty and is shown; the figure is
 * missing only where a list passes none.
 */
function soldFigures(
  amount: number,
  { orderCount, quantity }: { orderCount: number; quantity: number },
  average?: string,
): StatisticsCard['figures'] {
  // The order is that of the card, where the first figure stands out, so the amount leads.
  return [
    ['销售金额', yuan(amount)],
    ['订单量', count(orderCount)],
    ['销售件数', count(quantity)],
    ...(average ? [['客单价', average] as const] : []),
  ];
}
