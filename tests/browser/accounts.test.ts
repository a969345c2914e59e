/*
 * Walks through the ways into an account in a real browser: password, registration, SMS code,
 * WeChat, a new password and the carrier's check. The tests type what a user would and read SMS
 * codes from the simulated platform. They end on the home or next page, which shows that the login
 * took hold. Some go on to load the app again or log out, to see what of the login lasts.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, field, openFirst, solveCaptcha, takeSmsCode } from './steps';

async function logOut(page: Page) {
  // The way out is the developer page, whatever page the test was on.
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
  // goto loads the whole app again, so nothing held in memory helps: the login has to come from
  // what was stored.
  await page.goto('/');
  await expect(supplierHome).toBeVisible();

  await logOut(page);
  await expectBuyerHome(page);
  // The same holds for the logout, which must not be undone by a fresh start.
  await page.goto('/');
  await expectBuyerHome(page);
});

test('a new shop owner registers, and who invited him is told', async ({ page, platform }) => {
  await openFirst(page, '/sign-up?sid=june');
  await expect(field(page, '手机号')).toBeVisible();
  // After the reload the page starts anew, and sid must still reach the registration request.
  await page.reload();
  await field(page, '手机号').fill('13911112222');
  await solveCaptcha(page, platform);
  await takeSmsCode(page, platform, '短信验证码');
  await field(page, '密码').fill('abc12345');
  await page.getByRole('checkbox').click();
  // Waiting begins before the click, since a request that had already gone out would be missed.
  const sent = page.waitForRequest(/register-by-sms-code/);
  await button(page, '注 册').click();
  expect((await sent).postDataJSON()).toMatchObject({ mobile: '13911112222', sid: 'june' });
  await expect(page.getByText('注册成功')).toBeVisible();
  await expectBuyerHome(page);
});

test('a number that a sibling app knows gets its account by SMS code', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/sign-up-for-shop');
  await field(page, '手机号').fill('13800000004');
  // Leaving the number field is what matters here; no password is ever typed in this test.
  await field(page, '密码').focus();
  await button(page, '确定').click();
  await expect(page.getByText(/快速创建账号/)).toBeHidden();
  // The countdown shows that a code was sent, so the newest one in the state is the right one to
  // read below.
  await expect(page.getByText(/s后重新发送/)).toBeVisible();
  await field(page, '请输入验证码').fill(platform.state.smsCodes.at(-1)?.code ?? '');
  await button(page, '确定').click();
  await expect(page).toHaveURL(/\/userAuth/);
});

test('a WeChat account is bound to a number once, and logs in by itself from then on', async ({
  page,
  platform,
}) => {
  // The device parameter gives the app a WeChat login that has no number yet.
  await openFirst(page, '/login?device=socialLogin:unbound');
  await page.getByRole('checkbox').click();
  await button(page, '微信登录').click();
  await button(page, '继续').click();
  // The carrier's page offers the phone's own number first.
  await button(page, '其他方式登录').click();
  await expect(page.getByText('街角小店')).toBeVisible();
  await field(page, '手机号').fill('13800000007');
  await solveCaptcha(page, platform);
  await takeSmsCode(page, platform, '短信验证码');
  await page.getByRole('checkbox').click();
  await button(page, '确认').click();
  await expectBuyerHome(page);

  await logOut(page);
  // The second round asks for the consent again but for no number, captcha or code: the binding
  // made above is enough.
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('checkbox').click();
  await button(page, '微信登录').click();
  await expectBuyerHome(page);
});

test('who forgot his password sets a new one and logs in with it', async ({ page, platform }) => {
  await openFirst(page, '/forget-password');
  await field(page, '手机号').fill('13800000001');
  await solveCaptcha(page, platform);
  await takeSmsCode(page, platform, '短信验证码');
  await field(page, '密码').fill('neu-12345');
  await field(page, '确认密码').fill('neu-12345');
  await button(page, '确 定').click();
  await expectBuyerHome(page);

  // The reset has logged the user in already, so only a login by hand proves that the new password
  // was stored.
  await page.goto('/login');
  await button(page, '账号密码登录').click();
  await field(page, '请输入账号').fill('13800000001');
  await field(page, '请输入密码').fill('neu-12345');
  await page.getByRole('checkbox').click();
  await button(page, '登 录').click();
  await expectBuyerHome(page);
});

test.describe('on the web', () => {
  test.use({ behaviour: 'web' });

  test('the carrier vouches for the number, and the user chooses his shop', async ({ page }) => {
    // The page brings the carrier's SDK; its token stands for the number of the phone's card.
    await page.addInitScript(() => {
      Object.assign(window, {
        JVerificationInterface: {
          init: ({ success }: { success: () => void }) => success(),
          checkVerifyEnable: () => true,
          getToken: ({ success }: { success: (answer: object) => void }) =>
            success({ code: 0, content: '13800000002' }),
        },
      });
    });
    await page.goto('/login');
    // Has to be the number that the token stands for, as the carrier confirms just that one.
    await field(page, '请输入本机手机号码').fill('13800000002');
    await button(page, '认证').click();
    await page.getByText('建国超市（望京店）').click();
    await expect(page.getByText('登录成功')).toBeVisible();
    await button(page, '返回').click();
    await expectBuyerHome(page);
  });
});
