/*
 * Drives the order confirmation through the running app against a simulated platform, whose state
 * the tests read and change directly to play other phones, ended deals or lost answers. A test
 * starts a platform, opens a screen, hands goods over and waits for the page to settle; then it
 * taps, and checks both the route reached and the purchases stored. The helpers share `platform`
 * and `isThere`, so these have to be set before goods are handed over or purchases counted.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import {
  choosePreOrder,
  openBalancePayment,
  openPreOrder,
  type RedirectParams,
} from '@/domain/checkout/handOver';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf } from '@/domain/session/relations';
import { ADDRESS_STORAGE_KEY, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { moveDeal } from '../../../server/rules/deals/deals';
import { dueFor, pay } from '../../../server/rules/money/money';
import { ordersOf } from '../../../server/rules/orders/orders';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  loseAnswer,
  press,
  pressButton,
  type,
} from '../../../tests/support/steps';

/**
 * Serves as user id when the shop acts for itself, and as `buyerId` when a salesman orders for it.
 */
const SHOP = 20001;
/**
 * Two of these come to ¥45.6, the total that the login tests wait for.
 */
const water = { skuId: 100101, quantity: 2 };

/**
 * Replaced whenever a platform starts; the helpers read it when they are called, so they follow
 * the latest one.
 */
let platform: Platform;
/**
 * The ids of the purchases that the seed brings along. Without them, the counts would include
 * orders that no test has placed.
 */
let isThere: Set<number>;

/** Hands goods over to the confirmation, as carts and products do. */
async function confirm(
  goods: Partial<RedirectParams> = {},
  seed: Parameters<typeof startPlatform>[0] = 'certified shop',
) {
  // The ids have to be noted after the platform has started and before anything can be ordered.
  platform = await startPlatform(seed);
  isThere = new Set(platform.state.purchases.map(({ id }) => id));
  await openScreen('About');
  handOver(goods);
}
/**
 * Can be called again on a running platform, which keeps its orders and coupons; `confirm` would
 * start afresh. Whatever `goods` contains replaces the defaults above it.
 */
const handOver = (goods: Partial<RedirectParams>) =>
  act(() =>
    openPreOrder('cart', {
      operatorId: 1001,
      orderSource: 'cart.default',
      orderLineList: [water],
      ...goods,
    }),
  );
/**
 * Passes at once if loading hasn't begun yet, so tests often wait for something visible on the
 * page first.
 */
const settled = () => waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
/**
 * Filters anew on each call, so it can be polled inside `waitFor`.
 */
const newPurchases = () => platform.state.purchases.filter(({ id }) => !isThere.has(id));
/**
 * Takes the last purchase as the newest; 0 stands for none.
 */
const newest = () => newPurchases().at(-1)?.id ?? 0;
/** The relation between the shop and its operator, with the `authId` that salesmen use. */
const servedShop = () =>
  platform.state.relations.find(({ userId, sellerId }) => userId === SHOP && sellerId === 1001);
/**
 * Route names from the bottom of the stack to its top.
 */
const stack = () => NavigationService.getRootState()?.routes.map(({ name }) => name);

test('an order is placed once, however often its button is tapped, and is nowhere left to order', async () => {
  const cartLineIds = [2000101];
  await confirm({ cartLineIds, orderLineList: [water, { skuId: 100204, quantity: 2 }] });
  const button = await screen.findByRole('button', { name: '提交订单' });
  await settled();
  fireEvent.changeText(screen.getByPlaceholderText('请详细说明您的需求'), '放在后门');
  expect(screen.getByText('共4pcs，需付款：¥151.6')).toBeTruthy();
  // Nothing is awaited between the taps, so no answer can arrive before the third one: the page
  // itself has to hold back the other two.
  for (let tap = 0; tap < 3; tap++) fireEvent.press(button);
  await arriveAt('Cashier');

  expect(newPurchases()).toHaveLength(1);
  expect(currentRoute()?.params).toMatchObject({ orderId: newest() });
  // The platform counts in hundredths: ¥151.6 on the page is 15160 here.
  expect(dueFor(platform.state, newest())?.amount).toBe(15160);
  expect(ordersOf(platform.state, newest())[0]?.note).toBe('放在后门');
  expect(platform.state.cart.some(({ id }) => cartLineIds.includes(id))).toBe(false);
  expect(stack()).not.toContain('PreOrder');
  // The store still holds the goods, marked as sent. The page finds that they equal its `sent`
  // goods, builds no ordering and, without a `buyerId`, gives way to the list of orders.
  act(() => NavigationService.navigate('PreOrder', { from: 'cart' }));
  await arriveAt('Orders');
});

