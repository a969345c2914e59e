/*
 * Drives the cart page as a buyer would, from the first load to the order confirmation, against a
 * test platform whose state the tests read and change directly. A change to `platform.state`
 * stands for another phone or a sold-out shelf, `hold` keeps an answer back, and
 * `switches.failing` makes a path fail. What a checkout would order is read from the store through
 * `handedOver`. `openCart` or a test's own start must set `platform` before the helpers that use
 * it are called.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { addToCart } from '@/domain/buying/addToCart';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { openCustomerCart as openShop } from '@/domain/buying/openCustomerCart';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { stockOf } from '../../../server/rules/goods/stock';
import type { SeedName } from '../../../server/state';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  comeBack,
  hold,
  letTimePass,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';

/**
 * Replaced by each start, so the helpers below read the platform of the running test.
 */
let platform: Platform;

/**
 * `change` runs after the seed is in place and before the page opens, so the first load already
 * sees it. The stored consent keeps the question about the location away. The page counts as open
 * even if a notice covers it, hence the search among hidden elements.
 */
async function openCart(seed: SeedName = 'certified shop', change?: () => void) {
  platform = await startPlatform(seed);
  change?.();
  await appStorage.set(LOCATION_CONSENT, '1');
  await openScreen('TabCartV2');
  await screen.findByText('全选', { includeHiddenElements: true });
}
/**
 * Gives the platform's own object, not a copy: writing to it changes the cart on the platform. It
 * is looked up afresh at each call, and is undefined once the line has gone.
 */
const lineOf = (skuId: number) => platform.state.cart.find((line) => line.skuId === skuId);
/**
 * Undefined until a checkout has handed an order over, which lets a test prove that nothing was
 * ordered.
 */
const handedOver = () => store.get('preOrderCommonData')?.redirectParams;
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
/**
 * Waits until no loading sign is left, so that the next press meets a page at rest.
 */
const settled = () => waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());

test('a "+" just before the checkout belongs to the order', async () => {
  await openCart();
  expect(await screen.findByText('¥161.6')).toBeTruthy();
  const [more] = screen.getAllByRole('button', { name: '增加' });
  if (more) fireEvent.press(more);
  // Pressed without waiting for the "+": `start` has to settle the cart itself before it builds
  // the order, or the first line would go out with 2 pieces and not 3.
  pressButton('去结算(2)');
  await arriveAt('PreOrder');
  expect(handedOver()).toMatchObject({
    operatorId: 1001,
    cartLineIds: [2000101, 2000102],
    orderLineList: [
      { skuId: 100101, quantity: 3 },
      { skuId: 100204, quantity: 2 },
    ],
  });
});

test('the page waits with its buyer until it is known in which shop he orders', async () => {
  await openCart();
  await settled();
  // After 40 seconds `isOld()` holds, and `start` asks for the shop again beside settling the
  // cart.
  letTimePass(40_000);
  const letGo = hold(platform, 'current-user-authentication');
  const loads = () => platform.log.filter(({ path }) => path.endsWith('cart/query/render')).length;
  const before = loads();
  pressButton('去结算(2)');
  // The cart has begun to load, but the answer about the user is still held back. The loading sign
  // must stay for both, as `start` covers the page while it waits for the two together.
  await waitFor(() => expect(loads()).toBeGreaterThan(before));
  await act(async () => {});
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  await letGo();
  await arriveAt('PreOrder');
});

test.each([
  ['on their way', 'cart/add'],
  ['there, but not on the page yet,', 'query/render'],
])('goods tapped just before the checkout that are %s belong to the order', async (_, path) => {
  await openCart();
  const [more] = await screen.findAllByRole('button', { name: /加入购物车$/ });
  const letGo = hold(platform, path);
  if (more) fireEvent.press(more);
  // Makes sure that the call in question is the one being held before the checkout is pressed.
  await waitFor(() => expect(platform.log.at(-1)?.path).toContain(path));
  pressButton('去结算(2)');
  await letGo();
  await arriveAt('PreOrder');
  // The new line is the last one in the platform's cart, so its id must close the list.
  expect(handedOver()?.cartLineIds).toEqual([2000101, 2000102, platform.state.cart.at(-1)?.id]);
});

test('who comes back to the app finds the cart as it is by then', async () => {
  await openCart();
  expect(await screen.findByText('¥161.6')).toBeTruthy();
  // One box more adds 22.8: 161.6 becomes 184.4.
  const water = lineOf(100101);
  if (water) water.quantity = 3;
  await comeBack();
  expect(await screen.findByText('¥184.4')).toBeTruthy();
});

