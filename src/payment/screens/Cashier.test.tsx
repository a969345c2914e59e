/*
 * Drives the cashier through its screen against a simulated platform, so that taps, requests and
 * booked money are checked together. Each test starts a platform, opens the cashier, and then
 * waits for a text, a button or a route. `switches` change what the platform answers, and writing
 * to its `state` plays what happens elsewhere, such as a payment in another window. `standIns`
 * decide how the wallet apps behave. A switch that shapes the first drawing, like the channels,
 * has to be set before the screen opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import { banks } from '../../../server/data/banks';
import type { Platform } from '../../../server/platform';
import { cancel, pay as payBooked } from '../../../server/rules/money/money';
import { isPayment } from '../../../server/rules/orders/orders';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  hold,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';

const APPLY = '/api/pay/center/payment/apply';
const RESULT = '/api/pay/center/payment/order/query';
/**
 * Counts the requests to start a payment, while `payments` counts the money that was booked. Both
 * are needed to tell a second request from a second charge.
 */
const applies = ({ log }: Platform) => log.filter(({ path }) => path === APPLY).length;
/**
 * Looks at order 500001 alone, so it suits the tests that open the default purchase 400001. If the
 * order were missing, the result would be undefined and not 0.
 */
const payments = ({ state }: Platform) =>
  state.orders.find(({ id }) => id === 500001)?.moneyMoves.filter(isPayment).length;

async function openCashier(orderId = 400001) {
  const platform = await startPlatform('certified shop');
  await openScreen('Cashier', { orderId, orderType: 0 });
  // The price is on the pay button, so waiting for it makes sure that `pay` finds something to
  // press.
  await screen.findByRole('button', { name: /￥/ });
  return platform;
}

const choose = (channel: string) => fireEvent.press(screen.getByRole('radio', { name: channel }));
const pay = () => fireEvent.press(screen.getByRole('button', { name: /￥/ }));
const notStarted = '支付未能发起，请重新选择支付方式';

// Nothing is awaited between the two taps, so the second comes before the first could have led
// anywhere.
test('two taps pay once, and the platform has the last word', async () => {
  const platform = await openCashier();
  pay();
  pay();
  await arriveAt('Checkout');
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  expect(applies(platform)).toBe(1);
  expect(payments(platform)).toBe(1);
});

test('the rest of a presale is not taken for paid because its deposit is', async () => {
  const platform = await openCashier(400008);
  const text = JSON.stringify({ success: false, message: '余额不足' });
  // A body with `success: false` plays a refusal with a message, unlike a bare status such as 500,
  // which plays a broken answer.
  platform.switches.failing[APPLY] = { text };
  pay();
  expect(await screen.findByText('余额不足')).toBeTruthy();
  const asked = () => platform.log.filter(({ path }) => path === RESULT);
  // After a refusal the cashier asks whether the order was paid meanwhile. Waiting for more than
  // one such request gives a wrong "paid" the time to open the result before the route is checked.
  await waitFor(() => expect(asked().length).toBeGreaterThan(1));
  expect(currentRoute()?.name).toBe('Cashier');

  platform.switches.failing = {};
  // Books the rest behind the page's back, as if it had been paid in another window. The next tap
  // must then end at the result.
  payBooked(platform.state, 400008, { channel: 'alipay-app' });
  pay();
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  expect(screen.getByText(/140/)).toBeTruthy();
});

test('whose login has run out pays after the next one', async () => {
  const platform = await openCashier();
  // Ends the session on the platform while the page still believes in it, so the tap is what finds
  // out.
  platform.state.visitor = undefined;
  pay();
  await arriveAt('Login');
  await fillInLogin(platform, '13800000001');
  await arriveAt('Cashier');
  await screen.findByRole('button', { name: /￥/ });
  // The login leads back to the cashier but doesn't repeat the payment, so a second tap is needed.
  pay();
  expect(await screen.findByText('支付 成功')).toBeTruthy();
  expect(payments(platform)).toBe(1);
});

test('an order that closes under its buyer can neither be paid nor asks him to stay', async () => {
  const platform = await openCashier();
  cancel(platform.state, 400001, 'buyer');
  pay();
  expect(await screen.findByRole('button', { name: '查看订单' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: /￥/ })).toBeNull();
  // Going back leaves at once here, whereas the cashier of a payable order first offers 稍后支付.
  pressButton('返回');
  await arriveAt('MainForBusiness');
});

test('a cashier without a way to pay that the app knows says so', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.payChannels = ['moon-pay'];
  await openScreen('Cashier', { orderId: 400001 });
  expect(await screen.findByText(/暂无可用的支付方式/)).toBeTruthy();
});

test('a wallet that gives up lets the user choose again, unless the money has moved', async () => {
  const platform = await openCashier();
  standIns.next('payment', 'fail');
  pay();
  expect(await screen.findByText(notStarted)).toBeTruthy();
  // The money was paid, although the wallet has called the payment failed.
  const [trade] = platform.state.trades;
  // Pays the trade that the wallet has given up, so the platform and the wallet now disagree.
  await fetch(`https://m.xiaohe.example/dev/pay/${trade?.tradeNo}`, { method: 'POST' });
  // Before the next payment, `start` asks for the failed trade just once and doesn't repeat the
  // question, so the money has to be visible by then.
  platform.switches.paymentDelay = 0;
  choose('支付宝');
  pay();
  await arriveAt('Checkout');
  // Still one request: the check of the earlier trade opened its result before a payment by 支付宝
  // was asked for.
  expect(applies(platform)).toBe(1);
  expect(payments(platform)).toBe(1);
});

