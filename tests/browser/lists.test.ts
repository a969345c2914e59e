/*
 * Checks how lists and wheels scroll, load, fail and keep their place under touch and mouse wheel.
 * watchRows leaves a loop in the page that measures each frame, since a blank area can be gone
 * before a test asks for it. The test of pulling down counts the platform's calls, and makes
 * chosen ones fail through its switches.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, openFirst, pressBack, pullDown, swipeUp } from './steps';

/** Looks at the list in every frame: how tall its emptiest part was, and how many rows it held. */
async function watchRows(page: Page) {
  // The loop runs in the browser and shares no variables with the test, so its record lies on
  // window, where the returned function reads it later. A reload would end both the loop and the
  // record.
  await page.evaluate(() => {
    const seen = { gap: 0, rows: 0 };
    Object.assign(window, { seen });
    const look = () => {
      const rows = [...document.querySelectorAll('[data-testid=goods-row]')];
      // The list begins under the tabs; without tabs it is measured from the top of the screen.
      let covered = document.querySelector('[role=tablist]')?.getBoundingClientRect().bottom ?? 0;
      // The walk below needs the rows from top to bottom, whatever their order in the document.
      const places = rows.map((row) => row.getBoundingClientRect()).sort((a, b) => a.top - b.top);
      // covered is how far down the screen is filled. With tabs that end at 100, a row from 90 to
      // 180 leaves no gap, and a next one from 200 to 900 leaves 20. Rows wholly out of sight are
      // skipped.
      for (const { top, bottom } of places) {
        if (bottom < covered || top > innerHeight) continue;
        seen.gap = Math.max(seen.gap, top - covered);
        covered = bottom;
      }
      // The rest below the last row counts as well, so a list without rows is one gap down to the
      // screen's lower edge.
      seen.gap = Math.max(seen.gap, innerHeight - covered);
      seen.rows = Math.max(seen.rows, rows.length);
      requestAnimationFrame(look);
    };
    look();
  });
  return () => page.evaluate(() => (window as unknown as { seen: Seen }).seen);
}
type Seen = { gap: number; rows: number };

test('a long list has no blank areas and few rows; a page that failed is asked for again', async ({
  page,
}) => {
  await openFirst(page, '/developer/kit?section=list');
  const row = (name: string | RegExp) => page.getByTestId('goods-row').filter({ hasText: name });
  await expect(row('红富士苹果 整箱 1¥')).toBeVisible();
  const seen = await watchRows(page);
  // Swipes until a row numbered 40 or higher is in sight. The short timeout and the interval of 0
  // let the next swipe follow at once, so the list is watched while it moves.
  await expect(async () => {
    await swipeUp(page.locator('body'), 350);
    await expect(row(/ ([4-9]\d|\d{3,})¥/).first()).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
  const { gap, rows } = await seen();
  // A busy machine may draw a row or two one frame late.
  expect(gap).toBeLessThan(250);
  expect(rows).toBeLessThan(60);

  // A click, as a tap would only stop the list if it still scrolls.
  await page.getByRole('tab', { name: '常失败' }).click();
  await button(page, '重新加载').tap();
  await expect(row('红富士苹果 整箱 1¥')).toBeVisible();
  // The wheel scrolls what lies under the pointer, which therefore has to be over the list.
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, 5000);
  await button(page, '加载失败，点击重试').tap();
  await expect(row('红富士苹果 整箱 21¥')).toBeInViewport();
});

test('a region is picked by touch', async ({ page }) => {
  await openFirst(page, '/developer/kit?section=wheel');
  await button(page, '请选择地区').tap();
  const wheel = (name: string) => page.getByRole('radiogroup', { name });
  const chosen = (name: string) => wheel(name).getByRole('radio', { checked: true });
  await expect(chosen('区县')).toHaveText('朝阳区');

  await swipeUp(wheel('省份'), 60);
  // Where a swipe comes to rest is not certain, so it only has to leave 北京; the taps that follow
  // pick exact names.
  await expect(chosen('省份')).not.toHaveText('北京');
  await wheel('省份').getByRole('radio', { name: '河北省' }).tap();
  await wheel('城市').getByRole('radio', { name: '唐山市' }).tap();
  await expect(wheel('区县').getByRole('radio', { name: '路南区' })).toBeVisible();
  await button(page, '确定').tap();
  // Found by the shape of its text, a province and then a city ending in 市, so that it is still
  // found when another region is shown.
  const area = page.getByRole('button', { name: /^\S+ \S+市 / });
  await expect(area).toHaveText(/^河北省 唐山市 /);

  // The wheel still runs on when it is confirmed.
  await area.tap();
  await swipeUp(wheel('省份'), 150);
  await button(page, '确定').tap();
  await expect(area).not.toHaveText(/^河北省/);
  const shown = await area.textContent();
  await area.tap();
  // The province on the button, its text up to the first space, must be the one at which the wheel
  // stands when it opens again.
  await expect(chosen('省份')).toHaveText(shown?.split(' ')[0] ?? '');
});

test('pulling down loads a list or a record again; what fails says so once, in its place', async ({
  page,
  platform,
}) => {
  const asked = (path: string) => platform.log.filter((call) => call.path.endsWith(path)).length;
  await openFirst(page, '/developer/examples');
  await expect(page.getByRole('link')).not.toHaveCount(0);
  expect(asked('/search')).toBe(1);
  await pullDown(page.locator('body'));
  await expect.poll(() => asked('/search')).toBe(2);

  platform.switches.failing['articles-center/search'] = 500;
  await page.getByRole('tab', { name: '经营技巧' }).tap();
  await expect(button(page, '重新加载')).toBeVisible();
  // With nothing else to show, the failure stands in the list's place, and an alert would say it
  // twice. Further down an article is on the screen already: there the alert tells of the failure,
  // and the text stays.
  await expect(page.getByRole('alert')).toHaveCount(0);
  platform.switches.failing = {};
  await button(page, '重新加载').tap();

  await page.getByRole('tab', { name: '全部' }).tap();
  const row = page.getByRole('link', { name: '雨天怎么留住老顾客' });
  await expect(row).toBeVisible();
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, 300);
  await row.tap();
  const text = page.getByText('门口放伞桶和垫子');
  await expect(text).toBeVisible();
  platform.switches.failing['article/query'] = 500;
  await pullDown(text);
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(text).toBeVisible();

  // The list stands where it was left.
  await pressBack(page);
  await expect(row).toBeInViewport();
  // This and the row in sight belong together: at the top of the list, which was scrolled by 300
  // before, this link would be the one to see.
  await expect(page.getByRole('link', { name: '夏季补货清单' })).not.toBeInViewport();
});