test('a quantity that is refused goes back, and nothing is ordered', async () => {
  await openCart();
  // Only changes of the quantity fail; loading the cart still works, so the page can go back to
  // the old value.
  platform.switches.failing['/api/trade/cart/action/update-quantity'] = 500;
  const [field] = screen.getAllByLabelText('数量');
  if (field) fireEvent(field, 'focus');
  if (field) fireEvent.changeText(field, '7');
  // Pressed while the field still has the focus, with the blur after it. The 7 must be sent by
  // then, its refusal makes `settle` fail, and `start` ends there.
  pressButton('去结算(2)');
  if (field) fireEvent(field, 'blur');
  await screen.findByText('请求遇到了小拥堵，请稍等片刻');
  await waitFor(() => expect(screen.getAllByLabelText('数量')[0]?.props.value).toBe('2'));
  expect(currentRoute()?.name).toBe('TabCartV2');
});

test('goods that another phone has taken out go with the first refusal', async () => {
  await openCart();
  // Another phone takes the water out while this page still shows it, so the "+" refers to a line
  // that no longer exists.
  platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 100204);
  const [more] = screen.getAllByRole('button', { name: '增加' });
  if (more) fireEvent.press(more);
  await screen.findByText('商品已不在购物车中');
  await waitFor(() => expect(screen.queryByText('山泉谷 天然饮用水 550ml')).toBeNull());
  expect(screen.getByText('去结算(1)')).toBeTruthy();
});

test('quick taps on ticks are sent in their order, and a late load changes none', async () => {
  await openCart();
  // Slow answers let the load that starts here overlap with the taps that follow.
  platform.switches.latency = 20;
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  const name = '选择山泉谷 天然饮用水 550ml';
  // The line starts ticked, so three taps go off, on, off. Sent out of order, or overwritten by
  // the load, the box could end ticked.
  for (let tap = 0; tap < 3; tap++) tick(name);
  expect(screen.getByRole('checkbox', { name })).not.toBeChecked();
  // The water costs 2 × 22.8 = 45.6, and 161.6 - 45.6 leaves 116.
  expect(await screen.findByText('¥116')).toBeTruthy();
  await waitFor(() => expect(lineOf(100101)?.isTicked).toBe(false));
  expect(screen.getByRole('checkbox', { name })).not.toBeChecked();
  expect(screen.getByRole('checkbox', { name: '全选' })).not.toBeChecked();
});

test('a tick opens the way to the order at once, and so does the last one close it', async () => {
  await openCart();
  await settled();
  // Holds the answers to ticks, so the button below can only follow the taps themselves.
  const letGo = hold(platform, 'all/checked');
  // All lines were ticked, so this takes every tick off.
  tick('全选');
  expect(screen.getByRole('button', { name: '去结算(0)' })).toBeDisabled();
  tick('选择山泉谷 天然饮用水 550ml');
  expect(screen.getByRole('button', { name: '去结算(1)' })).toBeEnabled();
  pressButton('去结算(1)');
  // The checkout waits for the held ticks, then orders the one line that was ticked last.
  await letGo();
  await arriveAt('PreOrder');
  expect(handedOver()?.orderLineList).toMatchObject([{ skuId: 100101 }]);
});

test('chosen lines are deleted once that is confirmed, and the badge follows', async () => {
  await openCart();
  // The badge counts pieces, not lines: 2 and 2 make 4, and 2 remain once the water is gone.
  await waitFor(() => expect(store.get('cartCount')?.quantity).toBe(4));
  press('编辑');
  // While editing, a box chooses a line for deletion.
  tick('选择山泉谷 天然饮用水 550ml');
  pressButton('删除');
  fireEvent.press(await screen.findByRole('button', { name: '确定' }));
  await waitFor(() => expect(screen.queryByText('山泉谷 天然饮用水 550ml')).toBeNull());
  await waitFor(() => expect(store.get('cartCount')?.quantity).toBe(2));
  // The choice made for editing must not have touched the ticks for ordering.
  expect(lineOf(100204)?.isTicked).toBe(true);
});

