/*
 * Drives the form for a new activity from the first field to the stored campaign, on a platform
 * that is started before each test. `begin` fills in the shared fields, `add` picks goods by name,
 * and `send` submits and reads back what was stored, so a test has to call them in that order.
 * Goods and gifts are chosen on screens of their own, and `arriveAt` marks each change of screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getCurrent, getCurrentMonthLast } from '@/components/wheel/dates';
import { formatStringTime } from '@/kernel/format';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, listenTo, pressButton, seeVanish, tap } from '../../../tests/support/steps';
import { termsOf } from '../lib/activityForm';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

const typeIn = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

/** Fills in what all kinds ask for, but the goods. */
async function begin(applyType: string, toolId: string) {
  await openScreen('CreateActivity', { applyType, toolId });
  typeIn('活动名称', '周年庆');
  await tap('参与活动区域');
  // One takes the place of the other.
  await tap('禾丰供应链朝阳运营中心');
  // The last tap counts: `send` expects operator 1004, and both searches for goods are expected to
  // ask for 1004 too.
  await tap('京禾商贸朝阳运营中心');
  pressButton('确定');
  await seeVanish('请选择运营商');
  await tap('活动描述');
  fireEvent.changeText(await screen.findByPlaceholderText('请输入您对活动的描述'), '满额有礼');
  pressButton('保存');
  await arriveAt('CreateActivity');
  // The period is confirmed just as the picker offers it, which lets `send` reckon both ends from
  // `getCurrent` and `getCurrentMonthLast`.
  await tap('活动时间');
  pressButton('确定');
  await seeVanish('请选择时间');
}

/** Finds something by its name, and ticks it. */
async function add(name: string) {
  await tap('添加商品');
  const field = await screen.findByPlaceholderText('请输入商品名称');
  // The name is submitted with blanks around it, while the tests expect it in the request without
  // them.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: ` ${name} ` } });
  // Waits until the search has narrowed the list to one box. Before that `getByRole` would find
  // several and throw.
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(1));
  fireEvent.press(screen.getByRole('checkbox'));
  pressButton('确定');
}

/** Sends it, and reads what the platform has of it. */
async function send() {
  pressButton('提交');
  await screen.findByText('活动创建成功');
  await arriveAt('MainForBusiness');
  // Takes the first campaign of the list, so this counts on a new one being put in front.
  const [made] = platform.state.campaigns;
  const [startAt, expiredAt] = [getCurrent(), getCurrentMonthLast()].map(formatStringTime);
  const audience = { deviceSource: 'H5,WECHAT,IOS,ANDROID' };
  expect(made).toMatchObject({ status: 1, operatorId: 1004 });
  expect(made?.body).toMatchObject({ name: '周年庆', desc: '满额有礼', startAt, expiredAt });
  expect(made?.body).toMatchObject({ extra: audience });
  return termsOf(made?.body as never);
}

test('fixed prices are made from nothing, each for one specification', async () => {
  const searched = listenTo(platform, '/item/list');
  await begin('FIXED_PRICE', '20103');
  await tap('商品优惠设置');
  await arriveAt('ActivitySelectGoods');
  await add('杂粮脆饼');
  expect(searched.at(-1)).toMatchObject({ operatorIds: '1004', name: '杂粮脆饼' });
  await screen.findByText('已选 1个商品，共2个规格');
  typeIn('一口价 红枣味', '138');
  // Index 1 is the second specification, 海苔味, which has no price yet.
  fireEvent.press(screen.getAllByRole('checkbox')[1] as never);

  // Ticked anew it takes part with all specifications, and keeps the price that was typed.
  pressButton('继续添加商品');
  await waitFor(() => expect(screen.getAllByRole('checkbox').length).toBeGreaterThan(2));
  // The first round unticks the goods and the second ticks them again; the box is looked up each
  // time by the state it is in by then.
  for (const checked of [true, false])
    fireEvent.press(screen.getAllByRole('checkbox', { checked, name: /杂粮脆饼/ })[0] as never);
  pressButton('确定');
  await screen.findByText('已选 1个商品，共2个规格');
  pressButton('保存');
  // Saving is refused because 海苔味 takes part again without a price.
  await screen.findByText('请输入金额');
  fireEvent.press(screen.getAllByRole('checkbox')[1] as never);
  await screen.findByText('已选 1个商品，共1个规格');
  // Who names a price wants it to take part.
  typeIn('一口价 海苔味', '99.9');
  pressButton('保存');
  await arriveAt('CreateActivity');
  // Prices are stored in cents under operator and specification: 138 becomes 13800 and 99.9
  // becomes 9990.
  expect((await send()).prices).toEqual({ '1004:2019041': 13800, '1004:2019042': 9990 });
});

test('gifts are given from nothing, from the stock of the operator', async () => {
  const searched = listenTo(platform, '/api/promotion/sku');
  await begin('EMIT_FREE_GIFT', '20102');
  // The length of the log shows that an incomplete form is refused without any request.
  const before = platform.log.length;
  pressButton('提交');
  await screen.findByText('请输入参与活动金额');
  expect(platform.log).toHaveLength(before);
  typeIn('使用条件 金额大于或等于', '99.5');
  typeIn('单笔订单可领取赠品', '2');
  await tap('活动商品');
  await arriveAt('ActivitySelectGoods');
  await add('茯苓山药糕');
  await screen.findByText(/已选 1个商品/);
  pressButton('保存');
  await arriveAt('CreateActivity');
  await tap('赠送商品');
  await arriveAt('ActivityGiftGoods');
  await add('杏仁露');
  expect(searched.at(-1)).toMatchObject({ operatorId: '1004', name: '杏仁露' });
  pressButton('保存');
  // A gift that was just picked has no number yet, so the page keeps it until 10 is typed.
  await screen.findByText('赠品数量必须大于0');
  typeIn('赠送数量 绿源 杏仁露 240ml', '10');
  pressButton('保存');
  await arriveAt('CreateActivity');
  // The threshold of 99.5 arrives as 9950 cents, whereas the two counts stay the strings that were
  // typed.
  expect(await send()).toMatchObject({
    ...{ goodsKeys: ['1004:201905'], fee: 9950, perOrder: '2' },
    gifts: [{ skuId: '201902', quantity: '10' }],
  });
});
