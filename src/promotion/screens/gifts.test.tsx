/*
 * Follows gift sets from purchase to receivers, changes, cancellation and refund, and also covers
 * the live room. Most steps go through the rendered screens, while the state of the started
 * platform tells what was really saved or paid back. Several tests lose, delay or empty an answer
 * on purpose, to show that a repeated tap or call neither saves nor refunds a set twice. Such a
 * switch has to be set right before the tap that it is meant for. Two tests need no screen and
 * call the rules for expired gifts and the share card directly.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { claimGift, endGifts, portionsOf } from '../../../server/rules/deals/gifts';
import { paidFor } from '../../../server/rules/orders/orders';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  loseAnswer,
  overtakeCalls,
  pressButton,
  type,
} from '../../../tests/support/steps';
import { giftCard } from '../lib/useGiving';

const NEW = 514061;
const SENT = 514062;
const GIFT = '/api/trade/gift/web/forward/';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('saving shop');
});

/**
 * Matches from the start of the path, so a query behind the name doesn't matter.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.startsWith(GIFT + path));
/**
 * Gives one entry for each set, in the order of portionsOf. A cancelled set shows 'cancelled' even
 * if it still has a number.
 */
const portions = (orderId: number) =>
  portionsOf(platform.state, orderId).map(({ mobile, cancelledAt }) =>
    cancelledAt ? 'cancelled' : mobile,
  );

test('gift sets are ordered in whole steps, at the price of their page and without freight', async () => {
  // Stored before the screen opens. The same 1004 is expected as operatorId in the order.
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 1004 }));
  await openScreen('GiftList');
  const name = '洗漱焕新礼品组：沐浴露＋牙膏＋牙刷＋方巾';
  fireEvent.press(await screen.findByRole('button', { name: `购买${name}` }));
  fireEvent.changeText(await screen.findByLabelText('数量'), '20');
  // Tapped while the field still holds 20. The blur corrects it to 6 and the page stays, so it
  // takes the second tap to order the number now shown.
  pressButton('立即购买');
  fireEvent(screen.getByLabelText('数量'), 'blur');
  expect(screen.getByLabelText('数量')).toHaveProp('value', '6');
  expect(currentRoute()?.name).toBe('GiftList');
  pressButton('立即购买');
  await arriveAt('PreOrder');
  expect(store.get('preOrderCommonData')?.redirectParams).toEqual({
    operatorId: 1004,
    orderLineList: [{ skuId: 201432, itemId: 201432, quantity: 6 }],
    orderSource: 'product.detail.page',
    divisionIds: '110000,110100,110105',
  });
  // Accepts 168 or 168.00, with or without the sign, but no longer number that merely contains it.
  expect((await screen.findAllByText(/^¥?168(\.00)?$/)).length).toBeGreaterThan(0);
});

test('too few sets are not ordered', async () => {
  const at = { at: Date.now(), operatorId: 1004, skuId: 201421, quantity: -6 };
  await openScreen('GiftList');
  const buy = await screen.findByRole('button', { name: /^购买洗漱/ });
  // The stock shrinks after the list has been drawn and before the tap, so the sheet has to tell
  // of the 2 sets that are left.
  platform.state.stockMoves.push(at);
  fireEvent.press(buy);
  expect(await screen.findByText('库存仅剩2份')).toBeTruthy();
  pressButton('立即购买');
  expect(await screen.findByText('不可操作，已达购买件数限制')).toBeTruthy();
  expect(store.get('preOrderCommonData')).toBeFalsy();
});

