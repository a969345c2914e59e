/*
 * Follows goods through the supplier's screens: creating, editing, releasing to operators,
 * stopping and resuming, and finding them in the list. Each test gets a fresh platform, shapes its
 * state or its answers, and acts through the buttons a user would press. Most of the proof lies in
 * the recorded requests, since the screen alone wouldn't show which ids, versions or filters were
 * sent. Failures are switched on and off between presses to see that success is reported only when
 * it happened.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { answerRelease } from '../../../server/rules/suppliers/supply';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { shownTexts } from '../../../tests/support/shownTexts';
import {
  answerWith,
  arriveAt,
  listenTo,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

const open = (itemId: number) => openScreen('SupplierGoodsDetail', { itemId });
const button = (name: string | RegExp) => screen.findByRole('button', { name });
/**
 * Joins the rendered tree into its texts, for checks on order and on counters that one element
 * query can't make.
 */
const shown = () => shownTexts(screen.toJSON());

test('goods that an operator took off his shelves are released to him again, and to nobody else', async () => {
  const { state, switches } = platform;
  // Operator 1004 turns the goods down, which leaves him among those who have them, yet with the
  // state 下架 that is awaited below.
  answerRelease(state, { itemId: 201901, operatorId: 1004, isPassed: false });
  await open(201901);
  fireEvent.press(await button(/^已发布 /));
  await screen.findByText('商品状态    下架');
  // He has them already, but not on his shelves: what never arrived is not done.
  const path = 'batch-publish-items';
  // Nothing is ticked yet, so this press merely asks for a region.
  pressButton('发布');
  await screen.findByText('请选择区域');
  const all = screen.getByRole('checkbox', { name: '全选' });
  fireEvent.press(all);
  expect(screen.getByRole('checkbox', { name: '京禾商贸朝阳运营中心' })).toBeChecked();
  // The request is cut off with 1004 ticked. Since he already counted as having the goods, finding
  // him in that list would prove nothing, and no success may be claimed.
  switches.failing[path] = 'unreachable';
  pressButton('发布');
  await screen.findByText(/网络似乎有点慢/);
  expect(screen.queryByText('发布成功')).toBeNull();
  switches.failing = {};
  // Listening starts after the failed attempt, so sent holds the repeated one alone. The ticks
  // have outlived the failure: nothing is selected again before the press.
  const sent = listenTo(platform, path);
  pressButton('发布');
  await screen.findByText('发布成功');
  // The number 1004 of the state goes out as the string '1004', and no second operator goes with
  // it.
  expect(sent).toEqual([{ itemId: 201901, itemIdSet: [201901], operatorIdSet: ['1004'] }]);
  fireEvent.press(await button(/^已发布 /));
  await seeVanish('商品状态    下架');
  // Once he has the goods again nobody is left to release to, so the box that ticks everyone is
  // disabled.
  expect(screen.getByRole('checkbox', { name: '全选' })).toBeDisabled();
});

test('a release that has come to one of two operators is not done', async () => {
  const [first, second] = [1004, 1101].map((operatorId) => ({
    ...{ operatorId, operatorName: `${operatorId}`, cooperationMode: 1, logisticsMode: 1 },
  }));
  answerWith(platform, 'operatorPublishList', { unPushOperators: [first, second] });
  await open(201915);
  fireEvent.press(await button('未发布 2'));
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  // The list is changed after both were ticked and before the press: 1004 has moved on to auditing
  // while 1101 still waits. With the request itself unreachable, this half result must not pass
  // for success.
  const now = { unPushOperators: [second], auditingOperators: [first] };
  answerWith(platform, 'operatorPublishList', now);
  platform.switches.failing['batch-publish-items'] = 'unreachable';
  pressButton('发布');
  await screen.findByText(/网络似乎有点慢/);
  expect(screen.queryByText('发布成功')).toBeNull();
});

