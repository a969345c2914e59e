/*
 * Tests the search screen from outside: each test opens it with parameters as a link would, taps
 * what a user would, and checks the names of the goods, the bars or the route. Answers come from
 * the test platform, whose failures can be switched on by path and whose log shows the calls made.
 * Because a new search takes time, results are awaited and not read straight after a tap.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';

const SEARCH = '/api/item/mall/search';
/**
 * Looks the button up at once and throws if it isn't there, so what brings it must be awaited
 * before.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/** The names of the goods shown, in their order. */
const names = () =>
  screen.getAllByRole('link').flatMap(({ props }) => props.accessibilityLabel ?? []);
/**
 * Goods are links labelled with their name; waiting for one of them tells that the first answer
 * has been drawn.
 */
const find = async (name: string) => screen.findByRole('link', { name });

test('goods are sorted and filtered; what is reset in the drawer is gone', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { keyword: '牛奶' });
  await find('晨牧 纯牛奶 250ml');

  // The first tap sorts by price with the cheapest first, the second turns the order round.
  press('价格');
  await waitFor(() => expect(names()[0]).toBe('晨牧 儿童成长牛奶 190ml'));
  press('价格');
  await waitFor(() => expect(names()[0]).toBe('巧可里 丝滑牛奶巧克力 80g'));

  // The field refuses `50a` and keeps `50`. The check after the drawer is opened again relies on
  // this, as does the single result.
  press('筛选');
  fireEvent.changeText(await screen.findByLabelText('最高价'), '50');
  fireEvent.changeText(screen.getByLabelText('最高价'), '50a');
  press('确定');
  await waitFor(() => expect(names()).toEqual(['晨牧 儿童成长牛奶 190ml']));

  press('筛选');
  expect((await screen.findByLabelText('最高价')).props.value).toBe('50');
  // Resetting alone is not enough to bring the goods back; the drawer still has to be confirmed.
  press('重置');
  press('确定');
  await waitFor(() => expect(names().length).toBeGreaterThan(1));
});

test('two brands together narrow a search', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { keyword: '牛奶' });
  await find('晨牧 纯牛奶 250ml');
  press('品牌');
  fireEvent.press(screen.getByRole('checkbox', { name: '麦小匠' }));
  fireEvent.press(screen.getByRole('checkbox', { name: '小麦房' }));
  press('确定');
  // `every` would also hold for an empty list, hence the exact count after it.
  await waitFor(() => expect(names().every((name) => /麦小匠|小麦房/.test(name))).toBe(true));
  expect(names()).toHaveLength(2);
});

test('a brand of the link stands, whatever is tapped', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { makeupType: 'makeup', brandIds: '510' });
  await waitFor(() => expect(names()[0]).toMatch(/^麦小匠/));
  // The panel can be opened for a fixed brand too, but neither a tap on another brand nor the
  // reset may change what is checked, and confirming sends the brand of the link again.
  press('品牌');
  fireEvent.press(screen.getByRole('checkbox', { name: '晨牧' }));
  press('重置');
  expect(screen.getByRole('checkbox', { name: '麦小匠', checked: true })).toBeTruthy();
  press('确定');
  await waitFor(() => expect(names()[0]).toMatch(/^麦小匠/));
});

test('what could not be loaded says so, and is asked for again', async () => {
  const platform = await startPlatform('certified shop');
  // Failing is set before the screen opens, so that the very first search is the one that breaks.
  platform.switches.failing[SEARCH] = 500;
  await openScreen('Search', { keyword: '牛奶' });
  const reload = await screen.findByText('重新加载');
  // A failed search must not pass for one without results.
  expect(screen.queryByText(/搜索不到/)).toBeNull();
  // The platform has to be repaired before the tap, or the second request would fail as well.
  platform.switches.failing = {};
  fireEvent.press(reload);
  await find('晨牧 纯牛奶 250ml');
});

test('guests see no cart buttons', async () => {
  await startPlatform('guest');
  await openScreen('Search', { keyword: '牛奶' });
  // Without this wait the next check would pass on a screen still empty.
  await find('晨牧 纯牛奶 250ml');
  // The dot asks for at least one character before the words, as a button for goods carries their
  // name in front.
  expect(screen.queryByRole('button', { name: /.加入购物车$/ })).toBeNull();
});

test('what goes with goods opens behind those that were added', async () => {
  const { log } = await startPlatform('certified shop');
  await openScreen('Search', { keyword: '牛奶' });
  await find('晨牧 纯牛奶 250ml');
  press('晨牧 纯牛奶 250ml加入购物车');
  expect(await screen.findByText('精选搭配')).toBeTruthy();
  // The suggestions may show before the request is logged, so the call is awaited separately.
  await waitFor(() => expect(log.some(({ path }) => path === '/api/trade/cart/add')).toBe(true));
});

test('a vendor tells what an order has to reach; words search among his goods', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { isSearchWithVendor: true, vendorIds: 20005, vendorName: '绿源' });
  // The vendor's minimum is loaded by its own request, so the line is awaited; until then it
  // stands at 0.
  expect(await screen.findByText('详细信息: 起售金额80元')).toBeTruthy();
  const field = screen.getByRole('searchbox');
  fireEvent.changeText(field, '核桃');
  // Typing alone sends no search here; the submit event carries the text. One result shows that
  // the words were combined with the vendor.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '核桃' } });
  await waitFor(() => expect(names()).toEqual(['绿源 核桃乳 240ml']));
  press('清除');
  // Clearing the words brings back the vendor's other goods.
  await waitFor(() => expect(names().length).toBeGreaterThan(1));
});

test('the header leads back to the words', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { keyword: '牛奶' });
  fireEvent.press(await screen.findByRole('search', { name: '搜索 牛奶' }));
  await waitFor(() => expect(currentRoute()?.name).toBe('SearchPop'));
  // A partial match, as the header may send further parameters along with the words.
  expect(currentRoute()?.params).toMatchObject({ keyword: '牛奶' });
});

test('the bar of an exchange purchase follows each add', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', {
    makeupType: 'makeup',
    isFromPromotionActivit: true,
    marketingActivityKey: 9004,
    promotionActivityId: 9004,
    activityType: 3,
  });
  expect(await screen.findByText('还差100元可换购，去凑单')).toBeTruthy();
  // Any goods on the list will do, so the first button is taken; the `if` satisfies the type, by
  // which the entry may be missing.
  const [add] = screen.getAllByRole('button', { name: /加入购物车$/ });
  if (add) fireEvent.press(add);
  await waitFor(() => expect(screen.queryByText('还差100元可换购，去凑单')).toBeNull());
  // Both outcomes are accepted, a smaller sum still missing or the goal reached, so the test
  // doesn't hang on the price of the first goods.
  expect(screen.getByText(/^还差\d+(\.\d+)?元可换购|^去选择换购商品$/)).toBeTruthy();
});

test('the total of the cart follows each add', async () => {
  await startPlatform('certified shop');
  await openScreen('Search', { keyword: '纯牛奶 250ml', searchType: 'cartSearch' });
  await find('晨牧 纯牛奶 250ml');
  await screen.findByText('¥161.6');
  press('晨牧 纯牛奶 250ml加入购物车');
  // One tap raises the total by 110.4, from 161.6 to 272, without the screen being opened again.
  expect(await screen.findByText('¥272')).toBeTruthy();
});
