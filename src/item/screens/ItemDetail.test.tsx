/*
 * Drives the product page by taps against a simulated platform. `open` starts the platform with a
 * seed, notes the address of each later fetch and opens the page; the tests then press buttons by
 * their accessible names, make calls fail or wait through `platform.switches.failing`, and check
 * the screen, the route, the store or `platform.state`. Where a call has to fail or be altered
 * from the page's first read, a test does without `open`, as that must be arranged between
 * `startPlatform` and `openScreen`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ADDRESS_STORAGE_KEY } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';

type Seed = Parameters<typeof startPlatform>[0];
type Params = Parameters<typeof openScreen<'ItemDetail'>>[1];

const DYNAMIC = '/api/item/render/dynamic';

/**
 * The recorder goes in after the platform has started and before the page opens, so the page's
 * first calls are counted too. `asked` filters the live list anew each time and compares the whole
 * path, without the query.
 */
async function open(seed: Seed, params: Omit<NonNullable<Params>, 'operatorId'>) {
  const platform = await startPlatform(seed);
  const calls: URL[] = [];
  const send = globalThis.fetch;
  globalThis.fetch = (address, init) => {
    calls.push(new URL(String(address)));
    return send(address, init);
  };
  await openScreen('ItemDetail', { operatorId: 1001, ...params });
  const asked = (path: string) => calls.filter(({ pathname }) => pathname === path);
  return { platform, asked };
}

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));
/** The buttons of the SKU sheet have the same names as those of the bar below it. */
const pressInSheet = async (name: string) => {
  // The barcode shows that the sheet has an SKU to act on. The sheet's button comes after the
  // bar's in the tree, so the last match is the one in the sheet.
  await screen.findByText(/^条形码: \d+$/);
  await waitFor(() => expect(screen.getAllByRole('button', { name }).length).toBeGreaterThan(0));
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1) as never);
};
const chooseLime = async () => {
  await press(/^规格/);
  fireEvent.press(await screen.findByRole('radio', { name: '青柠味' }));
  // Waits for the barcode of this very SKU; a press before that could still act on the one chosen
  // earlier.
  await screen.findByText('条形码: 6920220000137');
};

test('the chosen SKU goes into the cart, and the badges rise', async () => {
  const { platform } = await open('certified shop', { itemId: 200001 });
  await chooseLime();
  await pressInSheet('加入购物车');
  expect(await screen.findByText('加入购物车成功')).toBeTruthy();
  // The quantity was not touched, so 6 is what the sheet starts with. The badge counts pieces, so
  // these 6 are part of its 10.
  expect(platform.state.cart).toContainEqual(
    expect.objectContaining({ skuId: 2000013, userId: 20001, quantity: 6 }),
  );
  expect(await screen.findByRole('button', { name: '购物车，10件' })).toBeTruthy();
  expect(store.get('cartCount')).toEqual({ quantity: 10 });
});

test('while goods are on their way into the cart nobody adds them again', async () => {
  const { platform } = await open('certified shop', { itemId: 200001 });
  await press('加入购物车');
  // Set only after the sheet was asked for, so that the add call is the one held back. Emptying
  // `failing` below lets it go on, and the cover has to leave with it.
  platform.switches.failing['/api/trade/cart/add'] = 'wait';
  await pressInSheet('加入购物车');
  expect(await screen.findByLabelText('加载中')).toBeTruthy();
  platform.switches.failing = {};
  await screen.findByText('加入购物车成功');
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
});

test('who does not wait for an SKU closes the sheet, and finds no cover when he returns', async () => {
  const { platform } = await open('certified shop', { itemId: 200001 });
  await press(/^规格/);
  const lime = await screen.findByRole('radio', { name: '青柠味' });
  // Choosing an SKU reads the dynamic data again. The hold begins once the radio is on screen and
  // is not lifted in this test, so the cover's absence at the end comes from closing the sheet,
  // not from an answer.
  platform.switches.failing[DYNAMIC] = 'wait';
  fireEvent.press(lime);
  await screen.findByLabelText('加载中');
  await press('关闭');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await press(/^规格/);
  await screen.findByRole('radio', { name: '青柠味' });
  expect(screen.queryByLabelText('加载中')).toBeNull();
});

