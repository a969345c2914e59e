/*
 * Walks through the designed home, the topics linked from it and a notice, after a login by
 * password. Each test begins with logIn, as the home differs by account. Texts inside an iframe
 * are reached through frameLocator, since a plain page locator doesn't look into frames.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, openFirst, pressBack } from './steps';

/**
 * The two inputs are told apart by their order among the visible ones, so the password form must
 * be in front before the first fill.
 */
async function logIn(page: Page, mobile: string) {
  await openFirst(page, '/login');
  await page.getByText('账号密码登录').click();
  await page.locator('input:visible').nth(0).fill(mobile);
  await page.locator('input:visible').nth(1).fill('xiaohe123');
  await page.getByRole('checkbox').last().click();
  await button(page, '登 录').click();
}
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).first();

test('the home leads to topics, and those to pages of others and back', async ({ page }) => {
  await logIn(page, '13800000001');
  await expect(page.getByText('今日热卖')).toBeVisible();
  await link(page, '图片1-1').click();
  await expect(page.getByRole('heading', { name: '追剧零食趴' })).toBeVisible();
  await page.getByText('看看行业资讯 ›').click();
  await expect(page.frameLocator('iframe').getByText('夏季饮料销量预计增长两成')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('heading', { name: '追剧零食趴' })).toBeVisible();
});

test('another operator shows his own home, and nothing of the former', async ({ page }) => {
  await logIn(page, '13800000008');
  await page.getByText('京禾商贸朝阳运营中心').click();
  await expect(page.getByText('京禾大促')).toBeVisible();
  // A count of zero would pass on a page that is still empty, so this comes after the new home has
  // shown.
  await expect(page.getByText('今日热卖')).toHaveCount(0);
});

test('a notice opens without buttons, also after a reload', async ({ page }) => {
  await logIn(page, '13800000001');
  await page.getByText('更多', { exact: true }).first().click();
  await page.getByText('三类商品一起下单，凑满减不费力').click();
  const text = page.frameLocator('iframe').getByText(/^满减按店铺计算/);
  await expect(text).toBeVisible();
  await page.reload();
  await expect(text).toBeVisible();
  await expect(button(page, '确认')).toHaveCount(0);
});
