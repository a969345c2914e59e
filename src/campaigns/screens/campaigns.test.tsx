/*
 * Checks the campaign screens by what they show and what they send, on a platform that is started
 * before each test. Some tests open a picker with the parameters that a form would pass, and read
 * the choice from a mocked callback. Others first change the platform: its visitor, its empty or
 * failing answers, or its `handle`. `copy` opens the form with a campaign that the platform
 * already holds.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { getCurrent, getCurrentMonthLast } from '@/components/wheel/dates';
import { deviceEvents } from '@/kernel/events';
import { formatStringTime } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { request, UPLOAD_PATH } from '@/kernel/request';
import type { Platform } from '../../../server/platform';
import { answerRelease } from '../../../server/rules/suppliers/supply';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  listenTo,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import type { ActivityGoods } from '../api';
import { ACTIVITY_DROPPED, CREATE_ACTIVITY_SUCCEED } from '../lib/events';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * Looks the campaign up by name in the state of the platform. An unknown name gives the id 0 and
 * no error here, so a misspelt one shows only in what the page does next.
 */
function copy(name: string) {
  const found = platform.state.campaigns.find(({ body }) => body.name === name);
  const activityInfo = { id: found?.id ?? 0, operatorId: found?.operatorId ?? 0, shopId: 20005 };
  return openScreen('CreateActivity', { activityInfo, isCopyActivity: true });
}

test.each([
  ['坚果满减', 201907],
  // One of its gifts.
  ['茯苓糕满赠', 201902],
])('a copy of %s tells what its operator no longer sells', async (name, itemId) => {
  await copy(name);
  await screen.findByText(/个商品，共\d个规格/);
  expect(screen.queryByText(/已下架/)).toBeNull();

  // Operator 1004 stops selling the item between the two copies. The first had to open without the
  // notice, which proves that the second gets it for this reason.
  answerRelease(platform.state, { itemId, operatorId: 1004, isPassed: false });
  await copy(name);
  expect(await screen.findByText('部分商品已下架，未能复制')).toBeTruthy();
});

test('where the platform answers nothing, a copy has no goods, and its supplier no operator', async () => {
  // Both answers are empty, not failing: the page still has to open, tell of the missing goods and
  // let the areas be chosen.
  platform.switches.empty = ['areaOperatorList', '/api/promotion/item'];
  await copy('坚果满减');
  await screen.findByText('部分商品已下架，未能复制');
  press('参与活动区域');
  expect(await screen.findByRole('button', { name: '一键覆盖' })).toBeTruthy();
});

test('an activity that is over is held again from today on', async () => {
  await copy('双十二满减');
  // The picker proposes `getCurrent` to `getCurrentMonthLast` in place of the dates that are over,
  // and 确定 takes that unchanged.
  press('活动时间');
  pressButton('确定');
  expect(await screen.findByText(`${getCurrent()}至${getCurrentMonthLast()}`)).toBeTruthy();
  press('提交');
  await screen.findByText('活动创建成功');
  await arriveAt('MainForBusiness');
  const [again] = platform.state.campaigns;
  // No area is chosen in this test, so operator 1001 comes along from the campaign that was
  // copied.
  expect(again).toMatchObject({ status: 1, operatorId: 1001 });
  expect(again?.body).toMatchObject({
    ...{ name: '双十二满减', toolId: '20101' },
    startAt: formatStringTime(getCurrent()),
    expiredAt: formatStringTime(getCurrentMonthLast()),
  });
});

test('an activity is ended at its operator, also where the answer is lost; who is refused reads why', async () => {
  const sent = listenTo(platform, '/activity/tree/');
  const tree = '/api/promotion/activity/tree/92023';
  await openScreen('ActivityDetail', { item: { id: 92023, operatorId: 1004, shopId: 20005 } });
  // Asks for the end and confirms it. Both texts are awaited, as the question appears only after
  // the first press.
  const end = async () => {
    fireEvent.press(await screen.findByText('使失效'));
    fireEvent.press(await screen.findByText('确定'));
  };
  // First try: the platform refuses. Its own message has to be shown, and the activity stays 进行中.
  platform.switches.failing[tree] = { text: '{"success":false,"message":"活动正在结算"}' };
  await end();
  await screen.findByText('活动正在结算');
  expect(screen.getByText('进行中')).toBeTruthy();
  platform.switches.failing = {};
  // Second try: each PUT throws as `fetch` does without a network, so the platform never gets it,
  // while other requests still reach the kept `handle`. That one is put back before the third try.
  const { handle } = platform;
  platform.handle = async (request) => {
    if (request.method === 'PUT') throw new TypeError('Network request failed');
    return handle(request);
  };
  await end();
  await screen.findByText(/网络似乎有点慢/);
  expect(screen.getByText('进行中')).toBeTruthy();
  platform.handle = handle;
  // Third try: the answer alone is lost. The page has to show 已失效 nevertheless, without a notice
  // about the network.
  loseAnswer(tree);
  await end();
  await screen.findByText('已失效');
  expect(screen.queryByText(/网络/)).toBeNull();
  expect(sent).toContainEqual({ status: '-1', operatorId: '1004' });
});