test('who would not share his place is not asked twice by one page, also where it starts afresh', async () => {
  // `openCart` isn't used here, as it would store the consent and the question would never come.
  await startPlatform('certified shop');
  await openScreen('TabCartV2');
  fireEvent.press(await screen.findByText('暂不授权'));
  await screen.findByText('全选');
  // A changed position makes the page start afresh: the cart disappears and loads again. It must
  // be back in view without a second question to answer.
  act(() => store.set('changedPosition', { refreshId: 1 }));
  expect(screen.queryByText('全选')).toBeNull();
  expect(await screen.findByText('全选')).toBeTruthy();
});

test('a cart that could not be loaded says so, and loads again', async () => {
  platform = await startPlatform('certified shop');
  // Set before the page opens, so that its very first load fails.
  platform.switches.failing['/api/trade/cart/query/render'] = 500;
  await appStorage.set(LOCATION_CONSENT, '1');
  await openScreen('TabCartV2');
  const reload = await screen.findByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(reload);
  expect(await screen.findByText('去结算(2)')).toBeTruthy();
});

test('what was ordered is never offered again, also where the cart can not be loaded', async () => {
  await openCart();
  pressButton('去结算(2)');
  await arriveAt('PreOrder');
  fireEvent.press(await screen.findByRole('button', { name: '提交订单' }));
  await arriveAt('Cashier');
  // From here on the page can't learn from the platform that the cart is empty. It has to drop the
  // ordered lines by itself, and show the way to load again.
  platform.switches.failing['/api/trade/cart/query/render'] = 500;
  act(() => NavigationService.pop());
  await arriveAt('TabCartV2');
  expect(screen.queryByText('去结算(2)')).toBeNull();
  const reload = await screen.findByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(reload);
  expect(await screen.findByText('购物车没有商品喔')).toBeTruthy();
});

test('goods that have gone since the cart was read are missed before the order', async () => {
  await openCart();
  // The page still offers two lines. Only the read that the old cart causes at the checkout shows
  // that the water is missing.
  platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 100204);
  letTimePass(40_000);
  pressButton('去结算(2)');
  await screen.findByText('购物车有变化，请确认后再结算');
  press('我知道了');
  await settled();
  // The buyer has seen the change, so the second press goes through with the line that is left.
  pressButton('去结算(1)');
  await arriveAt('PreOrder');
  expect(handedOver()?.cartLineIds).toEqual([2000102]);
});

test('who would fill his cart again learns that it was ordered on another phone', async () => {
  await openCart();
  expect(await screen.findByText('4')).toBeTruthy();
  platform.state.cart = [];
  letTimePass(40_000);
  pressButton('去结算(2)');
  // The lines are neither in the cart nor among the invalid ones, so `changesOf` has no reason to
  // give and adds that they may be ordered already.
  expect(await screen.findByText(/550ml：2 → 0箱.*可能已经下单$/)).toBeTruthy();
  press('我知道了');
  expect(await screen.findByText('购物车没有商品喔')).toBeTruthy();
  // The badge had counted 4 pieces and must go as well.
  await seeVanish('4');
});

test('a cart never looks empty while what was tapped is on its way into it', async () => {
  await openCart();
  // Starts from a page that rightly says it is empty, so that the message has to be taken back
  // later.
  platform.state.cart = [];
  act(() => void deviceEvents.emit(REFRESH_CART_PAGE, true));
  await screen.findByText('购物车没有商品喔');
  act(() => NavigationService.navigate('About'));
  const letGo = hold(platform, 'cart/add');
  // Not awaited: the page is looked at while this call is still held.
  const adding = addToCart({ name: '牛奶', skuId: 100201, itemId: 100201, quantity: 2 });
  act(() => NavigationService.pop());
  await arriveAt('TabCartV2');
  expect(screen.queryByText('购物车没有商品喔')).toBeNull();
  await letGo();
  await act(() => adding);
  // Between the answer to the addition and the next load, the message must not flash up either.
  expect(screen.queryByText('购物车没有商品喔')).toBeNull();
  expect(await screen.findByText('去结算(1)')).toBeTruthy();
});

test('guests are shown the way to the login, and asked nothing that needs one', async () => {
  platform = await startPlatform('guest');
  await appStorage.set(LOCATION_CONSENT, '1');
  // The page has to stay open for a guest; only his press on the button leads to the login.
  await openScreen('Cart');
  await screen.findByText('购物车没有商品喔');
  expect(currentRoute()?.name).toBe('Cart');
  pressButton('登录');
  await arriveAt('Login');
});

/** The seed "full cart" has a reason for every prompt; most tests don't need its easy order. */
const withoutEasyOrder = () => {
  // Meant to be passed to `openCart` or called within its `change`, before the page asks for easy
  // orders.
  platform.state.orders = platform.state.orders.filter(({ kind }) => kind !== 'easy');
};

