jest.mock('./phone', () => ({ onPhone: true, standInsAllowed: false }));

// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone's own service
import { PermissionsAndroid, Platform } from 'react-native';
import { requestPermissions } from './permissions';

test.each([
  [32, ['android.permission.CAMERA', 'android.permission.WRITE_EXTERNAL_STORAGE'], 'denied'],
  [33, ['android.permission.CAMERA'], 'granted'],
])('on Android API %p the system is asked for %p', async (version, asked, storage) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  const request = jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockImplementation(
      async (names) => Object.fromEntries(names.map((name) => [name, 'denied'])) as never,
    );
  expect(
    await requestPermissions([
      'android.permission.CAMERA',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ]),
  ).toEqual({
    'android.permission.CAMERA': 'denied',
    'android.permission.WRITE_EXTERNAL_STORAGE': storage,
  });
  expect(request).toHaveBeenLastCalledWith(asked);
});
