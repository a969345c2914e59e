/*
 * Does a salesman's work on the app's screens and checks on the platform's state that it concerns
 * the owner's second shop alone. Before each test a platform is started, and the second shop gets
 * its own channel and address. A test can then put lines into the carts directly, drives the
 * screens by their texts and roles, and reads the state back. Where carts could be mixed up, the
 * lines of the other carts are taken at the start and compared at the end.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, loseAnswer, pressButton, type } from '../../../tests/support/steps';

/**
 * The owner has several shops. The second one has its own cart, address and customer channel, and so its own
 * prices. Nothing that a salesman does for it may use those of the first.
 */
const OWNER = 22001;
/**
 * Both shops belong to the same owner, so his id alone cannot tell their carts and papers apart;
 * only the authId does.
 */
const [FIRST, SECOND] = [220011, 220012];
const NAME = '福满便利店（东门店）';
const WATER = '山泉谷 天然饮用水 550ml';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('salesman');
  const papers = platform.state.certifications.find(({ id }) => id === SECOND);
  // The channel is what the second shop's prices depend on, and the address is what order() looks
  // for on the checkout page. Both have to be set before a screen loads them.
  Object.assign(papers ?? {}, { channelId: 105, channelName: '餐饮店', address: '东门大街 5 号' });
  await appStorage.set(LOCATION_CONSENT, '1');
});

/**
 * Filters the platform's state at each call, so it can be polled inside waitFor.
 */
const cartOf = (authId: number) => platform.state.cart.filter((line) => line.authId === authId);
/**
 * Writes a ticked line straight into the platform's cart, past the app. The app is not told of it,
 * so the line has to be there before the page that should show it is opened.
 */
const put = (authId: number, skuId: number, quantity: number) =>
  platform.state.cart.push({
    ...{ id: authId + skuId, userId: OWNER, authId, operatorId: 1001, skuId },
    ...{ quantity, isTicked: true },
  });
/** The lines of all other carts, which have to stay as they were. */
const others = () => platform.state.cart.filter((line) => line.authId !== SECOND);
const settled = () => waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());

/** Finds the second shop as a salesman does, to order for it or for another purpose. */
async function chooseShop(purpose = {}, page = 'ValetGoodsSource') {
  // The purpose is spread last and adds to the ordering flag. With isQueryHistoryOrder the tap
  // leads to OrderTrace, so the caller then has to pass that page as well.
  await openScreen('ShopSearchPage', { isValetOrder: true, ...purpose });
  const field = await screen.findByPlaceholderText('请输入门店名称');
  // The text is only the beginning of the shop's name, so other shops may be found too; the full
  // name then picks the second one.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '福满' } });
  fireEvent.press(await screen.findByRole('link', { name: NAME }));
  await arriveAt(page);
}

/** Opens the shop's cart, which has one kind of goods. */
async function openCart() {
  // The number counts kinds and not pieces: 3 pieces of one SKU still give 1. The button has no
  // number until the sum has loaded, so finding this text also waits for the load.
  fireEvent.press(await screen.findByText('去购物车(1)'));
  await arriveAt('Cart');
}

/** Sends the order on the page, and returns it as the platform has it. */
async function order() {
  await arriveAt('PreOrder');
  await screen.findByText(/东门大街 5 号/);
  await settled();
  // Counted right before the press, so that the check for exactly one more would also notice an
  // order that is sent twice.
  const before = platform.state.orders.length;
  pressButton('提交订单');
  await screen.findByText('订单生成成功');
  expect(platform.state.orders).toHaveLength(before + 1);
  return platform.state.orders.at(-1);
}

