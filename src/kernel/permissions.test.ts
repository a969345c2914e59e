/*
 * Sets the device's answers through `standIns` and checks what the permission functions make of
 * them: a boolean, an announced refusal, or an IMEI that comes regardless. The last test turns
 * channel numbers into texts.
 */
import { standIns } from '@/device/standIns';
import { deviceEvents } from './events';
import {
  checkExternalStoragePermissions,
  checkLocationPermissions,
  checkMultiplePermissions,
  getChannelName,
  getChannelText,
  getIMEI,
} from './permissions';

const CAMERA = 'android.permission.CAMERA';
const LOCATION = 'android.permission.ACCESS_FINE_LOCATION';

test.each([
  ['granted', 'granted', true],
  ['granted', 'denied', false],
  ['denied', 'granted', false],
  ['never_ask_again', 'granted', false],
])('camera %s and position %s: all granted is %p', async (camera, position, all) => {
  standIns.next('permission.CAMERA', camera);
  standIns.next('permission.ACCESS_FINE_LOCATION', position);
  expect(await checkMultiplePermissions([CAMERA, LOCATION])).toBe(all);
});

test('only a refused storage permission is announced', async () => {
  const announced = jest.fn();
  const subscription = deviceEvents.addListener('PermissionsReject', announced);
  standIns.always('permission', 'never_ask_again');
  expect(await checkLocationPermissions()).toBe(false);
  // Both checks resolve to false, but only the storage check emits the event; the listener stays
  // attached across the two, so a call here would show up.
  expect(announced).not.toHaveBeenCalled();
  expect(await checkExternalStoragePermissions()).toBe(false);
  expect(announced.mock.calls).toEqual([[false]]);
  subscription.remove();
});

test('the IMEI comes whatever the user answers about the phone state', async () => {
  standIns.always('permission', 'denied');
  // `getIMEI` waits for the question to be answered but ignores the result.
  expect(await getIMEI()).toMatch(/^\d{15}$/);
});

test('install channels are numbers; any other value has no text', async () => {
  expect(getChannelText(await getChannelName())).toBe('qrcode');
  expect([0, 4, 8].map(getChannelText)).toEqual(['h5', 'huawei', 'yyb']);
  // 9 and -1 are numbers outside the nine texts (0 to 8), so the lookup falls back to ''; '4'
  // already fails the check for a number.
  expect([9, '4', '', undefined, -1].map(getChannelText)).toEqual(['', '', '', '', '']);
});