test('an order holds all that was chosen for it, and nothing of an earlier choice', async () => {
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 1001 }));
  // Two warehouses, each with a note of its own.
  await confirm({ orderLineList: [water, { skuId: 200016, quantity: 4 }] });
  await settled();
  // Makes several choices in turn through the same row. Each one leads back to the confirmation,
  // so the row is looked up again and its pattern has to match what the row reads after the
  // earlier choice.
  const choose = async (row: RegExp, page: string, choices: RegExp[]) => {
    for (const choice of choices) {
      fireEvent.press(await screen.findByText(row));
      await arriveAt(page);
      fireEvent.press(await screen.findByText(choice));
      await arriveAt('PreOrder');
      await settled();
    }
  };
  await choose(/^北京/, 'SelectAddress', [/林师傅/]);
  // The second invoice has to replace the first, not join it.
  await choose(/^(不开发票|北京惠民便利店有限公司)$/, 'InvoiceSelect', [
    /电子普通发票/,
    /增值税专用发票/,
  ]);
  // Turning invoices off resets the row, which is why the next pattern accepts “不开发票” alone.
  // Choosing again then has to turn them on.
  fireEvent.press(screen.getByRole('checkbox', { name: '开具发票' }));
  await choose(/^不开发票$/, 'InvoiceSelect', [/增值税专用发票/]);
  const notes = screen.getAllByPlaceholderText('请详细说明您的需求');
  // The note fields stand in the order of the warehouses: the first belongs to the water, the
  // second to the goods 200016.
  fireEvent.changeText(notes[0] as never, '先打电话');
  fireEvent.changeText(notes[1] as never, '放在后门');
  fireEvent.press(screen.getByRole('radio', { name: '线下支付' }));
  await settled();
  pressButton('提交订单');
  await arriveAt('OfflineCheckOut');
  expect(platform.state.purchases.at(-1)).toMatchObject({
    id: newest(),
    address: { id: 3002, receiveUserName: '林师傅' },
    invoiceTitle: { id: 3103 },
  });
  // Each warehouse becomes an order of its own, while the payment chosen once applies to both.
  expect(
    ordersOf(platform.state, newest()).map(({ lines, note, payType }) => [
      ...[lines[0]?.skuId, note || '', payType],
    ]),
  ).toEqual([
    [100101, '先打电话', 'OFFLINE_PAY'],
    [200016, '放在后门', 'OFFLINE_PAY'],
  ]);
});

test('goods of a promotion are opened apart from the others of their warehouse', async () => {
  // Both goods come from one warehouse, but a promotion puts the first into a row of its own.
  await confirm({ orderLineList: [{ skuId: 200014, quantity: 8 }, water] });
  await settled();
  for (const [count, name, other] of [
    ['共1种，2pcs', /天然饮用水 550ml/, /午餐肉/],
    ['共1种，8pcs', /午餐肉/, /天然饮用水 550ml/],
  ] as const) {
    fireEvent.press(await screen.findByLabelText(count));
    await arriveAt('PreorderDetailGoods');
    expect(await screen.findByText(name)).toBeTruthy();
    // Catches a row that opens everything in its warehouse instead of its own part.
    expect(screen.queryByText(other)).toBeNull();
    act(() => NavigationService.pop());
    await settled();
  }
});

test('an order that is cancelled gives back the coupon that it had used', async () => {
  // Ten are enough for the coupon of ¥10.
  const many = { orderLineList: [{ ...water, quantity: 10 }] };
  await confirm(many);
  expect(await screen.findByText('-¥10')).toBeTruthy();
  await settled();
  pressButton('提交订单');
  await arriveAt('Cashier');

  // The same goods on the same platform: the coupon is bound to the unpaid order by now, so no
  // discount may appear.
  handOver(many);
  await screen.findByRole('button', { name: '提交订单' });
  expect(screen.queryByText('-¥10')).toBeNull();
  act(() => NavigationService.navigate('Orders', { tab: 'unpaid' }));
  const [cancel] = await screen.findAllByRole('button', { name: '取消订单' });
  fireEvent.press(cancel as never);
  pressButton('取消订单');
  await screen.findByText('订单取消成功');
  // The second confirmation was opened but never submitted, so the newest purchase is still the
  // first one.
  expect(ordersOf(platform.state, newest())[0]?.closed).toBeTruthy();

  handOver(many);
  expect(await screen.findByText('-¥10')).toBeTruthy();
});

