import { DeviceEventEmitter } from 'react-native';
import { ask } from './ask';
import { nativeModule, standInsAllowed } from './phone';
import { ABILITIES, answerOf } from './standIns';

type Answer = { code?: number; enable?: boolean; content?: string };
type Callback = (answer: Answer) => void;

/** One view of the app that the login page embeds: x, y, width and height. */
export type CustomView = { customViewName: string; customViewPoint: number[] };
export type PageLayout = Record<string, unknown>;

/** The carrier's login SDK on Android. The device event "LoginEvent" tells of its page. */
type AndroidModule = {
  setDebugMode(on: boolean): void;
  init(config: object, callback: Callback): void;
  isInitSuccess(callback: Callback): void;
  checkVerifyEnable(flag: boolean, callback: Callback): void;
  preLogin(timeout: number, callback: Callback): void;
  loginAuth(flag: boolean): void;
  dismissLoginAuthActivity(): void;
  setCustomUIWithConfig(layout: PageLayout, views: CustomView[]): void;
};

type IosModule = {
  setDebug(on: boolean): void;
  setupWithConfig(config: object, callback: Callback): void;
  isSetupClient(callback: Callback): void;
  checkVerifyEnable(callback: Callback): void;
  preLogin(timeout: number, callback: Callback): void;
  getAuthorizationWithController(flag: boolean): void;
  dismissLoginController(): void;
  customUIWithConfig(layout: PageLayout, views: CustomView[]): void;
};

/** The Android and the iOS module under one set of names. */
export type OneKeySdk = {
  setDebug(on: boolean): void;
  init(config: object, callback: Callback): void;
  isInitialised(callback: Callback): void;
  checkEnable(flag: boolean, callback: Callback): void;
  preLogin(timeout: number, callback: Callback): void;
  login(flag: boolean): void;
  dismiss(): void;
  setLayout(layout: PageLayout, views: CustomView[]): void;
};

/**
 * Both platforms use this name, so only the `platform` argument decides which set of methods is
 * expected behind it.
 */
const NAME = 'JVerificationModule';

/**
 * Looks the module up anew on each call and wraps it in a new object, so two results for a phone
 * are not identical.
 */
export function oneKeySdk(platform: 'android' | 'ios' | 'web'): OneKeySdk | undefined {
  if (platform === 'android') {
    const sdk = nativeModule<AndroidModule>(NAME);
    if (sdk) {
      return {
        setDebug: (on) => sdk.setDebugMode(on),
        init: (config, callback) => sdk.init(config, callback),
        isInitialised: (callback) => sdk.isInitSuccess(callback),
        checkEnable: (flag, callback) => sdk.checkVerifyEnable(flag, callback),
        preLogin: (timeout, callback) => sdk.preLogin(timeout, callback),
        login: (flag) => sdk.loginAuth(flag),
        dismiss: () => sdk.dismissLoginAuthActivity(),
        setLayout: (layout, views) => sdk.setCustomUIWithConfig(layout, views),
      };
    }
  }
  if (platform === 'ios') {
    const sdk = nativeModule<IosModule>(NAME);
    if (sdk) {
      return {
        setDebug: (on) => sdk.setDebug(on),
        init: (config, callback) => sdk.setupWithConfig(config, callback),
        isInitialised: (callback) => sdk.isSetupClient(callback),
        // The iOS method takes no flag; passing it on would put it where the callback belongs.
        checkEnable: (_flag, callback) => sdk.checkVerifyEnable(callback),
        preLogin: (timeout, callback) => sdk.preLogin(timeout, callback),
        login: (flag) => sdk.getAuthorizationWithController(flag),
        dismiss: () => sdk.dismissLoginController(),
        setLayout: (layout, views) => sdk.customUIWithConfig(layout, views),
      };
    }
  }
  return platform !== 'web' && standInsAllowed ? standIn : undefined;
}

let initialised = false;
let layout: PageLayout = {};

/** Answers as the SDK would: its page shows the number of the phone's card and asks. */
const standIn: OneKeySdk = {
  setDebug() {},
  init(_config, callback) {
    initialised = true;
    callback({ code: 8000 });
  },
  isInitialised: (callback) => callback({ enable: initialised }),
  checkEnable: (_flag, callback) => callback({ enable: answerOf('oneKeyAvailable') !== 'no' }),
  preLogin: (_timeout, callback) => callback({ code: 7000 }),
  async login() {
    const answer = answerOf('oneKeyLogin');
    // An answer made up of digits is itself the number that logs in; any other falls back to the
    // listed one.
    const mobile = /^\d+$/.test(answer) ? answer : ABILITIES.oneKeyLogin[1];
    // 'ask' shows the number masked, 12345678901 as 123****8901, and only the first choice (index
    // 0) agrees. Without a question, digits equal `mobile` and agree, while a word such as
    // 'cancel' differs from it and counts as a refusal.
    const agreed =
      answer === 'ask'
        ? (await ask({
            title: mobile.replace(/^(\d{3})\d{4}/, '$1****'),
            message: '认证服务由运营商提供\n登录即同意注册协议和隐私政策',
            choices: [String(layout.loginBtnText ?? '本机号码一键登录')],
            cancel: '其他方式登录',
          })) === 0
        : answer === mobile;
    DeviceEventEmitter.emit(
      'LoginEvent',
      agreed ? { code: 6000, content: mobile } : { code: 6002, content: '用户取消' },
    );
  },
  dismiss() {},
  setLayout(next) {
    // Replaces the former layout instead of merging with it. `login` reads the button's text from
    // here, so this must be called first.
    layout = next;
  },
};
