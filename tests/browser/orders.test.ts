/*
 * Plays what follows an order: paying several together, receiving the goods and commenting on them
 * with a picture. Both tests act as user 20001, set as the visitor before a page opens. The first
 * also looks into the platform's state, as the screen alone doesn't show that the payment reached
 * each order of the purchase.
 */
import { ordersOf, statusOf } from '../../server/rules/orders/orders';
import { expect, test } from './journey';
import { button, openFirst } from './steps';

test.beforeEach(({ platform }) => {
  platform.state.visitor = 20001;
});

test('several orders are paid at once', async ({ page, platform }) => {
  await openFirst(page, '/buyer/orders/list?tab=unpaid');
  await page.getByRole('checkbox', { name: '选择订单500001' }).click();
  // One order is ticked already, so 全选 starts from a partial choice.
  await page.getByRole('checkbox', { name: '全选' }).click();
  await button(page, '合并支付').last().click();
  await button(page, '提交合并支付').click();
  await page.getByRole('radio', { name: '支付宝' }).click();
  await page.getByRole('button', { name: /^支付宝￥/ }).click();
  await button(page, '确认支付').click();
  await expect(page.getByText('支付 成功', { exact: true })).toBeVisible();

  await button(page, '查看订单').click();
  await page.getByRole('tab', { name: '待发货' }).click();
  // Hidden copies of the name may come first in the document, so only visible ones count.
  const goods = page.getByText('禾田 稻花香大米 10kg').filter({ visible: true });
  await expect(goods.first()).toBeVisible();
  const { purchaseId = 0 } = platform.state.orders.find(({ id }) => id === 500001) ?? {};
  const states = ordersOf(platform.state, purchaseId).map(statusOf);
  // The set holds one status if all the orders agree. A single order would pass as well, hence the
  // check of their number.
  expect(new Set(states)).toEqual(new Set([200]));
  expect(states.length).toBeGreaterThan(1);
});

test('what has come is received, and commented on with a picture', async ({ page }) => {
  await openFirst(page, '/buyer/order/detail/500013');
  await button(page, '确认收货').click();
  await button(page, '确定').click();
  await expect(page.getByText('交易成功')).toBeVisible();
  await button(page, '立即评价').click();

  await page.getByRole('textbox').fill('货很好，客人都说新鲜');
  await button(page, '添加图片').click();
  const album = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await album).setFiles('src/images/launcher.png');
  await expect(page.getByLabel('查看第 1 张图片')).toBeVisible();
  // Sent while the picture is still on its way, the comment would lack it.
  await expect(async () => {
    // Pressed again until 评论成功 shows; the timeout of 1000 ms ends a vain wait soon, so that the
    // next press can follow.
    await button(page, '提交').click();
    await expect(page.getByText('评论成功')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(page.getByText('货很好，客人都说新鲜')).toBeVisible();
  await expect(page.getByLabel('评价图片1')).toBeVisible();
});
