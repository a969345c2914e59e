jest.mock('./phone', () => ({ onPhone: true, standInsAllowed: false }));

// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone's own service
import { DeviceEventEmitter, PermissionsAndroid, Platform } from 'react-native';
import { type Permission, requestPermissions, requestPosition } from './permissions';

const CAMERA = 'android.permission.CAMERA';
const WRITE = 'android.permission.WRITE_EXTERNAL_STORAGE';
const POSITION = 'android.permission.ACCESS_COARSE_LOCATION';

let granted: Permission[];
/**
 * Holds device events and system requests in one list, so that comparing it also checks their
 * order.
 */
let events: string[];

beforeEach(() => {
  granted = [];
  events = [];
  jest.spyOn(DeviceEventEmitter, 'emit').mockImplementation((event) => {
    events.push(event);
  });
  jest
    .spyOn(PermissionsAndroid, 'check')
    .mockImplementation(async (name) => granted.includes(name as Permission));
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (names) => {
    events.push(`asked for ${names.map((name) => name.split('.').at(-1))}`);
    // Every request is denied, so a 'granted' in a result can't come from the system's answer.
    return Object.fromEntries(names.map((name) => [name, 'denied'])) as never;
  });
});

// From API 33 on, the storage permission is left out of the request and reported as granted.
test.each([
  [32, 'asked for CAMERA,WRITE_EXTERNAL_STORAGE', 'denied'],
  [33, 'asked for CAMERA', 'granted'],
])('on Android API %p the system is %s', async (version, asked, storage) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  expect(await requestPermissions([CAMERA, WRITE])).toEqual({
    [CAMERA]: 'denied',
    [WRITE]: storage,
  });
  expect(events).toContain(asked);
});

// Each row has the permissions asked for, those given before and the expected events. With both
// missing, only the camera is explained; a permission already given is still part of the request.
test.each<[Permission[], Permission[], string[]]>([
  [[CAMERA, WRITE], [], ['showCameraDesc', 'asked for CAMERA,WRITE_EXTERNAL_STORAGE', 'hideDesc']],
  [
    [CAMERA, WRITE],
    [CAMERA],
    ['showWriteDesc', 'asked for CAMERA,WRITE_EXTERNAL_STORAGE', 'hideDesc'],
  ],
  [[WRITE], [WRITE], ['asked for WRITE_EXTERNAL_STORAGE']],
  [[POSITION], [], ['asked for ACCESS_COARSE_LOCATION']],
])('asking for %p with %p given is explained as it should', async (names, before, expected) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(32);
  granted = before;
  await requestPermissions(names);
  expect(events).toEqual(expected);
});

test('the position is asked for at once, and who gave it roughly is left in peace', async () => {
  expect(await requestPosition()).toBe(false);
  expect(events).toEqual(['asked for ACCESS_COARSE_LOCATION,ACCESS_FINE_LOCATION']);
  granted = [POSITION];
  expect(await requestPosition()).toBe(true);
  // Still the one event of the first call: the coarse permission alone ends the second without a
  // request.
  expect(events).toHaveLength(1);
});
