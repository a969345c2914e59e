/*
 * Plays the home for a guest, for shops and for somebody whom a link has logged in, against a
 * platform that runs in the test's own process. Tests change its state before the page opens. Its
 * switches hold an answer back with 'wait' and let it go once they are cleared, so a late answer
 * comes at a chosen moment. Its log tells which calls the page has made.
 */
import type { Page } from '@playwright/test';
import type { Platform } from '../../server/platform';
import { moveDeal } from '../../server/rules/deals/deals';
import { expect, test } from './journey';
import { button, openFirst, pressBack, pullDown } from './steps';

/** Opens the home as after a login: the phone has stored the shop. */
async function openAs(page: Page, platform: Platform, userId: number) {
  platform.state.visitor = userId;
  // Without such a relation both ids below are undefined, and JSON.stringify leaves them out of
  // the stored text.
  const shop = platform.state.relations.find(
    (relation) => relation.userId === userId && relation.sellerId === 1001,
  );
  const info = { userId, sellerId: 1001, userRegionRelationId: shop?.id, authId: shop?.authId };
  // An init script runs before the page's own scripts, and again at each load, so it has to be
  // added before the page opens. It runs in the browser, where the test's variables don't exist;
  // hence the text is handed over as an argument.
  await page.addInitScript((text) => {
    localStorage.setItem('storage_operator_info', text);
  }, JSON.stringify(info));
  await openFirst(page, '/');
}

const close = (page: Page) => button(page, '关闭').click();

test('a guest reads what the platform offers, and finds the way in', async ({ page }) => {
  await openFirst(page, '/');
  // One of the slides above leads there, too.
  await page.getByRole('link', { name: '品牌方合作' }).last().click();
  await expect(page).toHaveURL(/lumo-introduce/);
  await page.goBack();
  await button(page, '立即登录').click();
  await expect(page).toHaveURL(/login/);
});

test('a new shop is told one thing at each start, and draws with its orders', async ({
  page,
  platform,
}) => {
  // User 20009 meets one message per load, in a fixed order: 立即使用, the coupon won, the three
  // coupons, then the draw. Each is closed before the next reload.
  await openAs(page, platform, 20009);
  await expect(page.getByText('立即使用')).toBeVisible();
  await close(page);
  await page.reload();
  await expect(page.getByText('恭喜获得优惠卷')).toBeVisible();
  await close(page);
  await page.reload();
  await expect(page.getByText('3张优惠券')).toBeVisible();
  await button(page, '确定').click();
  await expect(page.getByRole('link', { name: '活动', exact: true })).toBeVisible();
  await close(page);
  await page.reload();
  // The number in brackets is the draws left: 2 here, and 1 at the end of the test, after one
  // draw.
  await page.getByRole('button', { name: /立即抽奖\(2\)/ }).click();
  await expect(page.getByText('恭喜获得平台满减券')).toBeVisible();
  // The prize is still there after a look at the coupons.
  await button(page, '查看我的优惠券').click();
  await expect(page.getByText('恭喜获得平台满减券')).toBeHidden();
  await page.goBack();
  // While the page of the coupons slides away, it would still take the click.
  await expect(button(page, '返回')).toHaveCount(0);
  await close(page);
  await expect(page.getByRole('button', { name: /立即抽奖\(1\)/ })).toBeVisible();
});

test('whom a link alone has logged in finds what his operator offers, and says where his order goes', async ({
  page,
  platform,
}) => {
  // Only the visitor is set, and nothing is stored in the browser, unlike in openAs.
  platform.state.visitor = 20001;
  await openFirst(page, '/');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('任务', { exact: true })).toBeVisible();
  await expect(page.getByText('融采汇', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: /进货/ }).click();
  await button(page, '同意授权').click();
  await button(page, '去结算(2)').click();
  await page.getByRole('button', { name: /林婉清/ }).click();
  await expect(page).toHaveURL(/address\/select/);
});