test('buying hands the SKU over to the order', async () => {
  await open('certified shop', { itemId: 200001, skuId: 2000013 });
  await press('立即购买');
  // The quantity starts at 6 and one tap adds another 6, which gives the 12 expected in the order
  // line.
  await press('增加');
  await pressInSheet('立即购买');
  await waitFor(() => expect(currentRoute()?.name).toBe('PreOrder'));
  expect(store.get('preOrderCommonData')?.redirectParams).toMatchObject({
    operatorId: 1001,
    orderSource: 'product.detail.page',
    divisionIds: '110000,110100,110105',
    orderLineList: [
      { itemId: 200001, skuId: 2000013, quantity: 12, promotionTag: null, activityId: null },
    ],
  });
});

// The counterpart of the order above, where `promotionTag` and `activityId` are null: here both
// must reach the order, or it would not know of the price cut.
test('a price cut goes along with the SKU that is bought for it', async () => {
  await open('certified shop', { itemId: 200003 });
  await press('立即购买');
  await pressInSheet('立即购买');
  await waitFor(() => expect(currentRoute()?.name).toBe('PreOrder'));
  // With nothing stored, the empty list leaves `line` undefined, so the expectation fails instead
  // of the destructuring.
  const [line] = store.get('preOrderCommonData')?.redirectParams?.orderLineList ?? [];
  expect(line).toMatchObject({ skuId: 200003, promotionTag: 'simple', activityId: 9031 });
});

test('the SKU stays: while it is read about, after a visit, and when others fail', async () => {
  const { platform, asked } = await open('certified shop', { itemId: 200001 });
  await chooseLime();
  fireEvent.press(screen.getByRole('button', { name: '关闭' }));
  await press(/^评论/);
  fireEvent.press(await screen.findByRole('tab', { name: '带图(6)' }));
  await press('返回');
  expect(await screen.findByText('已选：青柠味 / 330ml')).toBeTruthy();

  // The choices above have already caused reads, so the test counts from here: coming back must
  // ask exactly once more, and for the chosen SKU instead of the one the page opened with.
  const before = asked(DYNAMIC).length;
  act(() => NavigationService.navigate('About'));
  await waitFor(() => expect(currentRoute()?.name).toBe('About'));
  act(() => NavigationService.pop());
  await waitFor(() => expect(asked(DYNAMIC)).toHaveLength(before + 1));
  expect(asked(DYNAMIC).at(-1)?.searchParams.get('skuId')).toBe('2000013');

  // The read for the grape SKU fails, so the choice has to fall back to lime, with the radio and
  // the barcode in agreement.
  platform.switches.failing[DYNAMIC] = 500;
  await press(/^规格/);
  fireEvent.press(await screen.findByRole('radio', { name: '葡萄味' }));
  await waitFor(() => expect(screen.getByRole('radio', { name: '青柠味' })).toBeChecked());
  expect(screen.getByText('条形码: 6920220000137')).toBeTruthy();
});

test.each<[string, Seed, string]>([
  ['a guest', 'guest', 'Login'],
  ['an uncertified shop', 'new shop', 'UserAuth'],
])('%s is led to what is missing by every way in', async (_, seed, route) => {
  await open(seed, { itemId: 200001 });
  // On the first round the bar's button is the last match, on the second the sheet's. Popping the
  // route afterwards brings the product page back, which the next round needs.
  for (const way of ['bar', 'sheet']) {
    if (way === 'sheet') await press(/^规格/);
    await screen.findAllByRole('button', { name: '立即购买' });
    fireEvent.press(screen.getAllByRole('button', { name: '立即购买' }).at(-1) as never);
    await waitFor(() => expect(currentRoute()?.name).toBe(route));
    act(() => NavigationService.pop());
    await waitFor(() => expect(currentRoute()?.name).toBe('ItemDetail'));
  }
});

