import { toast } from '@/components/overlay/toast';
import type { CaptchaProof } from '@/domain/entry/useCodeForm';
import type { LoginAnswer } from '@/domain/session/api';
import { digestOf } from '@/domain/session/digest';
import { getChannelName } from '@/kernel/permissions';
import { request } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { aesEncrypt, NeedAESEncryptAppVersion } from './lib/cipher';

type Id = number | string;

/** Sends a login. An answer without a user gets the same message as an unreadable one. */
async function enter<Answer extends SocialLoginAnswer = LoginAnswer>(path: string, data: object) {
  const answer = await request<Answer | null>(path, { method: 'POST', data, keepalive: true });
  if (answer?.userId || answer?.extra) return answer;
  toast.info('响应异常');
  throw new Error('The login answer names no user');
}

/** Truthy when the account must solve a picture captcha before its next password login. */
export const captchaChallenge = (identify: string) =>
  request<unknown>('/api/user/web/login/login-captcha-challenge', {
    data: { identify },
    quiet: true,
  });

export const login = async (account: string, password: string, extra?: Record<string, unknown>) =>
  loginByDigest(account, await digestOf(password), extra);

/** Makes its call before any `await`, as `quietly` needs it. */
export const loginByDigest = (
  account: string,
  password: string,
  extra: Record<string, unknown> = {},
) =>
  enter('/api/user/web/login/buyer/identify', {
    password,
    isApp: true,
    ...extra,
    identify: aesEncrypt(account),
    appVersion: NeedAESEncryptAppVersion,
  });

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

/** What a login says besides, in case the user has to be registered. */
type NewOwner = {
  sellerId?: Id;
  salesManTel?: string;
  shopName?: string;
  /** The user whose link or QR code brought this one. */
  sid2?: string;
};

/** Logs the owner of the number in; a number without an account is registered first. */
export async function loginBySms(
  mobile: string,
  smsCode: string,
  { sellerId, salesManTel, shopName, sid2 }: NewOwner = {},
) {
  const data = {
    ...(await smsFields(mobile, smsCode)),
    ...(shopName && { shopName }),
    ...(sellerId && { authenticateSellerId: sellerId }),
    ...(salesManTel && { salesManTel }),
    ...(sid2 && { sid2 }),
  };
  return enter('/api/user/web/buyer/sign-up/registerfast-by-mobileAndSmsCode', data);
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
  return enter('/api/user/web/buyer/sign-up/registerfast-by-mobileAndSmsCode', data);
}

/** Logs in with the carrier SDK's one-time token; a number without an account is registered first. */
export const loginTokenVerify = async (
  jiguangtoken: string,
  advChannel: string,
  advChannelCode: string,
) => {
  const sourceChannel = await getChannelName();
  return enter('/api/user/web/buyer/sign-up/register-by-jgmobile', {
    jiguangtoken,
    advChannel,
    advChannelCode,
    isApp: true,
    sourceChannel,
  });
};

/** The same, and binds the social account that the user has just logged in with. */
export const bindSmsCode = (jiguangtoken: string, advChannel: string, advChannelCode: string) =>
  enter('/api/user/web/buyer/sign-up/bind/jgmobile-by-sms-code', {
    jiguangtoken,
    advChannel,
    advChannelCode,
    isApp: true,
  });

export const loginTokenVerifyH5 = async (
  jiguangtoken: string,
  mobile: string,
  advChannel: string,
  advChannelCode: string,
  sid: string,
  sid2: string,
) => {
  const sourceChannel = await getChannelName();
  return enter('/api/user/web/buyer/sign-up/register-by-jgmobileh5', {
    jiguangtoken,
    mobile,
    advChannel,
    advChannelCode,
    sid,
    sid2,
    sourceChannel,
  });
};

/** A login answer, or, with `iserror` "true", a social account that nobody has bound yet. */
export type SocialLoginAnswer = Partial<LoginAnswer> & {
  extra?: {
    iserror?: string;
    errormsg?: string;
    /** JSON text of the social profile. */
    thirdUserInfo?: string;
  };
};

export const wechatThirdLogin = (data: { code?: string }) =>
  enter<SocialLoginAnswer>('/api/user/web/third-part/app/we-chat/loginv2', data);

export const qqThirdLogin = (data: { accessToken?: string; openId?: string }) =>
  enter<SocialLoginAnswer>('/api/user/web/third-part/app/qq/login', data);

export const weiboThirdLogin = (data: { accessToken?: string }) =>
  enter<SocialLoginAnswer>('/api/user/web/third-part/app/weibo-app/login', data);

/** Not quiet: nothing else on the supplier's login page shows that the server fails. */
export const supplierCaptchaChallenge = (identify: string) =>
  request<unknown>('/api/user/web/login/login-captcha-challenge', {
    data: { identify, userType: 'vendor' },
    server: 'supplier',
  });

/** Sends the code that binds a social account; the server remembers which one from its login. */
export const sendBindingSms = (proof: CaptchaProof) =>
  request<unknown>('/api/user/web/third-part/bind/mobile-send-sms-code', {
    method: 'POST',
    data: { prefix: '86', isApp: true, ...proof },
  });

export const bindPhone = async (mobile: string, smsCode: string) => {
  const sourceChannel = await getChannelName();
  return enter('/api/user/web/buyer/sign-up/bind/mobile-by-sms-code', {
    appkey: settings.bodyAppkey,
    isApp: true,
    mobile,
    smsCode,
    thirdAccountParam: {},
    sourceChannel,
  });
};

export const bindAccountAndPassword = async (
  account: string,
  password: string,
  extra: { captcha?: string; token?: string } = {},
) => {
  const sourceChannel = await getChannelName();
  return enter('/api/user/web/buyer/sign-up/bind/mobile-and-password', {
    password: await digestOf(password),
    isApp: true,
    identify: account,
    mobile: account,
    ...extra,
    sourceChannel,
  });
};

export const sendPasswordSms = (proof: CaptchaProof) =>
  request<unknown>('/api/user/web/password/send-sms', { method: 'POST', data: proof });

export const updatePassword = async (mobile: string, smsCode: string, password: string) => {
  const digest = await digestOf(password);
  return request<unknown>('/api/user/web/password/reset-by-sms', {
    method: 'POST',
    data: { mobile, smsCode, password: digest, confirm: digest },
  });
};

/** `checkFlag`: "1" free, "2" has an account here, "3" has one in a sibling app (`appkey`). */
export type MobileCheck = {
  checkFlag: string;
  appkey?: string;
  userId?: number;
};

/** The fields of a registration differ by form; the request adds `sourceChannel`. */
export type Registration = Record<string, unknown> & { sourceChannel?: number | string };

export const checkMobileV2 = (identifier: string) =>
  request<MobileCheck>(
    `/api/user/web/buyer/sign-up/check-exist-by-identifierv2?identifier=${encodeURIComponent(identifier)}`,
    {
      method: 'POST',
      data: { identifier },
    },
  );

export async function newRegister(data: Registration) {
  data.sourceChannel = await getChannelName();
  return request<LoginAnswer>('/api/user/web/buyer/sign-up/register-by-sms-code', {
    method: 'POST',
    data,
  });
}

export const sendSms = (data: Record<string, unknown>) =>
  request<unknown>('/api/user/web/sign-up/register-send-sms-code', { method: 'POST', data });

export async function registerBySmsCodev2(data: Registration) {
  data.sourceChannel = await getChannelName();
  return request<LoginAnswer>('/api/user/web/buyer/sign-up/register-by-sms-codev2', {
    method: 'POST',
    data,
  });
}
