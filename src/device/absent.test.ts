/** A shipped app whose build lacks an ability: nothing may pretend to have done its work. */
jest.mock('./phone', () => {
  // Jest lifts this mock above the imports, so the modules under test receive the copy of
  // `./phone` built here.
  let phone: unknown;
  // The copy is evaluated while the environment reads as production; the isolated registry ensures
  // a fresh evaluation instead of a cached module.
  process.env.NODE_ENV = 'production';
  jest.isolateModules(() => {
    phone = jest.requireActual('./phone');
  });
  // Set back before the modules under test load, so that they see the usual test environment
  // themselves.
  process.env.NODE_ENV = 'test';
  return phone;
});

import { appInfoModule, channelModule, identifiersModule } from './deviceInfo';
import { notifications } from './notifications';
import { oneKeySdk } from './oneKeyLogin';
import { webOneKeySdk } from './oneKeyWeb';
import {
  openLinkedMiniProgram,
  openMiniProgram,
  openPayingMiniProgram,
  openSiblingApp,
} from './otherApps';
import { downloadPackage, installPackage } from './packageInstaller';
import { paymentBridge } from './payments';
import { locationService } from './position';
import { messageCache, pushManager } from './push';
import { socialModule } from './social';

test('a missing module is absent, not replaced', () => {
  // `toEqual` skips properties that are undefined, so the empty object matches only if each of
  // these is undefined; a null or a replacement object would fail.
  expect({
    appInfoModule,
    channelModule,
    identifiersModule,
    notifications,
    locationService,
    oneKeySdk: oneKeySdk('android'),
    webOneKeySdk: webOneKeySdk('web'),
    paymentBridge: paymentBridge('wechat'),
    pushManager,
    messageCache,
    socialModule,
  }).toEqual({});
});

test('opening another app answers that it did not', () => {
  const page = { accountId: 'gh_1', path: '/pages/index' };
  expect(openMiniProgram(page)).toBe(false);
  expect(openLinkedMiniProgram(page)).toBe(false);
  expect(openPayingMiniProgram(page)).toBe(false);
  expect(openSiblingApp('open', 'isInstalled')).toBe(false);
});

test('a package is neither downloaded nor installed', async () => {
  // Both must return a promise that rejects: an error thrown directly would escape `expect` and
  // fail the test.
  await expect(downloadPackage({} as never, () => {})).rejects.toThrow('Not supported');
  await expect(installPackage({} as never)).rejects.toThrow('Not supported');
});
