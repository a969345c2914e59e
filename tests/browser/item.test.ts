/*
 * Opens goods and checks their stock by area, the fetching of pictures and film, the supplier's
 * story in its frame, and the place of short notes. Screen texts alone don't tell these things, so
 * the tests also listen to requests, read the platform's log and measure boxes. open puts operator
 * 1001 into the address of the goods.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, openFirst } from './steps';

const open = (page: Page, itemId: number) => openFirst(page, `/items/${itemId}?operatorId=1001`);

test('what is sold out here can be had in another area', async ({ page, platform }) => {
  platform.state.visitor = 20001;
  await open(page, 200012);
  await expect(page.getByText('已售罄，补货中')).toBeVisible();
  await page.getByRole('button', { name: /^送至/ }).tap();
  for (const [wheel, name] of [
    ['省份', '浙江省'],
    ['城市', '杭州市'],
    ['区县', '西湖区'],
  ] as const) {
    const region = page.getByRole('radiogroup', { name: wheel }).getByRole('radio', { name });
    await region.tap();
    // Each choice is confirmed before the next wheel is touched, as the cities hang on the
    // province and the districts on the city.
    await expect(region).toBeChecked();
  }
  await button(page, '确定').tap();
  await expect(page.getByText('有货', { exact: true })).toBeVisible();
  await button(page, '立即购买').tap();
  // The first press brings up a sheet with a button of the same name, and last() takes the one
  // that comes later in the document.
  await button(page, '立即购买').last().tap();
  await expect(page).toHaveURL(/\/buyer\/preorder/);
  expect(platform.log.some(({ path }) => path.includes('/trade/buy/'))).toBe(true);
});

test('pictures and the film are fetched when somebody looks at them', async ({ page }) => {
  const fetched = new Set<string>();
  // Listens before the page opens, so that the first requests are heard, too.
  page.on('request', (request) => {
    // Catches 200013.svg, 200013-2.svg and any .mp4, by file name alone. Other requests give
    // undefined and are passed over.
    const file = /\/(200013[-\d]*\.svg|\w+\.mp4)/.exec(request.url())?.[1];
    if (file) fetched.add(file);
  });
  await open(page, 200013);
  await expect(page.getByText('1/5')).toBeVisible();
  await expect(button(page, '立即购买')).toBeVisible();
  // The counter speaks of five, yet one picture has been fetched so far.
  expect([...fetched]).toEqual(['200013.svg']);
  await button(page, '播放视频').tap();
  await expect(button(page, '暂停视频')).toBeVisible();
  await expect.poll(() => [...fetched]).toContain('nuts.mp4');
  await expect
    .poll(() => page.evaluate(() => document.querySelector('video')?.currentTime))
    .toBeGreaterThan(0);
});

test("a supplier's story runs no scripts, and keeps its height", async ({ page, platform }) => {
  const goods = platform.state.goods.get(200013);
  if (!goods) throw new Error('The goods are missing');
  // Two scripts try to run here, one in a script element and one when the picture fails to load.
  // Either would post 'ran' to the top window, where the listener below turns it into the property
  // 'said ran'. The 100vh measure the frame itself: a frame that fits its content could grow again
  // with each fitting.
  goods.introduction = `<p style="height: 100vh">一屏</p><p>再多一些</p>
    <img src="x" onerror="top.postMessage('ran', '*')"><script>top.postMessage('ran', '*')</script>`;
  await page.addInitScript(() => {
    window.addEventListener('message', ({ data }) =>
      Object.assign(window, { [`said ${data}`]: 1 }),
    );
  });
  await open(page, 200013);
  await page.getByRole('tab', { name: '详情' }).tap();
  const story = page.locator('iframe');
  await expect(story.contentFrame().getByText('再多一些')).toBeVisible();
  const height = async () => (await story.boundingBox())?.height ?? 0;
  // Waits until the frame has grown to its content. Two heights taken 700 ms apart must then be
  // equal, which a frame that still grows would not give.
  await expect.poll(height).toBeGreaterThan(812);
  const first = await height();
  await page.waitForTimeout(700);
  expect(await height()).toBe(first);
  expect(await page.evaluate(() => 'said ran' in window)).toBe(false);
});

test('notes lie over nothing that they are about: a price, a quantity, an empty field', async ({
  page,
  platform,
}) => {
  const isAbove = async (text: string, below: Locator) => {
    // A note at y 100 with a height of 40 ends at 140, so what it is about must begin below 140.
    const note = await page.getByText(text).boundingBox();
    expect((note?.y ?? 0) + (note?.height ?? 0)).toBeLessThan((await below.boundingBox())?.y ?? 0);
  };
  platform.state.visitor = 20001;
  await open(page, 200001);
  await button(page, '立即购买').tap();
  const sheet = page.getByRole('dialog', { name: '选择规格' });
  // One is less than the six that must be bought, and leaving the field brings up the note.
  await sheet.getByLabel('数量').fill('1');
  await sheet.getByLabel('数量').blur();
  await isAbove('该商品最少需购买6箱', sheet.getByText('¥', { exact: true }).first());

  await page.goto('/address/create');
  await button(page, '保  存').tap();
  await isAbove('请输入收货人姓名', page.getByLabel('收货人'));
});
