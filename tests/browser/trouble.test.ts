/*
 * Takes the network or the server away at different moments and checks that the app says so and
 * stays usable. Server trouble is made with `platform.switches.failing`, which maps a part of the
 * path to a kind of failure, and a lost network with the browser context. Each test first opens
 * the app while all is well.
 */
import { expect, test } from './journey';
import { button, expectBuyerHome, openFirst, pressBack } from './steps';

test('a lost network is told, and what did not load comes when it is back', async ({
  page,
  context,
}) => {
  await openFirst(page, '/login');
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('请检查您的网络设置')).toBeVisible();
  await button(page, '取消').click();
  // Opened while offline, so that its content can't load and the retry has something to do.
  await page.getByText('《隐私政策》').click();
  await expect(button(page, '重新加载')).toBeVisible();

  await context.setOffline(false);
  await button(page, '重新加载').click();
  await expect(page.frameLocator('iframe').getByText(/^我们重视您的个人信息/)).toBeVisible();
});

for (const [kind, failure] of [
  ['fails', 500],
  ['hangs', 'hang'],
  ['answers nonsense', { text: '<html>502</html>' }],
] as const)
  test(`a server that ${kind} at the start is told, and the app can be used`, async ({
    page,
    platform,
  }) => {
    await openFirst(page, '/');
    await expectBuyerHome(page);
    // Set only after a first good visit. The reload that follows has to show the buyer's home
    // although the calls fail.
    platform.switches.failing['/api/'] = failure;
    await page.goto('/');
    await expect(page.getByText('内容加载失败')).toBeVisible();
    await expectBuyerHome(page);

    // Ends the failure before the retry, which would otherwise fail again.
    platform.switches.failing = {};
    await button(page, '重新加载').click();
    await expect(page.getByText('内容加载失败')).toBeHidden();
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  });

test('a silent platform at the start hides neither what is known nor the way back', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/');
  await expectBuyerHome(page);
  platform.switches.failing['/api/'] = 'hang';
  await page.goto('/address/manage');
  // The client gives up its calls after 15 seconds.
  await expect(page.getByRole('heading', { name: '地址管理' })).toBeVisible({ timeout: 12_000 });
  // The heading is there while the call still hangs, so the page doesn't wait for its data.
  await expect(page.getByRole('progressbar')).toBeVisible();
  await pressBack(page);
  await expectBuyerHome(page);
});
