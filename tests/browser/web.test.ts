/*
 * Checks how the app deals with web pages and links from outside. The first test embeds pages in a
 * frame and looks at which messages reach the app and what rights the frame has. The others run as
 * in WeChat's browser, where a link carries a login token, and compare the log and the browser's
 * storage before and after the user's answer.
 */
import { expect, test } from './journey';
import { button, openFirst } from './steps';

test('a page in the app is heard, and only that page; it can’t act as the user', async ({
  page,
}) => {
  await openFirst(page, '/developer/kit?section=web');
  const outside = page.frameLocator('iframe[title="网页"]');
  // Sent by the app's own window instead of the frame, so it must be ignored. The next check
  // compares the whole text, so an accepted message would show behind the colon.
  await page.evaluate(() => window.postMessage('假消息', '*'));
  await expect(page.getByText('网页消息：')).toHaveText('网页消息：');
  // A page that has just loaded takes no touch yet: only for the app's own buttons the test waits.
  await button(page, '网页').click();
  await outside.getByRole('button', { name: '告诉应用' }).click();
  await expect(page.getByText('网页消息：已点击')).toBeVisible();
  // The origin 'null' is an opaque one, which gives the frame no access to the app's storage.
  expect(await outside.locator('body').evaluate(() => window.origin)).toBe('null');

  await button(page, 'HTML 内容').click();
  await expect(page.getByText('网页消息：商品详情')).toBeVisible();
  await button(page, '无法打开的网页').click();
  await expect(button(page, '重新加载')).toBeVisible();
});

test.describe('inside WeChat', () => {
  test.use({ behaviour: 'web', userAgent: 'Mozilla/5.0 (Linux; Android 14) MicroMessenger/8.0' });

  test('a link that logs in asks first, and then nothing of the former user is left', async ({
    page,
    platform,
  }) => {
    platform.state.visitor = 20001;
    // Counts the logins by token that have reached the server, so that a login before the user's
    // consent would be noticed.
    const logins = () => platform.log.filter(({ path }) => path.endsWith('/sign-up/token')).length;
    const shop = () => page.evaluate(() => localStorage.getItem('storage_operator_info'));
    await page.goto('/mine/Live?token=20014');
    // Leaves traces of user 20001 in both storages, which the switch has to remove.
    await page.evaluate(() => {
      localStorage.setItem('storage_operator_info', '{"userId":20001,"sellerId":1001}');
      localStorage.setItem('order-search-his', '["惠民买过的"]');
      sessionStorage.setItem('outsidePages', '["https://chat.example/?user=20001"]');
    });
    await button(page, '取消').click();
    await expect(page.locator('iframe')).toHaveCount(1);
    expect(logins()).toBe(0);
    // Opens the link again, as the refusal above has closed the question.
    await page.goto('/mine/Live?token=20014');
    await button(page, '切换').click();
    // The whole entry is compared: the former `sellerId` must be gone, too. It comes back with the
    // new user's value once the home page has loaded.
    await expect.poll(shop).toBe('{"userId":20014}');
    expect(await page.evaluate(() => localStorage.getItem('order-search-his'))).toBeNull();
    expect(await page.evaluate(() => sessionStorage.getItem('outsidePages'))).toBeNull();
    await page.goto('/index');
    await expect.poll(shop).toContain('"sellerId":1004');
  });

  test('a guest is asked, too', async ({ page, platform }) => {
    await page.goto('/mine/Live?token=20014');
    await expect(button(page, '登录')).toBeVisible();
    expect(platform.log.filter(({ path }) => path.endsWith('/sign-up/token'))).toEqual([]);
  });
});
