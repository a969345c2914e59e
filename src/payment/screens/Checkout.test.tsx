/*
 * Runs the Checkout screen against a platform started for each test, and reads the texts, the
 * route and the request log. The tests steer that platform while the screen is open: payTrade pays
 * the trade, switches.failing replaces answers, paymentDelay is set to 0 and draws feed the prize
 * wheel. Order counts throughout, as a test first waits for the state before the payment and only
 * then changes the platform.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { PayResult } from '@/domain/payment/api';
import type { Platform } from '../../../server/platform';
import { openTrade, payTrade } from '../../../server/rules/trades';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, hold, press } from '../../../tests/support/steps';

/**
 * Serves both as a key of switches.failing and as the path given to hold, so that both act on the
 * query for the payment's result.
 */
const QUERY = '/api/pay/center/payment/result/query';

/**
 * Leaves the trade unpaid, so that each test decides itself when, or whether, the payment arrives.
 * The route gets only the trade number and what is in more; the order id has to come from the
 * platform's answer.
 */
async function openResult(more = {}, purchaseId = 400001) {
  const platform = await startPlatform('certified shop');
  const { tradeNo } = openTrade(platform.state, purchaseId, 'adapay-alipay-app');
  await openScreen('Checkout', { tradeNo, ...more });
  return { platform, tradeNo };
}

const isWheel = ({ path }: { path: string }) => path.endsWith('/turntable');

/**
 * Fixes the answer to the result query until the entry is replaced or the table emptied. The given
 * fields are spread last, so they could also override order 400001.
 */
const answer = (platform: Platform, result: Partial<PayResult>) => {
  const text = JSON.stringify({ success: true, data: { orderId: 400001, ...result } });
  platform.switches.failing[QUERY] = { text };
};

// The trade is paid only after the waiting text has been seen, and no button is pressed in
// between: the page has to find the payment by its own asking.
test('an order that has not heard of its payment yet is no failure', async () => {
  const { platform, tradeNo } = await openResult();
  expect(await screen.findByText('支付结果确认中')).toBeTruthy();
  expect(screen.queryByText('支付失败')).toBeNull();
  payTrade(platform.state, tradeNo);
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  expect(screen.getByText('支付宝')).toBeTruthy();
  press('继续逛逛');
  await arriveAt('MainForBusiness');
});

// The first press meets an unreachable platform and must stay on the page, since it isn't known
// whether the order is paid. The second press meets a paid order and must show the success instead
// of the cashier.
test('paying again asks once more before it leads to the cashier', async () => {
  const { platform, tradeNo } = await openResult({ orderType: 0 });
  expect(await screen.findByText('支付失败')).toBeTruthy();
  platform.switches.failing[QUERY] = 'unreachable';
  press('重新支付');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  expect(currentRoute()?.name).toBe('Checkout');

  platform.switches.failing = {};
  platform.switches.paymentDelay = 0;
  payTrade(platform.state, tradeNo);
  press('重新支付');
  expect(await screen.findByText('支付 成功')).toBeTruthy();
});

// An answer from before the payment may come in after the newer one. The page must not fall back
// to the unpaid state then, so the button for paying again has to stay away.
test('a payment that arrives late turns the page by itself', async () => {
  const { platform, tradeNo } = await openResult();
  await screen.findByText('支付失败');
  // The handler is remembered before hold is called and put back further down: later queries are
  // then answered at once, while the one already held keeps waiting.
  const { handle, log } = platform;
  const { length } = log;
  const letOlderAnswerCome = hold(platform, QUERY);
  // Goes on only when a further request is in the log, so that one really was asked before the
  // payment.
  await waitFor(() => expect(log.length).toBeGreaterThan(length));
  platform.handle = handle;
  platform.switches.paymentDelay = 0;
  payTrade(platform.state, tradeNo);
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  await letOlderAnswerCome();
  expect(screen.queryByText('重新支付')).toBeNull();
});

test('an order that stays unpaid goes back to the cashier', async () => {
  await openResult({ orderType: 1 });
  await screen.findByText('支付失败');
  press('重新支付');
  await arriveAt('Cashier');
  // The screen was opened with a trade number only, so 400001 stems from the platform's answer,
  // while orderType is passed on from the route.
  expect(currentRoute()?.params).toEqual({ orderId: 400001, orderType: 1 });
});

