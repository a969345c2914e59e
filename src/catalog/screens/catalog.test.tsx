/*
 * Drives the search results, the word page, the restocking list and the scanner as whole screens.
 * Each test starts a platform from a named seed, opens a screen, acts on it, and reads the outcome
 * from the rendered tree, the current route, the request log or the platform's state. Failures,
 * permissions and cart contents are arranged after `startPlatform` and before the screen opens,
 * because the first requests already depend on them. Data arrives later, so tests wait for a known
 * piece of goods or text before they tap.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { themes } from '@/components/theme';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { press } from '../../../tests/support/steps';

describe('the search', () => {
  const SEARCH = '/api/item/mall/search';
  // Hides the imported `press` within this block. It looks the button up at once and throws when
  // none or several have that name, so the screen must have settled before it is used.
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  /** The names of the goods shown, in their order. */
  const names = () =>
    screen.getAllByRole('link').flatMap(({ props }) => props.accessibilityLabel ?? []);
  // Waits for one piece of goods. Tests await it after opening a search, so that later taps and
  // checks of absence meet loaded results and not a blank page.
  const find = async (name: string) => screen.findByRole('link', { name });

  test('goods are sorted and filtered; what is reset in the drawer is gone', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { keyword: '牛奶' });
    await find('晨牧 纯牛奶 250ml');

    // The first tap sorts upwards and the second turns the order round. That the 190ml milk is the
    // cheapest shows further down, where a top price of 50 leaves it alone in the list.
    press('价格');
    await waitFor(() => expect(names()[0]).toBe('晨牧 儿童成长牛奶 190ml'));
    press('价格');
    await waitFor(() => expect(names()[0]).toBe('巧可里 丝滑牛奶巧克力 80g'));

    // Compares the flattened text colour with the theme's primary colour. It is read before and
    // after filtering, since only the change proves that the button marks an active filter.
    const isRed = (name: string) =>
      StyleSheet.flatten(screen.getByText(name).props.style).color === themes.$primaryColor;
    expect(isRed('筛选')).toBe(false);
    press('筛选');
    fireEvent.changeText(await screen.findByLabelText('最高价'), '50');
    // The letter must not reach the filter: after '50' and then '50a' the list is cut at 50, and
    // the reopened drawer still shows '50'.
    fireEvent.changeText(screen.getByLabelText('最高价'), '50a');
    press('确定');
    await waitFor(() => expect(names()).toEqual(['晨牧 儿童成长牛奶 190ml']));
    expect(isRed('筛选')).toBe(true);

    press('筛选');
    expect((await screen.findByLabelText('最高价')).props.value).toBe('50');
    // The reset is confirmed before the list is checked. More than one name then shows that the
    // price limit is gone from the results as well as from the drawer.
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
    await waitFor(() => expect(names().every((name) => /麦小匠|小麦房/.test(name))).toBe(true));
    // `every` also holds for an empty list, so the count is needed to prove that goods of the
    // chosen brands are there.
    expect(names()).toHaveLength(2);
  });

  test('a search is narrowed by a taste, and by what is in stock', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { keyword: '牛奶' });
    await find('晨牧 纯牛奶 250ml');
    press('口味');
    fireEvent.press(await screen.findByText('草莓味'));
    press('确定');
    await waitFor(() => expect(names()).toEqual(['麦小匠 威化饼干 100g']));

    // Pushes a second search over the first, which starts without the taste chosen before. The
    // water is awaited first, so that its later disappearance can only come from the stock filter.
    act(() => NavigationService.push('Search', { keyword: '天然' }));
    await find('山泉谷 天然矿泉水 1.5L');
    press('仅看有货');
    await waitFor(() => expect(names()).not.toContain('山泉谷 天然矿泉水 1.5L'));
    // The missing water alone would not show that goods in stock stay, so at least one name has to
    // be left.
    expect(names()).not.toEqual([]);
  });

  test('one thing at a time lies over the goods, until something else is asked for', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { keyword: '牛奶' });
    await find('晨牧 纯牛奶 250ml');
    press('综合');
    await screen.findByText('新品优先');
    press('品牌');
    // Read without waiting: the sort list has to be gone as soon as the brands are opened. The
    // same holds below for the brands when the stock filter is tapped.
    expect(screen.queryByText('新品优先')).toBeNull();
    expect(screen.getByRole('checkbox', { name: '麦小匠' })).toBeTruthy();
    press('仅看有货');
    expect(screen.queryByRole('checkbox', { name: '麦小匠' })).toBeNull();
  });

  test('a brand of the link stands, whatever is tapped', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { makeupType: 'makeup', brandIds: '510' });
    await waitFor(() => expect(names()[0]).toMatch(/^麦小匠/));
    press('品牌');
    fireEvent.press(screen.getByRole('checkbox', { name: '晨牧' }));
    press('重置');
    // The reset must not touch the brand the route came with. `brandIds: '510'` stands for 麦小匠
    // here, which stays checked and still leads the list after the drawer is confirmed.
    expect(screen.getByRole('checkbox', { name: '麦小匠', checked: true })).toBeTruthy();
    press('确定');
    await waitFor(() => expect(names()[0]).toMatch(/^麦小匠/));
  });

  test('what could not be loaded says so, and is asked for again', async () => {
    const platform = await startPlatform('certified shop');
    // Set before the screen opens, so that its first search is answered with status 500. The
    // switch is cleared before the reload is tapped, otherwise the second try would fail too.
    platform.switches.failing[SEARCH] = 500;
    await openScreen('Search', { keyword: '牛奶' });
    const reload = await screen.findByText('重新加载');
    // A failed request must not be told as a search without results.
    expect(screen.queryByText(/搜索不到/)).toBeNull();
    platform.switches.failing = {};
    fireEvent.press(reload);
    await find('晨牧 纯牛奶 250ml');
  });

  test('guests see no cart buttons', async () => {
    await startPlatform('guest');
    await openScreen('Search', { keyword: '牛奶' });
    await find('晨牧 纯牛奶 250ml');
    // The dot in the pattern demands a character before the words, as in the label '晨牧 纯牛奶
    // 250ml加入购物车'. Waiting for the goods first matters, because the buttons would also be missing
    // from a page that is still loading.
    expect(screen.queryByRole('button', { name: /.加入购物车$/ })).toBeNull();
  });

  test('what goes with goods opens behind those that were added, once nobody looks', async () => {
    const { log } = await startPlatform('certified shop');
    // Waits until some logged path contains the given part; the query or the rest of the path does
    // not matter.
    const isLogged = (part: string) =>
      waitFor(() => expect(log.some(({ path }) => path.includes(part))).toBe(true));
    await openScreen('Search', { keyword: '牛奶' });
    await find('晨牧 纯牛奶 250ml');
    press('晨牧 纯牛奶 250ml加入购物车');
    await isLogged('/api/trade/cart/add');
    await isLogged('/recommend/purchase');
    // Both requests have been sent by now, yet the matching goods stay out of sight as long as the
    // results are on top.
    expect(screen.queryByText('精选搭配')).toBeNull();
    act(() => NavigationService.push('SearchPop'));
    // The pushed page covers the results, which stay mounted beneath it. Queries have to include
    // hidden elements to see the row that opened there.
    await screen.findByText('精选搭配', { includeHiddenElements: true });
  });

  test('a vendor tells what an order has to reach; words search among his goods', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { isSearchWithVendor: true, vendorIds: 20005, vendorName: '绿源' });
    expect(await screen.findByText('详细信息: 起售金额80元')).toBeTruthy();
    const field = screen.getByRole('searchbox');
    fireEvent.changeText(field, '核桃');
    // The submit event carries its own text, so it is given the same word as the change before it.
    // Clearing the field afterwards must bring back more than the one match.
    fireEvent(field, 'submitEditing', { nativeEvent: { text: '核桃' } });
    await waitFor(() => expect(names()).toEqual(['绿源 核桃乳 240ml']));
    press('清除');
    await waitFor(() => expect(names().length).toBeGreaterThan(1));
  });

  test('the header leads back to the words', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { keyword: '牛奶' });
    fireEvent.press(await screen.findByRole('search', { name: '搜索 牛奶' }));
    await waitFor(() => expect(currentRoute()?.name).toBe('SearchPop'));
    expect(currentRoute()?.params).toMatchObject({ keyword: '牛奶' });
  });

  test.each([
    [200017, null],
    [200014, '还差164元，即可享受每满减优惠'],
  ])(
    'the bar of a search from the cart tells what a reduction lacks, no gift: %s',
    async (skuId, hint) => {
      const { state } = await startPlatform('full cart');
      // Leaves one line with one piece in the cart, so the hint depends on that `skuId` alone:
      // 200014 lacks 164元, while 200017 must give no hint.
      state.cart = state.cart.filter((line) => line.skuId === skuId);
      for (const line of state.cart) line.quantity = 1;
      await openScreen('Search', { keyword: '牛奶', searchType: 'cartSearch' });
      // Waits for a total that starts with a digit from 1 to 9. Without this the row that expects
      // no hint could pass before the cart has been loaded.
      await screen.findByText(/^总价：¥[1-9]/);
      // A missing element becomes null, so one comparison serves both rows of the table.
      expect(screen.queryByText(/每满减/)?.props.children ?? null).toBe(hint);
    },
  );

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
    // `getAllByRole` throws when there is no button, so the condition below only satisfies the
    // type checker and cannot skip the tap unnoticed.
    const [add] = screen.getAllByRole('button', { name: /加入购物车$/ });
    if (add) fireEvent.press(add);
    await waitFor(() => expect(screen.queryByText('还差100元可换购，去凑单')).toBeNull());
    // The price of the first goods is left open: the bar may name a smaller gap, or already invite
    // to choose the exchange goods when the 100元 are reached.
    expect(screen.getByText(/^还差\d+(\.\d+)?元可换购|^去选择换购商品$/)).toBeTruthy();
  });

  test('the total of the cart follows each add', async () => {
    await startPlatform('certified shop');
    await openScreen('Search', { keyword: '纯牛奶 250ml', searchType: 'cartSearch' });
    await find('晨牧 纯牛奶 250ml');
    // The total before the add has to be shown first. The tap then raises it by 110.4, from 161.6
    // to 272, without the screen being opened again.
    await screen.findByText('¥161.6');
    press('晨牧 纯牛奶 250ml加入购物车');
    expect(await screen.findByText('¥272')).toBeTruthy();
  });
});

