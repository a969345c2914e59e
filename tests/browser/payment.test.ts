/*
 * Takes orders through the cashier, the wallet and the pay pages, and compares what the screen
 * says with what the platform has booked. The tests act on both sides: they click in the page, and
 * they read or change the platform's state and switches directly. Most of the risk lies in timing,
 * so calls are cut, held back or doubled at chosen moments. The usual proof is that the purchase
 * ends with one payment, however many trades were begun.
 */
import type { Page } from '@playwright/test';
import type { Platform } from '../../server/platform';
import { isPayment } from '../../server/rules/orders/orders';
import { expect, test } from './journey';
import { button, openFirst, pressBack, standStill } from './steps';

test.beforeEach(({ platform }) => {
  platform.state.visitor = 20001;
});

/**
 * Payments hang on the orders, so the moves of every order with this purchase id are joined and
 * then filtered. One act of paying can thus count more than once: in these tests purchase 400001
 * ends with 1 payment, and 400002 with 2.
 */
const paymentsFor = ({ state }: Platform, purchaseId: number) =>
  state.orders
    .filter((order) => order.purchaseId === purchaseId)
    .flatMap(({ moneyMoves }) => moneyMoves.filter(isPayment));

const openCashier = (page: Page, orderId = 400001) =>
  openFirst(page, `/cashier?orderId=${orderId}`);
/**
 * The pay button carries the chosen channel and the amount in its name, such as 微信支付￥128.50.
 * Looking for the channel at its start makes the click wait until the choice has taken effect, and
 * leaves the amount open. The channel goes into the pattern as it is, so it must hold no special
 * characters.
 */
const payBy = async (page: Page, channel: string) => {
  await page.getByRole('radio', { name: channel }).click();
  await page.getByRole('button', { name: new RegExp(`^${channel}￥`) }).click();
};
/**
 * The space belongs to the text, and `exact` keeps it: the pay page in the frame and the friend's
 * page say 支付成功 without one, which this doesn't match.
 */
const success = (page: Page) => page.getByText('支付 成功', { exact: true });

test('an order is paid in the wallet app, once, whatever is tapped', async ({ page, platform }) => {
  await openCashier(page);
  const pay = page.getByRole('button', { name: '微信支付￥128.50' });
  await pay.dblclick();
  await button(page, '确认支付').click();
  await expect(page.getByText('支付结果确认中').first()).toBeVisible();
  await expect(success(page)).toBeVisible();
  // The double tap above must not lead to two payments.
  expect(paymentsFor(platform, 400001)).toHaveLength(1);
  await button(page, '查看订单').click();
  // The cashier was opened with the purchase, 400001, while the detail page goes by the order,
  // 500001.
  await expect(page).toHaveURL(/order\/detail\/500001/);
});

test('who leaves the cashier finds the order among the unpaid ones', async ({ page }) => {
  await openCashier(page);
  await pressBack(page);
  await expect(page.getByText(/24小时内未支付订单将被取消/)).toBeVisible();
  await button(page, '稍后支付').click();
  await expect(page).toHaveURL(/orders\/list\?tab=unpaid/);
});

test('a payment made while the network is cut counts once it is back', async ({
  page,
  platform,
}) => {
  await openCashier(page);
  await payBy(page, '支付宝');
  // The network may be cut only after the wallet has opened, as the call that starts the payment
  // has to get through first.
  await expect(button(page, '确认支付')).toBeVisible();
  await page.route('**/api/**', (route) => route.abort());
  await button(page, '确认支付').click();
  await expect(page.getByText('暂时未能获取到支付结果')).toBeVisible();
  // There is no button to pay again until the platform has told the result.
  await expect(button(page, '重新支付')).toBeHidden();
  await page.unroute('**/api/**');
  await button(page, '重新加载').click();
  await expect(success(page)).toBeVisible();
  expect(paymentsFor(platform, 400001)).toHaveLength(1);
});

