/*
 * Follows an account through its settings: a change of the phone number in two verified steps, and
 * the deletion. Both tests log in by password first, then pass the captcha and the SMS code with
 * values that the helpers take from the platform's state. What counts in the end is which number
 * can still log in or is still known to the platform.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, field, openFirst, solveCaptcha, takeSmsCode } from './steps';

/**
 * Expects the login page to be open and switches it to the password form first. It returns once
 * the buyer's home is showing, so callers can move on at once.
 */
async function logIn(page: Page, mobile: string) {
  await button(page, '账号密码登录').click();
  await field(page, '请输入账号').fill(mobile);
  await field(page, '请输入密码').fill('xiaohe123');
  await page.getByRole('checkbox').click();
  await button(page, '登 录').click();
  await expectBuyerHome(page);
}

test('a shop gets another number, logs out, and comes back by the new one', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/login');
  await logIn(page, '13800000001');
  await page.goto('/account/setting');
  await button(page, '修改手机').click();
  await expect(field(page, '旧手机号')).toHaveValue('13800000001');
  await solveCaptcha(page, platform);
  await takeSmsCode(page, platform, '短信验证码');
  await button(page, '下一步').click();

  await field(page, '新手机号').fill('13911112222');
  // Both steps have a field of this name. It must be empty here, as the code sent to the old
  // number proves nothing about the new one.
  await expect(field(page, '短信验证码')).toHaveValue('');
  await solveCaptcha(page, platform);
  await takeSmsCode(page, platform, '短信验证码');
  await button(page, '完成').click();
  await expect(page.getByText('修改成功')).toBeVisible();

  await button(page, '退出登录').click();
  await button(page, '确定').click();
  await expectBuyerHome(page);
  await page.getByRole('tab', { name: '我的' }).click();
  // The same password works with the new number.
  await logIn(page, '13911112222');
});

test('who deletes his account is a guest, and his number is free', async ({ page, platform }) => {
  await openFirst(page, '/login');
  await logIn(page, '13800000001');
  await page.goto('/account/setting');
  await button(page, '注销账户').click();
  await button(page, '申请注销账户').click();
  await expect(button(page, '确认注销')).toBeDisabled();
  await solveCaptcha(page, platform, '请输入图形验证码');
  await takeSmsCode(page, platform, '请输入验证码');
  await button(page, '确认注销').click();
  await button(page, '确认').click();
  await expect(page.getByText('注销成功')).toBeVisible();
  await expectBuyerHome(page);
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page).toHaveURL(/\/login/);
  expect(platform.state.accounts.some(({ mobile }) => mobile === '13800000001')).toBe(false);
});