/** Searches goods to order for the chosen shop. */
async function search(name: string) {
  fireEvent.press(await screen.findByLabelText('搜索商品'));
  await arriveAt('ShopGoodsList');
  const field = await screen.findByPlaceholderText('请输入商品名称');
  // Until the result has loaded, the list shows all goods. The found ones get new cards.
  const card = () => screen.queryByRole('link', { name });
  // The old card is remembered as an object, because the new one has the same name. Both a missing
  // card and the old one mean that the result is not there yet. If there was no old card, the
  // first to appear will do.
  const old = card();
  fireEvent(field, 'submitEditing', { nativeEvent: { text: name } });
  await waitFor(() => expect([null, old]).not.toContain(card()));
  return screen.getByRole('link', { name });
}
/** The sheet's button has the same name as the one on the page below. */
async function pressInSheet(name: string) {
  // The text with the bar code shows that the sheet is open. Only then is the last button of this
  // name the one in the sheet.
  await screen.findByText(/^条形码/);
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1) as never);
}

test('goods that are bought at once for a second shop cost what it pays, and go to its door', async () => {
  await chooseShop();
  const card = await search(WATER);
  // The price shown as 21.7 here and on the page of the goods is the 2170 in the line of the
  // finished order.
  expect(screen.getByText(/^¥21.7/)).toBeTruthy();
  fireEvent.press(card);
  await arriveAt('ItemDetail');
  expect(await screen.findByText(/^¥21.7/)).toBeTruthy();
  fireEvent.press(await screen.findByRole('button', { name: '立即购买' }));
  await pressInSheet('立即购买');
  await arriveAt('PreOrder');
  // Going back from here opens the cart of the second shop.
  const { customer } = store.get('preOrderCommonData')?.redirectParams ?? {};
  expect(customer).toMatchObject({ buyerId: OWNER, authId: SECOND });
  expect(await order()).toMatchObject({
    buyerId: OWNER,
    authId: SECOND,
    valetId: 20006,
    lines: [{ skuId: 100101, price: 2170 }],
  });
});

const JUICE = '绿源 果味汽水';
// Each row has a name, the SKU that must arrive, the sum that the cart must show, and the steps
// that add the goods. The sums rest on the second shop's prices: 2 × 21.7 is 43.4, and 6 × 11.4 is
// 68.4.
test.each([
  [
    'a list, where they have one SKU',
    100101,
    '¥43.4',
    async () => {
      await search(WATER);
      pressButton(`${WATER}加入购物车`);
    },
  ],
  [
    'a list, where one is chosen',
    2000011,
    '¥68.4',
    async () => {
      await search(JUICE);
      pressButton(`${JUICE}加入购物车`);
      await screen.findByText(/^条形码/);
      expect(screen.getByText(/^¥11.4/)).toBeTruthy();
      await pressInSheet('加入购物车');
    },
  ],
  [
    'a list to restock from',
    2000011,
    '¥68.4',
    async () => {
      fireEvent.press(await screen.findByText('水饮'));
      fireEvent.press(await screen.findByText('汽水'));
      fireEvent.press(await screen.findByRole('button', { name: `加入购物车 ${JUICE}` }));
      await screen.findByText(/^条形码/);
      expect(screen.getByText(/^¥11.4/)).toBeTruthy();
      await pressInSheet('加入购物车');
    },
  ],
  [
    'their page',
    2000011,
    '¥68.4',
    async () => {
      fireEvent.press(await search(JUICE));
      fireEvent.press(await screen.findByRole('button', { name: '加入购物车' }));
      await pressInSheet('加入购物车');
      await screen.findByRole('button', { name: '购物车，6件' });
    },
  ],
] as const)(
  'goods from %s go into the cart of the second shop alone',
  async (_, skuId, sum, add) => {
    // The first shop has a line as well, so that a change to its cart, and not only an added line,
    // would show in the comparison.
    put(FIRST, 100102, 4);
    const before = others();
    await chooseShop();
    await add();
    // The arrays must have the same length to match, so this also says that nothing else is in the
    // second shop's cart.
    await waitFor(() => expect(cartOf(SECOND)).toMatchObject([{ skuId, userId: OWNER }]));
    expect(others()).toEqual(before);
    fireEvent.press(await screen.findByRole('button', { name: /^购物车/ }));
    await arriveAt('Cart');
    expect(await screen.findByText(sum)).toBeTruthy();
  },
);

