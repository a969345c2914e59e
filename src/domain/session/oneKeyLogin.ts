import { type CustomView, oneKeySdk, type PageLayout } from '@/device/oneKeyLogin';
import { deviceEvents } from '@/kernel/events';
import { platformName } from '@/kernel/platform';
import { settings } from '@/kernel/settings';

/** Code 6000 carries the one-time login token in `content`. */
export type LoginEvent = { code: number; content: string };
export type LoginEventListener = (event: LoginEvent) => void;

const INITIALISED = 8000;
const TIMEOUT = 5000;

const sdk = () => oneKeySdk(platformName);
let subscription: { remove(): void } | undefined;

/** The carrier's one-key login by phone number. Without its SDK every question answers no. */
export const JVerification = {
  /** False where the build has no SDK for it. */
  isThere: () => sdk() !== undefined,
  setLoggerEnable: (on: boolean) => sdk()?.setDebug(on),
  init: (config: object, callback: (answer: { code?: number }) => void) =>
    sdk()?.init(config, callback),
  isInitSuccess(callback: (answer: { enable?: boolean }) => void) {
    const module = sdk();
    if (module) module.isInitialised(callback);
    else callback({ enable: false });
  },
  checkLoginEnable(flag: boolean, callback: (answer: { enable?: boolean }) => void) {
    const module = sdk();
    if (module) module.checkEnable(flag, callback);
    else callback({ enable: false });
  },
  preLogin: (timeout: number, callback: () => void) => sdk()?.preLogin(timeout, callback),
  login: (flag: boolean) => sdk()?.login(flag),
  dismissLoginPage: () => sdk()?.dismiss(),
  addLoginCustomConfig: (layout: PageLayout, views: CustomView[]) =>
    sdk()?.setLayout(layout, views),

  /** One listener at a time: a new one takes the place of the last. */
  addLoginEventListener(listener: LoginEventListener) {
    JVerification.removeListener();
    subscription = deviceEvents.addListener('LoginEvent', listener);
  },
  removeListener() {
    subscription?.remove();
    subscription = undefined;
  },
};

/** Makes the SDK ready, and has the carrier's number fetched ahead of the first login. */
export function initJVerificationSdk(): void {
  JVerification.isInitSuccess(({ enable }) => {
    if (enable) return;
    const config = {
      time: TIMEOUT,
      appKey: settings.oneKeyLoginKeys[platformName === 'ios' ? 'ios' : 'android'],
      channel: 'default',
      advertisingId: 'advertisingId',
      isProduction: false,
    };
    JVerification.init(config, ({ code }) => {
      if (code === INITIALISED) JVerification.preLogin(TIMEOUT, () => {});
    });
  });
}
