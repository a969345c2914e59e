/*
 * Plays salesman and shop on separate phones, each logged in by SMS, and follows what one does
 * into the other's pages. Orders for a shop, the approval of its papers and the taking on of tasks
 * are covered. Amounts are read from the page and carried through to the payment, and the
 * platform's state confirms who ordered, who bought and what was paid.
 */
import type { Browser } from '@playwright/test';
import type { Platform } from '../../server/platform';
import { isPayment } from '../../server/rules/orders/orders';
import { PHONE } from '../support/browser';
import { expect, test } from './journey';
import { button, expectBuyerHome, logInBySms, openFirst, tapTwice } from './steps';

type Shared = { browser: Browser; baseURL?: string; platform: Platform };

/** A separate phone, on which somebody has just logged in. */
async function phoneOf(mobile: string, { browser, baseURL, platform }: Shared) {
  const context = await browser.newContext({ ...PHONE, baseURL });
  const page = await context.newPage();
  await openFirst(page, '/login');
  await logInBySms(page, platform, mobile);
  // Logging in has to be finished before a caller goes to another page, or that step could
  // interrupt it.
  await expectBuyerHome(page);
  return page;
}
const SALESMAN = '13800000006';

test('what a salesman orders for a shop, the shop sees, and pays exactly that', async ({
  browser,
  baseURL,
  platform,
}) => {
  const salesman = await phoneOf(SALESMAN, { browser, baseURL, platform });
  // The same amount may also stand in a hidden part of the page, so only visible matches count.
  const shown = (text: string) => salesman.getByText(text).filter({ visible: true }).first();
  await salesman.goto('/mine/minecustom/shopsearch?isValetOrder=true');
  await salesman.getByRole('link', { name: '和顺便利店' }).click();
  await button(salesman, '加入购物车 麦小匠 红烧牛肉面 桶装 110g').click();
  await button(salesman, '去购物车(1)').click();
  await button(salesman, '同意授权').click();
  await button(salesman, '去结算(1)').click();
  const sum = await salesman.getByText(/^共\d+pcs，需付款：/).textContent();
  // Takes the digits, dots and commas at the end: ¥45.8 gives 45.8. Should there be none, the
  // words "no sum" match nothing later on, and the test fails.
  const amount = /[\d.,]+$/.exec(sum ?? '')?.[0] ?? 'no sum';
  await button(salesman, '提交订单').click();
  await button(salesman, '追踪订单').click();
  const unpaid = salesman.getByRole('tab', { name: '待付款' });
  await expect(unpaid).toHaveAttribute('aria-selected', 'true');
  await expect(shown(`¥${amount}`)).toBeVisible();

  const shop = await phoneOf('13800000009', { browser, baseURL, platform });
  await shop.goto('/buyer/orders/list?tab=unpaid');
  await button(shop, '去支付').click();
  // The payment button shows two decimals, so 45.8 is looked for as 45.80.
  await shop.getByRole('button', { name: `微信支付￥${Number(amount).toFixed(2)}` }).click();
  await button(shop, '确认支付').click();
  await expect(shop.getByText('支付 成功', { exact: true })).toBeVisible();
  const order = platform.state.orders.at(-1);
  const paid = order?.moneyMoves.filter(isPayment).map((move) => move.amount / 100);
  // The buyer is the shop, and the salesman is kept as valetId. The inner list has one entry, so
  // the whole sum was paid in a single payment.
  expect([order?.buyerId, order?.valetId, paid]).toEqual([20009, 20006, [Number(amount)]]);

  await salesman.getByRole('tab', { name: '待发货' }).click();
  await expect(shown(`¥${amount}`)).toBeVisible();
});

test('a shop can buy as soon as its salesman has approved its papers', async ({
  browser,
  baseURL,
  platform,
}) => {
  const shop = await phoneOf('13900022006', { browser, baseURL, platform });
  await shop.goto('/items/100101?operatorId=1001');
  // This text proves that the product has loaded, so the missing cart button below is no matter of
  // timing.
  await expect(shop.getByText('认证后可见').first()).toBeVisible();
  await expect(button(shop, '加入购物车')).toHaveCount(0);

  const salesman = await phoneOf(SALESMAN, { browser, baseURL, platform });
  await salesman.goto('/mine/minecustom/customauth');
  await salesman.getByRole('link', { name: '顺达便利店' }).click();
  await button(salesman, '审核通过').click();
  await button(salesman, '确认').click();
  // Another shop in the list shows that it is loaded; only then does the absence of the approved
  // one say something.
  await expect(salesman.getByRole('link', { name: '建国烟酒行（文三路店）' })).toBeVisible();
  await expect(salesman.getByRole('link', { name: '顺达便利店' })).toHaveCount(0);

  await shop.reload();
  await expect(shop.getByText('认证后可见')).toHaveCount(0);
  await button(shop, '加入购物车').click();
  await shop
    .getByRole('dialog')
    .getByRole('button', { name: /加入购物车|确定/ })
    .click();
  // Filters the state's current cart at each call, so polling sees the line as soon as the request
  // has been handled.
  const ownLines = () => platform.state.cart.filter(({ userId }) => userId === 22006);
  await expect.poll(ownLines).toHaveLength(1);
});

// One row for a salesman's tasks and one for a shop's displays, each making a test. The next task
// is the one a stray second tap would reach once the first has left the list.
for (const { who, path, task, next } of [
  { who: SALESMAN, path: '/task/task', task: '端午礼盒预订', next: '冷柜投放回访' },
  {
    who: '13800000001',
    path: '/displayTask?status=4',
    task: '香辣脆油辣椒堆头陈列',
    next: '苏打气泡水端架陈列',
  },
])
  test(`two quick taps take on ${task}, and are not for the next task`, async ({
    browser,
    baseURL,
    platform,
  }) => {
    const page = await phoneOf(who, { browser, baseURL, platform });
    await page.goto(path);
    const offer = page.getByRole('link', { name: task });
    await tapTwice(page.getByRole('button', { name: /^领取/ }).first(), offer);
    await expect(offer).toHaveCount(0);
    await expect(page.getByText('领取成功')).toHaveCount(0);
    await expect(page.getByRole('link', { name: next })).toBeVisible();
    // The second tap has opened nothing, and the next task is still on offer.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
