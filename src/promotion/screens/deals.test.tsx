/*
 * Drives the promotion pages as a customer would, against a platform that is started afresh before
 * each test. A test changes the state of the platform or makes a path fail, opens a screen, taps
 * and types, and then checks what the screen shows. Two more places tell what happened behind the
 * screen: the platform's log of calls and the order lines that the page leaves in the store for
 * the PreOrder page. Many tests change the state while a page is already open, so the order of
 * their steps is part of what they check.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { moveDeal } from '../../../server/rules/deals/deals';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, hold, pressButton } from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('saving shop');
});

/**
 * Filters the log anew at each call, so a length taken earlier can be compared with a later one
 * inside waitFor.
 */
const calls = (part: string) => platform.log.filter(({ path }) => path.includes(part));
/**
 * Undefined as long as no page has handed over an order, which is how a test sees that a purchase
 * was refused.
 */
const ordered = () => store.get('preOrderCommonData')?.redirectParams?.orderLineList;
const THEME = '/api/promotion/web/marketingActivity/theme';
const quantity = () => screen.getByLabelText('数量');

test('a deal begins while its page is open, also when the first answer gets lost', async () => {
  // Far enough ahead that the deal can't begin before the page has been seen with its ordinary
  // price and a disabled cart button.
  moveDeal(platform.state, 91401, { startsIn: 600_000 });
  await openScreen('PromotionActivityWithGoods', { id: 91401 });
  const cart = () => screen.getByLabelText('柔云 抽纸 3层100抽 10包加入购物车');
  expect(await screen.findByText('¥151/箱')).toBeTruthy();
  expect(screen.getByText('活动未开始')).toBeTruthy();
  expect(cart()).toBeDisabled();

  // The begin changes while another page is open, which shows after coming back.
  act(() => NavigationService.push('FlashSales'));
  // Leaves a slow machine enough time to come back to the page.
  moveDeal(platform.state, 91401, { startsIn: 5000 });
  // Counted before going back, so that the next two waits stand for one read on coming back and
  // one more after it.
  const before = calls(THEME).length;
  act(() => NavigationService.pop());
  await waitFor(() => expect(calls(THEME)).toHaveLength(before + 1));
  // The failure is switched on once the read on return has been logged, so it hits the read that
  // follows.
  platform.switches.failing[THEME] = 500;
  await waitFor(() => expect(calls(THEME)).toHaveLength(before + 2));
  delete platform.switches.failing[THEME];
  // The path works again before the network event is sent. In the other order, a read set off by
  // the event could fail as well, and the page would keep the price of ¥151 instead of ¥132.9.
  await act(async () => {
    deviceEvents.emit('androidNetworkStatusDidChange', { isConnected: true });
  });
  expect(await screen.findByText('进行中')).toBeTruthy();
  expect(await screen.findByText('¥132.9/箱')).toBeTruthy();
  expect(cart()).toBeEnabled();
});

// The last column is the number of render-order calls. With status '0' the shop is stopped before
// that call, with '3' the call is made once and the message follows it.
test.each([
  ['is under review', '0', '审核未通过，暂不可参与，请联系业务员完成认证', 0],
  ['has never asked for a review', '3', '您尚未通过认证，认证之后才可以购买商品', 1],
] as const)('a shop that %s is told so when it buys', async (_, status, words, renders) => {
  // Changes each relation of this user, whichever seller it belongs to, and does so before the
  // screen opens.
  for (const shop of platform.state.relations)
    if (shop.userId === 20014) shop.authenticationStatus = status;
  await openScreen('PromotionActivityWithTime');
  fireEvent.press(await screen.findByRole('button', { name: '北岸 白啤 精酿 330ml' }));
  fireEvent.press(await screen.findByRole('button', { name: '立即抢购' }));
  expect(await screen.findByText(words)).toBeTruthy();
  expect(calls('render-order')).toHaveLength(renders);
});

