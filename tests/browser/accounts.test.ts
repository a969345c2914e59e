import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, field, openFirst, solveCaptcha, takeSmsCode } from './steps';

async function logOut(page: Page) {
  await page.goto('/developer');
  await button(page, '退出登录').click();
}

test('a supplier logs in, is still one after a restart, and logs out to the buyers', async ({
  page,
}) => {
  await openFirst(page, '/login');
  await page.getByRole('tab', { name: 'duvo服务' }).click();
  await field(page, '请输入账号').fill('lvyuan');
  await field(page, '请输入密码').fill('xiaohe123');
  await page.getByRole('checkbox').click();
  await button(page, '登 录').click();
  const supplierHome = page.getByRole('tab', { name: '品牌引擎' });
  await expect(supplierHome).toBeVisible();
  await page.goto('/');
  await expect(supplierHome).toBeVisible();

  await logOut(page);
  await expectBuyerHome(page);
  await page.goto('/');
  await expectBuyerHome(page);
});