test('an answer for another channel starts nothing, and says so', async () => {
  const platform = await openCashier();
  // The channel differs from the one that was asked for and there is no trade number. No trade is
  // remembered, so the next tap isn't turned away as a payment in progress.
  const text = JSON.stringify({ success: true, data: { channel: 'masgetpay', redirectInfo: {} } });
  platform.switches.failing[APPLY] = { text };
  pay();
  expect(await screen.findByText(notStarted)).toBeTruthy();
  platform.switches.failing = {};
  pay();
  await arriveAt('Checkout');
});

test('whoever leaves within the second after his tap pays nothing', async () => {
  const platform = await openCashier();
  pay();
  pressButton('返回');
  fireEvent.press(await screen.findByText('稍后支付'));
  await arriveAt('Orders');
  expect(currentRoute()?.params).toMatchObject({ tab: 'unpaid' });
  // Waits longer than the second after the tap, so that a payment that had not been called off
  // would show up in the log.
  await new Promise((done) => setTimeout(done, 1200));
  expect(applies(platform)).toBe(0);
});

test('without the Alipay app its page opens, and closing that asks for the result', async () => {
  // `always` rather than `next`, because the hook asks about each wallet separately and asks again
  // when the order is known.
  standIns.always('walletApps', 'absent');
  const platform = await openCashier();
  pay();
  expect(await screen.findByText('您尚未安装微信，请重新选择支付方式')).toBeTruthy();
  choose('支付宝');
  pay();
  await arriveAt('WebPage');
  const [trade] = platform.state.trades;
  expect(currentRoute()?.params).toEqual({
    title: '支付宝支付',
    uri: `https://m.xiaohe.example/dev/pay/${trade?.tradeNo}`,
  });
  // Returning to the app doesn't open the result while the pay page is still open.
  const [, follow] = jest.mocked(AppState.addEventListener).mock.calls.at(-1) ?? [];
  // Calls the listener that was registered last, as the system would on a return to the app. The
  // cashier isn't focused under the web page, so `openResult` must do nothing.
  act(() => follow?.('active'));
  expect(currentRoute()?.name).toBe('WebPage');
  // Closing the page shows the cashier again, and with the trade number still kept this opens the
  // result.
  act(() => NavigationService.pop());
  await arriveAt('Checkout');
  expect(currentRoute()?.params).toMatchObject({ tradeNo: trade?.tradeNo });
});

test('the first way that can be used is chosen, again when the shop is known', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.payChannels = ['adapay-b2b-pc', 'masgetpay'];
  await openScreen('Cashier', { orderId: 400002 });
  // Online banking needs the shop's `b2bPayEnable`, so it can't be the choice until the shop is
  // loaded. The search waits for that change.
  expect(await screen.findByText('企业网银￥6,000.00')).toBeTruthy();
  press('银联钱包');
  expect(screen.getByText('银联钱包￥6,000.00')).toBeTruthy();
});

test('the way that was chosen stays, though a refusal brings the others in another order', async () => {
  const platform = await openCashier();
  const { failing } = platform.switches;
  choose('银联钱包');
  choose('支付宝');
  failing[APPLY] = { text: JSON.stringify({ success: false, message: '渠道维护中' }) };
  platform.switches.payChannels = ['masgetpay', 'wechatpay-app', 'adapay-alipay-app'];
  pay();
  await screen.findByText('渠道维护中');
  // The new order of the rows proves that the channels were loaded again. Without this wait, the
  // check below could pass on the old list.
  await waitFor(() => expect(screen.getAllByRole('radio')[0]).toHaveAccessibleName('银联钱包'));
  expect(screen.getByRole('radio', { name: '支付宝' })).toBeChecked();
});

test('a company gets the link of the bank that it has chosen', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.payChannels = ['adapay-b2b-pc'];
  await openScreen('Cashier', { orderId: 400002 });
  fireEvent.press(await screen.findByText('企业网银￥6,000.00'));
  await arriveAt('B2BPaySelectBankCard');
  // Spying starts after the page has opened, so that the bodies of the bank's requests are
  // recorded.
  const sent = jest.spyOn(globalThis, 'fetch');
  fireEvent.press(await screen.findByText('禾丰银行'));
  const link = await screen.findByText(/\/dev\/pay\//);
  expect(link.props.children).toContain(platform.state.trades[0]?.tradeNo);
  expect(platform.state.trades).toMatchObject([{ purchaseId: 400002 }]);
  const { bankCode } = banks.find(({ bankName }) => bankName === '禾丰银行') ?? {};
  expect(sent.mock.calls.map(([, options]) => options?.body).join()).toContain(bankCode);

  // The link of the first bank disappears when another one is chosen.
  pressButton('更换开户银行：禾丰银行');
  // Holding back the second answer separates two steps: the old link must vanish while the request
  // is still open, not merely be replaced by the new one.
  const letGo = hold(platform, APPLY);
  fireEvent.press(await screen.findByText('华北商业银行'));
  await seeVanish(/\/dev\/pay\//);
  await letGo();
  expect(await screen.findByText(/\/dev\/pay\//)).toBeTruthy();
});

test('a cashier without an answer offers no payment of 0 yuan', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.failing['/api/pay/center/cashier'] = 500;
  await openScreen('Cashier', { orderId: 400001 });
  expect(await screen.findByText('重新加载')).toBeTruthy();
  // No price at all may be shown, as an amount of 0 would look like something to pay.
  expect(screen.queryByText(/￥/)).toBeNull();
  platform.switches.failing = {};
  press('重新加载');
  await waitFor(() => expect(screen.getByText('微信支付￥128.50')).toBeTruthy());
});