test('a typed number that can’t be ordered is shown first; the next tap orders it', async () => {
  await openScreen('PromotionActivityWithTime');
  fireEvent.press(await screen.findByRole('button', { name: '北岸 白啤 精酿 330ml' }));
  fireEvent.changeText(await screen.findByLabelText('数量'), '20');
  // The tap comes while the field still holds 20, and the blur then corrects it to 18. The route
  // stays the same, so this tap has ordered nothing, and the second tap orders the 18 that the
  // customer has seen.
  pressButton('立即抢购');
  fireEvent(quantity(), 'blur');
  expect(quantity()).toHaveProp('value', '18');
  expect(currentRoute()?.name).toBe('PromotionActivityWithTime');
  pressButton('立即抢购');
  await arriveAt('PreOrder');
  expect(ordered()).toEqual([
    {
      skuId: 100609,
      quantity: 18,
      marketingActivityType: 7,
      promotionTag: 'timedDeal_91404',
      activityId: 91404,
      marketingActivityId: 91404,
    },
  ]);
});

test('goods with several attributes show the values of each, and are ordered', async () => {
  await openScreen('PromotionActivityWithTime');
  fireEvent.press(await screen.findByRole('button', { name: '绿源 果味汽水' }));
  expect(await screen.findByText('口味')).toBeTruthy();
  expect(screen.getByText('规格')).toBeTruthy();
  // The shop's minimum order is ¥100.
  fireEvent.changeText(screen.getByLabelText('数量'), '12');
  fireEvent(quantity(), 'blur');
  pressButton('立即抢购');
  await arriveAt('PreOrder');
  expect(ordered()).toMatchObject([{ skuId: 2000011, quantity: 12 }]);
  expect(await screen.findByRole('button', { name: '提交订单' })).toBeEnabled();
});

test('what a customer has used up of a timed deal can’t be ordered', async () => {
  await openScreen('PromotionActivityWithTime');
  fireEvent.press(await screen.findByRole('button', { name: '北岸 无醇啤酒 330ml' }));
  // Waits until the sheet has its quantity field, because pressButton is not awaited here.
  await screen.findByLabelText('数量');
  pressButton('立即抢购');
  expect(await screen.findByText('下单失败，活动商品单客累计仅可够买6箱')).toBeTruthy();
  expect(ordered()).toBeUndefined();
});

test('the goods that were tapped last fill the sheet, whichever answer comes last', async () => {
  // Keeps back the answer about the goods that are tapped first, until letGo is called after the
  // second goods have filled the sheet.
  const letGo = hold(platform, 'skuId=100301');
  await openScreen('GroupActivity');
  fireEvent.press(await screen.findByLabelText('麦小匠 红烧牛肉面 桶装 110g去拼团'));
  pressButton('关闭');
  fireEvent.press(await screen.findByLabelText('川小馆 重庆酸辣粉 桶装 132g去拼团'));
  expect(await screen.findByText(/每单限购10箱/)).toBeTruthy();
  await letGo();
  // This button belongs to the goods tapped first, so its absence shows that their late answer has
  // not replaced the sheet.
  expect(screen.queryByText('立即参与拼团')).toBeNull();
  fireEvent.changeText(quantity(), '12');
  fireEvent(quantity(), 'blur');
  // The typed 12 is over the limit of 10, and the order line below carries 10.
  expect(await screen.findByText('限购10箱,已超限购数量')).toBeTruthy();
  pressButton('发起拼团');
  await arriveAt('PreOrder');
  expect(ordered()).toMatchObject([{ skuId: 100304, quantity: 10, marketingActivityId: 91405 }]);
  // A newly started group has no team yet, so the key itself must be missing.
  expect(ordered()?.[0]).not.toHaveProperty('teamworkId');
});

test('a shop joins the team that it has chosen', async () => {
  await openScreen('GroupActivity');
  fireEvent.press(await screen.findByLabelText('麦小匠 红烧牛肉面 桶装 110g去拼团'));
  fireEvent.press(await screen.findByText('立即参与拼团'));
  expect(await screen.findByText('仅显示十条可参与的拼团')).toBeTruthy();
  // Takes the last team offered, so that a page that joins the first one whatever was tapped would
  // fail.
  const other = screen.getAllByLabelText(/^直接拼成/).at(-1);
  // The label has two parts with a space between, as in '直接拼成 福**店'. The second part is the masked
  // name, of which the first character is enough to find the team.
  const [, name] = other?.props.accessibilityLabel.split(' ') ?? [];
  fireEvent.press(other as never);
  await arriveAt('PreOrder');
  const team = platform.state.teams.find(({ shopName }) => shopName.startsWith(name[0]));
  expect(ordered()).toMatchObject([{ skuId: 100301, teamworkId: team?.id }]);
});

