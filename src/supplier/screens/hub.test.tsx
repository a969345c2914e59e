/*
 * Tests the hub from which a supplier starts broadcasts and activities and reads his sales
 * figures. Answers of the simulated platform are replaced, failed or held back to see that nothing
 * is begun without permission or after he has left, and that unknown figures aren't shown as
 * known.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { copyText } from '@/device/clipboard';
import { NavigationService } from '@/kernel/navigation';
import { request } from '@/kernel/request';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  answerWith,
  arriveAt,
  hold,
  listenTo,
  pressButton,
  seeInRow,
  tap,
} from '../../../tests/support/steps';

jest.mock('@/device/clipboard', () => ({ copyText: jest.fn(async () => {}) }));

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * Opens the hub anew with its sheet of functions unfolded, so an answer prepared beforehand is the
 * one it meets.
 */
const openHub = async () => {
  await openScreen('TabSupplierBrandEngine');
  await tap('全部功能');
};

test('a broadcast begins by its link or an app, where the supplier may have one', async () => {
  // Records the addresses and resolves, so no other app is opened.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  answerWith(platform, 'live/broadcast', { errorMsg: '您还没有开通直播' });
  await openHub();
  await tap('直播带货');
  await screen.findByText('您还没有开通直播');
  expect(screen.queryByText('复制链接')).toBeNull();

  const liveUrl = 'https://live.example/1';
  // The iOS address is left out on purpose: its button must be disabled while the Android one
  // works.
  answerWith(platform, 'live/broadcast', {
    liveUrl,
    androidLiveAppDownloadUrl: 'https://a.example',
  });
  await openHub();
  await tap('直播带货');
  await tap('复制链接');
  await waitFor(() => expect(copyText).toHaveBeenLastCalledWith(liveUrl));
  pressButton('手机开播');
  pressButton('Android直播APP');
  expect(open.mock.calls.flat()).toEqual([liveUrl, 'https://a.example']);
  expect(screen.getByRole('button', { name: 'iOS直播APP' })).toBeDisabled();
});

test('what the platform lets nobody begin is not begun', async () => {
  // The value is itself JSON text, here a list with nothing in it, so no activity is on offer.
  answerWith(platform, 'activityOptions', { VENDOR_ACTIVITIES_SHOWS: { value: '[]' } });
  await openHub();
  await tap('满减活动');
  expect(await screen.findByText('暂时不能创建满减活动')).toBeTruthy();
  expect(currentRoute()?.name).toBe('TabSupplierBrandEngine');
});

test('the hub asks for all sales since the beginning, and tells no figure that it doesn’t know', async () => {
  const sent = listenTo(platform, 'sales/group/0');
  // Two kinds of absence are told apart: the answer lacks an order count, which reads 0, while the
  // coverage request fails and reads as a dash.
  answerWith(platform, 'sales/group/0', { data: [{ salesAmount: 7 }] });
  platform.switches.failing.terminalCoverage = 500;
  await openHub();
  await seeInRow('GMV', '7', '订单量', '0', '-', '终端覆盖');
  // The Swedish locale writes dates as 2024-05-01, the form that the request uses.
  const today = new Date().toLocaleDateString('sv');
  const all = { startTime: '2020-01-01 00:00:00', endTime: `${today} 23:59:59`, areaIdList: [1] };
  expect(sent).toEqual([{ ...all, groupType: 0, pageNo: 1, pageSize: 1 }]);
  // Where the platform has none just now, those that were there stay.
  answerWith(platform, 'sales/group/0', { data: [] });
  // Leaving and coming back makes the hub ask a second time, and the empty answer must not wipe
  // out the 7.
  act(() => NavigationService.navigate('SupplierInfo'));
  await arriveAt('SupplierInfo');
  act(() => NavigationService.pop());
  await waitFor(() => expect(sent).toHaveLength(2));
  await seeInRow('GMV', '7', '订单量', '0');
});

test('an activity that nobody waits for any more is not begun', async () => {
  // Holds the answer back until letGo is called, by which time he is on another page.
  const letGo = hold(platform, '/activityOptions');
  await openHub();
  await tap('满减活动');
  act(() => NavigationService.navigate('SupplierInfo'));
  await arriveAt('SupplierInfo');
  await letGo();
  // Waits for one more complete request, which gives a late navigation time to show itself.
  await act(() => request('/api/user/web/current-user'));
  expect(currentRoute()?.name).toBe('SupplierInfo');
});
