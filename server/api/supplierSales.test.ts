/*
 * Checks a supplier's sales figures mainly by comparing answers with each other: parts with the
 * whole, lists with the dashboard, one period with another. Most dates are counted back from
 * today, so the expectations don't depend on the day of the run. All tests share one platform with
 * a history of sales. The last one changes it by applying to an operator, while those before it
 * only ask for figures.
 */
import type { ProvinceOperators } from '@/coverage/api';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import { createPlatform } from '../platform';
import { backCategoriesBelow } from '../rules/goods/backCategories';
import { addDays, timeText } from '../time';

const platform = createPlatform('supplier', { hasHistory: true });

/**
 * Success isn't looked at here, so a refused request shows up as missing data in the test that
 * made it.
 */
async function ask<Row>(path: string, body: object): Promise<{ data: Row[]; total: number }> {
  const request = new Request(`http://localhost/vendor/api/trade/order/vendor/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  return (await (await platform.handle(request)).json()).data;
}

/**
 * The first ten characters of the text are the date. Negative numbers lead into the future, as
 * daysAgo(-40) does below.
 */
const daysAgo = (days: number) => timeText(addDays(Date.now(), -days)).slice(0, 10);
/** The period from the beginning of one day to the end of another. */
const between = (from: number, until: number) => ({
  startTime: `${daysAgo(from)} 00:00:00`,
  endTime: `${daysAgo(until)} 23:59:59`,
});
/**
 * The body is spread last, so a test's own area or page size wins over these defaults. The large
 * page keeps all the rows together, which the sums need.
 */
const group = (type: number, body: object) =>
  ask<SalesGroupRow>(`cockpit/sales/group/${type}`, { areaIdList: [1], pageSize: 999, ...body });
/**
 * Rounded to two decimals, because adding fractions leaves traces: 0.1 + 0.2 gives
 * 0.30000000000000004, which becomes 0.3.
 */
const sumOf = <Row>(rows: Row[], key: keyof Row) =>
  Math.round(rows.reduce((sum, row) => sum + Number(row[key]), 0) * 100) / 100;

test.each([
  ['a month', between(30, 1), {}],
  ['a province', between(395, 0), { areaIdList: [110000] }],
  ['a provider', between(395, 0), { operatorId: 1103 }],
  ['one of the goods', between(395, 0), { itemId: 200001 }],
])('however sales are divided, the parts add up to the whole: %s', async (_, period, filter) => {
  // Type 0 doesn't divide the sales, so its single row is the whole that the other types are
  // measured by.
  const [whole] = (await group(0, { ...period, ...filter })).data;
  // Without sales in the period, the sums below would agree as 0 and prove nothing.
  expect(whole?.salesAmount).toBeGreaterThan(0);
  for (const type of [1, 2, 3, 5, 6, 7, 8, 9, 10, 11]) {
    const { data } = await group(type, { ...period, ...filter });
    // The type stands on both sides only so that a failure shows which division is wrong.
    expect([type, sumOf(data, 'salesAmount')]).toEqual([type, whole?.salesAmount]);
    // An order belongs to one place, provider and shop, but may hold goods of several categories.
    if (type < 9) expect([type, sumOf(data, 'orderCount')]).toEqual([type, whole?.orderCount]);
  }
});

test('a line has a row for each hour that has begun, each day and each month, on one page', async () => {
  const today = { startTime: `${daysAgo(0)} 00:00:00`, endTime: `${daysAgo(0)} 23:59:59` };
  // A page size of 10 is less than the 30 days expected below, so this also shows that lines
  // aren't cut into pages.
  const labels = async (type: number, period: object) =>
    (await group(type, { ...period, pageSize: 10 })).data.map(({ groupName }) => groupName);
  const hours = await labels(4, today);
  // At 14:20 getHours() is 14, so 15 labels are expected, from 00:00 to 14:00.
  const now = new Date();
  // When the clocks change, a day can be an hour shorter.
  const begun = Array.from({ length: now.getHours() + 1 }, (_, hour) =>
    timeText(new Date(now).setHours(hour)).replace(/.* (..).*/, '$1:00'),
  );
  // If the clocks skip 02:00, setHours(2) gives 03:00, which then stands twice among the expected
  // labels; the Set drops the second.
  expect(hours).toEqual([...new Set(begun)]);
  // 30 - at runs from 30 down to 1, so the days go from the oldest to yesterday.
  expect(await labels(5, between(30, 1))).toEqual(
    Array.from({ length: 30 }, (_, at) => daysAgo(30 - at)),
  );
  // Both ends counted, these 366 days touch 13 calendar months, or just 12 from the first to the
  // last day of a leap year.
  expect((await labels(6, between(365, 0))).length).toBeGreaterThanOrEqual(12);
  // A period long before any sales gives no rows, rather than a zero for each day.
  expect(
    await labels(5, { startTime: '2001-01-01 00:00:00', endTime: '2001-02-01 23:59:59' }),
  ).toEqual([]);
});

test('a period that lasts beyond today is compared with one as long as it has been so far', async () => {
  const compare = async (endTime: string) => {
    const [whole] = (await group(0, { startTime: `${daysAgo(3)} 00:00:00`, endTime })).data;
    return [whole?.salesAmountMon, whole?.orderCountMon, whole?.buyerCountMon];
  };
  const soFar = await compare(timeText(Date.now()));
  // At least one figure must be other than 0, or the equality below would say little.
  expect(soFar.some(Boolean)).toBe(true);
  // This period ends 40 days ahead and lasts 44 days in full. Only the three past days and the
  // part of today that is over may count for the comparison, so the figures must be the same.
  expect(await compare(`${daysAgo(-40)} 23:59:59`)).toEqual(soFar);
});

test('the lists agree with the dashboard, and page', async () => {
  const { startTime, endTime } = between(90, 1);
  const [whole] = (await group(0, { startTime, endTime })).data;
  // Each list is paired with the field that holds its amount, as they don't all use the same name.
  const lists = {
    vendorOrderTrendStatisticsDetail: 'totalAmount',
    vendorOrderCityStatisticsDetail: 'totalAmount',
    salesInfoGroupByOperator: 'orderAmount',
    statisticShopOrderDetail: 'totalAmount',
    statisticItemOrderDetail: 'totalAmount',
    saleInfoGroupByCategory: 'orderAmount',
  };
  for (const [path, amount] of Object.entries(lists)) {
    // The period is sent under both pairs of names, so that one body serves all the lists.
    const body = { startTime, endTime, payAtStart: startTime, payAtEnd: endTime };
    const all = await ask<Record<string, number>>(`dashboard/${path}`, { ...body, pageSize: 999 });
    expect([path, sumOf(all.data, amount)]).toEqual([path, whole?.salesAmount]);
    const second = await ask(`dashboard/${path}`, { ...body, pageNo: 2, pageSize: 5 });
    // Page 2 with 5 rows holds the sixth to the tenth row of the full list, and the total still
    // counts all rows.
    expect(second).toEqual({ data: all.data.slice(5, 10), total: all.total });
  }
});

test('refunds and stock are found by name and category', async () => {
  const refunds = (body: object) => ask<{ itemName: string }>('dashboard/reverseTop10', body);
  const all = await refunds({ pageSize: 999 });
  expect(all.total).toBeGreaterThan(5);
  const inCategories = await Promise.all(
    backCategoriesBelow(0).map(({ id }) => refunds({ skuCategoryIdOneLevel: id })),
  );
  // Categories without refunds are dropped, so the next line proves that the refunds really spread
  // over several.
  const counts = inCategories.map(({ total }) => total).filter(Boolean);
  expect(counts.length).toBeGreaterThan(1);
  // Refunds that no category finds, or that two of them find, would upset this sum.
  expect(counts.reduce((sum, count) => sum + count)).toBe(all.total);
  const name = all.data[0]?.itemName ?? '';
  expect((await refunds({ itemName: name })).data).toEqual([all.data[0]]);

  const stock = await ask<{ skuName: string }>('dashboard/inventoryGroupBySku', {
    skuName: '核桃',
  });
  // Sorted, as the order isn't tested here. 核桃 also stands inside 山核桃, so any part of a name is
  // enough for a match.
  expect(stock.data.map(({ skuName }) => skuName).sort()).toEqual([
    '绿源 山核桃味瓜子 260g 20袋',
    '绿源 核桃乳 240ml 20罐',
    '绿源 纸皮核桃 500g 12袋',
  ]);
});

test('each province tells of its providers; an application counts once and for its own province', async () => {
  // A helper of its own, because ask only posts below the order path and hides whether a request
  // succeeded.
  const call = async (path: string, body?: object) => {
    const request = new Request(`http://localhost/vendor/api${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    return (await platform.handle(request)).json();
  };
  const map = '/trade/order/vendor/dashboard/operatorsByProvinceMap';
  const provinces: ProvinceOperators[] = (await call(map)).data;
  // A province may come without a list of operators, which then counts as empty.
  const all = provinces.flatMap(({ operatorSalesList }) => operatorSalesList ?? []);
  expect([provinces.length, all.length]).toEqual([17, 25]);
  const [whole] = (await group(0, between(400, 0))).data;
  // The map is asked without a period, so the whole has to reach back far enough, here 400 days,
  // to hold the same sales.
  expect(sumOf(all, 'orderAmount')).toBe(whole?.salesAmount);

  const jiangxi = provinces.find(({ provinceId }) => provinceId === 360000);
  // An operator without any orders is still listed in his province. His status of 3 turns to 2
  // after the application below.
  expect(jiangxi?.operatorSalesList).toMatchObject([
    { operatorId: 1120, status: 3, orderCount: 0 },
  ]);
  const apply = (provinceId: number) =>
    call('/item/advert/application', { provinceId, vendorAppList: [{ operatorId: 1120 }] });
  // Operator 1120 is listed under 360000, so applying to him for 110000 must fail.
  expect((await apply(110000)).success).toBe(false);
  await apply(360000);
  expect((await apply(360000)).data.result.operatorSalesList).toMatchObject([{ status: 2 }]);
  const asked = platform.state.partnerships.filter(({ operatorId }) => operatorId === 1120);
  // Three applications were sent, one refused and two alike, yet a single entry is left:
  // toMatchObject also compares the length of arrays.
  expect(asked).toMatchObject([{ vendorId: 20005, status: 'applied', phone: '13800000005' }]);
});