test('a shop under review reads no price and has no way to buy', async () => {
  await open('guest', { itemId: 200001 });
  // Seeing the button first proves that its absence below comes from the change of user and not
  // from a page that is still loading.
  expect(await screen.findByRole('button', { name: '立即购买' })).toBeTruthy();
  // Both items are set within one `act`, so the expectations run after the page has taken in the
  // two of them.
  act(() => {
    store.set('user', { id: 20001, sourceType: 'BUYER' });
    store.set('authUser', { authenticationStatus: '0' });
  });
  expect((await screen.findAllByText(/认证后可见/)).length).toBeGreaterThan(0);
  // Matches a whole text of 12 or 15, with or without the currency sign, so longer numbers that
  // contain these digits don't count.
  expect(screen.queryByText(/^¥?1[25]$/)).toBeNull();
  expect(screen.queryByRole('button', { name: '立即购买' })).toBeNull();
});

test.each([
  [100101, '立即购买'],
  [200007, '去开通'],
])('goods %i without a price do not read as free, and keep "%s"', async (itemId, button) => {
  const platform = await startPlatform('certified shop');
  const { handle } = platform;
  // Wraps the platform's handler before the page opens, so that even the first dynamic answer
  // lacks its prices. A body can be read only once, hence a new response is built from the parsed
  // parts; other answers pass through unread.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (!request.url.includes(DYNAMIC)) return answer;
    const { data, ...envelope } = await answer.json();
    const prices = { channelMinPrice: null, channelMaxPrice: null, oldCostPrice: null };
    return Response.json({ ...envelope, data: { ...data, ...prices } });
  };
  await openScreen('ItemDetail', { operatorId: 1001, itemId });
  // The button is awaited first, as a missing "¥0" would prove nothing on a page that has not
  // loaded.
  await screen.findByRole('button', { name: button });
  expect(screen.queryByText(/¥0/)).toBeNull();
});

test('a salesman fills the cart of his customer', async () => {
  const customer = { buyerId: 20001, authId: 30004, shopName: '惠民便利店' };
  const { platform } = await open('salesman', { itemId: 200001, ...customer });
  expect(await screen.findByText('惠民便利店')).toBeTruthy();
  await press('加入购物车');
  await screen.findByLabelText('数量');
  await pressInSheet('加入购物车');
  expect(await screen.findByText('加入购物车成功')).toBeTruthy();
  // The line belongs to user 20001, the `buyerId` of the link, although a salesman is logged in.
  // No SKU was chosen by hand, so it is the one the sheet opened with.
  expect(platform.state.cart).toContainEqual(
    expect.objectContaining({ skuId: 2000011, userId: 20001 }),
  );
});

test('a salesman reads what is in the cart of this shop, not in another one of its owner', async () => {
  const [first, second] = [220011, 220012];
  const { platform } = await open('salesman', { itemId: 100101, buyerId: 22001, authId: second });
  // Both lines have the same `userId` and differ in `authId`. Counting by owner would give 10 and
  // the wrong shop 6; only the shop of the link gives 4.
  for (const [authId, quantity] of [
    [first, 6],
    [second, 4],
  ])
    platform.state.cart.push({
      ...{ id: authId ?? 0, userId: 22001, authId, operatorId: 1001, skuId: 100102 },
      ...{ quantity: quantity ?? 0, isTicked: true },
    });
  // The lines went straight into the platform's state while the page was open, so the page has to
  // be left and entered again to read them.
  act(() => NavigationService.navigate('MessageCenter'));
  act(() => NavigationService.pop());
  expect(await screen.findByRole('button', { name: '购物车，4件' })).toBeTruthy();
});

test('a buyer does not order for a stranger whom a link names', async () => {
  // The link names a customer just as a salesman's does, but the seed is a buyer. The read of the
  // prices must therefore carry no `customerId`.
  const { asked } = await open('certified shop', { itemId: 200001, buyerId: 20002, authId: 30005 });
  expect(await screen.findByRole('tab', { name: '商品' })).toBeTruthy();
  await waitFor(() => expect(asked(DYNAMIC)).toHaveLength(1));
  expect(asked(DYNAMIC)[0]?.searchParams.has('customerId')).toBe(false);
});

