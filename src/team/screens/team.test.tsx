/*
 * Runs the team screens against a simulated platform. Each test gets a newly started one, on which
 * it can change accounts and stores, make requests fail or hold their answers back. It then opens
 * a screen, acts as a user would and checks the texts, the current route or the logged calls.
 * Changes to the platform's state come before the screen opens where the screen reads them once.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { socialModule } from '@/device/social';
import { NavigationService } from '@/kernel/navigation';
import type { Platform } from '../../../server/platform';
import { place } from '../../../server/seeds/place';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, hold, press, pressButton, seeVanish } from '../../../tests/support/steps';
import { monthOf, nameOfMonth } from '../lib/months';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('salesman');
});

/**
 * Matches part of a path, so a short piece such as "StoresDetail" is enough.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.includes(path));
/**
 * Submits the text through the event itself, without typing it into the field first.
 */
const submit = (placeholder: string, text: string) =>
  fireEvent(screen.getByPlaceholderText(placeholder), 'submitEditing', { nativeEvent: { text } });

/**
 * Works from a lookup whose store is 惠民便利店, as the button is found by that name. It ends with the
 * press and leaves the arrival to the caller, since a store may be refused.
 */
async function chooseStore(name: string) {
  await waitFor(() => pressButton('选择门店 惠民便利店'));
  await arriveAt('CustormList');
  // Two digits mean that the total has arrived; the "--" shown before does not match.
  await screen.findByText(/门店数合计: \d\d/);
  submit('请输入门店名称', name);
  fireEvent.press(await screen.findByRole('link', { name }));
}

test('a price is looked up for one store after the other, and a new word keeps the store', async () => {
  await openScreen('GoodsData', {});
  expect(await screen.findByText('22.8')).toBeTruthy();
  // One search shows that the page waited for its first store instead of searching without one
  // before.
  expect(calls('/salesman/search')).toHaveLength(1);

  await chooseStore('永兴餐饮店');
  await arriveAt('GoodsData');
  expect(await screen.findByText('21.7')).toBeTruthy();
  pressButton('选择门店 永兴餐饮店');
  await arriveAt('CustormList');
  // Leaving the list without a choice must keep the store chosen before.
  act(() => NavigationService.pop());

  fireEvent.press(screen.getByLabelText('搜索商品'));
  await arriveAt('SearchPagePop');
  // The spaces around the word are there on purpose: the parameter checked below has none.
  submit('搜索', ' 天然饮用水 ');
  await arriveAt('GoodsData');
  // The price expected next was already on the page for the old results, so these have to go
  // before it proves anything about the new ones.
  await seeVanish(/苏打水/);
  expect(await screen.findByText('21.7')).toBeTruthy();
  expect(currentRoute()?.params).toMatchObject({ keyword: '天然饮用水' });
  // Going back to the lookup adds no second one to the pages below.
  const routes = NavigationService.getRootState()?.routes.map(({ name }) => name);
  expect(routes).toEqual(['MainForBusiness', 'GoodsData']);

  // The page of the goods shows the same price as their card.
  await openFirstGoods('21.7');
  expect(screen.getByText('永兴餐饮店的价格')).toBeTruthy();
  expect(screen.queryByText('加入购物车')).toBeNull();
  expect(screen.getByRole('tab', { name: '评价' })).toBeTruthy();
  // The shared card has no price, as that is the shop's own.
  const share = jest.spyOn(socialModule as NonNullable<typeof socialModule>, 'share');
  pressButton('分享');
  fireEvent.press(await screen.findByText('微信好友'));
  await waitFor(() => expect(share).toBeCalled());
  // The exact title leaves no room for a price.
  expect(share.mock.lastCall?.[0].title).toBe('山泉谷 天然饮用水 550ml');
});

async function openFirstGoods(price: string) {
  fireEvent.press(screen.getAllByRole('link', { name: /天然饮用水/ })[0] as never);
  await arriveAt('ItemDetail');
  expect(await screen.findByText(price)).toBeTruthy();
}