test('a coupon that is used on another phone meanwhile is named before the order costs more', async () => {
  await confirm({ orderLineList: [{ ...water, quantity: 10 }] });
  expect(await screen.findByText('-¥10')).toBeTruthy();
  await settled();
  // Happens after the page has settled, so it still shows the price with the coupon when the
  // button is tapped.
  platform.state.coupons = platform.state.coupons.filter(({ userId }) => userId !== SHOP);
  pressButton('提交订单');
  // The message has to give the old total, the new one and the name of the coupon that is gone.
  expect(await screen.findByText(/需付款：¥\S+ → ¥\S+\s优惠券“\S+”已不能用于本单/)).toBeTruthy();
  expect(newPurchases()).toEqual([]);
});

test('who has lost the answer to his order sends the same one again', async () => {
  await confirm();
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  // The platform carries the order out and only its answer is lost, as the single purchase below
  // shows.
  loseAnswer('create-order');
  pressButton('提交订单');
  await screen.findByText(/暂时不知道订单是否提交成功/);
  expect(newPurchases()).toHaveLength(1);
  press('重新提交');
  await arriveAt('Cashier');
  // Still one: the platform has to recognise the repeated order as the one it already has.
  expect(newPurchases()).toHaveLength(1);
});

test('what somebody has added while an order was lost is told, as the order takes the goods along', async () => {
  await confirm({ cartLineIds: [2000101] });
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  // Unlike a lost answer, this keeps the order from being carried out, so the line is still in the
  // cart to be changed below. The buyer sees the same message in both cases.
  platform.switches.failing['create-order'] = 'unreachable';
  pressButton('提交订单');
  await screen.findByText(/暂时不知道订单是否提交成功/);
  platform.switches.failing = {};
  // The order still asks for 2 while the cart now says 5. Sending it again buys 2 but removes the
  // whole line, so the buyer has to hear of the difference.
  Object.assign(lineInCart(2000101) ?? {}, { quantity: 5 });
  press('重新提交');
  expect(await screen.findByText(/2 → 5箱\s本单仍为原来的数量/)).toBeTruthy();
  expect(lineInCart(2000101)).toBeUndefined();
  press('我知道了');
  await arriveAt('Cashier');
});

test.each([
  ['货到付款', 'Checkout', { payType: 'delivery' }],
  ['线下支付', 'OfflineCheckOut', { newCreate: true }],
])('%s leads to %s', async (payment, page, params) => {
  await confirm();
  fireEvent.press(await screen.findByRole('radio', { name: payment }));
  await settled();
  pressButton('提交订单');
  await arriveAt(page);
  // The orderId is checked for both payments; the rest of the parameters differ by page.
  expect(currentRoute()?.params).toMatchObject({ ...params, orderId: newest() });
});

test('an order that a gift card pays is free; a payment that is no longer offered gives way', async () => {
  await confirm();
  // Chosen first, so that the card has a payment to displace.
  fireEvent.press(await screen.findByRole('radio', { name: '货到付款' }));
  fireEvent.press(screen.getByRole('button', { name: /礼品卡/ }));
  await arriveAt('SelectCard');
  const card = { activityId: 7001, benefitId: 7001, benefitType: 'SHOPPING_CARD' } as const;
  // Sets the card in the shared order data instead of tapping it in the list; the confirmation
  // picks it up once the page above is gone.
  choosePreOrder({ selectedCards: [card] });
  act(() => NavigationService.pop());
  expect(await screen.findByText('共2pcs，需付款：¥0')).toBeTruthy();
  await settled();
  // With nothing left to pay, payment on delivery disappears, and the choice made before has to
  // fall back to paying online rather than stay set unseen.
  expect(screen.queryByRole('radio', { name: '货到付款' })).toBeNull();
  expect(screen.getByRole('radio', { name: '在线支付' })).toBeChecked();
  pressButton('提交订单');
  // A free order skips the cashier.
  await arriveAt('Checkout');
  expect(currentRoute()?.params).toMatchObject({ orderId: newest(), stage: 1 });
});