test('an answer that is lost on its way starts no second payment', async ({ page, platform }) => {
  await openCashier(page);
  // The platform hears the call, and the client never gets its answer.
  await page.route('**/payment/apply', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await payBy(page, '微信支付');
  // `payBy` returns right after its click. The poll waits until the platform has the trade, and
  // the next line until the page has stopped waiting; then the route can be lifted for a second
  // try.
  await expect.poll(() => platform.state.trades).toHaveLength(1);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await page.unroute('**/payment/apply');
  await payBy(page, '微信支付');
  await button(page, '确认支付').click();
  await expect(success(page)).toBeVisible();
  // Both tries left a trade, but just the confirmed one became a payment: 2 trades, 1 payment.
  expect(platform.state.trades).toHaveLength(2);
  expect(paymentsFor(platform, 400001)).toHaveLength(1);
});

test('two windows at once pay an order once, and both say so', async ({
  page,
  context,
  platform,
}) => {
  const other = await context.newPage();
  await openCashier(page);
  // Pages of one context share their storage, so the consent given in the first window holds here,
  // too. `openFirst` would wait in vain for its button.
  await other.goto('/cashier?orderId=400001');
  await payBy(page, '微信支付');
  await payBy(other, '支付宝');
  // Both wallets have to be open before either is confirmed, so that two trades compete for the
  // same order.
  await expect(button(page, '确认支付')).toBeVisible();
  await expect(button(other, '确认支付')).toBeVisible();
  await button(page, '确认支付').click();
  await button(other, '确认支付').click();
  await expect(other.getByText('该订单已支付或已关闭，请勿重复付款')).toBeVisible();
  await button(other, '返回应用').click();
  await expect(success(page)).toBeVisible();
  // The window whose own trade was refused reports success as well, because the order is paid, by
  // whichever trade.
  await expect(success(other)).toBeVisible();
  expect(paymentsFor(platform, 400001)).toHaveLength(1);

  // The cashier of a paid order leads to its result.
  const late = await context.newPage();
  await late.goto('/cashier?orderId=400001');
  await expect(success(late)).toBeVisible();
});

test('a page that is reloaded while the wallet is open asks for the result', async ({
  page,
  platform,
}) => {
  await openCashier(page);
  await payBy(page, '微信支付');
  await expect(button(page, '确认支付')).toBeVisible();
  await page.reload();
  await expect(page.getByText('支付失败')).toBeVisible();
  // The payment has worked after all: the next try finds that out before it sends anything. Results are held
  // back meanwhile, as the page keeps asking for them, too, and might be faster than the tap.
  platform.switches.failing['payment/result/query'] = 'wait';
  await button(page, '重新支付').click();
  platform.switches.paymentDelay = 0;
  await page.request.post(`/dev/pay/${platform.state.trades[0]?.tradeNo}`);
  // The order of these steps matters: the retry is tapped while results are held, the first trade
  // is paid, and then the answers are let go. Released earlier, they could still report an unpaid
  // trade, and the retry might begin another one.
  platform.switches.failing = {};
  await expect(success(page)).toBeVisible();
  // Still the trade from before the reload: the retry found the payment and began nothing new.
  expect(platform.state.trades).toHaveLength(1);
});

test('without wallet apps Alipay takes the payment on its page', async ({ page, platform }) => {
  await openFirst(page, '/cashier?orderId=400001&device=walletApps:absent');
  await payBy(page, '支付宝');
  await expect(page.getByRole('heading', { name: '支付宝支付' })).toBeVisible();
  // `pressBack` waits for this by itself, but a click into the frame doesn't, and the page might
  // still be sliding in.
  await standStill(page);
  await page.frameLocator('iframe').getByRole('button', { name: '确认支付' }).click();
  await expect(page.frameLocator('iframe').getByText('支付成功')).toBeVisible();
  await pressBack(page);
  await expect(success(page)).toBeVisible();
  expect(paymentsFor(platform, 400001)).toHaveLength(1);
});

test('a company gets a link for its computer', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openCashier(page, 400002);
  await payBy(page, '企业网银');
  await page.getByRole('radio', { name: '东海银行' }).click();
  await button(page, '复制链接').click();
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toMatch(/\/pay\/T\d+$/);
});

