import { loginAsSupplier } from '@/domain/entry/supplierSession';
import type { LoginAnswer } from '@/domain/session/api';
import { digestOf } from '@/domain/session/digest';
import { findUser } from '@/domain/session/user';
import { MOBILE_NUMBER_REG, MOBILE_SMS_REG } from '@/kernel/constants';
import { initNetWork } from '@/kernel/requestSetup';
import { doOnce } from '@/kernel/sending';
import { within } from '@/kernel/utils';
import { login, loginBySms } from '../api';
import type { CaptchaValue } from '../components/CaptchaInput';
import { aesEncrypt, NeedAESEncryptAppVersion } from './cipher';

const PATIENCE = 5_000;

export type LoginFields = {
  mobile: string;
  smsCode: string;
  account: string;
  password: string;
  captcha: CaptchaValue;
};

export type LoginKind = 'sms' | 'password' | 'supplier';

/** The message for what is missing or wrong in the form; undefined if it can be sent. */
export function problemOf(kind: LoginKind, fields: LoginFields, needsCaptcha: boolean) {
  if (kind === 'sms') {
    if (!MOBILE_NUMBER_REG.test(fields.mobile)) return '请输入正确的手机号';
    return MOBILE_SMS_REG.test(fields.smsCode) ? undefined : '请输入正确的验证码';
  }
  if (!fields.account) return '请输入账号';
  if (needsCaptcha && !fields.captcha.value) return '请输入验证码';
  return fields.password ? undefined : '请输入密码';
}

/**
 * Sends a login that can't be repeated, as its code can be used only once. If the answer is lost, it looks up
 * whether the user is logged in already.
 */
export const enterOnce = (mobile: string, sent: Promise<LoginAnswer>) =>
  doOnce(sent, async (): Promise<LoginAnswer | undefined> => {
    const user = await within(PATIENCE, findUser());
    return user?.id && user.mobile === mobile ? { userId: user.id } : undefined;
  });

export const loginByCode = (...sent: Parameters<typeof loginBySms>) =>
  enterOnce(sent[0], loginBySms(...sent));

/** Sends a buyer's login. With the answer, his shop can be chosen. */
export async function loginAsBuyer(
  kind: Exclude<LoginKind, 'supplier'>,
  { mobile, smsCode, account, password, captcha }: LoginFields,
  needsCaptcha: boolean,
) {
  await initNetWork();
  if (kind === 'sms') return loginByCode(mobile, smsCode);
  const extra = needsCaptcha ? { captcha: captcha.value, token: captcha.token } : undefined;
  return login(account, password, extra);
}

export const loginSupplierOf = async (
  { account, password, captcha }: LoginFields,
  isLeft: () => boolean,
) =>
  loginAsSupplier(
    {
      password: await digestOf(password),
      identify: aesEncrypt(account),
      appVersion: NeedAESEncryptAppVersion,
      userType: 'vendor',
      isApp: true,
      captcha: captcha.value,
      token: captcha.token,
    },
    isLeft,
  );
