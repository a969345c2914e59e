/*
 * Plays a salesman's ordering for customers through the real screens, against a platform that runs
 * inside the test. The platform keeps the calls it gets in platform.log and the shops and carts in
 * platform.state, so a test acts on the screen and then checks both sides. Before each test a new
 * platform is started as a salesman, and a test may replace it by one with another seed. Several
 * tests check that a call was not made, which means something only after pending work has settled.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish } from '../../../tests/support/steps';

/**
 * The helpers below read this variable when they are called, so they follow a test that starts its
 * own platform.
 */
let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('salesman');
});

/**
 * Matches a part of the path and counts from the log as it is now: '/cart/add' also finds
 * '/api/trade/cart/add'. Take the count again after each step.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.includes(path));
const shop = (name: string) => screen.findByRole('link', { name });
/**
 * Only submitting starts the search here; the text travels in the event, not through a change of
 * the field.
 */
const search = (placeholder: string, text: string) =>
  fireEvent(screen.getByPlaceholderText(placeholder), 'submitEditing', { nativeEvent: { text } });
/**
 * An unknown shop name gives undefined, which Number() in the tests below would turn into NaN.
 */
const authIdOf = (shopName: string) =>
  platform.state.certifications.find((each) => each.shopName === shopName)?.id;
const cartOf = (shopName: string) =>
  platform.state.cart.filter(({ authId }) => authId === authIdOf(shopName));

test('papers are looked up by name alone: without one nobody is asked, nor on return', async () => {
  await openScreen('ShopSearchPage', {});
  expect(await screen.findByText('没有搜索到店铺哦~')).toBeTruthy();
  // The blanks around the name must not keep the shop from being found.
  search('请输入门店名称', ' 和顺 ');
  fireEvent.press(await shop('和顺便利店'));
  await arriveAt('CustomAuthData');
  expect(screen.getByText('王海涛(13800000006)')).toBeTruthy();
  act(() => NavigationService.pop());

  await shop('和顺便利店');
  search('请输入门店名称', '');
  expect(await screen.findByText('没有搜索到店铺哦~')).toBeTruthy();
  // The earlier searches are in the log already, so the return is checked against this count and
  // not against 0.
  const asked = calls('queryByLikeName').length;
  act(() => NavigationService.navigate('MessageCenter'));
  act(() => NavigationService.pop());
  // Lets pending promises settle, so that a late request would be in the log before it is counted.
  await act(async () => {});
  expect(calls('queryByLikeName')).toHaveLength(asked);
});

test('a code is scanned, its goods go into the cart of the chosen shop alone, and the sum grows', async () => {
  await openScreen('ShopSearchPage', { isValetOrder: true });
  await screen.findByText(/门店数合计：\d/);
  // Customers of other salesmen are not found.
  search('请输入门店名称', '生活馆');
  expect(await screen.findByText('没有搜索到店铺哦~')).toBeTruthy();
  search('请输入门店名称', '福满');
  // The owner has five shops.
  fireEvent.press(await shop('福满便利店（东门店）'));
  await arriveAt('ValetGoodsSource');
  expect(await screen.findByText('去购物车(0)')).toBeTruthy();

  // The code has to be queued before the button is pressed, as the press uses it up.
  standIns.next('codeBeforeCamera', '6901028075831');
  pressButton('扫一扫');
  await arriveAt('ShopGoodsList');
  expect(currentRoute()?.params).toMatchObject({ barcode: '6901028075831' });
  const add = await screen.findByRole('button', { name: /550ml加入购物车/ });
  const loads = calls('/cart/query/render').length;
  fireEvent.press(add);
  await waitFor(() => expect(cartOf('福满便利店（东门店）')).toMatchObject([{ skuId: 100101 }]));
  // Two pieces of one product: this button counts 2, while the cart has a single entry and the bar
  // on the page below shows 1.
  expect(await screen.findByRole('button', { name: '购物车，2件' })).toBeTruthy();
  // The bar on the page below loads only when it is shown again.
  expect(calls('/cart/query/render')).toHaveLength(loads);
  act(() => NavigationService.pop());
  expect(await screen.findByText('去购物车(1)')).toBeTruthy();
  expect(screen.getByText(/¥45\.6/)).toBeTruthy();

  // Another shop of the same owner starts at 0, since cart entries belong to an authId and not to
  // the owner.
  act(() => NavigationService.pop());
  fireEvent.press(await shop('福满便利店（总店）'));
  expect(await screen.findByText('去购物车(0)')).toBeTruthy();
  expect(screen.getByRole('header', { name: '福满便利店（总店）' })).toBeTruthy();
});

