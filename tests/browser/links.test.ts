import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, openFirst } from './steps';

const tabInFront = (page: Page) => page.getByRole('tab', { selected: true });

test('links of each kind open where they lead, and lead home', async ({ page }) => {
  await openFirst(page, '/');
  await expectBuyerHome(page);

  for (const [link, tab] of [
    ['/', '首页'],
    ['/buyer/cart', '进货'],
    // A foreign page stays outside the app.
    ['/activity?path=https%3A%2F%2Felsewhere.example', '首页'],
    ['/web-page?uri=//elsewhere.example', '首页'],
  ] as const) {
    await page.goto(link);
    await expect(tabInFront(page)).toHaveText(tab);
    await expect(page.locator('iframe')).toHaveCount(0);
  }

  // A page of the app, and a path that only the platform's designed pages know.
  for (const link of ['/items/9?sharer=2', '/sale/june?x=1']) {
    await page.goto(link);
    await expect(button(page, '返回')).toBeVisible();
    await expect(page).toHaveURL(link);
    await button(page, '返回').click();
    await expectBuyerHome(page);
  }
});

test('a reload opens the screen again, and the way back is still there', async ({ page }) => {
  await openFirst(page, '/');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('《隐私政策》').click();
  const text = page.frameLocator('iframe').getByText(/^我们重视您的个人信息/);
  await expect(text).toBeVisible();
  await page.reload();
  await expect(text).toBeVisible();
  await expect(page.getByRole('heading', { name: '隐私政策' })).toBeVisible();
  await page.goBack();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
});
