import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PagedList } from '@/components/list/PagedList';
import { NavigationService } from '@/kernel/navigation';
import type { Platform } from '../../../server/platform';
import { pay } from '../../../server/rules/money/money';
import { placeOrder } from '../../../server/rules/orders/placeOrder';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  letTimePass,
  press,
  pressButton,
  pullDown,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { type StatisticsList, statistics } from '../lib/statistics';

const listsOfDays = Object.entries<StatisticsList>(statistics).flatMap(([name, { hasDates }]) =>
  hasDates ? name : [],
);

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier', { hasHistory: true });
});

const metric = (name: string) => screen.findByRole('tab', { name: new RegExp(`^${name} `) });
const figure = async (name: string) =>
  Number(
    (await metric(name)).props.accessibilityLabel
      .split(/[ ，]/)[1]
      .replace(',', '')
      .replace('万', 'e4'),
  );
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
  await waitFor(async () => expect(await figure('订单量')).toBe(before.orders + 1));
  expect(await figure('GMV')).toBeCloseTo(before.amount + 144);

  // It was bought elsewhere.
  fireEvent.press(screen.getAllByRole('button', { name: '全国区域' })[0] as never);
  fireEvent.press(await screen.findByText('四川省'));
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  press('确定');
  await waitFor(async () => expect(await figure('订单量')).toBeLessThan(before.orders + 1));
});

test('a closed sheet changes nothing; a chosen period and region hold for the card and its full rankings', async () => {
  await openScreen('TabSupplierHome');
  await metric('GMV');
  // The second bar is that of the ranking.
  fireEvent.press(tab('自定义', 1));
  fireEvent.press(await screen.findByRole('button', { name: '关闭' }));
  expect(tab('前30天', 1)).toBeSelected();

  fireEvent.press(tab('自定义', 1));
  fireEvent.press(await screen.findByRole('tab', { name: '按月' }));
  pressButton('确定');
  const month = new Date().toLocaleDateString('sv').slice(0, 7).replace('-', '.');
  const chosen = await screen.findByRole('tab', { name: `${month}-${month}` });
  expect(chosen).toBeSelected();
  expect(tab('今日')).toBeSelected();

  fireEvent.press(screen.getByLabelText('按门店类型全部数据'));
  await arriveAt('SupplierSalesRankStore');
  expect(await screen.findByRole('tab', { name: `${month}-${month}` })).toBeSelected();
  act(() => NavigationService.pop());

  fireEvent.press(tab('前30天', 1));
  fireEvent.press(screen.getAllByRole('button', { name: '全国区域' }).at(-1) as never);
  fireEvent.press(await screen.findByText('四川省'));
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  press('确定');
  await screen.findByText('自定义区域');
  fireEvent.press(await screen.findByLabelText('按门店类型全部数据'));
  expect(await screen.findByText('四川省')).toBeTruthy();
  act(() => NavigationService.pop());
  fireEvent.press(tab('省'));
  fireEvent.press(screen.getByLabelText('按地区全部数据'));
  await arriveAt('SupplierSalesRankArea');
  expect(await screen.findByRole('tab', { name: '省', selected: true })).toBeTruthy();
});

test('figures that fail say so in their places, and come back with one tap; the others stand', async () => {
  const group = '/api/trade/order/vendor/cockpit/sales/group';
  platform.switches.failing = { [`${group}/7`]: 500, [`${group}/0`]: 500, terminalCoverage: 500 };
  await openScreen('TabSupplierHome');
  await waitFor(() => expect(screen.getAllByText('加载失败，点击重试')).toHaveLength(3));
  expect(screen.getByText('一键覆盖')).toBeTruthy();
  // What is not known is no zero.
  expect(screen.queryByRole('tab', { name: /^GMV/ })).toBeNull();
  expect(await screen.findByText('门店类型')).toBeTruthy();
  expect(screen.queryByText('服务商名称')).toBeNull();
  platform.switches.failing = {};
  fireEvent.press(screen.getAllByText('加载失败，点击重试')[0] as never);
  expect(await screen.findByText('服务商名称')).toBeTruthy();
  expect(await figure('GMV')).toBeGreaterThan(0);
  await seeVanish('加载失败，点击重试');
});

test('where nothing is known of cities, the provinces can be chosen', async () => {
  const ofCities = '/api/trade/order/vendor/cockpit/sales/group/2';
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
  type('请输入商品名称', '核桃');
  press('上拉加载更多');
  expect(await screen.findByText('没有更多了...')).toBeTruthy();

  fireEvent(screen.getByPlaceholderText('请输入商品名称'), 'submitEditing', {
    nativeEvent: { text: ' 核桃 ' },
  });
  await seeVanish(/芝麻酱/);
  expect(await screen.findByText(/核桃乳/)).toBeTruthy();
});

test('a list counts from the first day of the month, in the category that was confirmed', async () => {
  const sent = jest.spyOn(globalThis, 'fetch');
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
  expect(bodies()).toHaveLength(1);
  pressButton('确定');
  expect(await screen.findByRole('button', { name: '米面杂粮' })).toBeTruthy();
  await waitFor(() => expect(bodies()).toHaveLength(2));
  const levels = Object.keys(bodies()[1]).filter((key) => key.startsWith('skuCategory'));
  expect(levels).toEqual(['skuCategoryIdTwoLevel']);
});

test.each(listsOfDays)('%s counts what is sold on the last day of its month', async (name) => {
  const today = new Date();
  const lastDay = new Date(today.getFullYear(), today.getMonth() + 1, 0, 12);
  letTimePass(lastDay.getTime() - Date.now());
  platform = await startPlatform('supplier');
  const read = async () => {
    const { unmount } = await openScreen(name as 'SupplierOrderTrend');
    const { paging } = await waitFor(() => {
      const { props } = screen.UNSAFE_getByType(PagedList);
      if (!props.paging.ended) throw new Error('still loading');
      return props;
    });
    unmount();
    return JSON.stringify(paging.rows);
  };
  const before = await read();
  const lines = [{ id: 1, skuId: 2000011, quantity: 12 }];
  const { id } = placeOrder(platform.state, { buyerId: 20001, operatorId: 1001, lines });
  pay(platform.state, id, { channel: 'adapay-alipay-app' });
  expect(await read()).not.toBe(before);
});
