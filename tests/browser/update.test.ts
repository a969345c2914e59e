/*
 * Goes through an optional update that is put off and a forced one that can't be, using
 * `platform.switches.update` and a simulated download.
 */
import { expect, test } from './journey';
import { button, expectBuyerHome, openFirst } from './steps';

test('an update is offered, put off, and forced; a failed download can be repeated', async ({
  page,
  platform,
}) => {
  platform.switches.update = 'optional';
  await openFirst(page, '/');
  await button(page, '下次再说').click();
  await expect(button(page, '立即更新')).toBeHidden();
  await expectBuyerHome(page);

  platform.switches.update = 'forced';
  // Loads the app anew, so that it meets the forced update, and makes the download fail.
  await page.goto('/?device=download:fail');
  await expect(button(page, '立即更新')).toBeVisible();
  await expect(button(page, '下次再说')).toBeHidden();
  await button(page, '立即更新').click();
  await expect(page.getByText('下载失败，请重试')).toBeVisible();

  // Changes the download's outcome within the running page, as a reload would lose the failed
  // state that is to be repeated.
  await page.evaluate("standIns.always('download', 'done')");
  await button(page, '立即更新').click();
  await expect(page.getByText('系统安装程序')).toBeVisible();
  await button(page, '完成').click();
  await expect(button(page, '去安装')).toBeEnabled();
});
