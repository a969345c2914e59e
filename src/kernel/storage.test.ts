/*
 * Checks what `appStorage` reads back where nothing is stored and where a write fails, looking
 * past it into AsyncStorage for what a restart would find.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { appStorage } from './storage';

test('a key without a value reads as none, also after an absent value was set', async () => {
  expect(Number(await appStorage.get('agreePrivacy'))).toBe(0);
  await appStorage.set('version', '1');
  await appStorage.set('version', undefined);
  expect(await appStorage.get('version')).toBeNull();
});

test('on a full phone a value lasts as long as the app is open', async () => {
  await appStorage.set('agreePrivacy', '0');
  // Fails one `setItem` only: the removal after it works, so '0' leaves the disk and '1' stays in
  // memory.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('database or disk is full'));
  await appStorage.set('agreePrivacy', '1');
  expect(await appStorage.get('agreePrivacy')).toBe('1');
  // The next start must not find the former value.
  expect(await AsyncStorage.getItem('agreePrivacy')).toBeNull();
  await appStorage.remove('agreePrivacy');
  expect(await appStorage.get('agreePrivacy')).toBeNull();
});
