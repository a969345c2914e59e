/*
 * Drives the supplier's screens as a user would, against a simulated platform that is started anew
 * before each test. Sales are made directly in the platform's state with `placeOrder` and `pay`;
 * the screens then have to show them. `listenTo` collects the requests sent to a path,
 * `answerWith` replaces an answer, and `switches.failing` makes a path fail. Many tests empty the
 * collected requests with `splice(0)`, so that later checks see just what was sent since.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PagedList } from '@/components/list/PagedList';
import { NavigationService } from '@/kernel/navigation';
import type { Platform } from '../../../server/platform';
import { pay } from '../../../server/rules/money/money';
import { placeOrder } from '../../../server/rules/orders/placeOrder';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { shownTexts } from '../../../tests/support/shownTexts';
import {
  answerWith,
  arriveAt,
  letTimePass,
  listenTo,
  press,
  pressButton,
  pullDown,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { type StatisticsList, statistics } from '../lib/statistics';

/**
 * Names of the lists that are filtered by days; an empty array makes `flatMap` drop the others.
 * Built while the module loads, because `test.each` needs its table before any test runs.
 */
const listsOfDays = Object.entries<StatisticsList>(statistics).flatMap(([name, { hasDates }]) =>
  hasDates ? name : [],
);

let platform: Platform;
// A new platform keeps orders and failures of one test out of the next. Tests that need one
// without history replace it before they open a screen.
beforeEach(async () => {
  platform = await startPlatform('supplier', { hasHistory: true });
});

/**
 * The tab's label goes on after the name, as in 'GMV 1.23万，上升 12.5%'. The space in the pattern
 * keeps out longer names with the same beginning.
 */
const metric = (name: string) => screen.findByRole('tab', { name: new RegExp(`^${name} `) });
/**
 * Reads the number back from the label: 'GMV 1.23万，上升 12.5%' splits into 'GMV', '1.23万' and so on,
 * and '1.23万' becomes '1.23e4', which is 12300. Such a figure is exact to a hundred at best.
 */
const figure = async (name: string) =>
  Number(
    (await metric(name)).props.accessibilityLabel
      .split(/[ ，]/)[1]
      .replace(',', '')
      .replace('万', 'e4'),
  );
/**
 * The home screen has two filter bars with equal tabs: 0 is the overview's, 1 the ranking's.
 */
const tab = (name: string, nth = 0) => screen.getAllByRole('tab', { name })[nth] as never;

test('what a shop has just paid is there when the page is pulled down', async () => {
  // In the evening the history's sales are told in whole hundreds.
  platform = await startPlatform('supplier');
  await openScreen('TabSupplierHome');
  const before = { amount: await figure('GMV'), orders: await figure('订单量') };
  const lines = [{ id: 1, skuId: 2000011, quantity: 12 }];
  const { id } = placeOrder(platform.state, { buyerId: 20001, operatorId: 1001, lines });
  pay(platform.state, id, { channel: 'adapay-alipay-app' });
  await pullDown();
  // The count is waited for first. Once it has risen by one, the reloaded figures are there and
  // the amount can be read.
  await waitFor(async () => expect(await figure('订单量')).toBe(before.orders + 1));
  // Twelve pieces at 12 each make 144. Amounts are compared as close, not equal, because they are
  // fractions in floating point.
  expect(await figure('GMV')).toBeCloseTo(before.amount + 144);

  // It was bought elsewhere.
  fireEvent.press(screen.getAllByRole('button', { name: '全国区域' })[0] as never);
  fireEvent.press(await screen.findByText('四川省'));
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  press('确定');
  await waitFor(async () => expect(await figure('订单量')).toBeLessThan(before.orders + 1));
});

