/*
 * Drives the coupon, points, gift card and membership screens against a platform started afresh in
 * each test, and checks both what the screen shows and what the platform's state holds. A test
 * calls `start` first, because the helpers read the shared `platform` at the moment they run. It
 * then opens a screen, presses and types as a user would, and sets switches for failures, delays
 * or lost answers just before the step they are meant to hit. The state settles whether something
 * was bought, bound or spent exactly once.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openPreOrder } from '@/domain/checkout/handOver';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { moveDeal } from '../../../server/rules/deals/deals';
import { pointsOf } from '../../../server/rules/money/balances';
import { dueFor } from '../../../server/rules/money/money';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, hold, loseAnswer, press, pressButton, type } from '../../../tests/support/steps';

/**
 * The user whose points and coupons are looked up in the state of the default seed, `saving shop`.
 */
const SAVER = 20014;

let platform: Platform;
const start = async (seed: Parameters<typeof startPlatform>[0] = 'saving shop') => {
  platform = await startPlatform(seed);
};
const couponsOf = (userId: number) =>
  platform.state.coupons.filter((coupon) => coupon.userId === userId);
/**
 * Passes at once if nothing is loading, so call it after the step that starts a load.
 */
const settled = () => waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());

test('a code brings its coupon once, whose answer was lost too, and shows it among those to use', async () => {
  await start('certified shop');
  const before = couponsOf(20001).length;
  await openScreen('MyCoupon');
  // Leaves the list of claimed coupons first, so that finding the new coupon below also proves
  // that the page went back to it.
  fireEvent.press(await screen.findByText('已使用(0)'));
  type('在此输入优惠券兑换码', 'XIAOHE2027COUPON');
  loseAnswer('userCoupon/exchange');
  pressButton('兑换');
  // The second press comes while the first is still under way. Together with the lost answer this
  // gives two chances for a double exchange, yet the count may rise by one only.
  pressButton('兑换');
  expect(await screen.findByText('周年庆兑换券')).toBeTruthy();
  expect(screen.getByText(`已领取(${before + 1})`)).toBeTruthy();
  expect(screen.getByPlaceholderText('在此输入优惠券兑换码')).toHaveProp('value', '');
  expect(couponsOf(20001)).toHaveLength(before + 1);
});

