/*
 * Looks for goods by word and by category, and checks that long lists and missing pictures are
 * handled well. Some answers are the platform's own; others are rewritten, delayed or cut on the
 * way to the browser to bring about thousands of goods or a broken picture. Cart and request log
 * are read directly from the platform, to count what quick taps and typing have really caused.
 */
import { expect, test } from './journey';
import { button, openFirst, swipeUp, tapTwice } from './steps';

test('goods are found by a word, sorted by price and added with quick taps', async ({
  page,
  platform: { state, log },
}) => {
  state.visitor = 20001;
  const before = state.cart.length;
  await openFirst(page, '/CommonUse');
  // The second tap falls just inside the time in which the client ignores double taps, so one
  // search page has to open and take the focus.
  await tapTwice(page.getByRole('search'));
  await expect(page.getByRole('searchbox')).toBeFocused();
  await page.getByRole('searchbox').pressSequentially('牛奶', { delay: 30 });
  await expect(button(page, '晨牧 纯牛奶 250ml')).toBeVisible();
  // Two characters typed 30 ms apart cause one request for suggestions, not two.
  expect(log.filter(({ path }) => path.endsWith('/suggest'))).toHaveLength(1);
  await page.keyboard.press('Enter');

  await button(page, '价格').click();
  const cheapest = page.getByRole('link', { name: '晨牧 儿童成长牛奶 190ml' });
  await expect(page.getByRole('link').first()).toHaveAccessibleName('晨牧 儿童成长牛奶 190ml');
  await expect(cheapest.getByText('牛奶', { exact: true })).toHaveCSS('color', 'rgb(245, 30, 29)');

  const add = button(page, '晨牧 儿童成长牛奶 190ml加入购物车');
  // The smallest order is 2, so three taps make 3 × 2 = 6. `slice(before)` leaves out the lines
  // that were in the cart already, and the single number shows that no tap made a line of its own.
  for (let tap = 1; tap <= 3; tap++) await add.click();
  // Three times the smallest order, in one line.
  await expect.poll(() => state.cart.slice(before).map(({ quantity }) => quantity)).toEqual([6]);

  await cheapest.press('Enter');
  await expect(page).toHaveURL(/items\/\d+/);
  // The heading is on the home, on this page and on the search, where it loads out of sight.
  await expect(page.getByText('平台精选')).toHaveCount(3);
  await page.goBack();
  await expect(page.getByRole('heading', { name: '平台精选' })).toBeVisible();

  // The word is kept for the next time.
  await page.goto('/search/pop');
  await expect(page.getByText('最近搜索')).toBeVisible();
});

test('a category that has been read to its end is pulled up to the next one', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20001;
  await openFirst(page, '/CommonUse');
  await page.getByText('粮油调味', { exact: true }).click();
  await page.getByText('食用油', { exact: true }).click();
  // The wheel turns what lies under the pointer, which therefore has to be over the goods and not
  // over the categories.
  await page.mouse.move(260, 400);
  // Nobody knows beforehand how far the end is, so this scrolls and looks in turn. The short
  // timeout keeps a miss from holding up the next turn.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('↑ 上拉 查看下一个分类')).toBeInViewport({ timeout: 100 });
  }).toPass();
  await swipeUp(page.getByText(/起订$/).last(), 30);
  await expect(page.getByRole('link', { name: '禾田 东北长粒香米 5kg' })).toBeVisible();
});

for (const layout of ['双列', '单列'])
  test(`thousands of goods hold few rows (${layout})`, async ({ page }) => {
    // Lets the real answer come and swaps its goods for 5000, made by repeating the real ones with
    // ids and names of their own: position 0 becomes 第1件 with id 900000. The other properties stay
    // as the platform sent them.
    await page.route('**/api/item/mall/search?*', async (route) => {
      const response = await route.fetch();
      const body = await response.json();
      const { data } = body.data.entities;
      body.data.entities = {
        total: 5000,
        data: Array.from({ length: 5000 }, (_, at) => ({
          ...data[at % data.length],
          id: 900000 + at,
          name: `第${at + 1}件`,
          nameWrapper: '',
        })),
      };
      await route.fulfill({ response, json: body });
    });
    await openFirst(page, '/search');
    const row = page.getByRole('link', { name: /^第\d+件$/ });
    await expect(row.first()).toBeVisible();
    if (layout === '单列') await button(page, '单列显示').click();
    await page.mouse.move(190, 500);
    let most = 0;
    for (let fling = 1; fling <= 40; fling++) {
      await page.mouse.wheel(0, 2000);
      // Counts after every fling and keeps the maximum, as a list that grows on the way and
      // shrinks later would pass a single count at the end.
      most = Math.max(most, await row.count());
    }
    expect(most).toBeLessThan(60);
    // Rows that wait to be used again may stand anywhere.
    await expect(page.getByRole('link', { name: /^第\d{3,}件$/ })).not.toHaveCount(0);
    // There are goods in the middle of the screen, and no gap.
    const inMiddle = () =>
      page.evaluate(() =>
        [...document.querySelectorAll('[role=link][aria-label^="第"]')].some((title) =>
          title.closest('[tabindex="-1"]')?.contains(document.elementFromPoint(100, 450)),
        ),
      );
    // Rows may still be on their way after the last fling, so the middle is looked at repeatedly.
    await expect.poll(inMiddle).toBe(true);
  });

test('a picture that is late or broken has the common one in its place', async ({ page }) => {
  // The function given to a promise runs at once, so `release` is the real one before any request
  // can wait for it.
  let release = () => {};
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(/\/goods\/100101\.svg/, (route) => late.then(() => route.continue()));
  await page.route(/\/goods\/100102\.svg/, (route) => route.abort());
  await openFirst(page, '/search?keyword=山泉谷');
  const picture = page.locator('img[src*="100101.svg"]').first();
  // While the picture is late, the common one lies behind it as a background. For the broken one
  // it takes over the address itself, which is why no image with 100102 remains.
  await expect(picture).toHaveCSS('background-image', /not-found/);
  await expect(page.locator('img[src*="not-found"]').first()).toBeVisible();
  await expect(page.locator('img[src*="100102.svg"]')).toHaveCount(0);
  release();
  // Once the picture has loaded, the background must go, or it would show through clear parts.
  await expect(picture).toHaveCSS('background-image', 'none');
});
