import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, expectBuyerHome, openFirst, pressBack } from './steps';

/** Taps a notice with the link, as the developer panel pretends it. */
async function tapNotice(page: Page, link: string, app: string) {
  await page.goto('/developer');
  await page.getByLabel('推送链接（空：消息中心）').fill(link);
  await button(page, app).click();
}

test('a tapped notice opens its link, whether the app is closed, in front or behind', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/');
  await expectBuyerHome(page);

  await tapNotice(page, '/auth/InviteShopVerify?sellerId=3', '点推送启动应用');
  await expect(page).toHaveURL('/auth/InviteShopVerify?sellerId=3');
  await pressBack(page);
  await expectBuyerHome(page);

  await tapNotice(page, '/items/9?sharer=2', '应用打开时点推送');
  // The client adds the operator: for guests, the platform's own.
  await expect(page).toHaveURL('/items/9?sharer=2&operatorId=1');

  // Guests are led on to the login.
  platform.state.visitor = 20001;
  await tapNotice(page, '', '应用打开时点推送');
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await expect(page).toHaveURL('/message/index');
});
