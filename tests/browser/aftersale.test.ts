/*
 * Follows one return from the claim to the refund. The browser plays the buyer, while the
 * merchant's steps are made directly on the state between the buyer's, so the order of both is
 * fixed.
 */
import { answerClaim } from '../../server/rules/aftersale/claims';
import { paidFor } from '../../server/rules/orders/orders';
import { expect, test } from './journey';
import { button, field, openFirst, pressBack } from './steps';

test('goods go back, and their money comes', async ({ page, platform }) => {
  const { state } = platform;
  state.visitor = 20012;
  const order = state.orders.find(({ id }) => id === 512002);
  if (!order) throw new Error('no order');
  /** The merchant takes the newest claim one step further. */
  const answer = () => answerClaim(state, state.claims.at(-1) as never, 'next');

  await openFirst(page, '/buyer/after-sales');
  await field(page, '订单编号、商品名称').fill('512002');
  await button(page, '搜索').click();
  await button(page, '申请售后').click();
  // One piece less than offered, so only a part of the order goes back.
  await button(page, '减少').click();
  await button(page, '提交').click();
  await expect(page.getByText('待商家审核')).toBeVisible();

  answer();
  await page.getByRole('link', { name: '山泉谷 天然饮用水 350ml 小瓶' }).click();
  await button(page, '退回商品').click();
  await button(page, '请选择物流公司').click();
  await button(page, '顺丰速运').click();
  await field(page, '退货物流单号').fill('SF10086');
  await button(page, '提交').click();
  await expect(page.getByRole('tab', { name: '售后记录', selected: true })).toBeVisible();
  await expect(page.getByText('待商家验货')).toBeVisible();

  // Two steps at once: the claim waits for the inspection, and the refund is done only after the
  // second.
  answer();
  answer();
  await page.getByRole('link', { name: '山泉谷 天然饮用水 350ml 小瓶' }).click();
  await expect(page.getByText('退款成功', { exact: true })).toBeVisible();
  await pressBack(page);
  await expect(page.getByText('退款金额¥6.66')).toBeVisible();
  // In hundredths: 3.34 stays paid after 6.66 came back, together 10.00. The order found at the
  // start is read again, since the state changes it in place.
  expect(paidFor(order)).toBe(334);
});
