import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish, whoIsIn } from '../../../tests/support/steps';

test('a logout leads home as a guest; a refused one changes nothing', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('UserSetting');
  await screen.findByText('用户id: 20001');
  // Set after the screen has loaded, so that only the logout fails.
  platform.switches.failing.logoutv2 = 500;
  press('退出登录');
  await screen.findByText('确定退出登录?');
  pressButton('确定');
  await waitFor(() => expect(platform.log.at(-1)).toMatchObject({ status: 500 }));
  // A refused logout must leave the user in the store, not clear it ahead of the answer.
  expect(store.get('user')?.id).toBe(20001);

  platform.switches.failing = {};
  // Waits until the failed request no longer blocks the screen, then the same steps are repeated
  // with the failure lifted.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  press('退出登录');
  await screen.findByText('确定退出登录?');
  pressButton('确定');
  await arriveAt('MainForBusiness');
  // Both sides are checked: no session is left on the platform, and the store's user is an empty
  // object, not undefined.
  expect(whoIsIn(platform)).toEqual([]);
  expect(store.get('user')).toEqual({});
});

test('what concerns him is what a user sees', async () => {
  await startPlatform('salesman');
  await appStorage.set('storage_operator_info', '{"sellerId":1002}');
  await openScreen('UserSetting', { needShowUpdateHint: 'false' });
  await screen.findByText('用户id: 20006');
  expect(screen.queryByText('我的店铺')).toBeNull();
  expect(screen.queryByLabelText('有新消息')).toBeNull();
  // Waits for the entry to go, as it may still be shown when the user id appears.
  await seeVanish('地址管理');
});

test('the cache is cleared, and the storage stays', async () => {
  await startPlatform('certified shop');
  await appStorage.set('addressObj', '1');
  await openScreen('AppSetting');
  await screen.findByText('1.5M');
  press('清除缓存');
  await screen.findByText('确定清除本地缓存？');
  press('确定');
  await screen.findByText('0.0M');
  // Clearing brings the size from 1.5M to 0.0M but must not touch keys in the app storage.
  expect(await appStorage.get('addressObj')).toBe('1');
  press('清除缓存');
  // With 0.0M left there is nothing to confirm, so the press opens no dialog.
  expect(screen.queryByText('确定清除本地缓存？')).toBeNull();
});

test('a newer version is offered again after a failed download', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.update = 'optional';
  // Fails one download only; the second press of 立即更新 therefore reaches 去安装.
  standIns.next('download', 'fail');
  // He has put it off at the start.
  await appStorage.set('appUpdateCancelVersion', '9.0.0');
  // The version put off is stored, yet this screen must still offer it.
  await openScreen('About');
  await screen.findByText('有新版本可更新');
  press('检测更新');
  fireEvent.press(await screen.findByText('立即更新'));
  await screen.findByText('下载失败，请重试');
  press('立即更新');
  expect(await screen.findByText('去安装')).toBeTruthy();
});

test('the newest version has nothing to offer', async () => {
  await startPlatform('certified shop');
  await openScreen('About');
  fireEvent.press(await screen.findByText('检测更新'));
  await screen.findByText('当前是最新版本');
  expect(screen.queryByText('立即更新')).toBeNull();
});

test('another region serves the buyer as soon as he has picked it', async () => {
  await startPlatform('certified shop');
  await openScreen('SwitchPosition');
  fireEvent.press(await screen.findByText('重选'));
  fireEvent.press(await screen.findByText('浙江省'));
  fireEvent.press(await screen.findByText('西湖区'));
  // The district has to be ticked before confirming. 杭州市 is never pressed here, but must appear in
  // the result between province and district.
  await waitFor(() => expect(screen.getByRole('radio', { name: '西湖区' })).toBeChecked());
  press('确定');
  expect(await screen.findByText('浙江省 杭州市 西湖区')).toBeTruthy();
});
