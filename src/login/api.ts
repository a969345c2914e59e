import { getChannelName } from '@/kernel/permissions';
import { request } from '@/kernel/request';
import { type LoginAnswer, passwordDigest } from '@/kernel/userApi';
import { aesEncrypt, NeedAESEncryptAppVersion } from './lib/cipher';

export type Captcha = { imageUrl: string; token: string };

type Id = number | string;

/** Truthy when the account must solve a picture captcha before its next password login. */
export const captchaChallenge = (identify: string) =>
  request<unknown>('/api/user/web/login/login-captcha-challenge', {
    data: { identify },
    quiet: true,
  });

export const getCaptcha = () => request<Captcha>('/api/user/web/get-captcha');

export const login = (account: string, password: string, extra: Record<string, unknown> = {}) =>
  request<LoginAnswer>('/api/user/web/login/buyer/identify', {
    method: 'POST',
    data: {
      password: passwordDigest(password),
      isApp: true,
      ...extra,
      identify: aesEncrypt(account),
      appVersion: NeedAESEncryptAppVersion,
    },
  });

const smsLoginPath = '/api/user/web/buyer/sign-up/registerfast-by-mobileAndSmsCode';

async function smsFields(mobile: string, smsCode: string) {
  const sourceChannel = await getChannelName();
  return {
    smsCode: aesEncrypt(smsCode),
    isApp: true,
    sourceChannel,
    mobile: aesEncrypt(mobile),
    appVersion: NeedAESEncryptAppVersion,
  };
}

/** Logs the owner of the number in; a number without an account is registered first. */
export async function loginBySms(
  mobile: string,
  smsCode: string,
  sellerId?: Id | null,
  salesManTel?: string | null,
  shopName?: string | null,
) {
  const data = {
    ...(await smsFields(mobile, smsCode)),
    ...(shopName && { shopName }),
    ...(sellerId && { authenticateSellerId: sellerId }),
    ...(salesManTel && { salesManTel }),
  };
  return request<LoginAnswer>(smsLoginPath, { method: 'POST', data });
}

/** The SMS login of a shop that takes over an existing shop of another user. */
export async function loginBySmsActive(
  mobile: string,
  smsCode: string,
  sellerId: Id,
  salesManTel: string | null | undefined,
  oldUserId: Id,
  oldUserMobile: string,
  oldStoreId: Id,
  oldStoreName: string,
) {
  const data = {
    ...(await smsFields(mobile, smsCode)),
    oldUserId,
    oldUserMobile,
    oldStoreId,
    oldStoreName,
    userSource: 1,
    sellerId,
    ...(sellerId && { authenticateSellerId: sellerId }),
    ...(salesManTel && { salesManTel }),
  };
  return request<LoginAnswer>(smsLoginPath, { method: 'POST', data });
}

export const sendSmsForNoRegisterLogin = (mobile: string) =>
  request<unknown>('/api/user/web/login/login-send-sms-code-NoCaptcha', {
    method: 'POST',
    data: { mobile },
  });

export type SupplierLogin = {
  identify: string;
  password: string;
  userType: 'vendor';
  isApp: true;
  appVersion?: string;
  captcha?: string;
  token?: string;
};

export const supplierLogin = (data: SupplierLogin) =>
  request<LoginAnswer>('/api/user/web/login/identify', { method: 'POST', data });