test('lines above their limit are put right before anything is ordered', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 200015);
    // 7 pieces are above the limit of 3, so the platform lists the line in `toUpdateCartLines`.
    for (const line of platform.state.cart) line.quantity = 7;
  });
  pressButton('去结算(1)');
  expect(await screen.findByText('每单限购：3 袋')).toBeTruthy();
  // The new quantity shows, even if the platform's answer is lost.
  loseAnswer('action/update-quantity');
  pressButton('修改数量');
  await waitFor(() => expect(lineOf(200015)?.quantity).toBe(3));
  await waitFor(() => expect(store.get('cartCount')?.quantity).toBe(3));
  await waitFor(() => expect(screen.getByLabelText('数量').props.value).toBe('3'));
  await settled();
  // `keepLimits` ends the checkout, so the user sees the new total before he presses again.
  expect(currentRoute()?.name).toBe('TabCartV2');
});

test('nationwide and regional goods are settled one after the other', async () => {
  await openCart('full cart', withoutEasyOrder);
  // The seed opens with a notice, which has to be closed before the page can be used.
  fireEvent.press(await screen.findByRole('button', { name: '我知道了' }));
  await settled();
  // Six lines in all: one nationwide and five regional, as the two orders below show.
  pressButton('去结算(6)');
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  fireEvent.press(await screen.findByRole('button', { name: '结算国代商品' }));
  await screen.findByText('本次下单可参与低价换购');
  pressButton('跳过并结算');
  await arriveAt('PreOrder');
  expect(handedOver()?.orderLineList).toMatchObject([{ skuId: 200019, quantity: 1 }]);

  // Nothing was submitted, so all six lines are still there for the other half.
  act(() => NavigationService.pop());
  await arriveAt('TabCartV2');
  await settled();
  pressButton('去结算(6)');
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  fireEvent.press(await screen.findByRole('button', { name: '结算区域商品' }));
  await screen.findByText('本次下单可参与低价换购');
  pressButton('跳过并结算');
  await arriveAt('PreOrder');
  expect(handedOver()?.orderLineList.map(({ skuId }) => skuId)).toEqual([
    200014, 200015, 200016, 200017, 200024,
  ]);
});

test('what half of the goods does not earn is named before they are ordered alone', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const { state } = platform;
    state.cart = state.cart.filter(({ skuId }) => skuId === 200014 || skuId === 200019);
    const [wine] = state.cart;
    if (!wine) return;
    // Together both kinds reach ¥100, which earns exchange goods; neither does alone.
    wine.quantity = 2;
    // Puts the exchange goods in as if they had been chosen. The button still counts 2, so it
    // leaves this line out.
    state.cart.push({ ...wine, id: 9, skuId: 200023, quantity: 1, exchangeOf: 9004 });
  });
  pressButton('去结算(2)');
  expect(await screen.findByText('￥72')).toBeTruthy();
  pressButton('结算区域商品');
  // `settleHalf` has asked the platform what the regional half earns alone, and found that the
  // chosen goods fall away.
  await screen.findByText(
    '分开结算后未达到优惠条件，麦小匠 手工葱油饼 10片不会随本单购买，是否继续下单？',
  );
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  await arriveAt('PreOrder');
});

test('what a last "-" costs is named before the order', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const { state } = platform;
    state.cart = state.cart.filter(({ skuId }) => skuId === 200014);
    const [tin] = state.cart;
    if (!tin) return;
    // From ¥100 on there are exchange goods.
    tin.quantity = 3;
    state.cart.push({ ...tin, id: 9, skuId: 200023, quantity: 1, exchangeOf: 9004 });
  });
  await screen.findByText('麦小匠 手工葱油饼 10片');
  pressButton('减少');
  // Follows the "-" at once: `start` notes the chosen extras before it settles the cart and
  // compares them with those left afterwards. The quantity isn't reported as a change, since the
  // buyer tapped it himself, but the lost goods are.
  pressButton('去结算(1)');
  await screen.findByText('未达到优惠条件，麦小匠 手工葱油饼 10片不会随本单购买，是否继续下单？');
});