test('where no store has prices of its own, the goods say so, and lead to all stores', async () => {
  // Set before opening, because the page looks for its first store once.
  for (const store of platform.state.certifications) store.isTemp = true;
  await openScreen('GoodsData', {});
  expect(await screen.findByText('22.8')).toBeTruthy();
  press('未选择门店，价格仅供参考');
  await arriveAt('CustormList');
});

test('a store without an SD code has no prices of its own', async () => {
  // Picks a store that the seed data already marks this way.
  const store = platform.state.certifications.find(({ isTemp }) => isTemp);
  await openScreen('GoodsData', {});
  await chooseStore(store?.shopName ?? '');
  expect(await screen.findByText('请先绑定SD,在查询客户报价')).toBeTruthy();
  // The refusal comes before any navigation, so the list is still the current page.
  expect(currentRoute()?.name).toBe('CustormList');
});

test('who looks up channels finds all goods of the next one: the word goes, from the field too', async () => {
  const salesman = platform.state.accounts.find(({ id }) => id === 20006);
  // Makes the lookup answer with channels instead of stores.
  if (salesman) salesman.looksUpChannels = true;
  await openScreen('GoodsData', { keyword: '苏打水' });
  expect(await screen.findByText('57.6')).toBeTruthy();
  // Without a store there is no shop whose name would have to be asked for.
  expect(calls('getUserInfo')).toHaveLength(0);
  pressButton('选择渠道');
  fireEvent.press(await screen.findByText('特通渠道'));
  await screen.findByText('烟酒店');
  await act(async () => {});
  // The confirming press may come before the sheet has taken in the choice, so it is repeated
  // until the route holds the channel.
  await waitFor(() => {
    if (screen.queryByText('确定')) press('确定');
    expect(currentRoute()?.params).toMatchObject({ channelId: 104 });
  });
  expect(await screen.findByText('22')).toBeTruthy();
  // The header falls back to this general text once the word is gone from the parameters.
  expect(within(screen.getByLabelText('搜索商品')).getByText('搜索')).toBeTruthy();
  await openFirstGoods('22');
});

