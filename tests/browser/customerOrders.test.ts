/*
 * Lets a salesman change and repeat the orders of shops, and checks what shop, payer and salesman
 * then see. Each person has a browser context whose session is written straight into the
 * platform's state, so nobody logs in by hand. All contexts work on one platform, which is how a
 * price changed in one reaches the others. The payer comes in through a scanned code and a second
 * server for ordinary browsers.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Browser, Locator, Page } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { type Platform, SESSION_COOKIE } from '../../server/platform';
import { findOrder } from '../../server/rules/orders/deliveries';
import { paidFor } from '../../server/rules/orders/orders';
import { serve } from '../../server/serve';
import { SITE } from './build';
import { expect, test } from './journey';
import { button, openFirst, pressBack, standStill } from './steps';

const wasm = createRequire(__filename).resolve('zxing-wasm/reader/zxing_reader.wasm');
// Hands the reader its binary from disk, so that it need not be fetched. This must happen before
// the first code is read.
prepareZXingModule({ overrides: { wasmBinary: readFileSync(wasm).buffer as ArrayBuffer } });

/** Reads a QR code on the page, as a camera would. */
async function scan(code: Locator): Promise<URL> {
  const [found] = await readBarcodes(await code.screenshot());
  return new URL(found?.text ?? '');
}

/** The phone of somebody who has logged in on it. */
async function phoneOf(userId: number, browser: Browser, { state }: Platform, url?: string) {
  const id = `phone-${userId}`;
  // Session and cookie share the id, and both are there before the page makes its first request.
  state.sessions.set(id, { id, userId });
  const phone = await browser.newContext();
  await phone.addCookies([{ name: SESSION_COOKIE, value: id, url }]);
  return phone.newPage();
}

/**
 * Headings that are in the document but hidden do not count, even with the same name.
 */
const titleOf = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

test('what a salesman takes off the price, the shop sees and pays', async ({
  browser,
  platform,
  baseURL,
}) => {
  platform.switches.paymentDelay = 0;
  const shop = await phoneOf(20001, browser, platform, baseURL);
  await openFirst(shop, '/buyer/order/detail/500001');
  await expect(shop.getByText('¥128.5').first()).toBeVisible();

  const salesman = await phoneOf(20006, browser, platform, baseURL);
  await openFirst(salesman, '/mine/minecustom/ordertrace?tab=WAIT_FOR_PAY');
  await salesman.getByLabel('搜索订单').click();
  await salesman.getByRole('searchbox').fill('500001');
  await button(salesman, '搜索').click();
  await salesman.getByRole('link', { name: /500001$/ }).click();
  await button(salesman, '更多').click();
  await salesman.getByRole('menuitem', { name: '修改价格' }).click();
  await button(salesman, '修改禾田 稻花香大米 10kg的单价').click();
  await salesman.getByLabel('改后单价').fill('120');
  await button(salesman, '保存').click();
  await expect(salesman.getByText('原实付: ¥128.5')).toBeVisible();
  // A double click must do no harm: the price is changed and the order is back at 待付款.
  await button(salesman, '确定').dblclick();
  await expect(titleOf(salesman, '待付款')).toBeVisible();

  // The change was made on another phone, so the shop loads its order again.
  await shop.reload();
  await expect(shop.getByText('¥120').first()).toBeVisible();
  await button(shop, '去支付').click();
  await expect(shop.getByRole('button', { name: '微信支付￥120.00' })).toBeVisible();

  await button(salesman, '付款二维码').click();
  // Only path and query of the scanned address are used; the host is that of the second server
  // started below.
  const { pathname, search } = await scan(salesman.getByLabel('付款二维码'));
  const settings = { environment: 'development', behaviour: 'web', standIns: false } as const;
  // Serves the same platform object with the behaviour for browsers. What is paid there therefore
  // counts for the order on the salesman's phone.
  const inBrowsers = await serve({ platform, site: SITE, settings });
  const payer = await (await browser.newContext()).newPage();
  await payer.goto(inBrowsers.url + pathname + search);
  await expect(payer.getByText('￥120')).toBeVisible();
  await button(payer, '立即支付').click();
  await button(payer, '支付宝支付').click();
  await button(payer, '确认支付').click();
  await button(payer, '返回商家').click();
  await expect(payer.getByText('支付成功')).toBeVisible();
  // In cents: the new price of ¥120, not the former ¥128.5.
  expect(paidFor(findOrder(platform.state, 500001))).toBe(12000);
  await inBrowsers.close();

  await button(salesman, '返回').click();
  await expect(titleOf(salesman, '待发货')).toBeVisible();
  await button(salesman, '更多').click();
  await salesman.getByRole('menuitem', { name: '修改记录' }).click();
  await expect(salesman.getByText('原实付: ¥128.5')).toBeVisible();
});

/** Orders the first order in sight again, and returns the place where the new one is listed. */
async function orderAgain(page: Page, { state: { orders } }: Platform) {
  // The ids are noted first, so that the new order can be told from the old ones wherever it
  // stands in the list.
  const before = new Set(orders.map(({ id }) => id));
  await standStill(page);
  await button(page, '再次购买').first().click();
  await button(page, '同意授权').waitFor();
  // A page takes no tap in its first moments.
  await standStill(page);
  await button(page, '同意授权').click();
  await page.getByRole('button', { name: /^去结算/ }).click();
  await button(page, '提交订单').click();
  await button(page, '追踪订单').click();
  // Waits until the confirmation has gone, so that its button is not taken for part of the orders
  // page.
  await expect(button(page, '提交订单')).toHaveCount(0);
  // Searches the array taken from the state at the call. The new order must have been added to
  // that same array to be found.
  const made = orders.find(({ id }) => !before.has(id));
  return page.getByText(`${made?.id}`, { exact: true });
}

test('who orders again for a shop comes back to its orders, and finds the new one on top', async ({
  browser,
  platform,
  baseURL,
}) => {
  const page = await phoneOf(20006, browser, platform, baseURL);
  await openFirst(page, '/mine/minecustom/customorderlist/20001');
  const newest = await orderAgain(page, platform);
  // Hidden tabs are included, so a count of zero after the step back means that the page has gone,
  // not that another one covers it.
  const tab = page.getByRole('tab', { name: '已签收', includeHidden: true });
  await expect(tab).toBeVisible();
  await pressBack(page);
  await expect(tab).toHaveCount(0);
  // Being in the viewport without any scrolling is what shows that the order is on top.
  await expect(newest).toBeInViewport();
});

test('who orders again from all orders is led to those that wait for payment, the new one on top', async ({
  browser,
  platform,
  baseURL,
}) => {
  // Slower answers give the list time to appear before the new order is in it.
  platform.switches.latency = 200;
  const page = await phoneOf(20006, browser, platform, baseURL);
  await openFirst(page, '/mine/minecustom/ordertrace');
  const newest = await orderAgain(page, platform);
  await expect(page.getByRole('tab', { name: '待付款', selected: true })).toBeVisible();
  await expect(newest).toBeInViewport();
});