test('coupons wait only a moment for the way to the club of a brand, which comes with the next ones and stays', async () => {
  await start();
  const { name, configPath } = settings.brandClub;
  // Must be held before the screen opens, since opening it is what asks for the banner's
  // configuration. `letGo` releases the answer later.
  const letGo = hold(platform, configPath);
  await openScreen('MyCoupon');
  expect(await screen.findByText(/^已领取\(\d/)).toBeTruthy();
  fireEvent.press(screen.getByText(/^已使用/));
  // The next coupons come at once, without waiting for the banner.
  await settled();
  await letGo();
  // A banner that came late would push the coupons down.
  expect(screen.queryByLabelText(name)).toBeNull();
  fireEvent.press(screen.getByText(/^已失效/));
  expect(await screen.findByLabelText(name)).toBeTruthy();
  // Switching tabs twice led to a single request: the late answer was kept for the next coupons
  // and not asked for again.
  expect(platform.log.filter(({ path }) => path === configPath)).toHaveLength(1);

  // From here on a new request for the banner would fail, so its presence after the way to
  // `couponsReceive` and back shows that the page holds on to what it has.
  platform.switches.failing[configPath] = 500;
  act(() => NavigationService.navigate('couponsReceive'));
  act(() => NavigationService.pop());
  await settled();
  expect(screen.getByLabelText(name)).toBeTruthy();
});

test('on a slow network the way to the club comes with the first coupons, too', async () => {
  await start();
  // From another page: by then his shop is known.
  await openScreen('MyIntegral');
  // Set only after the first page is open, so that the delay of 1100 ms falls on the calls of
  // `MyCoupon` alone.
  platform.switches.latency = 1100;
  act(() => NavigationService.push('MyCoupon'));
  expect(await screen.findByText(/^已领取\(\d/)).toBeTruthy();
  // `getBy` doesn't wait: the banner has to be there as soon as the coupon counts are.
  expect(screen.getByLabelText(settings.brandClub.name)).toBeTruthy();
});

test('points are spent once, also by who tries again as he could not learn what became of it', async () => {
  await start();
  const before = couponsOf(SAVER).length;
  await openScreen('MyIntegral');
  const exchange = async () => {
    pressButton('立即兑换积分满减券');
    fireEvent.press(await screen.findByText('确定'));
  };
  // The saver starts with 600 points and 400 are missing, so the mark is 1000. An exchange costs
  // 100, which leaves 500 points and 500 missing at the end.
  expect(await screen.findByText('还差400积分')).toBeTruthy();
  platform.switches.empty = ['integralExchangeCoupon'];
  await exchange();
  expect(await screen.findByText('兑换失败，请稍后重试')).toBeTruthy();
  platform.switches.empty = [];

  // The platform makes the exchange, but fails when it is asked about it afterwards.
  const counts = '/api/promotion/userCoupon/paging';
  const { handle } = platform;
  // Awaits the real answer before it sets the failure, so the points are already spent when the
  // coupon list starts to fail. The first `handle` is kept to be put back below, or the next
  // exchange would set the failure again.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (request.url.includes('integralExchangeCoupon')) platform.switches.failing[counts] = 500;
    return answer;
  };
  loseAnswer('integralExchangeCoupon');
  await exchange();
  await waitFor(() => expect(pointsOf(platform.state, SAVER)).toBe(500));
  await settled();
  // The platform is down to 500 while the page still shows 600, as it could not learn the outcome.
  expect(screen.getByText('600')).toBeTruthy();

  platform.handle = handle;
  delete platform.switches.failing[counts];
  // Trying again reports success for the exchange already made: points stay at 500 and there is
  // one new coupon. That also shows that the failed first attempt cost nothing.
  await exchange();
  expect(await screen.findByText(/恭喜您，兑换成功/)).toBeTruthy();
  expect(await screen.findByText('还差500积分')).toBeTruthy();
  expect(pointsOf(platform.state, SAVER)).toBe(500);
  expect(couponsOf(SAVER)).toHaveLength(before + 1);
});

test('what a task has earned can be spent at once', async () => {
  await start();
  await openScreen('MyIntegral', { sourcePageType: 'userHub' });
  expect(await screen.findByText('还差400积分')).toBeTruthy();
  press('积分明细');
  await arriveAt('ScoreInfo');
  // Added while the details page lies on top, so only the return can bring it to the screen: 600 +
  // 100 = 700, which is 300 short of 1000.
  const earned = { userId: SAVER, at: Date.now(), points: 100, reason: '分享商品' };
  platform.state.pointMoves.push(earned);
  act(() => NavigationService.pop());
  expect(await screen.findByText('还差300积分')).toBeTruthy();

  // The points were spent on another phone: after the refusal the page shows what is left.
  platform.state.pointMoves.push({ ...earned, points: -650, reason: '积分兑换' });
  press('积分兑好礼');
  pressButton('立即兑换积分满减券');
  fireEvent.press(await screen.findByText('确定'));
  // 700 − 650 leaves 50 points, hence 950 missing.
  expect(await screen.findByText('还差950积分')).toBeTruthy();
});

test('an account that can’t be loaded leaves offers and tasks alone', async () => {
  await start();
  platform.switches.failing.findUserIntegralAccount = 500;
  await openScreen('MyIntegral', { sourcePageType: 'userHub' });
  expect(await screen.findByText('积分九折券')).toBeTruthy();
  press('做任务赚积分');
  expect(await screen.findByText('逛活动会场')).toBeTruthy();
});

test('a gift card is bound after a question, once, and then can be spent', async () => {
  await start('certified shop');
  await openScreen('ShoppingCard');
  expect(await screen.findByText('可使用(1)')).toBeTruthy();
  // Seven characters, one too few, so the form answers with its message about the length before
  // any question is asked.
  type('请输入卡密绑定礼品卡', 'XH7002C');
  pressButton('绑定');
  expect(await screen.findByText('请输入长度为8位的绑定码')).toBeTruthy();

  // Looks the card up anew at each call; `undefined` means that nobody has bound it.
  const owner = () => platform.state.cards.find(({ id }) => id === 7002)?.userId;
  type('请输入卡密绑定礼品卡', 'XH7002CD');
  pressButton('绑定');
  fireEvent.press(await screen.findByText('取消'));
  // Lets pending work finish, otherwise the next check could pass merely because it ran too early.
  await act(async () => {});
  expect(owner()).toBeUndefined();

  loseAnswer('card/exchange');
  pressButton('绑定');
  fireEvent.press(await screen.findByText('确定'));
  expect(await screen.findByText('可使用(2)')).toBeTruthy();
  expect(await screen.findByText('卡号 XH7002')).toBeTruthy();
  expect(owner()).toBe(20001);
});

test('an order is paid with the gift card that was chosen last, and with none that was taken off', async () => {
  await start();
  await openScreen('About');
  act(() =>
    openPreOrder('cart', {
      operatorId: 1004,
      orderSource: 'cart.default',
      orderLineList: [{ skuId: 100503, quantity: 4 }],
    }),
  );
  // Works for '300' and '0' only: the button is named after the present choice, which is taken to
  // be the other of the two.
  const choosePoints = async (points: string) => {
    pressButton(`使用${points === '0' ? 300 : 0}积分`);
    fireEvent.press((await screen.findAllByText(points)).at(-1) as never);
    // Retried until the button carries the new number, pressing 确定 as long as it is on the screen.
    await waitFor(() => {
      if (screen.queryByText('确定')) press('确定');
      expect(screen.getByRole('button', { name: `使用${points}积分` })).toBeTruthy();
    });
    await settled();
  };
  const card = (name: string) => screen.getByRole('checkbox', { name });
  // A press toggles the card: the first call chooses it, the second takes it off and the third
  // chooses it again.
  const pressFirst = async () => {
    fireEvent.press(await screen.findByText('礼品卡'));
    await arriveAt('SelectCard');
    fireEvent.press(await screen.findByRole('checkbox', { name: '礼品卡XH14003，余额¥100' }));
    await settled();
  };
  const payWith = async (sum: RegExp) => {
    await pressFirst();
    pressButton('确定');
    await arriveAt('PreOrder');
    expect(await screen.findByText(sum)).toBeTruthy();
    await settled();
  };
  // ¥312 with 15% off is ¥265.2; less ¥5 it is ¥260.2, and less the card's ¥100 it is ¥160.2. The
  // 300 points take off another ¥3.
  await payWith(/需付款：¥160.2/);
  // The card stays chosen when points are chosen too.
  await choosePoints('300');
  expect(await screen.findByText(/需付款：¥157.2/)).toBeTruthy();
  await choosePoints('0');
  // The same press as before now takes the card off, so its ¥100 are due again.
  await payWith(/需付款：¥260.2/);
  await pressFirst();
  expect(await screen.findByText('本次使用：¥100')).toBeTruthy();
  fireEvent.press(card('礼品卡XH14005，余额¥50'));
  expect(await screen.findByText('本次使用：¥50')).toBeTruthy();
  // Choosing a second card replaces the first; their amounts are not added up.
  expect(card('礼品卡XH14003，余额¥100')).not.toBeChecked();
  await settled();
  pressButton('确定');
  await arriveAt('PreOrder');
  // ¥312 with 15% off, less ¥5 and the card's ¥50.
  expect(await screen.findByText(/需付款：¥210.2/)).toBeTruthy();
  await settled();
  pressButton('提交订单');
  await arriveAt('Cashier');
  const { id = 0 } = platform.state.purchases.at(-1) ?? {};
  // The state counts in fen: 21020 is the ¥210.2 shown above, and −5000 is the ¥50 of the second
  // card.
  expect(dueFor(platform.state, id)?.amount).toBe(21020);
  expect(platform.state.cardMoves.at(-1)).toMatchObject({ cardId: 14005, amount: -5000 });
});

test('a link to the choice of gift cards, without an order, leads home', async () => {
  await start();
  // Empties what the page would need from an order, as when it is opened by a link.
  store.set('cardCommonData', null);
  await openScreen('SelectCard');
  await arriveAt('MainForBusiness');
});

test('the chosen membership is ordered once at its price, whatever gets lost', async () => {
  await start();
  const before = platform.state.purchases.length;
  await openScreen('VIPIntroduce');
  expect(await screen.findByText('VIP会员已过期')).toBeTruthy();
  press('会员年卡');
  loseAnswer('create-order');
  for (let tap = 0; tap < 2; tap++) pressButton('确认协议并开通');
  fireEvent.press(await screen.findByText('重新提交'));
  await arriveAt('Cashier');
  const bought = platform.state.purchases.slice(before);
  // Comparing the whole list checks the number of orders as well as the price: one entry of 12800
  // fen, despite two taps, a lost answer and the new submission.
  expect(bought.map(({ id }) => dueFor(platform.state, id)?.amount)).toEqual([12800]);
  expect(bought[0]?.address).toBeUndefined();
});

test('a membership whose offer ends while it is looked at is ordered at the price that is read', async () => {
  await start();
  const before = platform.state.purchases.length;
  await openScreen('VIPIntroduce');
  await screen.findByText('会员季卡');
  press('会员季卡');
  // Ends the offer after the page has read its price, so page and platform now disagree.
  moveDeal(platform.state, 91462, { endsIn: 0 });
  // A membership listed before the chosen one is no longer sold: the chosen one stays chosen.
  platform.state.goods.delete(201401);
  pressButton('确认协议并开通');
  expect(await screen.findByText('会员卡价格有变化，请确认后重新开通')).toBeTruthy();
  // The first press only brings the notice and the new price. An order is made by the second
  // press, at 4990 fen.
  expect(platform.state.purchases).toHaveLength(before);
  await settled();
  pressButton('确认协议并开通');
  await arriveAt('Cashier');
  expect(dueFor(platform.state, platform.state.purchases.at(-1)?.id ?? 0)?.amount).toBe(4990);
});

test('a membership that can’t be had says why, and its page stays', async () => {
  await start();
  await openScreen('VIPIntroduce');
  await screen.findByText('会员年卡');
  const card = platform.state.goods.get(201401);
  // No membership is pressed in this test, so the one that is chosen from the start is ordered,
  // and the message names it: 会员月卡. Waiting for 会员年卡 above only makes sure that the list is there.
  if (card) platform.state.goods.set(201401, { ...card, status: -1 });
  pressButton('确认协议并开通');
  expect(await screen.findByText(/会员月卡 已下架/)).toBeTruthy();
  await arriveAt('VIPIntroduce');
});

test('who may not enter the member centre is sent back', async () => {
  await start('salesman');
  await openScreen('VIPIntroduce');
  expect(await screen.findByText('无法进入会员中心')).toBeTruthy();
  await arriveAt('MainForBusiness');
  // The refusal comes before any membership is asked for.
  expect(platform.log.some(({ path }) => path.includes('member-product'))).toBe(false);
});
