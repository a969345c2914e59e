/*
 * Runs a supplier's discount campaigns from both ends: the supplier works in the browser page of
 * the test, while a shop orders in a context of its own. Both reach the same platform, so what one
 * saves or ends shows in the other's confirmation. The platform's state also serves to choose the
 * visitor and to count the campaigns.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, field, openFirst, tapTwice } from './steps';

const SHOP = 20014;

async function logIn(page: Page) {
  await openFirst(page, '/login/SupplierLogin');
  await field(page, '请输入您的账号').fill('lvyuan');
  await field(page, '请输入您的密码').fill('xiaohe123');
  await button(page, '登  录').click();
}

/** A shop goes as far as the confirmation of its order. */
async function confirmOrder(shop: Page, pieces = 1) {
  // The first tap opens the choice of quantity, which starts at one piece: for two pieces, 增加 is
  // tapped once. The sheet has a button of the same name, hence the last one is tapped next.
  await button(shop, '立即购买').click();
  for (let more = 1; more < pieces; more++) await button(shop, '增加').click();
  await button(shop, '立即购买').last().click();
  await expect(button(shop, '提交订单')).toBeVisible();
}

test('what a supplier offers, the shops of one operator pay less for', async ({
  page,
  browser,
  platform: { state },
}) => {
  await logIn(page);
  await button(page, '全部功能').click();
  await button(page, '满减活动').click();

  await page.getByLabel('活动名称').fill('香菇满减');
  await button(page, '参与活动区域 请选择').click();
  await page.getByRole('radio', { name: '京禾商贸朝阳运营中心' }).click();
  await button(page, '确定').click();
  await button(page, '活动描述 请输入描述内容').click();
  await field(page, '请输入您对活动的描述').fill('满300元减20元');
  await button(page, '保存').click();
  await page.getByLabel('金额大于或等于').fill('300');
  await button(page, '活动商品 请选择活动商品').click();
  await button(page, '添加商品').click();
  const search = page.getByRole('searchbox', { name: '请输入商品名称' });
  await search.fill('香菇 干货');
  await search.press('Enter');
  await page.getByRole('checkbox', { name: '绿源 香菇 干货 250g' }).click();
  await button(page, '确定').click();
  await button(page, '保存').click();
  await page.getByLabel('扣减金额').fill('20');
  await button(page, '活动时间 请选择开始和结束日期').click();
  await button(page, '确定').click();
  await button(page, '提交').click();
  await expect(page.getByText('活动创建成功')).toBeVisible();

  // Set before the shop's first request. The new context shares no cookies with the supplier's
  // page, which stays logged in.
  state.visitor = SHOP;
  const shop = await (await browser.newContext()).newPage();
  await openFirst(shop, '/items/201911?operatorId=1004');
  await confirmOrder(shop);
  await expect(shop.getByText('活动商品已购满¥300（已减¥20）')).toBeVisible();
});

test('what a supplier ends, counts for no order any more', async ({
  page,
  browser,
  platform: { state },
}) => {
  await logIn(page);
  await page.getByRole('tab', { name: '营销' }).click();
  await expect(page.getByText('坚果满减')).toBeVisible();

  state.visitor = SHOP;
  const shop = await (await browser.newContext()).newPage();
  const nuts = '/items/201906?operatorId=1004';
  await openFirst(shop, nuts);
  await confirmOrder(shop, 2);
  await expect(shop.getByText('活动商品已购满¥300（已减¥30）')).toBeVisible();

  await button(page, '使失效').first().click();
  await button(page, '确定').click();
  await expect(page.getByText('已失效').first()).toBeVisible();
  await shop.goto(nuts);
  await confirmOrder(shop, 2);
  // A page that is still loading would lack the text too, but confirmOrder has already waited for
  // 提交订单.
  await expect(shop.getByText(/已减/)).toHaveCount(0);
});

test('the second of two quick taps publishes nothing where the button to do so has come', async ({
  page,
  platform: { state },
}) => {
  await logIn(page);
  // The number is copied now, since the list itself may grow.
  const { length } = state.campaigns;
  await page.getByRole('tab', { name: '营销' }).click();
  await tapTwice(button(page, '复制活动').first());
  await page.getByRole('button', { name: /^活动描述/ }).click();
  await tapTwice(button(page, '保存'));
  await expect(button(page, '提交')).toBeVisible();
  // A request set off by a stray second tap has to be answered before the campaigns are counted.
  await page.waitForLoadState('networkidle');
  expect(state.campaigns).toHaveLength(length);
  await tapTwice(button(page, '提交'));
  await expect(page.getByText('活动创建成功')).toBeVisible();
  // Exactly one more: the double tap on 提交 must not publish twice.
  expect(state.campaigns).toHaveLength(length + 1);
});