test('receivers are saved once, though the answer got lost, and get the card', async () => {
  await openScreen('GiftDetails', { giftOrderId: NEW });
  fireEvent.press(await screen.findByRole('button', { name: '赠送' }));
  expect(await screen.findByText('已购买3份礼品组（必须写3个指定手机号）')).toBeTruthy();

  // An empty field is refused at once, without the question that 确定 answers. A wrong count of
  // numbers is refused after that question, and the typed text stays.
  pressButton('保存');
  expect(await screen.findByText('请输入手机号')).toBeTruthy();
  type('请输入手机号', '13911110001，13911110002');
  pressButton('保存');
  pressButton('确定');
  expect(await screen.findByText('请填写3个领取手机号，当前为2个')).toBeTruthy();
  expect(screen.getByPlaceholderText('请输入手机号')).toHaveProp(
    'value',
    '13911110001，13911110002',
  );

  const three = ['13911110001', '13911110002', '13911110003'];
  type('请输入手机号', three.join('，'));
  pressButton('保存');
  // Set between the question and its confirmation, so that the create call gets the empty answer.
  // It is taken away again before the next try.
  platform.switches.empty = [`${GIFT}create`];
  pressButton('确定');
  expect(await screen.findByText('操作失败，请稍后重试')).toBeTruthy();
  platform.switches.empty = [];
  pressButton('保存');
  loseAnswer(`${GIFT}create`);
  // Kept in a variable so that both presses reach the same button, even if the first one already
  // closes the question.
  const confirm = screen.getByRole('button', { name: '确定' });
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  // Makes just the next share fail. The receivers are saved all the same, and the later share
  // succeeds and leads to the details.
  standIns.next('share', 'fail');
  fireEvent.press(await screen.findByRole('button', { name: '立即转发给收礼人' }));
  expect(await screen.findByText('分享失败,请检查网络和微信是否安装')).toBeTruthy();
  expect(portions(NEW)).toEqual(three);

  // Receivers that are saved can't be changed here: the gift can only be shared.
  pressButton('关闭');
  pressButton('保存');
  expect(screen.queryByText('是否保存领取人手机号？')).toBeNull();
  fireEvent.press(await screen.findByRole('button', { name: '立即转发给收礼人' }));
  await arriveAt('GiftDetails');
  expect(await screen.findByRole('button', { name: '领取记录' })).toBeTruthy();
  // Counts over the whole test: 确定 was pressed four times and one answer was lost, and there must
  // still be three calls.
  expect(calls('create')).toHaveLength(3);
});

test('a set gets another receiver, or is cancelled and paid back, once each', async () => {
  const order = platform.state.orders.find(({ id }) => id === SENT);
  // Taken before anything is cancelled. If each set cost 50, three unrefunded sets make 150 here,
  // and cancelling one leaves 100, which is two thirds.
  const paid = order ? paidFor(order) : 0;
  await openScreen('GiftRecord', { giftOrderId: SENT });
  fireEvent.press(await screen.findByRole('button', { name: '修改13900011002' }));
  pressButton('确定');
  expect(await screen.findByText('请输入手机号')).toBeTruthy();
  // The empty field must be refused without any call to the platform.
  expect(platform.log.some(({ path }) => path.endsWith(`${GIFT}edit`))).toBe(false);
  type('请输入手机号', '1391111');
  pressButton('确定');
  expect(await screen.findByText('手机号1391111不正确')).toBeTruthy();
  type('请输入手机号', '13911110009');
  loseAnswer(`${GIFT}edit`);
  pressButton('确定');
  expect(await screen.findByText('修改成功！')).toBeTruthy();
  expect(screen.getByText('13911110009')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: '作废13911110009' }));
  platform.switches.failing['forward/canal'] = 'unreachable';
  pressButton('确定');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  // The number of calls made while the platform was unreachable is not fixed, so it is read here.
  // The confirmation after it may add only one, though its answer gets lost.
  const tried = calls('canal').length;
  loseAnswer(`${GIFT}canal`);
  pressButton('确定');
  expect(await screen.findByText('取消成功！')).toBeTruthy();
  expect(calls('canal')).toHaveLength(tried + 1);
  expect(screen.queryByRole('button', { name: '作废13911110009' })).toBeNull();
  expect(portions(SENT)).toEqual(['13900011001', 'cancelled', 'cancelled', '13900011004']);
  // All four sets had the same price, and one had been refunded before.
  expect(order && paidFor(order)).toBe((paid * 2) / 3);

  // The receiver claims his set just before it is cancelled.
  fireEvent.press(screen.getByRole('button', { name: '作废13900011004' }));
  // Claimed while the question is already open, so the page still believes that the set can be
  // cancelled. The refusal must close the question, remove the button and leave the paid sum as it
  // was.
  const last = portionsOf(platform.state, SENT)[3];
  if (last) claimGift(platform.state, last);
  pressButton('确定');
  expect(await screen.findByText('该礼品已被领取')).toBeTruthy();
  await waitFor(() => expect(screen.queryByRole('button', { name: /^作废/ })).toBeNull());
  expect(screen.queryByText('是否作废这一份礼品？')).toBeNull();
  expect(order && paidFor(order)).toBe((paid * 2) / 3);
});

test('a set goes to the receiver who was named last, also where a lost call comes after that', async () => {
  await openScreen('GiftRecord', { giftOrderId: SENT });
  fireEvent.press(await screen.findByRole('button', { name: '修改13900011002' }));
  // Holds up the first edit until goOn is called. The number typed second has to win, even if the
  // call with the first one reaches the platform later.
  const goOn = overtakeCalls(platform, `${GIFT}edit`);
  type('请输入手机号', '13911110008');
  pressButton('确定');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  goOn();
  type('请输入手机号', '13911110009');
  pressButton('确定');
  expect(await screen.findByText('修改成功！')).toBeTruthy();
  expect(portions(SENT)[1]).toBe('13911110009');
});