test('a salesman orders for his customer once, and never comes back to the order', async () => {
  platform = await startPlatform('salesman');
  const shop = servedShop();
  const customer = {
    buyerId: SHOP,
    authId: shop?.authId,
    valetId: 20006,
    valetName: '王海涛',
  };
  isThere = new Set(platform.state.purchases.map(({ id }) => id));
  await openScreen('About');
  // The second order begins on the list of orders.
  for (const count of [1, 2]) {
    // Puts a cart below the confirmation, as on the usual way to an order. It has to be gone from
    // the stack afterwards.
    act(() => NavigationService.push('Cart'));
    handOver(customer);
    await screen.findByRole('button', { name: '提交订单' });
    await settled();
    pressButton('提交订单');
    await screen.findByText('订单生成成功');
    press('追踪订单');
    // In the second round the stack already holds an `OrderTrace` below the cart. Ending on the
    // same two routes shows that neither the cart nor a second trace was left behind.
    await arriveAt('OrderTrace');
    // The way back doesn't lead to the empty cart, either.
    expect(stack()?.slice(-2)).toEqual(['About', 'OrderTrace']);
    expect(newPurchases()).toHaveLength(count);
  }
  // The order belongs to the shop, with the salesman only named as the one who placed it.
  expect(ordersOf(platform.state, newest())).toMatchObject([{ buyerId: SHOP, valetId: 20006 }]);
});

test('nothing is ordered for a customer whose papers were refused meanwhile', async () => {
  platform = await startPlatform('salesman');
  const shop = servedShop();
  isThere = new Set(platform.state.purchases.map(({ id }) => id));
  await openScreen('About');
  handOver({ buyerId: SHOP, authId: shop?.authId, valetId: 20006 });
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  // Changed once the page has settled, so the refusal has to come from submitting, not from
  // opening the page.
  if (shop) shop.authenticationStatus = '2';
  pressButton('提交订单');
  expect(await screen.findByText(/该门店尚未通过认证/)).toBeTruthy();
  expect(newPurchases()).toHaveLength(0);
});

test('a salesman chooses the coupons of his customer, and redeems none of his codes', async () => {
  platform = await startPlatform('salesman');
  await openScreen('About');
  const orderLineList = [{ ...water, quantity: 10 }];
  handOver({ buyerId: SHOP, authId: servedShop()?.authId, valetId: 20006, orderLineList });
  fireEvent.press(await screen.findByRole('button', { name: /区域优惠券/ }));
  expect(await screen.findByText('选择优惠券')).toBeTruthy();
  // Shows that the list has loaded; otherwise the missing code field below would prove nothing.
  expect(screen.getAllByRole('checkbox').length).toBeGreaterThan(0);
  expect(screen.queryByLabelText('在此输入优惠券兑换码')).toBeNull();
});

test('gifts of a customer wait in his cart, not in that of his salesman', async () => {
  platform = await startPlatform('salesman');
  await openScreen('About');
  // The cart has to receive exactly these values as its parameters, or it would open the cart of
  // the salesman.
  const customer = { buyerId: SHOP, authId: servedShop()?.authId, shopName: '惠民便利店' };
  handOver({
    ...{ buyerId: SHOP, authId: customer.authId, valetId: 20006, customer },
    orderSource: 'product.detail.page',
    orderLineList: [{ skuId: 200014, quantity: 8, shopActivityId: 9002 }],
  });
  fireEvent.press(await screen.findByRole('button', { name: '返回购物车领取赠品' }));
  await arriveAt('Cart');
  expect(currentRoute()?.params).toMatchObject(customer);
});

test('what a customer has ordered never goes to an address of his salesman', async () => {
  platform = await startPlatform('salesman');
  // Picks a shop whose papers name no province. It has no usable address yet, so changing the
  // address leads to its papers instead of an address list.
  const shop = platform.state.certifications.find(({ location }) => !location.provinceId);
  await openScreen('About');
  handOver({ buyerId: shop?.buyerId, authId: shop?.id, valetId: 20006 });
  fireEvent.press(await screen.findByRole('button', { name: '切换地址' }));
  await arriveAt('SalesmanUserAuth');
  expect(await screen.findByText('请选择省市区街道')).toBeTruthy();
});