test('what another phone only unticks is not called ordered, and costs what was chosen with it', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const { state } = platform;
    state.cart = state.cart.filter(({ skuId }) => [200014, 200016].includes(skuId));
    const [tin] = state.cart;
    if (!tin) return;
    tin.quantity = 3;
    state.cart.push({ ...tin, id: 9, skuId: 200023, quantity: 1, exchangeOf: 9004 });
  });
  await screen.findByText('麦小匠 手工葱油饼 10片');
  // Unticks the line on the platform alone, so the page learns of it only when the old cart is
  // read again.
  Object.assign(lineOf(200014) ?? {}, { isTicked: false });
  letTimePass(40_000);
  pressButton('去结算(2)');
  const news = await screen.findByText(/：已取消勾选/);
  // The lost exchange goods come last, after the lines that have changed.
  expect(news).toHaveTextContent(/麦小匠 手工葱油饼 10片不会随本单购买$/);
  // The line is still among the valid ones, so it has a reason of its own and the hint about an
  // earlier order is left out.
  expect(news).not.toHaveTextContent(/可能已经下单/);
});

test.each([
  ['删除', []],
  ['移入收藏夹', [200015, 200019]],
])('all chosen lines leave the cart by "%s", and no other one', async (button, marked) => {
  await openCart('full cart', withoutEasyOrder);
  fireEvent.press(await screen.findByRole('button', { name: '我知道了' }));
  await settled();
  const { state } = platform;
  // The set holds the very objects that are marked now, so whatever is added later can be told
  // apart.
  const [before, favourites] = [state.cart.length, new Set(state.favourites)];
  press('编辑');
  // Lines that were chosen in an earlier edit are no longer chosen.
  tick('全选');
  press('完成');
  press('编辑');
  tick('选择糖小满 喜糖混合装 1kg');
  tick('选择老仓 酱香型白酒 53度 500ml');
  pressButton(button);
  fireEvent.press(await screen.findByRole('button', { name: '确定' }));
  // Two lines were chosen in the second edit. A choice kept from the first one would take more
  // with it.
  await waitFor(() => expect(state.cart).toHaveLength(before - 2));
  expect([lineOf(200015), lineOf(200019)]).toEqual([undefined, undefined]);
  const added = state.favourites.filter((each) => !favourites.has(each));
  // Deleting adds no favourite; moving adds both lines.
  expect(added.map(({ itemId }) => itemId)).toEqual(marked);
});

test('what can not be had any more is cleared away together, and the rest stays', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const { state } = platform;
    state.cart = state.cart.filter(({ skuId }) => [200012, 200014, 200018].includes(skuId));
  });
  fireEvent.press(await screen.findByText('清空失效商品'));
  fireEvent.press(await screen.findByRole('button', { name: '确定' }));
  // Two of the three lines count as invalid and go with one confirmation.
  await waitFor(() => expect(platform.state.cart).toMatchObject([{ skuId: 200014 }]));
});

test('the promotion that is chosen for goods is the one of their order', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const rice = lineOf(200017);
    platform.state.cart = platform.state.cart.filter((line) => line === rice);
    // The filter kept the same object, so this still changes the line in the cart.
    if (rice) rice.quantity = 3;
  });
  fireEvent.press(await screen.findByText('更换促销'));
  // The radios that aren't checked are the promotions the line doesn't have yet.
  const others = await screen.findAllByRole('radio', { checked: false });
  fireEvent.press(others[0] as never);
  pressButton('完成');
  // The order is compared with what the platform stored, so the switch must have arrived there
  // first.
  await waitFor(() => expect(lineOf(200017)?.promotionId).toBeTruthy());
  await settled();
  pressButton('去结算(1)');
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  fireEvent.press(await screen.findByRole('button', { name: '跳过并结算' }));
  await arriveAt('PreOrder');
  expect(handedOver()?.orderLineList).toMatchObject([
    { skuId: 200017, shopActivityId: lineOf(200017)?.promotionId },
  ]);
});

test('gifts that are chosen go with the order', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    const rice = lineOf(200017);
    platform.state.cart = platform.state.cart.filter((line) => line === rice);
    if (rice) rice.quantity = 4;
  });
  fireEvent.press(await screen.findByText('领取赠品'));
  await arriveAt('ChooseGift');
  const gifts = screen.getAllByRole('checkbox');
  // The third tap takes back the first: 2 on, 0 on, 2 off, 1 on. That leaves gifts 0 and 1, which
  // are two of two.
  for (const at of [2, 0, 2, 1]) fireEvent.press(gifts[at] as never);
  expect(screen.getByText('已选择2/2pcs')).toBeTruthy();
  pressButton('确定');
  await arriveAt('TabCartV2');
  await screen.findByText('更换赠品');
  pressButton('去结算(1)');
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  fireEvent.press(await screen.findByRole('button', { name: '跳过并结算' }));
  await arriveAt('PreOrder');
  // Both gifts share the `bundleId` of the goods that earn them, which ties the three lines
  // together.
  const gift = { quantity: 1, bundleId: 9002, promotionTag: 'freeGift' };
  expect(handedOver()?.orderLineList).toMatchObject([
    { skuId: 200017, quantity: 4, bundleId: 9002 },
    { skuId: 200020, ...gift },
    { skuId: 200021, ...gift },
  ]);
});