describe('the words to search for', () => {
  const SUGGEST = '/api/item/mall/suggest';

  test('a word typed fast is asked for once, and then searched', async () => {
    const { log } = await startPlatform('certified shop');
    await openScreen('SearchPop');
    const field = await screen.findByRole('searchbox');
    for (const text of ['纯', '纯牛', '纯牛奶 ']) fireEvent.changeText(field, text);
    fireEvent.press(await screen.findByText('晨牧 纯牛奶 250ml'));
    expect(log.filter(({ path }) => path === SUGGEST)).toHaveLength(1);
    await waitFor(() => expect(currentRoute()?.name).toBe('Search'));
    expect(currentRoute()?.params).toMatchObject({ keyword: '晨牧 纯牛奶 250ml' });
    expect(await appStorage.get('searchHistory')).toBe('["晨牧 纯牛奶 250ml"]');
  });

  test('an empty field searches what stands in it', async () => {
    await startPlatform('certified shop');
    await openScreen('SearchPop', { brandIds: '510' });
    await screen.findByText('热门搜索');
    fireEvent.press(screen.getByText('搜索'));
    await waitFor(() => expect(currentRoute()?.name).toBe('Search'));
    expect(currentRoute()?.params).toMatchObject({ keyword: '牛奶', brandIds: '510' });
    // The default word enters the history like a typed one, although the field was left empty.
    expect(await appStorage.get('searchHistory')).toBe('["牛奶"]');
  });

  test('the last words can be cleared, after a question', async () => {
    await startPlatform('certified shop');
    // The history is kept as a JSON array of strings, and is stored before the page opens so that
    // there is something to clear.
    await appStorage.set('searchHistory', '["酱油"]');
    await openScreen('SearchPop');
    await screen.findByText('酱油');
    fireEvent.press(screen.getByRole('button', { name: '清除搜索记录' }));
    expect(await screen.findByText('是否删除记录？')).toBeTruthy();
    fireEvent.press(screen.getByText('确定'));
    expect(await screen.findByText('清除成功')).toBeTruthy();
    expect(screen.queryByText('酱油')).toBeNull();
  });
});

