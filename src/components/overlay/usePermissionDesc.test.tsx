/*
 * Drives the hook through the device events it listens to and checks which banner or dialog the
 * overlay host then shows. Storage is emptied before each test, because a refusal kept by one
 * would silence the banners of the next. The screen is mounted outside a navigator, where the hook
 * counts it as in front.
 */
import { act, render, screen } from '@testing-library/react-native';
import { deviceEvents } from '@/kernel/events';
import { appStorage } from '@/kernel/storage';
import { press } from '../../../tests/support/steps';
import { showConfirmDialog } from './dialogs';
import { OverlayHost } from './OverlayHost';
import { usePermissionDesc } from './usePermissionDesc';

function Screen() {
  usePermissionDesc();
  return null;
}
/**
 * The hook reads storage before it shows a banner; the async `act` lets that read finish before
 * the test looks.
 */
const emit = (...[name, payload]: [string, unknown?]) =>
  act(async () => deviceEvents.emit(name, payload));

beforeEach(async () => {
  await appStorage.clearStorage();
  render(
    <OverlayHost>
      <Screen />
    </OverlayHost>,
  );
});

test('a banner stands beside the question, and goes alone', async () => {
  act(() => showConfirmDialog('提示', '确定删除?'));
  await emit('showWriteDesc');
  expect(screen.getByText('读写存储权限申请')).toBeTruthy();
  await emit('showCameraDesc');
  expect(screen.queryByText('读写存储权限申请')).toBeNull();
  expect(screen.getByText('摄像头/读写存储权限申请')).toBeTruthy();
  await emit('hideDesc');
  expect(screen.queryByText('摄像头/读写存储权限申请')).toBeNull();
  expect(screen.getByText('确定删除?')).toBeTruthy();
  press('取消');
});

test('an answer that comes at once leaves no banner behind', async () => {
  // Both events go out before the storage read returns: the request remembers question 1,
  // `hideDesc` raises it to 2, and the banner is dropped.
  await act(async () => {
    deviceEvents.emit('showWriteDesc');
    deviceEvents.emit('hideDesc');
  });
  expect(screen.queryByText('读写存储权限申请')).toBeNull();
});

test('a refusal points to the settings, and ends the banners', async () => {
  await emit('PermissionsReject', '14001');
  expect(screen.getByText(/中开启相机和读写存储权限，开通后/)).toBeTruthy();
  press('取消');
  // The refusal was stored as "true", so this request shows nothing although the dialog is closed.
  await emit('showCameraDesc');
  expect(screen.queryByText('摄像头/读写存储权限申请')).toBeNull();
});
