/*
 * Opens addresses directly, as links from outside do, and checks which screen comes, what its
 * address becomes and where the way back leads. page.goto loads the app afresh, so a screen can't
 * lean on what an earlier one held in memory. The last two tests tell apart what a reload keeps
 * from what another tab may see.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, openFirst, pressBack } from './steps';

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
    // A frame would mean that the foreign page is shown inside the app. The second address has no
    // scheme, but its // still names another host.
    await expect(page.locator('iframe')).toHaveCount(0);
  }

  await page.goto('/items/9?sharer=2');
  await expect(button(page, '返回')).toBeVisible();
  // The address gains an operatorId that the link lacked, and keeps its sharer.
  await expect(page).toHaveURL('/items/9?sharer=2&operatorId=1');
  await pressBack(page);
  await expectBuyerHome(page);

  // Only a designed page could have this path: guests are sent to the login first.
  await page.goto('/sale/june?x=1');
  await expect(page).toHaveURL('/login');
  await pressBack(page);
  // The way back from the login leads to the page that was asked for, with its query, and not
  // straight home.
  await expect(page).toHaveURL('/sale/june?x=1');
  await button(page, '前往首页').click();
  await expectBuyerHome(page);
});

test('a link brings nothing that an address must hide, though it is the first to open', async ({
  page,
}) => {
  const row = JSON.stringify({ ordernumber: '1', raccountname: '假冒', amount: 777 });
  const link = `/ylqbpay/detail-info/ylqbdetailinfo?param=${encodeURIComponent(row)}`;
  // The link is opened twice: here as the start of the app, and below once the app has run.
  await openFirst(page, link);
  await expect(page.getByText('请从收支明细重新打开')).toBeVisible();
  await page.goto(link);
  await expect(page.getByText('请从收支明细重新打开')).toBeVisible();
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

test('a page of others stays after a reload, for whoever has opened it', async ({
  page,
  context,
}) => {
  await openFirst(page, '/');
  await page.getByRole('link', { name: '了解更多' }).click();
  await expect(page.locator('iframe')).toHaveCount(1);
  const address = page.url();
  // The foreign address isn't in this one, so after the reload the frame depends on what the
  // browser has kept.
  expect(address).not.toContain('https');
  await page.reload();
  await expect(page.locator('iframe')).toHaveCount(1);

  // A new tab of the same context shares cookies and localStorage, but has a sessionStorage of its
  // own. The address alone brings it home.
  const other = await context.newPage();
  await other.goto(address);
  await expectBuyerHome(other);
});
