/*
 * Checks for each statistics list what its `load` asks of the platform and what card it makes of
 * the answer. Each case prepares one answered row, then loads twice: page 2 with every filter
 * chosen, and page 1 with nothing but the days. The two recorded requests must match in full, so a
 * filter that a list sends without offering it makes the case fail.
 */
import { initSupplierNetWork } from '@/kernel/requestSetup';
import { startPlatform } from '../../../tests/support/startPlatform';
import { answerWith, listenTo } from '../../../tests/support/steps';
import { type Filters, type StatisticsRoute, statistics } from './statistics';

const days = ['2028-02-01', '2028-02-29'] as const;
/**
 * Every filter is set, even for lists that have few of them: the order trend must still send no
 * more than its days.
 */
const chosen: Filters = {
  days,
  word: '核桃',
  place: { provinceId: 33, cityId: 3301, city: '杭州市', regionId: 330106, region: '西湖区' },
  category: [
    { id: 1, name: '水饮' },
    { id: 12, name: '汽水' },
  ],
};

/**
 * The first day counts from its first second, the last day to its last.
 */
const during = { startTime: '2028-02-01 00:00:00', endTime: '2028-02-29 23:59:59' };
/**
 * The same two moments under the names that other requests use.
 */
const paid = { payAtStart: during.startTime, payAtEnd: during.endTime };
const city = { provinceId: 33, cityId: 3301 };
/**
 * Two categories are chosen, 1 and 12 below it; only the deeper one is expected, under the name of
 * the second level.
 */
const level = { skuCategoryIdTwoLevel: 12 };
const sold = { orderCount: 2, quantity: 30 };

/** Each with what is always sent, what is sent only where it was chosen, a row, and what is read of it. */
test.each<[StatisticsRoute, string, always: object, ifChosen: object, row: object, card: string]>([
  [
    ...(['SupplierOrderTrend', 'vendorOrderTrendStatisticsDetail', during, {}] as const),
    { orderDate: '2028-02-03', totalAmount: 99.5, buyerCount: 1, avgAmount: 49.75, ...sold },
    '2028-02-03 销售金额 ¥99.5 订单量 2 下单门店 1 客单价 49.75 销售件数 30',
  ],
  [
    ...(['SupplierCitySalesStatistics', 'vendorOrderCityStatisticsDetail', during, city] as const),
    { cityName: '杭州市', totalAmount: 99.5, avgAmount: 49.75, ...sold },
    '杭州市 销售金额 ¥99.5 订单量 2 销售件数 30 客单价 ¥49.75',
  ],
  [
    ...(['SupplierAreaSalesStatistics', 'salesInfoGroupByOperator', paid] as const),
    { ...city, operatorName: '核桃' },
    { operatorName: '禾丰供应链', orderAmount: 99.5, orderAvgAmount: 49.75, ...sold },
    '禾丰供应链 销售金额 ¥99.5 订单量 2 销售件数 30 客单价 49.75',
  ],
  [
    ...(['SupplierShopOrderStatistics', 'statisticShopOrderDetail', paid] as const),
    { regionId: 330106 },
    { buyerShopName: '惠民便利店', totalAmount: 99.5, avgAmount: 49.75, ...sold },
    '惠民便利店 销售金额 ¥99.5 订单量 2 销售件数 30 客单价 49.75',
  ],
  [
    ...(['SupplierGoodsSalesStatistics', 'statisticItemOrderDetail', paid] as const),
    { itemName: '核桃', skuCategoryId: 12 },
    { itemName: '核桃乳', totalAmount: 99.5, ...sold },
    '核桃乳 销售金额 ¥99.5 订单量 2 销售件数 30',
  ],
  [
    ...(['SupplierGoodsRefundStatistics', 'reverseTop10', {}] as const),
    { itemName: '核桃', ...level },
    { itemName: '核桃乳', refundAmount: 99.5, refundOrderAmount: 2, refundNum: 30 },
    '核桃乳 退款金额 ¥99.5 退款单量 2 退款件数 30',
  ],
  [
    ...(['SupplierCategorySalesStatistics', 'saleInfoGroupByCategory'] as const),
    { ...paid, isDetail: true },
    level,
    {
      ...{ skuCategoryNameOneLevel: '水饮', skuCategoryNameTwoLevel: '汽水' },
      ...{ skuCategoryNameThreeLevel: '汽水类', orderAmount: 99.5, ...sold },
    },
    '水饮>汽水>汽水类 销售金额 ¥99.5 订单量 2 销售件数 30',
  ],
  [
    ...(['SupplierGoodsinventoryStatistics', 'inventoryGroupBySku', {}] as const),
    { skuName: '核桃' },
    { skuName: '核桃乳 240ml' },
    '核桃乳 240ml 库存 0',
  ],
])('%s asks for what was chosen, and tells what is answered', async (route, path, ...more) => {
  const [always, ifChosen, row, card] = more;
  const platform = await startPlatform('supplier');
  await initSupplierNetWork();
  // One row with a total of 21 shows that the total is passed on as answered and not counted from
  // the rows.
  answerWith(platform, path, { data: [row], total: 21 });
  const sent = listenTo(platform, path);
  const { load } = statistics[route];
  const { data, total } = await load(chosen, 2);
  await load({ days, word: '' }, 1);
  // `load` doesn't pass `pageSize`; the 20 is added further down, on the way to the platform.
  expect(sent).toEqual([
    { pageNo: 2, pageSize: 20, ...always, ...ifChosen },
    { pageNo: 1, pageSize: 20, ...always },
  ]);
  // Flattens each card to one text, so that labels, order and number format are compared together.
  // The inventory row has no quantity, which must read as 0.
  expect(data.map(({ title, figures }) => [title, ...figures.flat()].join(' '))).toEqual([card]);
  expect(total).toBe(21);
});