test.each([
  ['no state', (platform: Platform) => answer(platform, { payStatus: '' })],
  ['a failure', (platform: Platform) => (platform.switches.failing[QUERY] = 500)],
])('%s for an answer ends with a way out, not with a spinner', async (_, upset) => {
  // The answer is spoilt before the screen opens, so that its very first query meets it already.
  const platform = await startPlatform('certified shop');
  upset(platform);
  await openScreen('Checkout', { tradeNo: 'T1' });
  expect(await screen.findByText('重新加载')).toBeTruthy();
  // Overwrites the entry under the same key, in the second case the 500, so that the reload gets a
  // proper answer. The two order numbers 1 and 2 are expected joined as one text.
  answer(platform, { payStatus: 'PAY_SUCCESS', subOrderIds: [1, 2] });
  press('重新加载');
  expect(await screen.findByText('1、2')).toBeTruthy();
  press('查看订单');
  await arriveAt('Orders');
});

// There is no trade here: the result is looked up by order id, and payType alone makes it a
// success. As such an order isn't confirmed as paid, its button leads on to the cashier.
test('cash on delivery is a success, and may still be paid online', async () => {
  await startPlatform('certified shop');
  await openScreen('Checkout', { orderId: 400001, payType: 'delivery' });
  expect(await screen.findByText('下单 成功')).toBeTruthy();
  expect(screen.getByText('货到付款')).toBeTruthy();
  press('重新支付');
  await arriveAt('Cashier');
});

// The trade is never paid in this test. The order that opens is 500004, the one belonging to
// purchase 400004, and not the purchase itself.
test('a group buyer is taken to his order, paid or not', async () => {
  await openResult({ orderType: 2 }, 400004);
  expect(await screen.findByText('拼团订单生成中…')).toBeTruthy();
  await waitFor(() => expect(currentRoute()?.name).toBe('OrderDetail'));
  expect(currentRoute()?.params).toEqual({ orderId: 500004 });
});

test('the order of a group buyer waits until he has closed the wheel', async () => {
  const { platform } = await openResult({ orderType: 2 }, 400004);
  platform.state.draws.push({ userId: 20001, orderId: 1, prizeId: 9061 });
  await screen.findByLabelText('抽奖');
  // 2600 ms is just more than the 2500 ms after which the order would open, so still being on
  // Checkout shows that the open wheel has stopped the timer.
  await act(() => new Promise((done) => setTimeout(done, 2600)));
  expect(currentRoute()?.name).toBe('Checkout');
  fireEvent.press(screen.getByLabelText('关闭'));
  await waitFor(() => expect(currentRoute()?.name).toBe('OrderDetail'));
});

test('a salesman sees the result, though no goods are recommended to him', async () => {
  const platform = await startPlatform('salesman');
  answer(platform, { payStatus: 'PAY_SUCCESS' });
  await openScreen('Checkout', { tradeNo: 'T1' });
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  expect(screen.queryByText('为你精选')).toBeNull();
});

// Counts the requests for the wheel: one while the order is unpaid, which finds no draw, and
// exactly one more after the confirmation. The draw is added before the payment, so that the
// second request finds it.
test('the wheel comes with the confirmed payment, and stays while it is looked at', async () => {
  const { platform, tradeNo } = await openResult();
  const { state } = platform;
  await screen.findByText('支付失败');
  // Before the payment has arrived, there is no draw for it.
  await waitFor(() => expect(platform.log.filter(isWheel)).toHaveLength(1));
  expect(screen.queryByLabelText('抽奖')).toBeNull();
  state.draws.push({ userId: 20001, orderId: 1, prizeId: 9061 });
  platform.switches.paymentDelay = 0;
  payTrade(state, tradeNo);
  await screen.findByText('支付 成功');
  expect(await screen.findByLabelText('抽奖')).toBeTruthy();
  expect(platform.log.filter(isWheel)).toHaveLength(2);
});

test('a wheel that is open when the payment is confirmed shows its prize', async () => {
  const { platform, tradeNo } = await openResult();
  platform.state.draws.push({ userId: 20001, orderId: 1, prizeId: 9062 });
  // Holds the prize back until the payment is confirmed, so that the confirmation falls into the
  // middle of a running draw.
  const letPrizeCome = hold(platform, 'luckDraw//luckDraw');
  fireEvent.press(await screen.findByRole('button', { name: /立即抽奖/ }));
  platform.switches.paymentDelay = 0;
  payTrade(platform.state, tradeNo);
  // The success text lies behind the open wheel, so hidden elements have to be searched too.
  await screen.findByText('支付 成功', { includeHiddenElements: true });
  await letPrizeCome();
  expect(await screen.findByText(/恭喜获得/)).toBeTruthy();
});