test('a chosen period and region are asked for, by the full rankings too; a closed sheet asks for nothing', async () => {
  // This month may have begun just now.
  const lines = [{ id: 1, skuId: 100120, quantity: 2 }];
  const { id } = placeOrder(platform.state, { buyerId: 20001, operatorId: 1003, lines });
  pay(platform.state, id, { channel: 'adapay-alipay-app' });
  const sent = listenTo(platform, '/sales/group/8');
  const ofOverview = listenTo(platform, '/sales/group/0');
  await openScreen('TabSupplierHome');
  await screen.findByText('门店类型');
  // `splice(0)` empties the very array that `listenTo` fills. Assigning a new one would cut the
  // test off from later requests.
  const [usual] = sent.splice(0);
  expect(usual).toMatchObject({ areaIdList: ['1'], operatorId: null, itemId: null, groupType: 8 });

  // The second bar is that of the ranking.
  fireEvent.press(tab('自定义', 1));
  fireEvent.press(await screen.findByRole('button', { name: '关闭' }));
  fireEvent.press(tab('自定义', 1));
  fireEvent.press(await screen.findByRole('tab', { name: '按月' }));
  // Opening, closing and reopening the sheet and changing its tab must send nothing before 确定.
  expect(sent).toEqual([]);
  pressButton('确定');
  const now = new Date();
  // For 0 this is day 1 of this month, for 1 it is day 0 of the next month, which is the last of
  // this one: in February 2028 the 1st and the 29th. The 'sv' locale writes a date as 2028-02-29.
  const [first, last] = [0, 1].map((more) =>
    new Date(now.getFullYear(), now.getMonth() + more, 1 - more).toLocaleDateString('sv'),
  );
  const month = { startTime: `${first} 00:00:00`, endTime: `${last} 23:59:59` };
  // Comparing the whole array also proves that exactly one request went out, and that nothing but
  // the times differs from the first.
  await waitFor(() => expect(sent).toEqual([{ ...usual, ...month }]));

  fireEvent.press(screen.getAllByRole('button', { name: '全国区域' }).at(-1) as never);
  fireEvent.press(await screen.findByText('四川省'));
  fireEvent.press(await screen.findByText('成都市'));
  // The districts have to be there before the second 全部 is pressed: that one stands for the whole
  // city and yields 510100.
  await screen.findByText('武侯区');
  fireEvent.press(screen.getAllByRole('checkbox', { name: '全部' })[1] as never);
  pressButton('确定');
  const inCity = { ...month, areaIdList: [510100] };
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...usual, ...inCity }));
  // Still the one request from the start: the ranking's filter has not touched the overview.
  expect(ofOverview).toHaveLength(1);
  await screen.findByText('自定义区域');
  // The sheet begins with what was chosen last.
  fireEvent.press(screen.getByRole('tab', { name: /^\d{4}\.\d\d-\d{4}\.\d\d$/ }));
  expect(await screen.findByRole('tab', { name: '按月' })).toBeSelected();
  pressButton('关闭');

  fireEvent.press(screen.getByLabelText('按门店类型全部数据'));
  await arriveAt('SupplierSalesRankStore');
  await screen.findByText('成都市');
  // The full ranking takes over month and city and adds its paging. It sends no `groupType`, which
  // is why this does not build on `usual`.
  const ranked = { ...inCity, operatorId: null, itemId: null, pageNo: 1, pageSize: 15 };
  await waitFor(() => expect(sent.at(-1)).toEqual(ranked));
  // Leaving the screen changes state outside `fireEvent`, so it needs an `act` of its own.
  act(() => NavigationService.pop());
  fireEvent.press(tab('省'));
  fireEvent.press(screen.getByLabelText('按地区全部数据'));
  await arriveAt('SupplierSalesRankArea');
  // The level chosen on the card, here provinces, is carried over to the full list.
  expect(await screen.findByRole('tab', { name: '省', selected: true })).toBeTruthy();
});

test('the overview tells how each figure has changed, and draws the line of the chosen one', async () => {
  // 12345.6 is told as 1.23万. The sign of a change picks the word: 12.5 is 上升, -3 is 下降 without
  // its minus. Orders and buyers come without a change and count as 持平 0%.
  const total = {
    ...{ salesAmount: 12345.6, orderAvgAmount: 3, orderCount: 4, buyerCount: 2 },
    ...{ salesAmountMon: 12.5, orderAvgAmountMon: -3, lastTime: '2028-02-29 10:00:00' },
  };
  // The second day has no amount: it has to be drawn as 0元 and not left out, while its 3 orders
  // make it the peak of the other line.
  const days = [
    { groupName: '01日', salesAmount: 10, orderAvgAmount: 5, orderCount: 2, buyerCount: 1 },
    { groupName: '02日', orderCount: 3 },
  ];
  answerWith(platform, 'sales/group/0', { data: [total] });
  answerWith(platform, 'sales/group/5', { data: days });
  await openScreen('TabSupplierHome');
  fireEvent.press(tab('前7天'));
  for (const name of [
    'GMV 1.23万，上升 12.5%',
    '客单价 3，下降 3%',
    '订单量 4，持平 0%',
    '下单门店数 2，持平 0%',
  ])
    expect(await screen.findByRole('tab', { name })).toBeTruthy();
  expect(screen.getByText('更新时间 2028-02-29 10:00:00')).toBeTruthy();

  const line = (text: string) => screen.findByLabelText(text);
  await line('GMV走势：01日 10元，02日 0元，最高 01日 10元');
  fireEvent.press(await metric('订单量'));
  await line('订单量走势：01日 2个，02日 3个，最高 02日 3个');
  // Another period begins with the first figure, and without sales it has no time of its own.
  answerWith(platform, 'sales/group/0', { data: [] });
  // 订单量 was chosen above, so finding GMV selected proves that the choice was reset.
  fireEvent.press(tab('前30天'));
  expect(await screen.findByRole('tab', { name: 'GMV 0，持平 0%' })).toBeSelected();
  expect(screen.getByText('更新时间 2028-02-29 10:00:00')).toBeTruthy();
});