test('after a lost answer the pieces in the cart of the second shop are told', async () => {
  // The first shop has 6 pieces of the same goods, so a message that mixed up the carts would not
  // say 2.
  put(FIRST, 100101, 6);
  await chooseShop();
  await search(WATER);
  // Set only after the search and right before the press, so that the answer to this one addition
  // is the one that gets lost.
  loseAnswer('/cart/add');
  pressButton(`${WATER}加入购物车`);
  expect(await screen.findByText(`网络不稳定，请核对购物车：现有2箱${WATER}`)).toBeTruthy();
});

test('exchange goods for a second shop are chosen in its cart, and ordered with its goods', async () => {
  put(FIRST, 200014, 1);
  put(SECOND, 200014, 3);
  const before = others();
  await chooseShop();
  await openCart();
  // The goods are chosen, removed, and chosen again.
  for (const way of ['去换购', '重新选择', '去换购']) {
    // The label tells the state of the cart: one for nothing chosen, the other for choosing again.
    // In the second round the press on the checkbox takes the goods out, which brings the first
    // label back for the third.
    fireEvent.press(await screen.findByText(way));
    await arriveAt('PromotionActivityWithSku');
    fireEvent.press(await screen.findByRole('checkbox', { name: /葱油饼/ }));
    pressButton('确定');
    await arriveAt('Cart');
  }
  expect(await screen.findByText('重新选择')).toBeTruthy();
  expect(others()).toEqual(before);
  pressButton('去结算(1)');
  expect(await order()).toMatchObject({
    authId: SECOND,
    lines: [{ skuId: 200014 }, { skuId: 200023, exchangeOf: 9004 }],
  });
});

test('what its checkout offers at a low price goes into the cart of the second shop', async () => {
  put(SECOND, 200014, 3);
  const before = others();
  await chooseShop();
  await openCart();
  fireEvent.press(await screen.findByRole('button', { name: '去结算(1)' }));
  fireEvent.press(await screen.findByRole('button', { name: '立即下单' }));
  await screen.findByText('本次下单可参与低价换购');
  fireEvent.press(screen.getAllByRole('checkbox')[0] as never);
  pressButton('添加购物车');
  // The empty object matches any line. What counts is that there are two lines and that the second
  // belongs to the exchange.
  await waitFor(() => expect(cartOf(SECOND)).toMatchObject([{}, { exchangeOf: 9004 }]));
  expect(others()).toEqual(before);
});

test('gifts that a second shop has earned are chosen in its cart', async () => {
  put(SECOND, 200017, 4);
  // The filter in cartOf returns the platform's own line objects, so this change reaches its
  // state.
  Object.assign(cartOf(SECOND)[0] ?? {}, { promotionId: 9002 });
  const before = others();
  await chooseShop();
  await openCart();
  fireEvent.press(await screen.findByText('领取赠品'));
  await arriveAt('ChooseGift');
  fireEvent.press(screen.getAllByRole('checkbox')[0] as never);
  pressButton('确定');
  await arriveAt('Cart');
  expect(await screen.findByText('更换赠品')).toBeTruthy();
  expect(cartOf(SECOND)).toMatchObject([{}, { giftOf: 9002 }]);
  expect(others()).toEqual(before);
});

test('old orders that are looked for by shop are those of that shop', async () => {
  await chooseShop({ isQueryHistoryOrder: true }, 'OrderTrace');
  // This fails when no link is found, so the loop below cannot pass on an empty list.
  const links = await screen.findAllByRole('link', { name: /的订单\d+$/ });
  for (const { props } of links) expect(props.accessibilityLabel).toContain(NAME);
});

test('papers of a second shop are corrected, and those of the first stay', async () => {
  const paperOf = (authId: number) => platform.state.certifications.find(({ id }) => id === authId);
  // A copy is needed: a reference to the live papers would still equal itself after a change.
  const first = structuredClone(paperOf(FIRST));
  await openScreen('CustomAuth');
  fireEvent.press(await screen.findByRole('tab', { name: '已通过' }));
  fireEvent.press(await screen.findByRole('button', { name: `编辑 ${NAME}` }));
  await arriveAt('SalesmanUserAuth');
  expect(await screen.findByDisplayValue('东门大街 5 号')).toBeTruthy();
  type('请输入法人代表', '赵东门');
  pressButton('保存');
  await arriveAt('CustomAuth');
  expect(paperOf(SECOND)).toMatchObject({ contact: '赵东门', channelId: 105, shopName: NAME });
  expect(paperOf(FIRST)).toEqual(first);
});