test('another coupon takes the place of the one that was proposed, and brings none back that was taken off', async () => {
  await confirm();
  // Opened only to start the platform; the coupons have to be doubled before the goods are handed
  // over for real.
  act(() => NavigationService.pop());
  const { coupons } = platform.state;
  const own = coupons.filter(({ userId }) => userId === SHOP);
  // Gives every coupon of the shop a twin with the same terms and a higher id, so that there is
  // something to choose besides the proposed one.
  coupons.push(...own.map((each) => ({ ...each, id: each.id + 1_000_000 })));
  handOver({ orderLineList: [{ ...water, quantity: 10 }] });
  fireEvent.press(await screen.findByRole('button', { name: /区域优惠券/ }));
  // The checked coupon is the proposed one; tapping it takes it off.
  fireEvent.press(await screen.findByRole('checkbox', { checked: true }));
  pressButton('确定');
  await settled();
  fireEvent.press(await screen.findByRole('button', { name: /平台优惠券/ }));
  await screen.findByText('选择优惠券');
  // The last unchecked one is taken to be the twin, as the twins were added at the end.
  const other = screen.getAllByRole('checkbox', { checked: false }).at(-1);
  fireEvent.press(other as never);
  pressButton('确定');
  await settled();
  pressButton('提交订单');
  await arriveAt('Cashier');
  // Relies on the second coupon of the shop being the one of the platform.
  const [, ofPlatform = 0] = own.map(({ id }) => id);
  // Exactly one id: the regional coupon stays off although its twin would fit, and the platform
  // coupon is the chosen twin.
  expect(newPurchases().at(-1)?.couponIds).toEqual([ofPlatform + 1_000_000]);
});

test('a broken promotion leads to the salesman, and orders nothing', async () => {
  await confirm();
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  // The refusal travels inside an answer that reports success, so the page has to look into the
  // data to notice it.
  const purchaseStatus = { content: '商城优惠活动异常，联系业务员' };
  const text = JSON.stringify({ success: true, data: { purchaseStatus } });
  platform.switches.failing['create-order'] = { text };
  // Makes the next attempt to call fail, which the page has to report in words.
  standIns.next('dialler', 'absent');
  pressButton('提交订单');
  fireEvent.press(await screen.findByRole('button', { name: '联系业务员' }));
  expect(await screen.findByText('出错了：设备不支持，请手动联系业务员')).toBeTruthy();
  await settled();
  expect(newPurchases()).toEqual([]);

  // A refused order must not count as sent: the same page can place it as soon as the platform
  // accepts it.
  platform.switches.failing = {};
  pressButton('提交订单');
  await arriveAt('Cashier');
});

test('an address out of reach has to be changed first, also by whom a link has led past the home', async () => {
  await appStorage.set(STORAGE_OPERATOR_INFO, '');
  await confirm();
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  fireEvent.press(await screen.findByRole('button', { name: /幸福路 18 号/ }));
  await arriveAt('SelectAddress');
  // The address page has to know the current choice and the operator for whose area it judges the
  // addresses.
  expect(currentRoute()?.params).toMatchObject({ selectedId: 3001, operatorId: 1001 });
  // Chooses 3003 in the shared order data, past the address list, to bring an address out of reach
  // to the confirmation.
  choosePreOrder({ selectedAddressId: 3003 });
  act(() => NavigationService.pop());
  await screen.findByText(/^收货地址不在当前区域的配送范围之内，请切换地址/);
  press('切换地址');
  await arriveAt('SelectAddress');
});

test.each([
  ['another address that can have them', 110101, '切换地址', 'SelectAddress'],
  ['the way back', 110105, '返回', 'About'],
])(
  'goods that are sold out where they go name the place, and lead to %s',
  async (_, otherRegion, way, page) => {
    // Each row of the table moves the second address: 110101 leaves a place that can still have
    // the goods, with 110105 none is left.
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 1001 }));
    // The area for which the product page has said "有货".
    const area = { provinceId: 110000, city: '北京市', region: '西城区' };
    await appStorage.set(ADDRESS_STORAGE_KEY, JSON.stringify(area));
    // Starts the platform without goods, so that the other address can be moved before the real
    // ones are handed over.
    await confirm({ orderLineList: [] });
    const other = platform.state.addresses.find(({ id }) => id === 3002);
    Object.assign(other ?? {}, { regionId: otherRegion });
    handOver({ orderLineList: [{ skuId: 200012, quantity: 1 }] });
    await screen.findByText(/已售罄.* 收货地址：北京.*朝阳区.*幸福路 18 号/);
    // The change of address is offered exactly when another address would help.
    expect(screen.queryByText('切换地址') === null).toBe(way === '返回');
    press(way);
    await arriveAt(page);
  },
);

/** Runs `happen` just before the platform gets the next call of a path. */
function before(path: string, happen: () => void) {
  // Kept before it is replaced, since the new function passes every request on to it.
  const { handle } = platform;
  platform.handle = (request) => {
    if (request.url.includes(path)) {
      // Restored first, so that `happen` runs once and later calls of the path go through
      // unchanged.
      platform.handle = handle;
      happen();
    }
    // The very request that triggered the change already meets the changed state.
    return handle(request);
  };
}
/**
 * Returns the stored line itself, so assigning to it changes the cart; undefined once the line is
 * gone.
 */