test('a sale begins before your eyes', async ({ page, platform }) => {
  // The delay has to cover loading the page and pressing the tab. If the sale began sooner, 开抢
  // would be gone before the first of the two checks below.
  moveDeal(platform.state, 9012, { startsIn: 12_000 });
  await openAs(page, platform, 20001);
  // The name fits both labels, so the locator still finds the tab when its text turns from 开抢 to
  // 抢购中.
  const sale = page.getByRole('tab', { name: /抢购中|开抢/ }).nth(1);
  await sale.click();
  await expect(sale).toContainText('开抢');
  await expect(sale).toContainText('抢购中');
});

test('a pull loads the mall anew that was chosen', async ({ page, platform }) => {
  await openAs(page, platform, 20001);
  // On a slow machine the sales load late, and are above the part in sight.
  await page.getByRole('tab', { name: '抢购中' }).click();
  const listed = () => platform.log.filter(({ path }) => path === '/api/design/page/list').length;
  // Counted just before the pull, so it doesn't matter how many of these calls the first load has
  // made.
  const before = listed();
  await pullDown(page.getByText('乳品', { exact: true }));
  await expect.poll(listed).toBeGreaterThan(before);
  await expect(page.getByRole('tab', { name: '本地商城', selected: true })).toBeVisible();

  await page.getByRole('tab', { name: '推荐商城' }).click();
  // The goods listed before these are off the shelves.
  await page.getByRole('link', { name: '山泉谷 天然饮用水 5L' }).click();
  await expect(page).toHaveURL(/items\/100102/);
});

test('the home stands where it was left, and a reward that came meanwhile waits for it', async ({
  page,
  platform,
}) => {
  // Set before the page opens; otherwise the reward could show on the first visit to the home.
  platform.switches.failing.alertUserNewGetRewards = 'wait';
  await openAs(page, platform, 20009);
  const goods = page.getByRole('link', { name: '脆小鱼 桶装薯片 104g' }).first();
  await goods.click();
  await expect(page).toHaveURL(/items/);
  await pressBack(page);
  await expect(goods).toBeInViewport();

  await page.getByRole('tab', { name: '分类' }).click();
  await expect(page).toHaveURL(/CommonUse/);
  // The wait begins before the answer is let go, as one that started later could miss it. All this
  // happens while 分类 is in front, so the reward comes when the home is out of sight.
  const reward = page.waitForResponse(/alertUserNewGetRewards/);
  platform.switches.failing = {};
  await reward;
  await page.getByRole('tab', { name: '首页' }).click();
  await expect(page.getByText('立即使用')).toBeVisible();
  await expect(page).toHaveURL(/index/);
  await close(page);
  await expect(goods).toBeInViewport();
});

test('sales that come late take nothing out of sight, and stand at the top when the home shows again', async ({
  page,
  platform,
}) => {
  // The sales are held back so that the shelf can be measured without them.
  platform.switches.failing = { 'preferentialLimitTimeActivity/getList': 'wait' };
  await openAs(page, platform, 20001);
  const shelf = page.getByText('乳品', { exact: true });
  const points = button(page, '积分任务');
  await expect(points).toBeInViewport();
  const place = await shelf.boundingBox();
  platform.switches.failing = {};
  const sale = page.getByText('后结束');
  await expect(sale).toBeAttached();
  // First the sales must be in the document; before that, this check would pass for nothing. A box
  // is measured from the edge of the visible part, so an equal one below proves that the shelf has
  // not moved on the screen.
  await expect(sale).not.toBeInViewport();
  expect(await shelf.boundingBox()).toEqual(place);
  await expect(points).toBeInViewport();
  await expect(button(page, '回到顶部')).toHaveCount(0);

  await page.getByRole('tab', { name: '分类' }).click();
  await page.getByRole('tab', { name: '首页' }).click();
  await expect(sale).toBeInViewport();
});