test.each([
  [20005, 'CreateActivity', { applyType: 'EMIT_FREE_GIFT', toolId: '20102' }],
  // He has to prove first what he is.
  [20019, 'AuthenticationInformation', {}],
])('a new activity of %i begins on %s', async (supplier, route, params) => {
  platform.state.visitor = supplier;
  await openScreen('TabSupplierMarketing');
  pressButton('新建活动');
  await screen.findByText('门店订单满额或满数量可送赠品');
  // The second of these buttons belongs to the gift activity, as the parameters expected in the
  // first row confirm.
  fireEvent.press(screen.getAllByText('立即创建')[1] as never);
  await arriveAt(route);
  // An empty object matches any parameters, so for the second supplier the route alone is checked.
  expect(NavigationService.getCurrentNav()?.params ?? {}).toMatchObject(params);
});

test('activities are filtered by name, kind and state together, and by nothing once there is a new one', async () => {
  const sent = listenTo(platform, '/treeInfoPage');
  await openScreen('TabSupplierMarketing');
  await screen.findByText('茯苓糕满赠');
  const choose = async (menu: string, option: string) => {
    pressButton(menu);
    fireEvent.press(await screen.findByRole('radio', { name: option }));
  };
  await choose('全部类型', '满减活动');
  await choose('全部状态', '进行中');
  const field = screen.getByPlaceholderText('请输入活动名称');
  fireEvent.changeText(field, ' 坚果 ');
  // Submitted with blanks around it, the name is expected in the query as 坚果.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: ' 坚果 ' } });
  const all = { pageNo: '1', pageSize: '10', group: '0' };
  const filters = { name: '坚果', toolId: '20101', flowingStatus: '2' };
  // All three filters have to stand in one request, so each choice must keep those made before it.
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...all, ...filters }));
  expect(sent[0]).toEqual(all);
  // A reload repeats the same query and can't be told from the last one by its content, so the
  // requests are counted.
  const asked = sent.length;
  act(() => deviceEvents.emit(ACTIVITY_DROPPED));
  await waitFor(() => expect(sent).toHaveLength(asked + 1));
  // The event is emitted by the test itself and changes state outside any press, hence `act`.
  // Afterwards both the query and the text field have to be clear.
  act(() => deviceEvents.emit(CREATE_ACTIVITY_SUCCEED, true));
  await waitFor(() => expect(sent.at(-1)).toEqual(all));
  expect(field.props.value).toBe('');
});

test.each([
  ['全部类型', '满减活动', false],
  ['全部类型', '一键铺店', true],
  ['全部状态', '进行中', true],
  ['全部状态', '已结束', false],
])('the sample is no other kind of activity, and runs: %s %s %s', async (menu, option, isThere) => {
  // The sample is shown to one account alone, so the visitor has to be set before the screen opens
  // and reads who he is.
  platform.state.visitor = 20020;
  await openScreen('TabSupplierMarketing');
  await screen.findByText('一键铺店得奖励');
  pressButton(menu);
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  // The menu button bears the option once it is chosen. Waiting for that and for the end of
  // loading matters most where the sample must be absent, as a check made too early could still
  // meet the old list.
  await screen.findByRole('button', { name: option });
  await seeVanish('加载中');
  expect(Boolean(screen.queryByText('一键铺店得奖励'))).toBe(isThere);
});

test('a count is a number, however it is typed', async () => {
  const other = { skuId: 201901, name: '绿源 沙棘汁饮料 300ml', price: 8250, inputValue: '3' };
  const gift = { skuId: 201902, name: '绿源 杏仁露 240ml', price: 7800 };
  const save = jest.fn();
  await openScreen('ActivityGiftGoods', {
    operatorIds: 1004,
    activitySelectedGoods: [other, gift],
    setActivitySelectedGoods: save,
  });
  fireEvent.changeText(await screen.findByLabelText(`赠送数量 ${gift.name}`), '007箱');
  // The handler is taken while the page is still in front, to be called once saving has begun to
  // close it.
  const addMore = screen.UNSAFE_getByProps({ actionText: '继续添加商品' }).props.onPress;
  pressButton('保存');
  // 007箱 is read as 7, without the zeros and the letter, and the gift that was not touched keeps
  // its 3.
  expect(save).toHaveBeenCalledWith([other, { ...gift, inputValue: '7' }]);

  // The second of two quick taps meets the other button of the page that slides away.
  await act(async () => addMore());
  expect(NavigationService.getRootState()?.routes.at(-1)?.name).not.toBe('ActivityAddGiftGoods');
});

