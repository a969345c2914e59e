/**
 * Loads the platform module once per row, under a given behaviour and browser name, and compares
 * the names of the exports that are true. The module works its flags out while it loads, so
 * `flagsOf` must set both globals before it requires a fresh copy, and puts them back afterwards.
 * Exports with other values, such as functions and `platformName`, drop out. The names are sorted,
 * so the expected lists must be alphabetical.
 */
type Flags = typeof import('./platform');

/** The flags that are true where this behaviour is shown to a browser with this name. */
function flagsOf(behaviour: string, userAgent: string): string[] {
  const scope = globalThis as { __SETTINGS__?: object };
  const original = Object.getOwnPropertyDescriptor(globalThis, 'navigator');
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent }, configurable: true });
  scope.__SETTINGS__ = { behaviour };
  let flags = {} as Flags;
  jest.isolateModules(() => {
    flags = require('./platform');
  });
  delete scope.__SETTINGS__;
  if (original) Object.defineProperty(globalThis, 'navigator', original);
  return Object.entries(flags)
    .filter(([, value]) => value === true)
    .map(([name]) => name)
    .sort();
}

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15';
const ANDROID = 'Mozilla/5.0 (Linux; Android 14; Pixel 5) AppleWebKit/537.36 Chrome/126.0';

test.each([
  ['android', IPHONE, ['isAndroid', 'isNative']],
  ['ios', ANDROID, ['isIOS', 'isNative']],
  ['web', ANDROID, ['isAndroidWeb', 'isWeb', 'notQuorvaneWeb']],
  [
    'web',
    `${ANDROID} MicroMessenger/8.0 Quorvane`,
    ['isAndroidWeb', 'isAndroidWechat', 'isWeb', 'isWechat'],
  ],
  ['web', `${IPHONE} CriOS/126`, ['isIosWeb', 'isWeb', 'notQuorvaneWeb']],
  ['web', IPHONE, ['isIosWeb', 'isSafariMobile', 'isWeb', 'notQuorvaneWeb']],
])('%s in %s', (behaviour, userAgent, flags) => {
  expect(flagsOf(behaviour, userAgent)).toEqual(flags);
});
