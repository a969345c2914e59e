/*
 * Runs the supplier's coverage and application routes end to end, through real requests to a
 * platform built in memory. The tests share that platform and change its state, so their order
 * matters: the application test withdraws what it applied for, and the ownership test gives back
 * the partnership it moved, before the last test counts them all. Most requests go through ask,
 * with rowsOf and providersIn on top of it for the statistics. Some checks read or change
 * platform.state directly, where no route would do.
 */
import type { Page } from '@/components/list/requestPage';
import type {
  CoverageStatisticRow,
  CoverBasics,
  CoverBody,
  ProvinceCoverageMap,
  SupplyGoodsItem,
  VendorPartnership,
} from '@/coverage/api';
import type { TerminalCoverage } from '@/domain/supplier/supplierApi';
import { createPlatform, type Platform } from '../platform';
import { partnershipOf } from '../rules/suppliers/partnerships';

const cockpit = '/api/trade/order/vendor/cockpit';
let platform: Platform;
beforeAll(() => {
  // Created once for the whole file, so whatever a test changes is still there for the next one.
  platform = createPlatform('supplier', { hasHistory: true });
});

/**
 * A body makes the request a POST, and its absence a GET. The parsed answer is returned whole, so
 * that callers can read success as well as data.
 */
async function ask(path: string, body?: object) {
  const request = new Request(`http://localhost/vendor${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  return (await platform.handle(request)).json();
}

async function rowsOf(body: object, path = 'statisticVendorAuth') {
  // The body is spread last, so a test's own status replaces the empty one, which stands for all.
  const { result } = (await ask(`${cockpit}/${path}`, { status: '', ...body })).data;
  return {
    total: result.topStatisticInfo as CoverageStatisticRow | null,
    rows: result.vendorMarketingStatisticInfoList as CoverageStatisticRow[],
  };
}
const providersIn = async (body: object) =>
  (await rowsOf({ name: '', ...body }, 'statisticVendorAuthDetail')).rows;

/**
 * Gives the pair [covered, total] summed over the rows. Rows without figures count as 0, and no
 * rows give [0, 0].
 */
const counts = (rows: CoverageStatisticRow[]) => [
  rows.reduce((sum, { count = 0 }) => sum + count, 0),
  rows.reduce((sum, { totalCount = 0 }) => sum + totalCount, 0),
];

test.each(['', 1, 2, 0, -2])(
  'terminals add up from the providers to the country, with the state "%s"',
  async (status) => {
    const country = await rowsOf({ status, statisticType: 0 });
    // When no operator has the status, the total is null. It is then counted as an empty list, so
    // that [0, 0] is compared with [0, 0].
    expect(counts(country.rows)).toEqual(counts(country.total ? [country.total] : []));
    const regions: CoverageStatisticRow[] = [];
    // Each level is asked for with the ids that the level above returned: provinces give their
    // cities, and cities their operators.
    for (const { statisticId } of country.rows)
      regions.push(...(await rowsOf({ status, statisticType: 1, statisticId })).rows);
    expect(counts(regions)).toEqual(counts(country.rows));
    const found: CoverageStatisticRow[] = [];
    for (const { statisticId } of regions)
      found.push(...(await providersIn({ status, statisticType: 2, statisticId })));
    expect(counts(found)).toEqual(counts(country.rows));
  },
);

test('the country agrees with the dashboard, and the map with the list', async () => {
  const { total, rows } = await rowsOf({ statisticType: 0 });
  const dashboard: TerminalCoverage = (await ask(`${cockpit}/sales/statistic/terminalCoverage`))
    .data;
  expect([total?.count, total?.totalCount]).toEqual([
    dashboard.coverageCompleted,
    dashboard.coverageTotal,
  ]);
  const map: ProvinceCoverageMap = (await ask(`${cockpit}/operatorsByProvinceMapNew`)).data;
  // The figures fit the lists below: 17 provinces less the 14 with a covered operator leave the
  // three of bindType 0.
  expect(map).toMatchObject({ provinceOperatorCount: 17, provinceBindOperatorCount: 14 });
  const coverable = (bindType: number) =>
    map.operatorBindInfo?.filter((each) => each.bindType === bindType).map((it) => it.provinceName);
  expect(coverable(0)).toEqual(['重庆', '辽宁省', '江西省']);
  expect(coverable(1)).toEqual(['四川省', '山东省', '河南省', '福建省']);
  const states = Object.fromEntries(rows.map((row) => [row.statisticName, row.status]));
  // The status in the list is finer than bindType: 江西省 has no covered operator and 河南省 has some,
  // yet both have status 3.
  expect(states).toMatchObject({ 北京: 1, 重庆: 0, 辽宁省: -2, 江西省: 3, 河南省: 3 });
});

/**
 * Shaped as the form sends it, with the fee rate as text and the goods ids joined by an
 * underscore.
 */
const application: Omit<CoverBody, 'operatorIds'> = {
  registrationChannel: 1,
  cooperationMode: 2,
  logisticsMode: 2,
  orderMode: 1,
  feeRate: '6.5',
  applicantTel: '400-800-6688',
  skuids: '200001_100120',
};
/**
 * The status of one operator in the coverage statistics. With statisticType 0 the whole country is
 * searched, so no region needs to be known.
 */
const codeAt = async (operatorId: number) =>
  (await providersIn({ statisticType: 0 })).find(({ statisticId }) => statisticId === operatorId)
    ?.status;

test('an application goes its way once, and can be changed and withdrawn until it is answered', async () => {
  const henan = { statisticType: 1, statisticId: 410000, operatorId: '' };
  const basics = async (): Promise<CoverBasics> =>
    (await ask(`${cockpit}/getCoverOperators`, henan)).data.result;
  expect((await basics()).operatorsList).toMatchObject([{ id: 1121 }]);

  const apply = (changes: object = {}) =>
    ask('/api/item/vendor/partnership/batchCover', {
      ...application,
      operatorIds: [1121],
      ...changes,
    });
  // Goods that aren't the supplier's and an unknown operator are both refused. The single record
  // expected below also shows that neither attempt left anything behind.
  expect((await apply({ skuids: '100101' })).success).toBe(false);
  expect((await apply({ operatorIds: [9] })).success).toBe(false);
  expect((await apply()).data).toBe(true);
  // Applying again changes the waiting application and adds no second one: its goods go from two
  // to just 200001.
  await apply({ skuids: '200001' });
  const { partnerships } = platform.state;
  expect(partnerships.filter(({ operatorId }) => operatorId === 1121)).toMatchObject([
    { status: 'applied', feeRate: 6.5, phone: '400-800-6688', goodsIds: [200001] },
  ]);
  // These codes differ from those of the partnership list, where an application that waits for its
  // answer has 0 and not -2.
  expect(await codeAt(1121)).toBe(-2);
  expect(await basics()).toMatchObject({
    feeRate: 6.5,
    supplySkuInfos: [{ id: 200001 }],
    operatorsList: [{ id: 1121 }],
  });

  const answer = (status: string) =>
    ask('/dev/partnership', { vendorId: 20005, operatorId: 1121, status });
  await answer('settling');
  expect(await codeAt(1121)).toBe(0);
  await answer('covered');
  expect(await codeAt(1121)).toBe(1);
  // If the partnership were missing, id would be undefined and the checks that follow would fail.
  const { id } = partnershipOf(platform.state, 20005, 1121) ?? {};
  const cancel = () => ask('/api/item/vendor/partnership/cancel', { id });
  // Once the operator has answered, the supplier can't withdraw. The contract terms appear in the
  // detail at this stage.
  expect((await cancel()).success).toBe(false);
  const detail = await ask(`${cockpit}/operator/detail?vendorPartnershipId=${id}`);
  expect(detail.data.operatorRuleHeadInfo).toMatchObject({ tdays: 7, regionServiceRate: '6.5%' });

  // Set back to applied because only then is the withdrawal accepted.
  await answer('applied');
  expect((await cancel()).success).toBe(true);
  expect(await codeAt(1121)).toBe(2);
});

test("nobody reads or withdraws another supplier's partnership", async () => {
  const own = platform.state.partnerships.find(({ status }) => status === 'applied');
  if (!own) throw new Error('nothing is applied for');
  // This is the live record in the state, so the change hands the partnership to another supplier
  // while the requests still come from the first.
  own.vendorId = 20019;
  const { id } = own;
  const cancelled = await ask('/api/item/vendor/partnership/cancel', { id });
  const detail = await ask(`${cockpit}/operator/detail?vendorPartnershipId=${id}`);
  const resent = await ask('/api/item/vendor/partnership/batchCover', {
    ...application,
    operatorIds: [1120],
    vendorPartnershipId: id,
  });
  expect([cancelled.success, detail.success, resent.success]).toEqual([false, false, false]);
  // toContain compares by identity, so this shows that the very same record is still in the state.
  expect(platform.state.partnerships).toContain(own);
  // Given back, because the next test counts this supplier's partnerships.
  own.vendorId = 20005;
});

test('partnerships are listed with their own codes; goods that stand alone can be offered', async () => {
  const list = async (query: string): Promise<{ data: VendorPartnership[]; total: number }> =>
    (await ask(`/api/item/seller/vendor/partnership/operatorPaging?pageNo=1&${query}`)).data;
  const all = await list('');
  // No page size is sent, so the first page holds 20 rows while total counts all 23.
  expect([all.data.length, all.total]).toEqual([20, 23]);
  const totals = await Promise.all(
    [0, 1, -1, -2].map(async (status) => (await list(`status=${status}`)).total),
  );
  // The four codes cover every partnership: 3 + 18 + 1 + 1 is 23.
  expect(totals).toEqual([3, 18, 1, 1]);

  const goods = async (pageNo: number): Promise<Page<SupplyGoodsItem>> =>
    (await ask('/api/item/item/supplyGoods/search', { pageNo, pageSize: 20 })).data;
  // With 21 goods and 20 to a page, one is left for page 2. The empty object matches whatever it
  // is, so only the number of rows is tested.
  expect(await goods(2)).toMatchObject({ total: 21, data: [{}] });
  expect((await goods(1)).data[0]).toMatchObject({ id: 200001, brandName: '绿源' });
});