/**
 * `vendorPartnershipId` is a parameter of the route alone; it is not expected in the queries, so
 * it is kept out of the scope.
 */
const provider = { operatorId: 1001, itemId: null };
const goods = { operatorId: null, itemId: 200001 };
test.each([
  ['SupplierServiceInfo', { ...provider, vendorPartnershipId: 19001 }, provider, 6],
  ['SupplierGoodsDetail', goods, goods, 3],
] as const)('%s has one filter for all its figures, which are its own', async (...page) => {
  const [route, params, scope, sections] = page;
  const sent = listenTo(platform, '/sales/group/');
  await openScreen(route as 'SupplierGoodsDetail', params as { itemId: number });
  await screen.findByText('服务商名称');
  // One request for each ranking and two more: 8 for the provider's six rankings, 5 for the goods'
  // three.
  await waitFor(() => expect(sent).toHaveLength(2 + sections));
  expect(screen.getByText('走势分析')).toBeTruthy();
  expect(screen.getAllByText('全部数据')).toHaveLength(sections);
  const [first] = sent.splice(0);
  fireEvent.press(screen.getByRole('tab', { name: '前7天' }));
  await waitFor(() => expect(sent).toHaveLength(2 + sections));
  // Both periods end at the same moment and differ in their start, so the end is compared with the
  // old query and the start must not be found again.
  for (const query of sent) expect(query).toMatchObject({ ...scope, endTime: first?.endTime });
  expect(new Set(sent.map(({ startTime }) => startTime))).not.toContain(first?.startTime);
  // Districts come first.
  expect(sent.map(({ groupType }) => groupType)).toContain(3);
  fireEvent.press(screen.getByLabelText('按服务商全部数据'));
  await arriveAt('SupplierSalesRankService');
  await waitFor(() => expect(sent.at(-1)).toMatchObject({ ...scope, pageSize: 15 }));
});

test('the six best are shown first, with their figures, and all at a tap', async () => {
  // Each column has its own factor, so a mixed-up column would show: row 7 reads 70, 140, 210,
  // 280.
  const rows = [1, 2, 3, 4, 5, 6, 7].map((at) => ({
    groupName: `品牌${at}`,
    ...{ salesAmount: 10 * at, orderCount: 20 * at, buyerCount: 30 * at, orderAvgAmount: 40 * at },
  }));
  // Six kinds of stores have nothing to unfold.
  answerWith(platform, 'sales/group/8', { data: rows.slice(0, 6) });
  // This path also matches `sales/group/8`; the test relies on the narrower answer above for the
  // store types.
  answerWith(platform, 'sales/group/', { data: rows });
  await openScreen('TabSupplierHome');
  await screen.findByText('品牌名称');
  // Matches a rank 7 with its name and the run of numbers after it, in any of the rankings; null
  // while they are folded.
  const seventh = () => shownTexts(screen.toJSON()).match(/7 \| 品牌7[ |\d]+/g);
  expect(seventh()).toBeNull();
  const folded = screen.getAllByRole('button', { name: '展开', expanded: false });
  expect(folded).toHaveLength(3);
  fireEvent.press(folded[1] as never);
  // A single match shows that the tap unfolded one ranking and left the other two as they were.
  expect(seventh()).toEqual(['7 | 品牌7 | 70 | 140 | 210 | 280 | ']);
});

test('figures that fail say so in their places, and come back with one tap; the others stand', async () => {
  const group = '/api/trade/order/vendor/cockpit/sales/group';
  // Three sources fail: one ranking, the overview and the coverage. Hence three messages below,
  // and a ranking that still loads.
  platform.switches.failing = { [`${group}/7`]: 500, [`${group}/0`]: 500, terminalCoverage: 500 };
  await openScreen('TabSupplierHome');
  await waitFor(() => expect(screen.getAllByText('加载失败，点击重试')).toHaveLength(3));
  expect(screen.getByText('一键覆盖')).toBeTruthy();
  // What is not known is no zero.
  expect(screen.queryByRole('tab', { name: /^GMV/ })).toBeNull();
  expect(await screen.findByText('门店类型')).toBeTruthy();
  expect(screen.queryByText('服务商名称')).toBeNull();
  platform.switches.failing = {};
  // One message is pressed, yet the provider ranking, the overview and the last message are
  // checked: a tap reloads whatever had failed.
  fireEvent.press(screen.getAllByText('加载失败，点击重试')[0] as never);
  expect(await screen.findByText('服务商名称')).toBeTruthy();
  expect(await figure('GMV')).toBeGreaterThan(0);
  await seeVanish('加载失败，点击重试');
});