describe('the list to restock from', () => {
  // Counts the calls whose path ends with the given text, so a prefix before it does not matter.
  const asked = (path: string, log: { path: string }[]) =>
    log.filter((call) => call.path.endsWith(path)).length;

  test('a shop restocks from what it has bought, and the badge follows', async () => {
    const { state } = await startPlatform('certified shop');
    await openScreen('GoodsSource', { frontCategoryId: 'MY_LIST', buySelect: true });
    const name = '山泉谷 天然饮用水 550ml';
    // Reads the live cart at each call and adds up only the lines of user 20001, as lines of
    // others must not change the result.
    const pieces = () =>
      state.cart.reduce((sum, line) => sum + (line.userId === 20001 ? line.quantity : 0), 0);
    const before = pieces();
    fireEvent.press(await screen.findByRole('button', { name: `加入购物车 ${name}` }));
    // One tap adds two pieces of this water, not one. The same sum is then looked for on the
    // screen as the badge.
    await waitFor(() => expect(pieces()).toBe(before + 2));
    await screen.findByText(String(before + 2));
    expect(screen.getByRole('button', { name: '最近购买' })).toBeSelected();
  });

  test('a category shows its own goods in the chosen order, of a brand until another order is chosen', async () => {
    await startPlatform('certified shop');
    await openScreen('GoodsSource');
    fireEvent.press(await screen.findByText('乳品'));
    fireEvent.press(await screen.findByText('乳饮料'));
    // Takes only links whose label is a word followed by a space, as in '小菌团 乳酸菌饮品 100ml'.
    // `queryAllByRole` gives an empty list instead of throwing while nothing is shown.
    const goods = () =>
      screen.queryAllByRole('link', { name: /^\S+ / }).map(({ props }) => props.accessibilityLabel);
    const chooseBrand = async () => {
      fireEvent.press(await screen.findByRole('button', { name: '品牌' }));
      fireEvent.press(await screen.findByText('小菌团'));
      fireEvent.press(screen.getByText('确定'));
    };
    const [milk, yoghurt] = ['小菌团 乳酸菌饮品 100ml', '小菌团 果粒酸奶饮品 260g'];
    await chooseBrand();
    await waitFor(() => expect(goods()).toEqual([milk, yoghurt]));
    fireEvent.press(screen.getByText('综合'));
    fireEvent.press(await screen.findByText('综合排序'));
    fireEvent.press(screen.getByRole('button', { name: '品牌' }));
    // Choosing 综合排序 leaves the brand checked. Only the change to the price order below drops it,
    // which shows in more than two goods being listed.
    expect(await screen.findByRole('checkbox', { name: '小菌团' })).toBeChecked();
    fireEvent.press(screen.getByText('确定'));
    fireEvent.press(screen.getByText('价格'));
    await waitFor(() => expect(goods().length).toBeGreaterThan(2));
    await chooseBrand();
    // The brand is back but the price order has stayed, so the same two goods now stand the other
    // way round.
    await waitFor(() => expect(goods()).toEqual([yoghurt, milk]));
  });

  test('categories open beside the lists, also when these can not be had; the next show asks again', async () => {
    const { switches, log } = await startPlatform('certified shop');
    // The key is only a part of a path here. The lists fail with it, while the categories still
    // have to appear.
    switches.failing = { findByKeys: 500 };
    await openScreen('GoodsSource');
    await screen.findByText('水饮');
    expect(screen.queryByText('为你推荐')).toBeNull();

    switches.failing = {};
    press('首页');
    // Waits for a request of the home page, so that the tab has really been left before going
    // back. Returning is what makes the lists load again.
    await waitFor(() => expect(asked('design/page/list', log)).toBeGreaterThan(0));
    press('分类');
    await screen.findByText('为你推荐');
  });
});