test('goods are to be had where the second shop is', async () => {
  const papers = platform.state.certifications.find(({ id }) => id === SECOND);
  // The shop is moved to another district, and the page of the goods, opened without the shop
  // search, has to judge by that place.
  Object.assign(papers?.location ?? {}, { regionId: 110101, region: '东城区' });
  await openScreen('ItemDetail', {
    itemId: 200013,
    operatorId: 1001,
    ...{ buyerId: OWNER, authId: SECOND },
  });
  expect(await screen.findByText('该商品在当前区域没有销售')).toBeTruthy();
  expect(screen.getByText('北京 北京市 东城区')).toBeTruthy();
  // These goods are only sold out in the area of the first shop.
  put(SECOND, 200012, 2);
  act(() => NavigationService.push('Cart', { buyerId: OWNER, authId: SECOND }));
  expect(await screen.findByText('去结算(1)')).toBeTruthy();
});

test('lists to restock from are those of the second shop, and so are the ways from its cart', async () => {
  put(FIRST, 100102, 4);
  const before = others();
  await chooseShop();
  fireEvent.press(await screen.findByText('我的清单'));
  // The goods that this shop has ordered.
  expect(await screen.findByText('麦小匠 红烧牛肉面 桶装 110g')).toBeTruthy();
  fireEvent.press(screen.getByText('水饮'));
  // The goods on this page have the full-width yen sign and the cart bar the narrow one, so the
  // price of the goods cannot be taken for the sum.
  expect(await screen.findByText(/^￥21.7/)).toBeTruthy();
  pressButton(`加入购物车 ${WATER}`);
  // Two pieces at 21.7 each.
  expect(await screen.findByText('¥43.4')).toBeTruthy();
  await openCart();

  fireEvent.press(await screen.findByText('去逛逛'));
  await arriveAt('ShopGoodsList');
  const [more] = await screen.findAllByRole('button', { name: /加入购物车$/ });
  fireEvent.press(more as never);
  // The two pieces from the restocking list and two more make 4, and 4 × 21.7 is the 86.8 that the
  // bar shows after the return.
  await waitFor(() => expect(cartOf(SECOND)).toMatchObject([{ skuId: 100101, quantity: 4 }]));
  act(() => NavigationService.pop());
  pressButton('继续选货');
  await arriveAt('ValetGoodsSource');
  expect(await screen.findByText('¥86.8')).toBeTruthy();
  expect(others()).toEqual(before);
});

// Each function goes to a page and returns a pattern for the name of a link there. The shared part
// presses the first such link and checks that the new route still carries the second shop.
test.each([
  [
    'a group that its goods are in',
    async () => {
      fireEvent.press(await search(JUICE));
      await arriveAt('ItemDetail');
      return /^冰柜满格组/;
    },
  ],
  [
    'goods of its cart',
    async () => {
      put(SECOND, 100204, 4);
      // Unlike in openCart, the number is not asked for: the line was added after the shop's page
      // had opened, so the bar may still show the count from before.
      fireEvent.press(screen.getByText(/^去购物车/));
      await arriveAt('Cart');
      return /^小菌团/;
    },
  ],
  [
    'exchange goods of its cart',
    async () => {
      put(SECOND, 200014, 3);
      put(SECOND, 200023, 1);
      // The line that was just put in is the last one, and this mark turns it into exchange goods.
      Object.assign(platform.state.cart.at(-1) ?? {}, { exchangeOf: 9004 });
      fireEvent.press(screen.getByText(/^去购物车/));
      await arriveAt('Cart');
      return /葱油饼/;
    },
  ],
])('%s can be bought for the second shop', async (_, show) => {
  await chooseShop();
  const name = await show();
  fireEvent.press((await screen.findAllByRole('link', { name }))[0] as never);
  await waitFor(() =>
    expect(currentRoute()?.params).toMatchObject({ buyerId: OWNER, authId: SECOND }),
  );
  expect(await screen.findByRole('button', { name: '立即购买' })).toBeTruthy();
});

