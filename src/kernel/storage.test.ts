import { appStorage } from './storage';

test('a key without a value reads as none, also after an absent value was set', async () => {
  expect(Number(await appStorage.get('agreePrivacy'))).toBe(0);
  await appStorage.set('version', '1');
  await appStorage.set('version', undefined);
  expect(await appStorage.get('version')).toBeNull();
});