test('ticks go with their tab and their search; stopped goods are released to new operators alone', async () => {
  const { state } = platform;
  const goods = state.goods.get(201901);
  // Puts a stopped copy of the goods in place of the stored one, before the page loads them.
  if (goods) state.goods.set(201901, { ...goods, status: -2 });
  answerRelease(state, { itemId: 201901, operatorId: 1004, isPassed: false });
  await open(201901);
  fireEvent.press(await button('未发布 3'));
  // The label is read from the first box rather than written out, because the test needs some
  // operator of the unreleased tab and not a particular one.
  const name: string = screen.getAllByRole('checkbox')[0]?.props.accessibilityLabel;
  // Looked up afresh at each use, as the tab and the search render the list again.
  const box = () => screen.getByRole('checkbox', { name });
  fireEvent.press(box());
  fireEvent.press(screen.getByText(/^已发布\(/));
  await screen.findByText('京禾商贸朝阳运营中心');
  // The published tab offers no release for stopped goods, although 1004 turned them down.
  expect(screen.queryByRole('button', { name: '发布' })).toBeNull();
  fireEvent.press(screen.getByText('未发布(3)'));
  expect(box()).not.toBeChecked();
  fireEvent.press(box());
  // The spaces around the name must not spoil the search: the box is still found, but its tick is
  // gone.
  fireEvent.changeText(screen.getByPlaceholderText('请输入区域名称'), ` ${name} `);
  expect(box()).not.toBeChecked();
  expect(screen.getByRole('button', { name: '发布' })).toBeTruthy();
});

test('who has still to accept goods is told to need a stock only where the supplier keeps it', async () => {
  // Both operators share these values and differ below in logisticsMode alone, so that field must
  // decide who is told to set a stock.
  const operator = { cooperationMode: 2, areaItemStatus: -1 };
  const auditingOperators = [
    { ...operator, operatorId: 1101, operatorName: '自己发货', logisticsMode: 2 },
    { ...operator, operatorId: 1103, operatorName: '运营商发货', logisticsMode: 1 },
  ];
  answerWith(platform, 'operatorPublishList', { auditingOperators });
  await open(201915);
  fireEvent.press(await button('待处理 2'));
  await screen.findByText('自己发货');
  expect(screen.getAllByText(/请设置库存/)).toHaveLength(1);
  // The class [^发] keeps the match from running on into 运营商发货, which proves that the hint stands
  // in the row of 自己发货 and not merely somewhere on the page.
  expect(shown()).toMatch(/自己发货[^发]*请设置库存.*运营商发货/);
  expect(screen.queryByRole('button', { name: '发布' })).toBeNull();
});

test('another main picture goes out as such, with the others behind it', async () => {
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
  const checked = listenTo(platform, '/check-again-update');
  const edited = listenTo(platform, '/api/item/all');
  // Reads the number of pictures from the counter, such as 3 from 3/9. Without a counter it gives
  // NaN, and the wait for the next count then fails.
  const count = () => Number(/(\d)\/9/.exec(shown())?.[1]);
  const before = count();
  for (const more of [1, 2]) {
    // The camera's picture has to be lined up before the press that asks for it, and the counter
    // is awaited so that the second upload starts after the first is in.
    standIns.next('picture', 'camera');
    await act(async () => pressButton('添加图片'));
    await screen.findByText(`${before + more}/9`);
  }
  // Removing the first picture makes the next one the main picture. Starting from 1, two uploads
  // and one removal leave 2: imageList holds both, main picture first, and images holds the other
  // one.
  pressButton('删除第 1 张图片');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  press('确定');
  await waitFor(() => expect(edited).toHaveLength(1));
  const [{ mainImage, imageList } = {}] = checked as { mainImage: string; imageList: string[] }[];
  expect(imageList).toHaveLength(before + 1);
  expect(imageList?.[0]).toBe(mainImage);
  expect(edited[0]).toMatchObject({
    itemParam: { mainImage },
    itemDetailParam: { images: imageList?.slice(1).map((url) => ({ url })) },
  });
});

test('stopped goods are sold again, as the version that they are by now', async () => {
  const goods = platform.state.goods.get(201901);
  // Version 7 is set by hand so that the number sent can be told from a default.
  if (goods) platform.state.goods.set(201901, { ...goods, status: -2, version: 7 });
  const resumed = listenTo(platform, '/resume-selling');
  const stopped = listenTo(platform, '/stop-selling');
  await open(201901);
  fireEvent.press(await button('恢复销售'));
  await screen.findByText('确定恢复该商品销售？');
  press('确定');
  // This button appears once the goods are on sale again, so waiting for it lets the page take
  // over the new version before the next press.
  fireEvent.press(await button('停止销售'));
  await screen.findByText('确定停止该商品销售？');
  press('确定');
  await button('恢复销售');
  // Resuming sends 7 and stopping sends 8: the second request must carry the version that the
  // first one produced.
  expect([resumed, stopped]).toEqual([
    [{ itemId: 201901, version: 7 }],
    [{ itemId: 201901, version: 8 }],
  ]);
});

test.each([
  ['全部状态', '正常', { status: '-1' }],
  ['全部类目', '水饮', { categoryId: '1001' }],
])('where %s is %s and nothing is found, there are other goods', async (menu, option, query) => {
  const sent = listenTo(platform, '/searchItemStatistics');
  // The platform finds nothing from the outset, so the same empty list is first read as a shop
  // without goods and, after filtering, as a search without hits.
  answerWith(platform, 'searchItemStatistics', { data: [], total: 0 });
  await openScreen('TabSupplierGoods');
  await screen.findByText(/请添加商品/);
  pressButton(menu);
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  // The category menu needs a confirmation, whereas a state takes effect as soon as it is pressed.
  if (menu === '全部类目') pressButton('确定');
  await screen.findByText('暂无数据');
  expect(screen.queryByText(/请添加商品/)).toBeNull();
  expect(sent.at(-1)).toMatchObject(query);
});

test('goods of another supplier are but looked at', async () => {
  // Shop 20019 is not the shop 20005 of the supplier who is logged in, and this alone makes the
  // goods foreign to him.
  const skuInfos = [{ id: 1, shopId: 20019 }];
  answerWith(platform, 'itemDetail', {
    id: 201901,
    name: '脆饼',
    status: -1,
    version: 1,
    skuInfos,
  });
  await open(201901);
  fireEvent.press(await button(/^未发布 3/));
  await screen.findByText('未发布(3)');
  // The release list can be opened and read, but whatever would change the goods is absent, tick
  // boxes included.
  for (const name of ['发布', '停止销售', '编辑商品'])
    expect(screen.queryByRole('button', { name })).toBeNull();
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('goods are looked at as the shops of one operator see them', async () => {
  await open(201901);
  fireEvent.press(await screen.findByText('上架概况'));
  // The second preview belongs to operator 1101, whose id must reach the detail page.
  fireEvent.press((await screen.findAllByText('商品详情预览'))[1] as never);
  await arriveAt('ItemDetail');
  expect(currentRoute()?.params).toMatchObject({ operatorId: 1101, isFromVendor: true });
});

test('new goods need a category of the third level, and lead back to where they were wanted', async () => {
  const sourcePage = 'SupplierAreaManagerCover';
  await openScreen('SupplierCategorySelection', { sourcePage });
  // Each round picks one level and is stopped for want of the next, so the pairs have to stay in
  // this order.
  for (const [name, missing] of [
    ['水饮', '请选择二级类目'],
    ['果汁', '请选择三级类目'],
  ] as const) {
    fireEvent.press(await screen.findByRole('radio', { name }));
    pressButton('下一步');
    await screen.findByText(missing);
  }
  fireEvent.press(await screen.findByRole('radio', { name: '果汁类' }));
  pressButton('下一步');
  await arriveAt('SupplierGoodsCreatePage');
  // Ids alone are compared; toMatchObject lets the categories carry more fields.
  const categoryIds = {
    levelOne: { id: 1001 },
    levelTwo: { id: 10104 },
    levelThree: { id: 1010401 },
  };
  expect(currentRoute()?.params).toMatchObject({ sourcePage, categoryIds });
});

test('goods are listed as he filters and sorts them, each filter beside the others', async () => {
  const sent = listenTo(platform, '/searchItemStatistics');
  await openScreen('TabSupplierGoods');
  await screen.findByText(/杂粮脆饼/);
  const choose = async (menu: string, option: string) => {
    pressButton(menu);
    fireEvent.press(await screen.findByRole('radio', { name: option }));
  };
  // The sort menu is labelled with its current choice, so this list is a chain: each entry opens
  // the menu from which the next is picked. At 0 the menu GMV从高到低 is pressed and GMV从低到高 chosen.
  const orders = ['GMV从高到低', 'GMV从低到高', '订单量从高到低'];
  orders.push('销售件数从高到低', '销售件数从低到高', '订单量从低到高');
  for (const [at, order] of orders.slice(1).entries()) await choose(orders[at] ?? '', order);
  await choose('全部状态', '停止销售');
  await choose('全部类目', '水饮');
  pressButton('确定');
  fireEvent(screen.getByPlaceholderText('请输入商品名称'), 'submitEditing', {
    nativeEvent: { text: ' 果汁 ' },
  });
  // The first request, made before anything was chosen, is the base for the last one: later
  // filters may add to it or replace sortField, but nothing else may differ.
  const [usual] = sent;
  await waitFor(() =>
    expect(sent.at(-1)).toEqual({
      ...{ ...usual, sortField: '4', status: '-2', name: '果汁' },
      categoryId: expect.stringMatching(/^\d+$/),
    }),
  );
  expect(usual).toEqual({ pageNo: '1', pageSize: '10', sortField: '1' });
  // The first six requests are the initial one and the five changes of order, in the sequence of
  // the chain above.
  const inTurn = sent.slice(0, 6).map(({ sortField }) => sortField);
  expect(inTurn).toEqual(['1', '2', '3', '5', '6', '4']);
});

test('new goods are shown in their list, a second one of their name too, and to no other supplier', async () => {
  const name = '绿源 山楂果肉饮料 350ml';
  // Stands in for the creation page by writing the entry it would leave; at tells two goods of one
  // name apart.
  const create = (at: number) => act(() => store.set('createdGoods', { name, at }));
  await openScreen('TabSupplierMarketing');
  create(1);
  act(() => NavigationService.navigate('MainForSupplier', { screen: 'TabSupplierGoods' }));
  await screen.findByText(name);
  expect(screen.queryByText(/杂粮脆饼/)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: '清除' }));
  await screen.findByText(/杂粮脆饼/);
  // The name was cleared just before, so a second entry with an equal name has to bring the search
  // back.
  create(2);
  await seeVanish(/杂粮脆饼/);
  expect(screen.getByDisplayValue(name)).toBeTruthy();
  // Ending the session drops the entry, and with it the search, so the full list returns.
  act(store.forgetSession);
  await screen.findByText(/杂粮脆饼/);
});
