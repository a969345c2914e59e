/*
 * Checks the version on the about page, then that a forced update hands its download to the
 * browser and can't be passed by returning.
 */
import app from '../../app.json';
import { expect, test } from './journey';

test('a forced update is left to the browser by a build that installs nothing itself', async ({
  phone,
  platform,
}) => {
  await phone.tap('同意');
  await phone.openLink('/about');
  await phone.see(`版本号：${app.expo.version}`);

  // Switched on before the restart, so that the app meets the update as it opens.
  platform.switches.update = 'forced';
  await phone.start();
  await phone.see('立即更新');
  expect(await phone.read()).not.toContain('下载过程中');
  await phone.tap('立即更新');
  expect(await phone.otherApp()).toBe('https://packages.xiaohe.example/xiaohe-9.0.0.apk');
  await phone.comeBack();
  // Coming back without having installed anything must not lift the block.
  await phone.see('立即更新');
});
