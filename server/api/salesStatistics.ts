/*
 * Answers the requests for a supplier's tables, built anew from his sales or goods each time. Most
 * routes are made by listOf, which takes the sales that soldFor lets through, groups them and
 * turns each group into a row. Refunds and stock build their rows themselves, and the stock table
 * doesn't look at sales at all. In the end pageFor sorts the rows, counts them and cuts out the
 * page.
 */
import type { Page } from '@/components/list/requestPage';
import type {
  CategoryRow,
  CityRow,
  DayRow,
  GoodsRow,
  OperatorRow,
  RefundRow,
  ShopRow,
  StockRow,
} from '@/dashboard/api';
import type { Call, Routes } from '../call';
import { providers } from '../data/operators';
import { backCategoriesOf } from '../rules/goods/backCategories';
import { stockOf } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import {
  figuresOf,
  groupSales,
  isIn,
  periodOf,
  type Sale,
  soldDuring,
} from '../rules/suppliers/sales';
import { timeText } from '../time';
import { salesFor, supplierOf } from './supplierHub';

const PATH = '/api/trade/order/vendor/dashboard';

/** Tables of a supplier's sales, refunds and stock. */
export const salesStatisticsRoutes: Routes = {
  [`POST ${PATH}/vendorOrderTrendStatisticsDetail`]: listOf<DayRow>(
    ({ paidAt }) => timeText(paidAt).slice(0, 10),
    ({ paidAt }, { salesAmount, orderAvgAmount, ...sums }) => ({
      orderDate: timeText(paidAt).slice(0, 10),
      totalAmount: salesAmount,
      avgAmount: orderAvgAmount,
      ...sums,
    }),
    // Sorts by date, the newest first.
    ({ orderDate }) => Date.parse(orderDate),
  ),
  [`POST ${PATH}/vendorOrderCityStatisticsDetail`]: listOf<CityRow>(
    ({ provider }) => provider.location.cityId,
    ({ provider }, { salesAmount, orderAvgAmount, ...sums }) => ({
      cityName: provider.location.city,
      totalAmount: salesAmount,
      avgAmount: orderAvgAmount,
      ...sums,
    }),
  ),
  [`POST ${PATH}/salesInfoGroupByOperator`]: listOf<OperatorRow>(
    ({ provider }) => provider,
    ({ provider }, { salesAmount, ...sums }) => ({
      operatorName: provider.sellerName,
      orderAmount: salesAmount,
      ...sums,
    }),
  ),
  [`POST ${PATH}/statisticShopOrderDetail`]: listOf<ShopRow>(
    ({ order }) => order.authId ?? order.buyerId,
    ({ shop }, { salesAmount, orderAvgAmount, ...sums }) => ({
      buyerShopName: shop?.shopName ?? '其他门店',
      totalAmount: salesAmount,
      avgAmount: orderAvgAmount,
      ...sums,
    }),
  ),
  [`POST ${PATH}/statisticItemOrderDetail`]: listOf<GoodsRow>(
    ({ goods }) => goods,
    ({ goods }, { salesAmount, ...sums }) => ({
      itemName: goods.name,
      totalAmount: salesAmount,
      ...sums,
    }),
  ),
  [`POST ${PATH}/saleInfoGroupByCategory`]: listOf<CategoryRow>(
    ({ goods }) => goods.categoryId,
    ({ goods }, { salesAmount, ...sums }) => {
      // The levels run from the top down. A category with fewer than three leaves the rest
      // undefined, and they are shown as empty text.
      const [one, two, three] = backCategoriesOf(goods.categoryId);
      return {
        skuCategoryNameOneLevel: one?.name ?? '',
        skuCategoryNameTwoLevel: two?.name ?? '',
        skuCategoryNameThreeLevel: three?.name ?? '',
        orderAmount: salesAmount,
        ...sums,
      };
    },
  ),

  [`POST ${PATH}/reverseTop10`]: (call): Page<RefundRow> => {
    // Sales without a refund are dropped before grouping, so the order count below covers only
    // orders with refunded sales.
    const refunded = soldFor(call).filter((sale) => sale.refunded.amount);
    const rows = [...groupSales(refunded, ({ goods }) => goods)].map(([goods, some]) => ({
      itemName: goods.name,
      refundAmount: some.reduce((sum, sale) => sum + sale.refunded.amount, 0) / 100,
      refundOrderAmount: figuresOf(some).orderCount,
      refundNum: some.reduce((sum, sale) => sum + sale.refunded.pieces, 0),
    }));
    // Nothing here stops at ten rows; how many are returned is up to pageOf and the request.
    return pageFor(call, rows, ({ refundAmount }) => refundAmount);
  },

  [`POST ${PATH}/inventoryGroupBySku`]: (call): Page<StockRow> => {
    const { id } = supplierOf(call);
    const { skuName = '' } = call.body;
    // Makes a row for each SKU, with its stock added up over all providers. The name is put
    // together before the filter runs, so a search also finds the values: "Tea" with "green" and
    // "50g" becomes "Tea green 50g".
    const rows = [...call.state.goods.values()]
      .filter(({ vendorId }) => vendorId === id)
      .flatMap(({ name, skus }) =>
        skus.map((sku) => ({
          skuName: [name, ...sku.values].join(' '),
          realQuantity: providers.reduce(
            (sum, { sellerId }) => sum + stockOf(call.state, sellerId, sku.id),
            0,
          ),
        })),
      )
      .filter((row) => row.skuName.includes(skuName));
    return pageFor(call, rows, ({ realQuantity }) => realQuantity);
  },
};