test('a gift whose goods are gone shows its own picture, and can still be given', async () => {
  platform.switches.failing['/api/item/render/static/basic/'] = 500;
  await openScreen('GiftDetails', { giftOrderId: SENT });
  expect(await screen.findByText('1/1')).toBeTruthy();
  expect(screen.queryByText('系统错误')).toBeNull();
  // Despite its name, this is the spy that silences console.log. It is restored below so that
  // later tests can log again.
  const share = jest.spyOn(console, 'log').mockImplementation(() => {});
  standIns.next('share', 'fail');
  pressButton('赠送');
  expect(await screen.findByText('分享失败,请检查网络和微信是否安装')).toBeTruthy();
  share.mockRestore();
  expect(currentRoute()?.name).toBe('GiftDetails');
});

test('what nobody has claimed in time is paid back', () => {
  const { state } = platform;
  // Passes a moment 31 days ahead instead of waiting. Of the four sets one is claimed, so a
  // quarter of the total stays paid: 50 of 200. The set cancelled earlier must not be paid back a
  // second time.
  endGifts(state, Date.now() + 31 * 24 * 3_600_000);
  expect(portionsOf(state, SENT).map(({ claimedAt }) => Boolean(claimedAt))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  const order = state.orders.find(({ id }) => id === SENT);
  expect(order && paidFor(order)).toBe((order?.sums.total ?? 0) / 4);
});

test('the names of a shop can’t change the link of its gift', () => {
  const item = { id: 1, name: '团圆坚果礼品组坚果礼盒曲奇礼品袋' };
  const { path, title } = giftCard(
    { id: 7, orderId: 7, skuInfo: { item } },
    {
      sellerId: 1004,
      salesmanTel: '13800000006',
      operatorName: '朝阳',
      shopName: 'A&giftOrderId=8',
    },
  );
  // The name has 16 characters, of which the title keeps 12 and adds three dots.
  expect(title).toBe('您有礼品 "团圆坚果礼品组坚果礼盒曲..." , 请点击领取');
  // The & and = of the shop name become %26 and %3D. Unencoded, they would add a second
  // giftOrderId with the value 8 to the link.
  expect(path).toBe(
    '/discount/marketActivity/giftActivity/giftDetail/index?giftOrderId=7&operatorId=1004&type=share&sellerName=朝阳&salesManTels=13800000006&shopName=A%26giftOrderId%3D8',
  );
});

test('the live room counts its goods and sells them', async () => {
  await openScreen('Live');
  fireEvent.press(await screen.findByRole('button', { name: '直播商品，45件' }));
  expect(await screen.findByText('直播商品 (45)')).toBeTruthy();
  const before = platform.state.cart.length;
  // Skips the first five buttons and takes the sixth. If there were none, nothing would be pressed
  // and the wait for the cart would fail.
  const [, , , , , ordinary] = await screen.findAllByRole('button', { name: /加入购物车$/ });
  if (ordinary) fireEvent.press(ordinary);
  await waitFor(() => expect(platform.state.cart.length).toBe(before + 1));
});

test('who may not watch is told why, and leaves', async () => {
  const relation = platform.state.relations.find(({ userId }) => userId === 20014);
  if (relation) relation.sellerId = 1002;
  await openScreen('Live');
  expect(await screen.findByText('直播尚未开始，请稍后再来')).toBeTruthy();
  await arriveAt('MainForBusiness');
  // Checked after the page has been left, so it covers the whole visit.
  expect(platform.log.some(({ path }) => path.includes('liveId'))).toBe(false);
});

test('receivers that were typed when the login ran out are there again after it', async () => {
  const { state } = platform;
  // Has to read the visitor here, because it is cleared further down to end the login.
  const shop = { userId: state.visitor, sellerId: 1004 };
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(shop));
  await openScreen('SendGifts', { giftOrderId: NEW });
  await screen.findByText(/^已购买3份/);
  type('请输入手机号', '13911110001，13911110002');
  // The login ends after the numbers were typed, so it is saving them that leads to the login
  // page.
  state.sessions.clear();
  state.visitor = undefined;
  pressButton('保存');
  pressButton('确定');
  await arriveAt('Login');
  await fillInLogin(platform, '13800000014');
  await arriveAt('SendGifts');
  expect(await screen.findByDisplayValue('13911110001，13911110002')).toBeTruthy();
});
