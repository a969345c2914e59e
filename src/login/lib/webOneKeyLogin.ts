import { type WebOneKeySdk, webOneKeySdk } from '@/device/oneKeyWeb';
import { platformName } from '@/kernel/platform';
import { settings } from '@/kernel/settings';

/** The carrier's SDK of the page, when the phone's mobile data lets it tell the number now. */
export function usableSdk(): WebOneKeySdk | undefined {
  const sdk = webOneKeySdk(platformName);
  return sdk?.checkVerifyEnable() === true ? sdk : undefined;
}

/** Rejects with what to tell the user. */
export const initialise = (sdk: WebOneKeySdk) =>
  new Promise<void>((success, reject) => {
    sdk.init({
      appkey: settings.oneKeyLoginKeys.android,
      debugMode: __DEV__,
      success,
      fail: () => reject(new Error('初始化认证失败，请选择其他方式登录')),
    });
  });

/** The one-time login token; rejects with what to tell the user. */
export const getToken = (sdk: WebOneKeySdk) =>
  new Promise<string>((resolve, reject) => {
    const fail = () => reject(new Error('认证失败，请选择其他方式登录'));
    sdk.getToken({
      success: ({ code, content }) => (code === 0 ? resolve(content) : fail()),
      fail,
    });
  });