/**
 * What a row is built from: the figures of its group and the number of pieces sold.
 */
type Sums = ReturnType<typeof figuresOf> & { quantity: number };

/** Makes the route of a table, with a row for each group of sales; by default the highest sales first. */
function listOf<Row extends object>(
  groupOf: (sale: Sale) => unknown,
  rowOf: (any: Sale, sums: Sums) => Row,
  rankOf?: (row: Row) => number,
) {
  // Runs for each request, while listOf itself runs once, when the routes are set up.
  return (call: Call): Page<Row> => {
    // Remembers the sales amount by row object, because the tables give that amount different
    // names and the default order still needs it.
    const amounts = new Map<Row, number>();
    for (const some of groupSales(soldFor(call), groupOf).values()) {
      const quantity = some.reduce((sum, { pieces }) => sum + pieces, 0);
      const sums = { ...figuresOf(some), quantity };
      // The first sale stands for its group, so rowOf should read from it only what the whole
      // group shares, such as the city in a table by city.
      amounts.set(rowOf(some[0] as Sale, sums), sums.salesAmount);
    }
    return pageFor(call, [...amounts.keys()], rankOf ?? ((row) => amounts.get(row) ?? 0));
  };
}

function pageFor<Row>({ body }: Call, rows: Row[], rankOf: (row: Row) => number) {
  // Sorts the given array in place, from the highest rank to the lowest; callers pass one made for
  // this request.
  rows.sort((one, other) => rankOf(other) - rankOf(one));
  return { data: pageOf(rows, body), total: rows.length };
}

/** The sales that fit the filters of a table. */
function soldFor(call: Call): Sale[] {
  // Tables send the period under either pair of names; payAtStart and payAtEnd win where both are
  // given.
  const { startTime, payAtStart = startTime, endTime, payAtEnd = endTime } = call.body;
  // Each default falls back to the next larger area, so regionId ends up as the narrowest one
  // given. With just a province 12, cityId and then regionId become 12.
  const { provinceId, cityId = provinceId, regionId = cityId } = call.body;
  const { operatorName = '', itemName = '' } = call.body;
  // The first id that is given wins, and 0 means no filter.
  const category = Number(
    call.body.skuCategoryId ??
      call.body.skuCategoryIdOneLevel ??
      call.body.skuCategoryIdTwoLevel ??
      call.body.skuCategoryIdThreeLevel ??
      0,
  );
  // Filters that weren't given let everything through, as each text includes ''. A category
  // matches at whatever level it stands above the goods, so the id of a top category finds the
  // goods below it.
  const found = salesFor(call).filter(
    ({ provider, goods }) =>
      (!regionId || isIn(provider, [regionId])) &&
      provider.sellerName.includes(operatorName) &&
      goods.name.includes(itemName) &&
      (!category || backCategoriesOf(goods.categoryId).some(({ id }) => id === category)),
  );
  // Without a start the sales of all time are kept, even if an end is given.
  return payAtStart ? soldDuring(found, periodOf(payAtStart, payAtEnd)) : found;
}
