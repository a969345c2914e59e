/*
 * Follows orders from confirmation to cashier and checks that the sum last read is the sum asked
 * for. Each test starts at a product or at the developer page, whose buttons open a ready-made
 * confirmation. Slow answers, withheld answers and double taps are provoked through the platform,
 * and its purchases or request log then tell how often something was really sent.
 */
import type { Page } from '@playwright/test';
import { pay } from '../../server/rules/money/money';
import { expect, test } from './journey';
import { button, field, openFirst, tapTwice } from './steps';

/**
 * Matches both forms of the sum: 共6pcs，需付款： for goods, and 实付定金： or 实付尾款： for a presale, where the
 * two dots stand for the differing characters.
 */
const total = (page: Page) => page.getByText(/^共\d+pcs，需付款：|^实付..：/);

test('a coupon off, points on: the rows follow, and the cashier asks for what was read', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20001;
  const before = state.purchases.length;
  await openFirst(page, '/developer');
  await button(page, '普通商品').click();
  await expect(total(page)).toHaveText('共6pcs，需付款：¥640.6');

  await page.getByRole('button', { name: /区域优惠券/ }).click();
  // The coupon was already chosen, so this click takes it off: 640.6 + 10 = 650.6.
  await page.getByRole('checkbox', { name: '朝阳区满减券' }).click();
  await button(page, '确定').click();
  await expect(total(page)).toHaveText('共6pcs，需付款：¥650.6');

  await button(page, '使用0积分').click();
  // A hundred points are worth ¥1, so 300 of them bring 650.6 down to 647.6.
  await page.getByText('300', { exact: true }).click();
  await button(page, '确定').click();
  await expect(total(page)).toHaveText('共6pcs，需付款：¥647.6');
  await expect(page.getByText('积分抵扣').locator('../..')).toContainText('-¥3');

  // Both clicks hit the same button, yet only one purchase may come of them.
  await button(page, '提交订单').dblclick();
  await expect(page).toHaveURL(/\/cashier/);
  await expect(page.getByText('¥ 647.60')).toBeVisible();
  expect(state.purchases).toHaveLength(before + 1);
  await page.goBack();
  await expect(page).toHaveURL(/\/developer/);
});

test('the browser’s way back stays shut until an order has its answer', async ({
  page,
  platform: { state, switches },
}) => {
  state.visitor = 20001;
  await openFirst(page, '/developer');
  await button(page, '普通商品').click();
  await expect(total(page)).toBeVisible();
  // Slowed only once the confirmation is there, so that the step back falls into the wait for the
  // order's answer.
  switches.latency = 700;
  await button(page, '提交订单').click();
  await page.evaluate(() => history.back());
  await expect(page).toHaveURL(/\/cashier/);
  switches.latency = 0;
  await page.goBack();
  await expect(page).toHaveURL(/\/developer/);
});

test('deposit and rest of a presale are its price', async ({ page, platform: { state } }) => {
  state.visitor = 20001;
  await openFirst(page, '/developer');
  await button(page, '预售').click();
  await expect(page.getByText('商品尾款¥140')).toBeVisible();
  await expect(total(page)).toHaveText('实付定金：¥60');
  await button(page, '支付定金').click();
  await expect(page.getByText('¥ 60.00')).toBeVisible();

  const id = state.purchases.at(-1)?.id ?? 0;
  // The deposit is paid straight on the platform, without the cashier, to bring the order to its
  // second stage.
  pay(state, id, { channel: 'wechatpay-app' });
  await page.goto(`/buyer/preorder?purchaseOrderId=${id}&orderSource=order`);
  await expect(page.getByText('已付定金')).toBeVisible();
  // A coupon takes ¥10 off the rest.
  await expect(total(page)).toHaveText('实付尾款：¥130');
  await button(page, '支付尾款').click();
  await expect(page.getByText('¥ 130.00')).toBeVisible();
});

test('the second of two quick taps neither orders nor pays where a button has come', async ({
  page,
  platform: { state, log },
}) => {
  state.visitor = 20001;
  await openFirst(page, '/developer');
  await button(page, '预售').click();
  await page.getByRole('button', { name: /^尾款通知号码/ }).click();
  await field(page, '请输入手机号').fill('13911110002');
  await tapTwice(button(page, '确定'));
  await expect(page.getByText('13911110002')).toBeVisible();
  await tapTwice(button(page, '支付定金'));
  await expect(page.getByText('¥ 60.00')).toBeVisible();
  await page.waitForLoadState('networkidle');
  // The pattern covers placing an order and starting a payment. The order itself is the one entry
  // allowed, so a payment started by the stray tap would make two.
  expect(log.filter(({ path }) => /create-order|payment\/apply/.test(path))).toHaveLength(1);
});

test('an order outlasts a reload until it is sent; then the orders tell what became of it', async ({
  page,
  platform,
}) => {
  const { state, handle } = platform;
  state.visitor = 20001;
  const before = state.purchases.length;
  await openFirst(page, '/items/100101?operatorId=1001');
  await button(page, '立即购买').click();
  await page.getByRole('dialog').getByRole('button', { name: '立即购买' }).click();
  await expect(total(page)).toHaveText('共2pcs，需付款：¥45.6');
  await page.reload();
  await expect(total(page)).toHaveText('共2pcs，需付款：¥45.6');

  let isPlaced = () => {};
  const placed = new Promise<void>((done) => {
    isPlaced = done;
  });
  // The real handler runs first, so the order exists, but its answer is held back by a promise
  // that never settles. The page is thus left not knowing whether it has ordered.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (!request.url.includes('create-order')) return answer;
    isPlaced();
    return new Promise(() => {});
  };
  await button(page, '提交订单').click();
  // A reload before this point could cut off the request before the platform has made the order.
  await placed;
  await page.reload();
  await expect(page).toHaveURL(/\/order/);
  expect(state.purchases).toHaveLength(before + 1);
});
