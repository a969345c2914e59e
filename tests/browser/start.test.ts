/*
 * Checks the first start: the consent in the app, and on the web how little has to load before the
 * home can be used. The app tests go through refusal, agreement and a link that arrives before
 * either. The web tests read the built `index.html` to learn which scripts it names, and weigh
 * those files after compression.
 */
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { SITE } from './build';
import { expect, test } from './journey';
import { button, expectBuyerHome, pressBack } from './steps';

test('a new user reads the agreement, hesitates, agrees, and is not asked again', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('link', { name: '《用户协议》' }).click();
  await expect(page.frameLocator('iframe').getByText(/^欢迎您使用小禾集/)).toBeVisible();
  await pressBack(page);

  await button(page, '暂不使用').click();
  await expect(page.getByText('温馨提示')).toBeVisible();
  await button(page, '退出').click();
  await button(page, '重新打开').click();
  // The second tap comes when the consent may already be leaving, and must not set off anything on
  // the home below.
  await button(page, '同意').dblclick();
  await expectBuyerHome(page);

  await page.goto('/');
  await expectBuyerHome(page);
});

test('a link that starts the app the first time opens behind the consent, over the home', async ({
  page,
}) => {
  await page.goto('/login?sid=june');
  await expect(page.getByText('用户协议和隐私政策提示')).toBeVisible();
  await button(page, '同意').click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await expect(page).toHaveURL('/login?sid=june');
  // The link was the first address opened, yet a step back finds the home: the app has put it
  // underneath.
  await page.goBack();
  await expectBuyerHome(page);
});

test.describe('on the web', () => {
  test.use({ behaviour: 'web' });

  const html = () => readFileSync(`${SITE}/index.html`, 'utf8');
  // Counts bytes after gzip. The path is joined to `SITE` as it is, so it has to begin with a
  // slash, as the addresses in the HTML do.
  const sizeOf = (path = '') => gzipSync(readFileSync(SITE + path)).length;

  test('what all later screens wait for is small', () => {
    const shared = html().match(/id="shared-code"[^>]* href="([^"]+)"/)?.[1];
    // Too large? `src/app/screens.ts` says which screens come in one file, with what only they use.
    expect(sizeOf(shared)).toBeLessThan(230_000);
  });

  test('the home opens at once, with the first scripts alone, and they are small', async ({
    page,
  }) => {
    const first = [...html().matchAll(/<script src="([^"]+)"/g)].map(([, path]) => `${path}`);
    expect(first.reduce((sum, path) => sum + sizeOf(path), 0)).toBeLessThan(390_000);

    // Blocks every script that the HTML doesn't name itself. If the home needed one of the later
    // files, it would not appear.
    await page.route('**/*.js', (route) =>
      first.includes(new URL(route.request().url()).pathname) ? route.continue() : route.abort(),
    );
    await page.goto('/');
    await expectBuyerHome(page);
    await expect(page.getByLabel('搜索商品')).toBeVisible();
    await expect(button(page, '立即登录')).toBeVisible();
  });
});
