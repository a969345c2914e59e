/*
 * Drives the two ways photos pass through the phone: one taken with the camera and uploaded for a
 * task, and a poster written to the album. The first is checked in the platform's state, the
 * second by the message on the screen.
 */
import { expect, test } from './journey';

test('a shop checks in for a display task with a photo that tells place and time', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20001;
  await phone.tap('同意');
  await phone.openPage('PicturePunchIn', { id: 15401 });
  await phone.tap('去拍照');
  await phone.tap('同意授权');
  await phone.tap('提交');
  await phone.tap('确定');
  await phone.see('水饮');
  const task = state.shopTasks.find(({ id }) => id === 15401);
  // Exactly one image is expected, under an address of the platform's uploads.
  expect(task?.checkIns.at(-1)?.images).toEqual([expect.stringContaining('uploads')]);
});

test('a poster is saved to the album', async ({ phone, platform: { state } }) => {
  state.visitor = 20001;
  await phone.tap('同意');
  await phone.tap('我的');
  await phone.tap('加入社群');
  await phone.tap('保存到相册');
  await phone.see('保存成功');
});
