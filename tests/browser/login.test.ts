/*
 * Logs in by SMS code, by password, with the number of the phone's card and through WeChat, and
 * disturbs some of these ways with a wrong password, a locked account, reloads or an ended
 * session. Success shows on two sides: the home on the screen, and in several tests the shop that
 * shopOf finds as the account's current one on the server. Changes to the platform's switches come
 * after the first page has opened, so they touch only the calls that follow.
 */
import type { Page } from '@playwright/test';
import type { Platform } from '../../server/platform';
import { expect, test } from './journey';
import {
  button,
  expectBuyerHome,
  field,
  logInBySms,
  openFirst,
  pressBack,
  solveCaptcha,
} from './steps';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * A click turns the tick over, so a second call would take it off again.
 */
const agree = (page: Page) => page.getByRole('checkbox').click();

/**
 * Fills in the form and ticks the agreement, but doesn't send it: the caller presses 登 录, after
 * the captcha if there is one.
 */
async function typePassword(page: Page, account: string, password = 'xiaohe123') {
  await button(page, '账号密码登录').click();
  await field(page, '请输入账号').fill(account);
  await field(page, '请输入密码').fill(password);
  await agree(page);
}

/** The name of the account's current shop on the server. */
function shopOf({ state }: Platform, mobile: string) {
  // Goes from the mobile to the account, and by its relationId to the shop. A missing account or
  // relation gives undefined, which equals no expected name.
  const relationId = state.accounts.find((account) => account.mobile === mobile)?.relationId;
  return state.relations.find(({ id }) => id === relationId)?.shopname;
}

test('an SMS code takes a shop owner in, who then has his own pages', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/');
  await tab(page, '我的').click();
  await logInBySms(page, platform, '13800000001');
  await expectBuyerHome(page);
  expect(shopOf(platform, '13800000001')).toBe('惠民便利店');
  await tab(page, '我的').click();
  await expect(page).toHaveURL(/\/buyer\/index/);
});

test('a reload between the press and the home does not stop a login', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/login');
  // Slow answers give the reloads below time to fall into the middle of the login.
  platform.switches.latency = 700;
  // These parts of paths stand in the order in which a login makes its calls. As soon as one is in
  // the log the page is reloaded, so the login is broken off three times and has to find its way
  // on from each point.
  for (const path of [
    'registerfast-by-mobileAndSmsCode',
    'ByUserIdAndIndustry',
    'changeUserRegion',
  ]) {
    // The form is sent in the first round only. In the others the page must go on by itself.
    if (path.startsWith('registerfast')) await logInBySms(page, platform, '13800000001');
    // Waits for this very call, as the home below makes others.
    await expect.poll(() => platform.log.some((call) => call.path.includes(path))).toBe(true);
    await page.reload();
  }
  await expectBuyerHome(page);
  expect(shopOf(platform, '13800000001')).toBe('惠民便利店');
  // No reload may have ended the session on the way, not even if a later login had brought the
  // home after all.
  expect(platform.log.filter(({ path }) => path.includes('logout'))).toEqual([]);
});

test('an SMS code registers a new number, whose shop is yet to be certified', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/login');
  await logInBySms(page, platform, '13912345678');
  await expectBuyerHome(page);
  await button(page, '去认证').click();
  await expect(page).toHaveURL(/\/userAuth/);
});

test('a password login asks for a captcha and a shop, after a restart again', async ({
  page,
  platform,
  context,
}) => {
  await openFirst(page, '/login');
  await typePassword(page, '13800000002', 'wrong');
  const picture = page.locator('img[src*="/captcha/"]').last();
  // Kept to show below that a refused try brings another picture. The first answer is of no use
  // then, so the captcha is solved a second time.
  const first = await picture.getAttribute('src');
  await solveCaptcha(page, platform);
  await button(page, '登 录').click();
  await expect(page.getByText('账号或密码错误')).toBeVisible();
  await expect(picture).not.toHaveAttribute('src', first ?? '');

  await solveCaptcha(page, platform);
  await field(page, '请输入密码').fill('xiaohe123');
  await button(page, '登 录').click();
  await expect(page.getByText('建国超市（望京店）')).toBeVisible();

  // Stands for a restart: the new tab shares cookies and localStorage with the old one, but not
  // its memory or sessionStorage. It opens before the other closes, so the context is not left
  // without a page. The shop was not chosen yet, hence the question comes again.
  const restarted = await context.newPage();
  await page.close();
  await restarted.goto('/');
  await restarted.getByText('建国烟酒行（文三路店）').click();
  await expectBuyerHome(restarted);
  expect(shopOf(platform, '13800000002')).toBe('建国烟酒行（文三路店）');
  // With a shop chosen, a further start asks nothing and goes straight home.
  await restarted.goto('/');
  await expectBuyerHome(restarted);
});

test('the owner of a locked account is led to the customer service', async ({ page }) => {
  await openFirst(page, '/login');
  await typePassword(page, '13800000003');
  await button(page, '登 录').click();
  await expect(page.getByText('您的账号已被锁定')).toBeVisible();
  await button(page, '联系客服').click();
  await expect(page).toHaveURL(/customer/i);
  // The number was typed on the page before, and must not travel on in the address.
  expect(page.url()).not.toContain('13800000003');
});

test("one press logs in with the number of the phone's card", async ({ page, platform }) => {
  await openFirst(page, '/login');
  await button(page, '一键登录').click();
  await button(page, '本机号码一键登录').click();
  await expectBuyerHome(page);
  expect(shopOf(platform, '13800000001')).toBe('惠民便利店');
});

test('a WeChat account that is bound logs in, once the agreement is ticked', async ({ page }) => {
  await openFirst(page, '/login');
  await button(page, '微信登录').click();
  await expect(page.getByText('请先阅读并同意协议')).toBeVisible();
  await agree(page);
  await button(page, '微信登录').click();
  await expectBuyerHome(page);
});

test('a session that ran out leads from a pushed screen to the login, and that on', async ({
  page,
  platform,
}) => {
  platform.state.visitor = 20001;
  await openFirst(page, '/developer');
  // The session has to be there first, or its end below would prove nothing.
  await expect(page.getByText(/^20001 /)).toBeVisible();
  // The call to log out is itself refused with 401, as for a session that is over on the server;
  // the login must show all the same.
  platform.switches.failing['/api/user/web/logoutv2'] = 401;
  await button(page, '退出登录').click();
  await expect(field(page, '请输入手机号')).toBeVisible();
  await pressBack(page);
  await expectBuyerHome(page);
});

test.describe('on the web', () => {
  test.use({ behaviour: 'web' });

  test('who has no mobile data logs in by SMS code', async ({ page, platform }) => {
    await page.goto('/');
    await tab(page, '我的').click();
    // On the web the form for a code lies behind this button, while the tests of the app above use
    // it at once.
    await button(page, '其他方式登录').click();
    await logInBySms(page, platform, '13800000001');
    await expectBuyerHome(page);
    await tab(page, '我的').click();
    await expect(page).toHaveURL(/\/buyer\/index/);
  });
});