test('nobody joins a team whose time is over', async () => {
  const first = platform.state.teams.find(({ shopName }) => shopName.startsWith('福'));
  // Five seconds leave time to see the button enabled. After that its label must change to 已结束
  // without another tap.
  if (first) first.endsAt = Date.now() + 5000;
  await openScreen('GroupActivity');
  fireEvent.press(await screen.findByLabelText('麦小匠 红烧牛肉面 桶装 110g去拼团'));
  fireEvent.press(await screen.findByText('立即参与拼团'));
  expect((await screen.findAllByLabelText('直接拼成 福**店'))[0]).toBeEnabled();
  expect((await screen.findAllByLabelText('已结束 福**店'))[0]).toBeDisabled();
});

test('an open sale period stays open when another one is over; what was seen is read again', async () => {
  await openScreen('FlashSales', { value: 9, operatorId: 1004 });
  const tabs = () => screen.getAllByRole('tab');
  expect((await screen.findAllByRole('tab'))[0]).toBeSelected();
  // The first period ends after the tabs were drawn, and the second one is tapped. Once the ended
  // period has left the list, the chosen one stands at index 0.
  moveDeal(platform.state, 9011, { endsIn: 0 });
  fireEvent.press(tabs()[1] as never);
  const goods = await screen.findByLabelText('脆小鱼 薯片 原味 75g');
  await waitFor(() => expect(tabs()[0]).toBeSelected());
  expect(screen.getByText('剩余60件')).toBeTruthy();

  fireEvent.press(goods);
  await arriveAt('ItemDetail');
  const cut = platform.state.deals.find(({ id }) => id === 91406);
  // Changed while the detail page covers the list: 60 pieces less 53 sold leaves 7, which the list
  // can show only if it reads again on return.
  if (cut?.kind === 'priceCut') cut.quotas = { 100401: { pieces: 60, soldBefore: 53 } };
  act(() => NavigationService.pop());
  expect(await screen.findByText('剩余7件')).toBeTruthy();
});

test('the tab of a sale period tells that it has begun while another one is open', async () => {
  moveDeal(platform.state, 91406, { startsIn: 6000 });
  await openScreen('FlashSales', { operatorId: 1004 });
  const running = () => screen.getAllByRole('tab', { name: /抢购中/ });
  await screen.findAllByRole('tab');
  // Counted before the deal begins. No tab is tapped afterwards, so the additional one has to come
  // from time passing.
  const before = running().length;
  await waitFor(() => expect(running()).toHaveLength(before + 1));
});

test.each([
  ['salesman', true],
  ['certified shop', false],
] as const)('a link names a customer, opened by a %s: he counts is %p', async (seed, counts) => {
  // Replaces the platform from beforeEach, so the customer has to be looked up in the state of
  // this new one.
  platform = await startPlatform(seed);
  const customer = platform.state.relations.find(
    ({ userId, sellerId }) => userId === 20011 && sellerId === 1001,
  );
  await openScreen('PromotionActivityWithSku', {
    id: 9004,
    type: 3,
    cartSourceType: 'proxyOrder',
    buyerId: 20011,
    customerAuthId: customer?.authId,
  });
  // The customer's cart has enough goods for the exchange, the user's own cart hasn't.
  fireEvent.press(await screen.findByText(counts ? '主购商品' : /去凑单/));
  await arriveAt('Search');
  const params = currentRoute()?.params;
  expect(params).toMatchObject({ marketingActivityKey: '9004', promotionActivityId: 9004 });
  // The customerAuthId of the link is expected under two names, authId and customerId. For the
  // certified shop, buyerId must not be passed on at all.
  const named = { buyerId: 20011, authId: customer?.authId, customerId: customer?.authId };
  if (counts) expect(params).toMatchObject(named);
  else expect(params).not.toHaveProperty('buyerId');
});