const lineInCart = (id: number) => platform.state.cart.find((line) => line.id === id);

test.each([
  ['were raised', () => Object.assign(lineInCart(2000101) ?? {}, { quantity: 16 }), /2 → 16箱/],
  [
    'are gone',
    () => {
      // An emptied cart may mean that another phone has ordered the goods, so the message says so.
      platform.state.cart = [];
    },
    '1种商品已不在购物车中，可能已经下单',
  ],
])(
  'goods of the cart that %s on another phone are not ordered unread',
  async (_, change, words) => {
    await confirm({ cartLineIds: [2000101] });
    await screen.findByRole('button', { name: '提交订单' });
    await settled();
    // Comes after the page has settled: only a fresh look at the cart on submitting can notice it.
    change();
    pressButton('提交订单');
    expect(await screen.findByText(words)).toBeTruthy();
    expect(newPurchases()).toEqual([]);
    // Here the page below the confirmation is `About`, as no cart was opened on the way.
    press('返回购物车');
    await arriveAt('About');
  },
);

test.each(['hang', 500] as const)(
  'where the cart can’t be looked at (%s), its buyer decides whether the order is placed',
  async (trouble) => {
    await confirm({ cartLineIds: [2000101] });
    await screen.findByRole('button', { name: '提交订单' });
    await settled();
    // Covers both a call that never returns and one that fails; neither may block the order for
    // good or let it pass unasked.
    platform.switches.failing['cart/query/render'] = trouble;
    // Both answers are tried on one page: declining places nothing and leaves the button usable
    // for the second round.
    for (const [answer, placed] of [
      ['取消', 0],
      ['仍要提交', 1],
    ] as const) {
      pressButton('提交订单');
      await screen.findByText(/暂时无法核对购物车/);
      // Holds in both rounds, as the question has to come before anything is sent.
      expect(newPurchases()).toEqual([]);
      press(answer);
      await waitFor(() => expect(newPurchases()).toHaveLength(placed));
      await settled();
    }
  },
);

test('an order that is refused is not asked about once more, where the cart can’t be looked at', async () => {
  await confirm({ cartLineIds: [2000101] });
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  const data = { purchaseStatus: { content: '该商品限购', operation: '0' } };
  platform.switches.failing['create-order'] = { text: JSON.stringify({ success: true, data }) };
  // The cart can't be checked and the order is refused as well. After “仍要提交” the refusal is the
  // last word; the question about the cart must not return.
  platform.switches.failing['cart/query/render'] = 500;
  pressButton('提交订单');
  fireEvent.press(await screen.findByText('仍要提交'));
  expect(await screen.findByText(/^该商品限购/)).toBeTruthy();
  expect(screen.queryByText(/暂时无法核对购物车/)).toBeNull();
});

test.each([
  ['ends', 200003, { endsIn: 0 }],
  ['begins', 200004, { startsIn: -1 }],
])(
  'a price cut that %s meanwhile is read before the order, which keeps what was chosen',
  async (_, skuId, times) => {
    // The price changes once while the page reads the order again, and once just as the order
    // itself arrives.
    for (const path of ['render-order', 'create-order']) {
      // Each round starts a new platform, so the deal moved in the first is back in place for the
      // second.
      await confirm({ orderLineList: [{ skuId, quantity: 1 }] });
      await screen.findByRole('button', { name: '提交订单' });
      await settled();
      fireEvent.changeText(screen.getByPlaceholderText('请详细说明您的需求'), '放在后门');
      // Set after the page has settled, so it waits for the first such call that the tap causes.
      before(path, () => moveDeal(platform.state, skuId === 200003 ? 9031 : 9032, times));
      pressButton('提交订单');
      expect(await screen.findByText(/需付款：¥\S+ → ¥/)).toBeTruthy();
      expect(newPurchases()).toEqual([]);
      press('我知道了');
      await settled();
      // The new price has been read by now, so the second tap places the order.
      pressButton('提交订单');
      await arriveAt('Cashier');
      expect(ordersOf(platform.state, newest())[0]?.note).toBe('放在后门');
    }
  },
);