test('below the minimum a supplier sends nothing: more of his goods are a tap away', async () => {
  await openCart('full cart', () => {
    withoutEasyOrder();
    platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 200016);
    const [rice] = platform.state.cart;
    // One piece costs 45.80, and 80.00 - 45.80 leaves the 34.20 that the notice names.
    if (rice) rice.quantity = 1;
  });
  pressButton('去结算(1)');
  await screen.findByText('起售金额80.00元，所购商品还差34.20元');
  pressButton('去凑单');
  await arriveAt('Search');
  // This way in carries a `makeupType`; the supplier's name further down opens the same search
  // with his name instead.
  expect(currentRoute()?.params).toMatchObject({ makeupType: 'wander', vendorIds: 20005 });
  act(() => NavigationService.pop());
  await settled();
  press('绿源食品旗舰店');
  await arriveAt('Search');
  expect(currentRoute()?.params).toMatchObject({ vendorIds: 20005, vendorName: '绿源食品旗舰店' });
});

test('an easy order joins: what can not go along is left out, and the sum has both', async () => {
  await openCart('full cart');
  fireEvent.press(await screen.findByRole('button', { name: '我知道了' }));
  // This line can't go along with the easy order, so the page unticks it on the platform, too.
  await waitFor(() => expect(lineOf(200016)?.isTicked).toBe(false));
  expect(await screen.findByText(/不能随待补单订单一起结算，已取消勾选$/)).toBeTruthy();
  await settled();
  await screen.findByText('合并下单(7)');

  // An easy order that was taken out stays out when the cart is loaded again.
  tick('待补单订单');
  // Of the 7 lines counted before, 3 came with the easy order.
  await screen.findByText('去结算(4)');
  const loads = () => platform.log.filter(({ path }) => path.endsWith('/query/render')).length;
  const before = loads();
  // Loads the cart again; the count of loads proves that it happened before the box is checked.
  await act(async () => deviceEvents.emit(REFRESH_CART_PAGE, true));
  await waitFor(() => expect(loads()).toBeGreaterThan(before));
  await settled();
  expect(screen.getByRole('checkbox', { name: '待补单订单' })).not.toBeChecked();
  // Nor does a cart that is opened as a page bring it back.
  act(() => NavigationService.push('Cart'));
  await arriveAt('Cart');
  expect(await screen.findByRole('checkbox', { name: '待补单订单' })).not.toBeChecked();
  act(() => NavigationService.pop());
  await arriveAt('TabCartV2');
  await settled();
  tick('待补单订单');
  await screen.findByText('合并下单(7)');
  pressButton('合并下单(7)');
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  const regional = await screen.findByRole('button', { name: '结算区域商品' });
  // ¥628.89 for the regional goods of the cart, plus the easy order.
  expect(screen.getByText('￥1,048.19')).toBeTruthy();
  fireEvent.press(regional);
  fireEvent.press(await screen.findByRole('button', { name: '跳过并结算' }));
  await arriveAt('PreOrder');
  const easy = platform.state.orders.find(({ kind }) => kind === 'easy');
  expect(handedOver()).toMatchObject({
    zupOrderId: easy?.id,
    cartLineIds: [2001101, 2001102, 2001107],
  });
  // Three lines from the cart and three from the easy order; the nationwide one isn't in this
  // half.
  expect(handedOver()?.orderLineList).toHaveLength(6);
});