describe('the scanner', () => {
  const openTyping = async () =>
    fireEvent.press(await screen.findByRole('button', { name: '手动输入条码' }));

  // Two spaces count as nothing typed and bring the prompt to enter a code; fifty digits are
  // refused as a wrong code. In both cases the scanner stays open.
  test.each([
    ['  ', '请输入商品条码'],
    ['1'.repeat(50), '你输入的商品条码不正确'],
  ])('"%s" is no bar code', async (text, hint) => {
    await startPlatform('certified shop');
    await openScreen('ScanPage');
    await openTyping();
    fireEvent.changeText(screen.getByLabelText('请输入商品条码'), text);
    fireEvent.press(screen.getByText('查询'));
    expect(await screen.findByText(hint)).toBeTruthy();
    expect(currentRoute()?.name).toBe('ScanPage');
  });

  // The same code leads elsewhere depending on who is signed in. ' 690 ' is trimmed to '690', and
  // `toEqual` shows that a shop's search does not take over the `buyerId` of the scanner, while a
  // salesman's list gets it twice.
  test.each([
    ['certified shop', 'Search', { barcode: '690' }],
    ['salesman', 'ShopGoodsList', { barcode: '690', buyerId: 20001, customerId: 20001 }],
  ] as const)('for a %s a code leads to %s', async (seed, name, params) => {
    await startPlatform(seed);
    await openScreen('ScanPage', { buyerId: 20001 });
    await openTyping();
    fireEvent.changeText(screen.getByLabelText('请输入商品条码'), ' 690 ');
    fireEvent.press(screen.getByText('查询'));
    await waitFor(() => expect(currentRoute()?.name).toBe(name));
    expect(currentRoute()?.params).toEqual(params);
  });

  test('a refused camera is told, with the way that is left, and not asked for again', async () => {
    await startPlatform('certified shop');
    // Has to be set before the screen opens, because the scanner asks for the camera on its own.
    standIns.always('permission.CAMERA', 'denied');
    const setNeverAskAgain = jest.fn();
    await openScreen('ScanPage', { setNeverAskAgain });
    expect(await screen.findByText('没有相机权限，可点右上角图标输入条码')).toBeTruthy();
    expect(setNeverAskAgain).toHaveBeenCalledWith(true);
    await openScreen('ScanPage', { neverAskAgain: true, setNeverAskAgain });
    expect(await screen.findByText(/中开启相机权限/)).toBeTruthy();
    // Still one call after the second opening: with `neverAskAgain` the page goes straight to the
    // hint about enabling the camera and does not report a refusal again.
    expect(setNeverAskAgain).toHaveBeenCalledTimes(1);
  });
});