test('an address that another phone has changed is read before anything goes there', async () => {
  await confirm();
  await screen.findByRole('button', { name: '提交订单' });
  await settled();
  // Keeps the stored object itself, so the change below reaches the platform and the later
  // deletion can find it by identity.
  const [address] = platform.state.addresses.filter(({ id }) => id === 3001);
  if (address) address.detail = '建国路 5 号';
  pressButton('提交订单');
  expect(await screen.findByText(/^收货地址：.*建国路 5 号$/)).toBeTruthy();
  press('我知道了');
  // Nor does another address silently replace a deleted one.
  platform.state.addresses = platform.state.addresses.filter((each) => each !== address);
  // Covers and uncovers the confirmation, which makes it read its order again without a new
  // hand-over.
  act(() => NavigationService.push('About'));
  act(() => NavigationService.pop());
  expect(await screen.findByText(/^收货地址：/)).toBeTruthy();
  press('我知道了');
  await settled();
  // Once the replacement has been acknowledged, the order goes through without a further question.
  pressButton('提交订单');
  await arriveAt('Cashier');
  expect(newPurchases()).toHaveLength(1);
});

/** Opens the confirmation, lets the login run out, and taps a button there. */
async function orderWithoutLogin(
  userId: number,
  goods?: Partial<RedirectParams>,
  tapped = '提交订单',
) {
  // The shop acts for itself in one seed and through its salesman in the other.
  await confirm(goods, userId === SHOP ? 'certified shop' : 'salesman');
  // The remembered shop has to be stored while the platform still knows the visitor; the login
  // afterwards is compared with it.
  await rememberShop(userId);
  await screen.findByText('共2pcs，需付款：¥45.6');
  await settled();
  // Only now does the tap below meet a platform that refuses the visitor.
  endLogin();
  press(tapped);
  await arriveAt('Login');
}
async function rememberShop(userId: number) {
  const shop = platform.state.relations.find(
    (each) => each.userId === userId && each.sellerId === 1001,
  );
  // Stops the test here instead of storing details of a missing relation, which would fail far
  // from its cause.
  if (!shop) throw new Error('no shop');
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(operatorInfoOf(userId, shop)));
}
function endLogin() {
  // Only the platform forgets the login; the app learns of it through its next call.
  platform.state.visitor = undefined;
  platform.state.sessions.clear();
}

test.each([
  ['a buyer', SHOP, '13800000001', {}, '提交订单'],
  ['a buyer who looks at its goods', SHOP, '13800000001', {}, '共1种'],
  ['a salesman', 20006, '13800000006', { buyerId: SHOP, authId: 30004 }, '提交订单'],
])(
  '%s whose login has run out goes on with his order',
  async (_, userId, mobile, customer, tapped) => {
    await orderWithoutLogin(userId, { cartLineIds: [2000101], ...customer }, tapped);
    // A cart that can't be read for want of a login must not be taken for one that has changed.
    expect(screen.queryByText('购物车有变化')).toBeNull();
    await fillInLogin(platform, mobile);
    await arriveAt('PreOrder');
    await screen.findByText('共2pcs，需付款：¥45.6');
    await settled();
    pressButton('提交订单');
    await waitFor(() => expect(newPurchases()).toHaveLength(1));
    // The order belongs to the shop in each case, also when the salesman logs in again.
    expect(ordersOf(platform.state, newest())).toMatchObject([{ buyerId: SHOP }]);
  },
);

test.each([
  ['after somebody else', '13800000011', 'MainForBusiness', {}],
  ['to another of his shops', '13800000001', 'Cart', { userRegionRelationId: 1 }],
])('who logs in %s finds nothing of the order', async (_, mobile, page, formerShop) => {
  await orderWithoutLogin(SHOP);
  // In the second row another relation id makes the remembered shop differ from the one logged
  // into; in the first the mobile number alone brings somebody else.
  const former = { ...(await readOperatorInfo()), ...formerShop };
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(former));
  await fillInLogin(platform, mobile);
  await arriveAt(page);
  // Left in the store, the order would be open to whoever logs in next.
  expect(store.get('preOrderCommonData')).toBeUndefined();
});

test('an order that has arrived is not offered again after a login', async () => {
  await confirm();
  await rememberShop(SHOP);
  await screen.findByText('共2pcs，需付款：¥45.6');
  await settled();
  // The order is stored although its answer is lost, so the login that follows must lead to the
  // list of orders and not back to the confirmation.
  loseAnswer('create-order');
  pressButton('提交订单');
  await screen.findByText(/暂时不知道订单是否提交成功/);
  endLogin();
  press('重新提交');
  await arriveAt('Login');
  await fillInLogin(platform, '13800000001');
  await arriveAt('Orders');
  expect(newPurchases()).toHaveLength(1);
});