test('an easy order joins the cart when it is found, but no checkout that has begun', async () => {
  platform = await startPlatform('full cart');
  platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 200014);
  await appStorage.set(LOCATION_CONSENT, '1');
  // Holds back the list of easy orders, so the checkout begins without one.
  const letGo = hold(platform, 'queryEasyOrderList');
  await openScreen('TabCartV2');
  fireEvent.press(await screen.findByRole('button', { name: '去结算(1)' }));
  await screen.findByText('您有优惠未领取，是否继续下单？');
  await letGo();
  // The question lies above the cart, so the new entry has to be sought among hidden elements.
  expect(await screen.findByText('待补单订单', { includeHiddenElements: true })).toBeTruthy();
  press('立即下单');
  fireEvent.press(await screen.findByRole('button', { name: '跳过并结算' }));
  await arriveAt('PreOrder');
  // The order keeps to what the buyer saw when he began: no easy order, and only his own line.
  expect(handedOver()).toMatchObject({ zupOrderId: undefined, cartLineIds: [lineOf(200014)?.id] });
  act(() => NavigationService.pop());
  await arriveAt('TabCartV2');
  // Back on the page, the easy order has joined for the next checkout.
  expect(await screen.findByText(/^合并下单/)).toBeTruthy();
});

test('a tick that the platform leaves on is taken off for an easy order once, not without end', async () => {
  const untick = '/api/trade/cart/action/all/checked';
  await openCart('full cart', () => {
    platform.state.cart = platform.state.cart.filter(({ skuId }) => skuId === 200016);
    const { handle } = platform;
    platform.handle = async (request) => {
      if (!request.url.includes(untick)) return handle(request);
      // Turns each untick into a tick, so the platform answers but the line stays ticked. The body
      // has been read by then, hence a new request with a body of its own.
      const body = JSON.stringify({ ...(await request.json()), checked: true });
      return handle(new Request(request, { body }));
    };
  });
  await screen.findByText(/^合并下单/);
  await settled();
  // Another load shows the line still ticked, which must not start a second attempt.
  await act(async () => deviceEvents.emit(REFRESH_CART_PAGE, true));
  await settled();
  expect(platform.log.filter(({ path }) => path === untick)).toHaveLength(1);
});

test('who has put off a notice about the stock is asked one thing at a time when he settles', async () => {
  await openCart('full cart');
  const notice = '以下商品可售库存发生变更';
  await screen.findByText(notice);
  // Closes the notice without settling what it says.
  fireEvent.press(screen.getByRole('button', { name: '关闭' }));
  await seeVanish(notice);
  await settled();
  // The cart is now so old that the checkout reads it again.
  letTimePass(40_000);
  pressButton('合并下单(6)');
  await screen.findByText('您有优惠未领取，是否继续下单？');
  // The fresh read brings the same news about the stock, but a second popup must not cover the
  // question.
  expect(screen.queryByText(notice)).toBeNull();
});

test('goods that sold out meanwhile read so, and not as if they had been ordered', async () => {
  await openCart();
  await settled();
  // Takes away exactly what is there: a stock of 50 would get a move of -50 and end at 0.
  const quantity = -stockOf(platform.state, 1001, 100101);
  platform.state.stockMoves.push({ at: 0, operatorId: 1001, skuId: 100101, quantity });
  letTimePass(40_000);
  pressButton('去结算(2)');
  // A line that is found among the invalid ones is reported with the reason from `whyInvalid`.
  expect(await screen.findByText('山泉谷 天然饮用水 550ml：已售罄')).toBeTruthy();
});

/** Opens a shop's cart as its salesman. */
async function openCustomerCart() {
  platform = await startPlatform('salesman');
  const shop = platform.state.relations.find(
    ({ userId, sellerId }) => userId === 20001 && sellerId === 1001,
  );
  await appStorage.set(LOCATION_CONSENT, '1');
  // Opened with a `buyerId` and the `authId` of that relation, the page shows the cart of this
  // shop.
  await openScreen('Cart', { buyerId: 20001, authId: shop?.authId, shopName: '惠民便利店' });
  await screen.findByText('惠民便利店');
  return shop;
}

test("a salesman fills his customer's cart, not his own", async () => {
  const shop = await openCustomerCart();
  tick('选择山泉谷 天然饮用水 550ml');
  await waitFor(() => expect(lineOf(100101)?.isTicked).toBe(false));
  await screen.findByText('去结算(1)');
  pressButton('去结算(1)');
  await arriveAt('PreOrder');
  // The order names the customer as its buyer and the salesman in `valetId`.
  expect(handedOver()).toMatchObject({
    buyerId: 20001,
    authId: shop?.authId,
    valetId: 20006,
    orderLineList: [{ skuId: 100204, quantity: 2 }],
  });
});