test('a cart that is opened while goods are on their way to it waits for them', async () => {
  const customer = { buyerId: 20009, authId: Number(authIdOf('和顺便利店')), shopName: '和顺' };
  await appStorage.set(LOCATION_CONSENT, '1');
  await openScreen('ShopGoodsList', { ...customer, barcode: '6920201001139' });
  const { failing } = platform.switches;
  // Holds back the answer to the add until the key is deleted below.
  failing['/api/trade/cart/add'] = 'wait';
  fireEvent.press(await screen.findByRole('button', { name: /加入购物车/ }));
  await waitFor(() => expect(calls('/cart/add')).not.toHaveLength(0));
  act(() => openCustomerCart(customer));
  // This request shows that the cart page is at work, so the missing cart load means waiting and
  // not a page that hasn't started.
  await waitFor(() => expect(calls('userAuthentication/getAddress')).not.toHaveLength(0));
  await act(async () => {});
  expect(calls('/cart/query/render')).toHaveLength(0);
  delete failing['/api/trade/cart/add'];
  expect(await screen.findByText('去结算(1)')).toBeTruthy();
  // Exactly one load, made after the add was let through. A load before it would have missed the
  // goods.
  expect(calls('/cart/query/render')).toHaveLength(1);
});

test('after a scan a typed name is a name again, and a typed code a code', async () => {
  const customer = { buyerId: 20001, authId: Number(authIdOf('惠民便利店')), shopName: '惠民' };
  await openScreen('ShopGoodsList', { ...customer, barcode: '6901028075831' });
  await screen.findByRole('link', { name: /天然饮用水 550ml/ });
  search('请输入商品名称', '可乐');
  expect(await screen.findAllByRole('link', { name: /可乐/ })).not.toHaveLength(0);
  search('请输入商品名称', '6920201002044');
  expect(await screen.findByRole('link', { name: /乳酸菌饮品/ })).toBeTruthy();
  // Finding the new product isn't enough: the results for the earlier name have to go as well.
  await seeVanish(/可乐/);
});

// The first case passes a buyerId and an authId and is still refused, so the parameters alone
// don't open a cart.
test.each([
  ['a shop', 'certified shop', { buyerId: 20009, authId: 1 }],
  ['a salesman without a shop', 'salesman', {}],
] as const)("%s fills nobody's cart", async (_, seed, params) => {
  // Replaces the salesman's platform from beforeEach; calls() then reads the new log.
  platform = await startPlatform(seed);
  await openScreen('ValetGoodsSource', params);
  expect(await screen.findByText('请先选择要代下单的门店')).toBeTruthy();
  expect(calls('/cart/query/render')).toHaveLength(0);
  press('选择门店');
  await arriveAt('ShopSearchPage');
});

test('a shop without a province has its address completed first', async () => {
  await openScreen('ShopSearchPage', { isValetOrder: true });
  await screen.findByText(/门店数合计：\d/);
  search('请输入门店名称', '和平');
  fireEvent.press(await shop('和平超市'));
  expect(await screen.findByText('请先完善地址后，再操作代客下单')).toBeTruthy();
  press('完善地址');
  await arriveAt('SalesmanUserAuth');
  expect(screen.queryByText('审核通过')).toBeNull();
  // Saving without a region has to be refused first; the same button succeeds once the region is
  // there.
  fireEvent.press(await screen.findByRole('button', { name: '保存' }));
  expect(await screen.findByText('请选择省市区')).toBeTruthy();
  fireEvent.press(screen.getByText('请选择省市区街道'));
  // Nothing is picked by hand: confirming takes the entry the picker stands on, so its lists must
  // have loaded before.
  await waitFor(() => expect(screen.getByText('朝阳区')).toBeTruthy());
  press('确定');
  await screen.findByText('北京北京市朝阳区建外街道');
  pressButton('保存');
  await arriveAt('ShopSearchPage');
  expect(await screen.findByText(/朝阳区建外街道人民路/)).toBeTruthy();
});
