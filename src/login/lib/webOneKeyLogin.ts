import { type WebOneKeySdk, webOneKeySdk } from '@/device/oneKeyWeb';
import { platformName } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { within } from '@/kernel/utils';

/** The carrier's SDK in a browser, if it can find the phone's number now. */
export function usableSdk(): WebOneKeySdk | undefined {
  const sdk = webOneKeySdk(platformName);
  return sdk?.checkVerifyEnable() === true ? sdk : undefined;
}

/** The SDK reaches the carrier over mobile data, which can be slow or fail without an answer. */
const TIME_LIMIT = 15_000;

/** Rejects with the message for the user. */
const ask = <Answer>(
  failure: string,
  question: (resolve: (answer: Answer) => void, reject: () => void) => void,
) =>
  within(TIME_LIMIT, new Promise(question)).catch(() => {
    throw new Error(failure);
  });

export const initialise = (sdk: WebOneKeySdk) =>
  ask<void>('初始化认证失败，请选择其他方式登录', (success, fail) =>
    sdk.init({ appkey: settings.oneKeyLoginKeys.android, debugMode: __DEV__, success, fail }),
  );

/** The one-time login token. */
export const getToken = (sdk: WebOneKeySdk) =>
  ask<string>('认证失败，请选择其他方式登录', (resolve, fail) =>
    sdk.getToken({
      success: ({ code, content }) => (code === 0 ? resolve(content) : fail()),
      fail,
    }),
  );