// The first two goods exist and are explained by their status; the last id has no data at all,
// which gives the view without a status.
test.each([
  [200010, '抱歉，该商品已经暂停售卖了~'],
  [200031, '抱歉，该商品已经下架了~'],
  [999999, '抱歉，该商品已经找不到了~'],
])('goods %s that can not be had say why', async (itemId, reason) => {
  await open('certified shop', { itemId });
  expect(await screen.findByText(reason)).toBeTruthy();
});

// A failed static read replaces the whole page, recognised by its plain title, while a failed
// dynamic read gives a notice about price and stock. The same button must mend both.
test.each([
  ['/api/item/render/static/basic/200001', '商品详情'],
  [DYNAMIC, '价格和库存加载失败'],
])('when %s fails the page can be loaded again', async (path, notice) => {
  const platform = await startPlatform('certified shop');
  platform.switches.failing[path] = 500;
  await openScreen('ItemDetail', { itemId: 200001, operatorId: 1001 });
  expect(await screen.findByText(notice)).toBeTruthy();
  platform.switches.failing = {};
  await press('重新加载');
  expect(await screen.findByRole('button', { name: '立即购买' })).toBeTruthy();
});

test('goods of a link that came before the operator was known are not said to be gone', async () => {
  const platform = await startPlatform('guest');
  // With no operator in the link and the location failing, the page can't ask for the goods. It
  // must offer to reload, which here reads the position again, instead of calling them gone.
  platform.switches.failing.locationv2 = 500;
  await openScreen('ItemDetail', { itemId: 100101 });
  await screen.findByRole('button', { name: '重新加载' });
  platform.switches.failing = {};
  await press('重新加载');
  expect(await screen.findByRole('button', { name: '立即购买' })).toBeTruthy();
});

test('goods that are not sold in an area keep the way to choose another one', async () => {
  const area = { province: '北京', city: '北京市', region: '东城区' };
  const ids = { provinceId: 110000, cityId: 110100, regionId: 110101 };
  // The address has to be stored before the page opens, which then takes its area from it. It is
  // removed at the end, so that later tests don't start there.
  await appStorage.set(ADDRESS_STORAGE_KEY, JSON.stringify({ ...area, ...ids }));
  await open('certified shop', { itemId: 200013 });
  expect(await screen.findByText('该商品在当前区域没有销售')).toBeTruthy();
  expect(screen.getByText('北京 北京市 东城区')).toBeTruthy();
  await appStorage.remove(ADDRESS_STORAGE_KEY);
});

test('a link to a SKU that is gone shows the goods with another one', async () => {
  // SKU 100101 is not one of these goods, so the page falls back to one that is.
  await open('certified shop', { itemId: 200001, skuId: 100101 });
  expect(await screen.findByText('已选：白桃味 / 330ml')).toBeTruthy();
});

test('quick taps on the star make one mark, and it stays where it can not be taken away', async () => {
  const { platform, asked } = await open('certified shop', { itemId: 200002 });
  const star = await screen.findByRole('button', { name: '收藏' });
  // Both taps come before any answer is awaited, so the second meets a mark that is still on its
  // way and must not send another call.
  fireEvent.press(star);
  fireEvent.press(star);
  expect(await screen.findByRole('button', { name: '已收藏' })).toBeTruthy();
  await screen.findByText('收藏成功');
  expect(asked('/api/item/favorites/item')).toHaveLength(1);
  expect(platform.state.favourites[0]).toMatchObject({ userId: 20001, itemId: 200002 });

  // Taking the mark away fails, so the star must still read as marked. `star` stays usable
  // throughout, as it is the same element under a changing name.
  platform.switches.failing['/api/item/favorites/'] = 500;
  fireEvent.press(star);
  await screen.findByText('请求遇到了小拥堵，请稍等片刻');
  expect(await screen.findByRole('button', { name: '已收藏' })).toBeTruthy();

  platform.switches.failing = {};
  fireEvent.press(star);
  await screen.findByText('取消收藏');
  const marks = platform.state.favourites.filter(({ itemId }) => itemId === 200002);
  // Looks only at this user and these goods, since the state may hold other marks.
  expect(marks.filter(({ userId }) => userId === 20001)).toEqual([]);
});