test('a voucher is refused with a reason, sent again, and passes', async ({ page, platform }) => {
  // Gives the verdict straight to the platform, past the page, which is reloaded afterwards to
  // show it. The reason is left out when the voucher passes.
  const judge = (passed: boolean, reason?: string) =>
    page.request.post('/dev/voucher', { data: { purchaseOrderId: 400002, passed, reason } });
  await openFirst(page, '/offlinecheckout?orderId=400002&newCreate=true&device=picture:camera');
  await expect(button(page, '提交')).toBeDisabled();
  await button(page, '添加图片').click();
  await expect(button(page, '提交')).toBeEnabled();
  await button(page, '提交').click();
  await expect(page.getByText('待审核')).toBeVisible();

  await judge(false, '金额不符');
  await page.reload();
  await expect(page.getByText('原因：金额不符')).toBeVisible();
  await button(page, '重新上传').click();
  // No picture is added this time. As the button was disabled without one at the start, this click
  // also shows that the refused voucher's picture has been kept.
  await button(page, '提交').click();
  await expect(page.getByText('待审核')).toBeVisible();

  await judge(true);
  await page.reload();
  await expect(page.getByText('已通过')).toBeVisible();
  expect(paymentsFor(platform, 400002)).toHaveLength(2);
});

test('the buyer sends the order to a friend', async ({ page }) => {
  await openCashier(page);
  await payBy(page, '邀请微信好友代付');
  await button(page, '发送给微信好友').click();
  await button(page, '微信好友').click();
  await expect(page.getByText('分享失败')).toBeHidden();
});

test.describe('in a browser', () => {
  // In this mode no consent stands in the way, so the tests open their paths by `goto` instead of
  // `openFirst`.
  test.use({ behaviour: 'web' });

  // Runs after the outer hook and takes its visitor away again. A test that needs the buyer sets
  // 20001 itself.
  test.beforeEach(({ platform }) => {
    platform.state.visitor = undefined;
  });

  test('the buyer comes back from the pay page to the result', async ({ page, platform }) => {
    platform.state.visitor = 20001;
    await page.goto('/cashier?orderId=400001');
    await payBy(page, '微信支付');
    await button(page, '确认支付').click();
    await button(page, '返回商家').click();
    await expect(success(page)).toBeVisible();
    expect(paymentsFor(platform, 400001)).toHaveLength(1);
  });

  test('a friend who knows nobody here pays the order', async ({ page, platform }) => {
    await page.goto('/pay/friendPay/400001');
    await button(page, '立即支付').click();
    await button(page, '确认支付').click();
    await button(page, '返回商家').click();
    // If the platform was asked too early, it doesn't know of the payment yet, and the page asks the user.
    const question = button(page, '我已完成支付');
    await expect(question.or(page.getByText('支付成功'))).toBeVisible();
    // `isVisible` answers at once without waiting, so it may be asked only after the line above
    // has seen one of the two outcomes.
    if (await question.isVisible()) await question.click();
    await expect(page.getByText('支付成功')).toBeVisible();
    expect(paymentsFor(platform, 400001)).toHaveLength(1);
  });

  test('who scans the code pays by Alipay', async ({ page, platform }) => {
    await page.goto('/mine/minecustom/PayQRCodeOrderDetail?purchaseOrderId=400001');
    await button(page, '立即支付').click();
    await button(page, '支付宝支付').click();
    await button(page, '确认支付').click();
    await button(page, '返回商家').click();
    const question = button(page, '我已完成支付');
    await expect(question.or(page.getByText('支付成功'))).toBeVisible();
    if (await question.isVisible()) await question.click();
    await expect(page.getByText('支付成功')).toBeVisible();
    // Here the choice of channel is checked on the platform, by the newest trade.
    expect(platform.state.trades.at(-1)?.channel).toBe('adapay-alipay-wap');
    expect(paymentsFor(platform, 400001)).toHaveLength(1);
  });
});