test('each store shows its own orders, however quickly two are opened', async () => {
  // The shops of 13800000012 and 13800000001 have both ordered these goods.
  await openScreen('OrderShop', { itemId: 100301 });
  await screen.findByText(/下单门店\([1-9]/);
  await screen.findAllByText(/下单时间：/);
  const heads = () => screen.getAllByRole('button', { expanded: false });
  // The first store's orders are already loaded, so counting from here leaves just the requests of
  // the two presses.
  const asked = calls('StoresDetail').length;
  // Holding the answers keeps both requests under way at once, the case in which one could
  // overwrite the other.
  const letGo = hold(platform, 'StoresDetail');
  const [first, second] = heads();
  fireEvent.press(first as never);
  fireEvent.press(second as never);
  await letGo();
  await waitFor(() => expect(calls('StoresDetail')).toHaveLength(asked + 2));
  const times = (await screen.findAllByText(/下单时间：/)).map(({ props }) => props.children);
  // Orders of one store shown under both would repeat their times and make the set smaller than
  // the list.
  expect(new Set(times).size).toBe(times.length);

  const [open] = screen.getAllByRole('button', { expanded: true });
  // Closing and opening again must use the orders kept by the page, hence the unchanged count
  // below.
  fireEvent.press(open as never);
  fireEvent.press(open as never);
  await act(async () => {});
  expect(calls('StoresDetail')).toHaveLength(asked + 2);
});

test('sales are those of the chosen tab, month and scope, also when an earlier answer is late', async () => {
  // Without this order there might be none yet, on the first day of a month.
  place(platform.state, { ago: 0, goods: { 100101: 2 } }).pay();
  await openScreen('SalesData');
  expect(await screen.findByText('有效订单金额汇总(元)')).toBeTruthy();
  // The brand ranking is still unanswered when the next tab is pressed, and its answer is let go
  // after the sales ranking shows.
  const letGo = hold(platform, 'getBrandSell');
  press('品牌排名');
  press('销售排名');
  expect(await screen.findByText('王海涛')).toBeTruthy();
  await letGo();
  expect(screen.queryByText('品牌')).toBeNull();

  const now = new Date();
  // The date carries over the turn of the year: in January 2026 the month is -1, which gives
  // December 2025.
  const last = new Date(now.getFullYear(), now.getMonth() - 1);
  pressButton(`选择月份 ${nameOfMonth(monthOf(now))}`);
  fireEvent.press(await screen.findByText(`${last.getFullYear()}年${last.getMonth() + 1}月`));
  await waitFor(() => {
    if (screen.queryByText('确定')) press('确定');
    expect(
      screen.getByRole('button', { name: `选择月份 ${nameOfMonth(monthOf(last))}` }),
    ).toBeTruthy();
  });
  // The salesman's own scope has one row; the team's must have more.
  expect(await screen.findAllByText('业务员')).toHaveLength(1);
  press('团队');
  await waitFor(() => expect(screen.getAllByText('业务员').length).toBeGreaterThan(1));
  // Watching starts here, so the requests seen are those sent after the month was changed.
  const sent = jest.spyOn(globalThis, 'fetch');
  press('订单销售');
  await screen.findByText('有效订单金额汇总(元)');
  const asked = `OrderStatistics?month=${monthOf(last)}`;
  await waitFor(() => expect(sent.mock.calls.join()).toContain(asked));
  // Back to a tab with the scope control, which the last check reads.
  press('销售排名');

  // Going to another page and back resets the month but must leave the scope on the team.
  act(() => NavigationService.navigate('MessageCenter'));
  act(() => NavigationService.pop());
  expect(
    await screen.findByRole('button', { name: `选择月份 ${nameOfMonth(monthOf(now))}` }),
  ).toBeTruthy();
  expect(screen.getByRole('radio', { name: '团队', checked: true })).toBeTruthy();
});

test.each([
  ['BossPartner', '13800000006'],
  ['BossCustomer', '13800000001'],
] as const)('%s shows numbers to those alone who may read them', async (name, mobile) => {
  const reader = platform.state.accounts.find(({ id }) => id === 20006);
  if (reader) reader.mayReadReports = false;
  const { unmount } = await openScreen(name);
  expect(await screen.findByText('您没有查看该报表的权限')).toBeTruthy();
  // Refusing is not enough: no report may be requested at all.
  expect(calls('/saleman/management/get')).toHaveLength(0);
  // The first page has to go, so the second opening asks for the permission afresh.
  unmount();

  if (reader) reader.mayReadReports = true;
  await openScreen(name);
  expect((await screen.findAllByText(mobile)).length).toBeGreaterThan(0);
});

test('the members can be read while their totals are missing', async () => {
  // The totals fail on their own while the request for the members still works.
  platform.switches.failing = { getSalemanTotalInfo: 500 };
  await openScreen('BossPartner');
  expect((await screen.findAllByText('13800000006')).length).toBeGreaterThan(0);
});

test('a store that was chosen has its prices without what else could be chosen', async () => {
  // This request decides between channels and stores; the store from the route must do without it.
  platform.switches.failing = { bind_type: 500 };
  const store = platform.state.certifications.find(({ channelId }) => channelId === 105);
  await openScreen('GoodsData', { authId: Number(store?.id) });
  expect(await screen.findByText('21.7')).toBeTruthy();
});

// Each row gives the screen, the failing path, the answer's data, the text expected and how often
// it appears.
test.each([
  ['TeamList', 'getTeamIncome', { data: [{ name: '新人', money: null }], total: 1 }, '￥0.00', 1],
  ['SalesData', 'OrderStatistics', { result: { validOrderAmount: null } }, '0.00', 3],
] as const)('%s reads 0 where there are no orders yet', async (name, path, data, sum, count) => {
  // The answer counts as a success and just lacks the amount, so what is tested is how null is
  // formatted, not how errors are handled.
  const text = JSON.stringify({ success: true, data });
  platform.switches.failing = { [path]: { text } };
  await openScreen(name);
  expect(await screen.findAllByText(sum)).toHaveLength(count);
});