test('where nothing is known of cities, the provinces can be chosen', async () => {
  const ofCities = '/api/trade/order/vendor/cockpit/sales/group/2';
  // An entry may also be a text that is sent as the answer: here a success without rows, which
  // must read as 暂无数据 and not as a failure.
  platform.switches.failing = { [ofCities]: { text: '{"success":true,"data":{"data":[]}}' } };
  await openScreen('TabSupplierHome');
  await screen.findByText('服务商名称');
  await screen.findByText('暂无数据');
  fireEvent.press(tab('省'));
  await seeVanish('暂无数据');
});

test('a list goes on with its next page while a word is typed, and begins anew with the search', async () => {
  await openScreen('SupplierGoodsinventoryStatistics');
  await screen.findByText('上拉加载更多');
  // Typing without submitting must not touch the query, or the next page would belong to another
  // list than the first.
  type('请输入商品名称', '核桃');
  press('上拉加载更多');
  expect(await screen.findByText('没有更多了...')).toBeTruthy();

  fireEvent(screen.getByPlaceholderText('请输入商品名称'), 'submitEditing', {
    nativeEvent: { text: ' 核桃 ' },
  });
  // The sesame paste vanishes only if the old rows are replaced; the spaces around the word must
  // not spoil the search.
  await seeVanish(/芝麻酱/);
  expect(await screen.findByText(/核桃乳/)).toBeTruthy();
});

test('a list counts from the first day of the month, in the category that was confirmed', async () => {
  const sent = jest.spyOn(globalThis, 'fetch');
  // Reads the calls anew each time, so that it can be polled by `waitFor`.
  const bodies = () =>
    sent.mock.calls
      .filter(([address]) => String(address).endsWith('/saleInfoGroupByCategory'))
      .map(([, options]) => JSON.parse(String(options?.body)));
  await openScreen('SupplierCategorySalesStatistics');
  await waitFor(() => expect(bodies()).toHaveLength(1));
  const month = new Date().toLocaleDateString('sv').slice(0, 7);
  expect(bodies()[0]).toMatchObject({
    payAtStart: `${month}-01 00:00:00`,
    pageNo: 1,
    pageSize: 20,
  });
  expect(bodies()[0].payAtEnd).toMatch(/-(28|29|30|31) 23:59:59$/);

  pressButton('全部类目');
  fireEvent.press(await screen.findByRole('radio', { name: '粮油调味' }));
  fireEvent.press(await screen.findByRole('radio', { name: '米面杂粮' }));
  await screen.findByRole('radio', { name: '全部米面杂粮' });
  // Walking down the categories sends nothing; the second request has to wait for 确定.
  expect(bodies()).toHaveLength(1);
  pressButton('确定');
  expect(await screen.findByRole('button', { name: '米面杂粮' })).toBeTruthy();
  await waitFor(() => expect(bodies()).toHaveLength(2));
  // Of the chosen path just the deepest level is sent, without its parent 粮油调味.
  const levels = Object.keys(bodies()[1]).filter((key) => key.startsWith('skuCategory'));
  expect(levels).toEqual(['skuCategoryIdTwoLevel']);
});

test.each(listsOfDays)('%s counts what is sold on the last day of its month', async (name) => {
  const today = new Date();
  // Day 0 of the next month, at noon. The clock is moved before the platform starts, so that
  // platform, order and screen agree on the day.
  const lastDay = new Date(today.getFullYear(), today.getMonth() + 1, 0, 12);
  letTimePass(lastDay.getTime() - Date.now());
  platform = await startPlatform('supplier');
  const read = async () => {
    const { unmount } = await openScreen(name as 'SupplierOrderTrend');
    // Throwing makes `waitFor` try again until the list has ended. The rows are taken from the
    // props, so it does not matter how each list words them.
    const { paging } = await waitFor(() => {
      const { props } = screen.UNSAFE_getByType(PagedList);
      if (!props.paging.ended) throw new Error('still loading');
      return props;
    });
    // The second reading must mount the screen afresh, or it would see the rows of the first.
    unmount();
    return JSON.stringify(paging.rows);
  };
  const before = await read();
  const lines = [{ id: 1, skuId: 2000011, quantity: 12 }];
  const { id } = placeOrder(platform.state, { buyerId: 20001, operatorId: 1001, lines });
  pay(platform.state, id, { channel: 'adapay-alipay-app' });
  expect(await read()).not.toBe(before);
});