test('a partner who has served a shop sees its cart; a link shows him his own', async () => {
  platform = await startPlatform('guest');
  platform.state.visitor = 20010;
  await appStorage.set(LOCATION_CONSENT, '1');
  const shop = { buyerId: 20001, authId: 7, shopName: '惠民便利店' };
  // Opened by parameters alone, as from a link, the page shows the visitor's own cart, which is
  // empty.
  await openScreen('Cart', shop);
  await screen.findByText('购物车没有商品喔');
  // The same values passed through the app's own function open the shop's cart.
  act(() => openShop(shop));
  expect(await screen.findByText('惠民便利店')).toBeTruthy();
  // Only salesmen have customers on this platform.
  expect(await screen.findByText('您不能操作该店铺的购物车')).toBeTruthy();
});

test('a partner who buys again for a shop orders for it on the pages behind its cart, too', async () => {
  platform = await startPlatform('salesman');
  const { handle, state } = platform;
  // The stand-in has customers for salesmen alone.
  platform.handle = async (request) => {
    const answer = await handle(request);
    const text = await answer.text();
    // Passing the old answer as the second argument keeps its status and headers.
    return new Response(text.replace('"sourceType":"SalesMan"', '"sourceType":"Partner"'), answer);
  };
  const exchange = state.deals.find(({ id }) => id === 9004);
  // One piece of these goods is now enough to earn the exchange purchase.
  Object.assign(exchange ?? {}, { fee: undefined, quantity: 1, skuIds: [100703] });
  await appStorage.set(LOCATION_CONSENT, '1');
  await openScreen('OrderTrace');
  const [again] = await screen.findAllByText('再次购买');
  expect(store.get('user')?.sourceType).toBe('Partner');
  fireEvent.press(again as never);
  await arriveAt('Cart');
  // Carts of all users lie in one list, so they are told apart by `userId`.
  const cartOf = (owner: number) => state.cart.filter(({ userId }) => userId === owner);
  // Keeps the customer's line itself, so the later check sees the same object grow from 1 to 2.
  const [line] = cartOf(20002);
  expect(line?.quantity).toBe(1);

  fireEvent.press(await screen.findByRole('link', { name: '柔云 手帕纸 迷你 18包' }));
  await arriveAt('ItemDetail');
  fireEvent.press(await screen.findByRole('button', { name: '加入购物车' }));
  await screen.findByText(/^条形码: /);
  // The first press has opened a panel with a button of the same name; the last one belongs to it.
  fireEvent.press(screen.getAllByRole('button', { name: '加入购物车' }).at(-1) as never);
  await waitFor(() => expect(line?.quantity).toBe(2));
  // Nothing may have landed in the partner's own cart.
  expect(cartOf(20006)).toEqual([]);

  act(() => NavigationService.pop());
  await arriveAt('Cart');
  fireEvent.press(await screen.findByText('满1件可换购'));
  await arriveAt('PromotionActivityWithSku');
  // The shop's cart has enough for the exchange purchase, the partner's own doesn't.
  expect(await screen.findByText('主购商品')).toBeTruthy();

  act(() => NavigationService.pop());
  await arriveAt('Cart');
  pressButton('去逛逛');
  await arriveAt('ShopGoodsList');
  // The list of goods has to show the customer's shop, not the partner's.
  expect(await screen.findByText('建国超市（望京店）')).toBeTruthy();
});

test.each([
  ['his own shop', () => openCart(), '购物车有变化，请确认后再结算'],
  ['his customer', openCustomerCart, '客户的购物车有变化，请确认后再结算'],
])(
  'what another phone changes in the cart of %s is read before it is ordered',
  async (_, open, words) => {
    // Both ways in lead to the same two lines, so one set of sums serves both cases.
    await open();
    expect(await screen.findByText('¥161.6')).toBeTruthy();
    const water = lineOf(100101);
    if (water) water.quantity = 3;
    letTimePass(40_000);
    pressButton('去结算(2)');
    expect(await screen.findByText(words)).toBeTruthy();
    expect(screen.getByText('山泉谷 天然饮用水 550ml：2 → 3箱')).toBeTruthy();
    press('我知道了');
    expect(await screen.findByText('¥184.4')).toBeTruthy();
    // The first press only reports the change and hands nothing over.
    expect(handedOver()).toBeUndefined();
    await settled();
    // The new quantity has been read, so this press finds no change and orders 3 boxes.
    pressButton('去结算(2)');
    await arriveAt('PreOrder');
    expect(handedOver()?.orderLineList).toMatchObject([{ quantity: 3 }, { quantity: 2 }]);
  },
);