test('a deal that ends after the cart was left takes its goods along, and the buyer is told', async () => {
  const chosen = {
    skuId: 200023,
    quantity: 1,
    marketingActivityId: 9004,
    marketingActivityType: 3,
  };
  // The first goods meet the condition of the deal; the second are its reward and can't be bought
  // without it.
  const orderLineList = [{ skuId: 200016, quantity: 5 }, chosen];
  await confirm({ orderLineList });
  await settled();
  // Shows that the notice at the end comes from the ended deal and not from the goods themselves.
  expect(screen.queryByText(/不会随本单购买/)).toBeNull();
  act(() => NavigationService.pop());
  // Ends the deal while no confirmation is open; the same goods are then handed over again.
  moveDeal(platform.state, 9004, { endsIn: 0 });
  handOver({ orderLineList });
  await screen.findByText('未达到优惠条件，换购商品不会随本单购买');
});

test('what the platform refuses to work out closes the page, once', async () => {
  platform = await startPlatform('new shop');
  await confirm({}, 'new shop');
  await arriveAt('About');
  // `getByText` fails on two matches, so this also proves that the message appears once.
  expect(screen.getByText('您尚未通过认证，认证之后才可以购买商品')).toBeTruthy();
});

test('what the platform doesn’t know of an order reads as none, and its goods go back as they came', async () => {
  await confirm();
  await settled();
  // Null where lists and counts are expected: the page has to show 0pcs and ¥0 instead of
  // breaking.
  const orderList = [{ activityOrderList: null }];
  const data = { purchaseStatus: { canBuy: true }, totalSkuNum: null, orderList };
  platform.switches.failing['render-order'] = { text: JSON.stringify({ success: true, data }) };
  let sent: unknown;
  const { handle } = platform;
  platform.handle = async (request) => {
    // A body can be read only once, so a copy is read and the platform gets the original.
    if (request.url.includes('create-order')) sent = await request.clone().json();
    return handle(request);
  };
  handOver({ orderLineList: [{ skuId: 100204, quantity: 2 }] });
  expect(await screen.findByText('共0pcs，需付款：¥0')).toBeTruthy();
  pressButton('提交订单');
  // The null has to come back as null, not as the empty value that the page shows for it.
  await waitFor(() => expect(sent).toMatchObject({ orderList }));
});

test('without goods the page gives way to the cart', async () => {
  await startPlatform('certified shop');
  // Without goods in the store `from` isn't enough for an ordering. No cart lies below, so the
  // page is replaced by one and vanishes from the stack.
  store.set('preOrderCommonData', undefined);
  await openScreen('PreOrder', { from: 'cart' });
  await arriveAt('Cart');
  expect(stack()).toEqual(['MainForBusiness', 'Cart']);
});

test('deposit and rest of a presale are its price, and each is paid as it was read', async () => {
  await confirm({ orderLineList: [{ skuId: 200005, quantity: 2 }] });
  // The price of ¥200 is split into a deposit of ¥60 and this rest of ¥140.
  expect(await screen.findByText('商品尾款¥140')).toBeTruthy();
  press('13800000001');
  await arriveAt('ChangeMobile');
  // 13 characters with the blanks. They have to go before the text is cut to 11, or the last two
  // digits would be lost.
  type('请输入手机号', '139 1111 0002');
  pressButton('确定');
  expect(await screen.findByText('13911110002')).toBeTruthy();
  await settled();
  pressButton('支付定金');
  await arriveAt('Cashier');
  const id = newest();
  expect(newPurchases().at(-1)?.mobile).toBe('13911110002');
  expect(dueFor(platform.state, id)?.amount).toBe(6000);
  // Pays on the platform directly instead of through the cashier, so that the rest can be paid
  // next.
  pay(platform.state, id, { channel: 'wechatpay-app' });

  act(() => openBalancePayment(id));
  fireEvent.press(await screen.findByRole('button', { name: /区域优惠券/ }));
  // After this tap the rest stands at its full ¥140, and the platform has to ask for the same
  // 14000.
  fireEvent.press(await screen.findByRole('checkbox', { name: '朝阳区满减券' }));
  pressButton('确定');
  expect(await screen.findByText('¥140')).toBeTruthy();
  await settled();
  pressButton('支付尾款');
  await arriveAt('Cashier');
  expect(dueFor(platform.state, id)?.amount).toBe(14000);
});