test.each([
  [
    'on the page of goods',
    async () => {
      const shop = { buyerId: OWNER, authId: SECOND, shopName: NAME };
      await openScreen('ItemDetail', { itemId: 200013, operatorId: 1001, ...shop });
      fireEvent.press(await screen.findByText('领券'));
    },
  ],
  [
    'in its cart',
    async () => {
      put(SECOND, 100101, 4);
      await chooseShop();
      await openCart();
      fireEvent.press(await screen.findByRole('button', { name: '优惠券' }));
    },
  ],
])('coupons that a salesman takes %s are those of the shop', async (_, open) => {
  // The set holds the coupon objects themselves and is filled before a page opens, so a coupon
  // that is not in it has been added since. The new one must belong to the owner and not to the
  // salesman.
  const before = new Set(platform.state.coupons);
  await open();
  fireEvent.press((await screen.findAllByText('代客领券'))[0] as never);
  const added = () => platform.state.coupons.filter((each) => !before.has(each));
  await waitFor(() => expect(added()).toMatchObject([{ userId: OWNER }]));
});

test('the price list of a second shop has its prices', async () => {
  await openScreen('CustormList');
  const field = await screen.findByPlaceholderText('请输入门店名称');
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '东门' } });
  fireEvent.press(await screen.findByRole('link', { name: NAME }));
  await arriveAt('GoodsData');
  expect(await screen.findByText('21.7')).toBeTruthy();
});

test('a cart of the first shop that is still open becomes that of the second', async () => {
  put(FIRST, 100101, 6);
  put(SECOND, 100204, 4);
  await openScreen('Cart', { buyerId: OWNER, authId: FIRST, shopName: '总店' });
  await screen.findByText(WATER);
  act(() => openCustomerCart({ buyerId: OWNER, authId: SECOND, shopName: NAME }));
  // The second shop's goods are awaited first, since only then does the absence of the first
  // shop's goods mean that the cart has changed over.
  expect(await screen.findByText('小菌团 乳酸菌饮品 100ml')).toBeTruthy();
  expect(screen.queryByText(WATER)).toBeNull();
  // One press takes the second shop's line from 4 to 5, while the first shop's 6 pieces must stay.
  pressButton('增加');
  await waitFor(() => expect(cartOf(SECOND)).toMatchObject([{ quantity: 5 }]));
  expect(cartOf(FIRST)).toMatchObject([{ quantity: 6 }]);
});

test('goods that were listed for the first shop are listed anew for the second', async () => {
  put(SECOND, 100204, 4);
  await openScreen('ValetGoodsSource', { buyerId: OWNER, authId: FIRST, shopName: '总店' });
  fireEvent.press(await screen.findByText('水饮'));
  // The first shop is shown 22.8 here and the second 21.7 at the end, so goods kept from the first
  // listing would be noticed.
  expect(await screen.findByText(/^￥22.8/)).toBeTruthy();
  const shop = { buyerId: OWNER, authId: SECOND, shopName: NAME, customerChannelId: 105 };
  act(() => openCustomerCart(shop));
  fireEvent.press(await screen.findByRole('button', { name: '继续选货' }));
  await arriveAt('ValetGoodsSource');
  fireEvent.press(await screen.findByText('水饮'));
  expect(await screen.findByText(/^￥21.7/)).toBeTruthy();
});

test('what a second shop had ordered is bought again into its cart', async () => {
  const before = others();
  await openScreen('CustomOrderList', { buyerid: OWNER });
  const [number] = await screen.findAllByText('516001');
  // The two kinds of text come in page order, with an order's number before its button for buying
  // again, so the entry after the number is the button of the same order.
  const texts = screen.getAllByText(/^(516001|再次购买)$/);
  fireEvent.press(texts[texts.indexOf(number as never) + 1] as never);
  await arriveAt('Cart');
  expect(cartOf(SECOND)).toMatchObject([{ skuId: 100301, quantity: 5 }]);
  expect(others()).toEqual(before);
});