test('of the goods that were found, those that stay ticked are added', async () => {
  const add = jest.fn();
  await openScreen('ActivityAddGoods', { operatorIds: 1004, data: [], setData: add });
  const boxes = await screen.findAllByRole('checkbox');
  // The name is read now, because the search below empties the list.
  const name = within(boxes[2] as never).getAllByText(/./)[0]?.props.children;
  // Ticks the first three and then unticks the second, which leaves the boxes 0 and 2.
  for (const at of [0, 1, 2, 1]) fireEvent.press(boxes[at] as never);
  const text = { nativeEvent: { text: '没有的商品' } };
  // A search without results must not lose the ticks; the two goods can then be reached through
  // 查看.
  fireEvent(screen.getByPlaceholderText('请输入商品名称'), 'submitEditing', text);
  await screen.findByText('没有可以添加的商品');
  pressButton('查看');
  // Taking out the first of the two leaves the goods of box 2, whose name was read above.
  fireEvent.press((await screen.findAllByRole('button', { name: /^删除/ }))[0] as never);
  await screen.findByText('已选1个商品');
  fireEvent.press(screen.getAllByRole('button', { name: '确定' }).at(-1) as never);
  await waitFor(() => expect(add).toHaveBeenCalledTimes(1));
  const [[added]] = add.mock.calls;
  expect(added.map(({ name }: ActivityGoods) => name)).toEqual([name]);
});

test('steps of an award are changed and taken out one by one', async () => {
  const save = jest.fn();
  const step = (rate: number) => ({ rateInput: `${rate}`, moneyInput: '100' });
  await openScreen('AwardSet', { awardList: [60, 80, 90].map(step), setAwardList: save });
  // The amount of the step 80 is emptied, then the step 60 is removed, so 80 moves up to index 0
  // and saving fails on it. The 250 typed at index 0 therefore belongs to 80, and 90 keeps its
  // 100.
  fireEvent.changeText((await screen.findAllByLabelText('奖励金额'))[1] as never, '');
  fireEvent.press(screen.getAllByText('移除')[0] as never);
  pressButton('保存');
  await screen.findByText('奖励金额必须大于0');
  fireEvent.changeText(screen.getAllByLabelText('奖励金额')[0] as never, '250');
  pressButton('保存');
  expect(save).toHaveBeenCalledWith([{ ...step(80), moneyInput: '250' }, step(90)]);
});

test('shops are stocked through several operators', async () => {
  await openScreen('CreateYJPDActivity', {});
  press('参与活动区域');
  const boxes = await screen.findAllByRole('checkbox');
  // Three areas are ticked and the first is unticked again, 3 − 1 = 2. In the form of
  // `CreateActivity` a second operator would replace the first.
  for (const at of [0, 1, 2, 0]) fireEvent.press(boxes[at] as never);
  pressButton('确定');
  expect(await screen.findByText('已选2个区域')).toBeTruthy();
});

test('one product alone is brought into shops', async () => {
  const choose = jest.fn();
  const applyType = 'AUTU_SET_SHOP';
  await openScreen('ActivityAddGiftGoods', { data: [], setData: choose, applyType });
  const [first, second] = await screen.findAllByRole('radio');
  fireEvent.press(first as never);
  fireEvent.press(second as never);
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  pressButton('确定');
  // The single product is still handed over as a list, from which `CreateYJPDActivity` takes the
  // first entry.
  expect(choose.mock.lastCall?.[0]).toHaveLength(1);
});

test('a specification that is unticked takes no part, and the last one goes after a question alone', async () => {
  const save = jest.fn();
  const sku = (id: number) => ({ id, attrInfo: `规格${id}`, price: 100, select: true });
  const goods = { id: 1, name: '杂粮脆饼', minPrice: 100, maxPrice: 100, skus: [sku(1), sku(2)] };
  await openScreen('ActivitySelectGoods', {
    operatorIds: 1004,
    activitySelectedGoods: [goods],
    setActivitySelectedGoods: save,
  });
  const [first, second] = await screen.findAllByRole('checkbox');
  // This one goes without a question, as the other still takes part. The press after it would
  // leave the goods with no specification, so the page asks first, and 我再想想 keeps the tick.
  fireEvent.press(second as never);
  fireEvent.press(first as never);
  await screen.findByText('确定取消该商品吗');
  press('我再想想');
  pressButton('保存');
  // What was unticked stays in the list with `select: false` and isn't removed from it.
  const left = { ...goods, skus: [sku(1), { ...sku(2), select: false }] };
  expect(save).toHaveBeenCalledWith([left]);
});

test('while a badge is on its way to the buyers, all else that he asks goes to the suppliers', async () => {
  await copy('坚果满减');
  await screen.findByText(/个商品，共2个规格/);
  // Holds the upload open, so that the request for the user is made while it is still under way.
  // Were the side a setting shared by all requests, that one would go to the buyers as well.
  platform.switches.failing[UPLOAD_PATH] = 'wait';
  // Gives the side of each logged request whose path contains `part`, in the order of the log, so
  // `at(-1)` is the latest.
  const sides = (part: string) =>
    platform.log.filter(({ path }) => path.includes(part)).map(({ side }) => side);
  pressButton('上传活动角标');
  await waitFor(() => expect(sides(UPLOAD_PATH)).toEqual(['buyer']));
  await act(() => request('/api/user/web/current-user'));
  expect(sides('current-user').at(-1)).toBe('supplier');
});
