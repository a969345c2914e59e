import { requestList } from '@/components/list/requestPage';
import type { CaptchaProof } from '@/domain/entry/useCodeForm';
import { digestOf } from '@/domain/session/digest';
import { request } from '@/kernel/request';

/** "0" male, "1" female, "2" undisclosed; servers may write numbers. */
export type Gender = '0' | '1' | '2' | 0 | 1 | 2;
export type UserDetail = { birthday?: string; gender?: Gender };

/** Changes one of the three in a call. */
export const updateUserInfo = (
  data: { avatar: string } | { nickname: string } | { userDetail: UserDetail },
) => request<unknown>('/api/user/web/user-info', { method: 'PUT', data });

const BY_SMS = { noticeType: 'SMS', noticeToken: '' } as const;

/** Sends an SMS code to the old mobile number, or to the new one. */
export const sendSms = ({ mobile, ...proof }: CaptchaProof) =>
  request<unknown>('/api/user/web/mobile/reset/send-sms', {
    method: 'POST',
    data: { receiver: mobile, ...proof, ...BY_SMS },
  });

type Proven = { mobile: string; captcha: string; smsCode: string };

export type OldPhoneAnswer = { passed?: boolean; verifyToken?: string };

export const verifyOldPhone = ({ mobile, captcha, smsCode }: Proven) =>
  request<OldPhoneAnswer | null>('/api/user/web/mobile/reset/check-sms-code', {
    method: 'POST',
    data: { receiver: mobile, captcha, verifyCode: smsCode, needVerifyToken: true, ...BY_SMS },
  });

export const resetPhone = ({ mobile, captcha, smsCode }: Proven, verifyToken: string) =>
  request<unknown>('/api/user/web/mobile/reset', {
    method: 'POST',
    data: { receiver: mobile, captcha, verifyCode: smsCode, verifyToken },
  });

/** Takes the passwords as they were typed. */
export async function updatePasswd(oldPassword: string, newPassword: string) {
  return request<unknown>('/api/user/web/password/change-password', {
    method: 'PUT',
    data: {
      oldPassword: await digestOf(oldPassword),
      newPassword: await digestOf(newPassword),
    },
  });
}

/** Rejects, with the reason, when the account can't be deleted now. */
export const checkBeforeDestroy = () =>
  request<unknown>('/api/user/web/check-before-user-destroy', { method: 'PUT' });

export const sendSmsByDestroy = (proof: CaptchaProof) =>
  request<unknown>('/api/user/web/mobile/unbind/send-sms-code', { method: 'POST', data: proof });

export const unBindPhone = (proven: Proven) =>
  request<{ success?: boolean; error?: string } | null>('/api/user/web/mobile/unbind', {
    method: 'POST',
    data: proven,
  });

/** Deletes the account, after `unBindPhone` has released its mobile number. */
export const destroyAccount = () =>
  request<unknown>('/api/user/web/user-destroy', { method: 'PUT' });

/** Deletes the account without `unBindPhone`. */
export const removeUser = (proven: Proven) =>
  request<unknown>('/api/user/web/removeUser', { method: 'POST', data: proven });

/** The platform's names for accounts of other apps. */
export type ThirdAccount = 'qq' | 'wechat' | 'weibo';

const BIND_PATHS = { qq: 'qq/login', wechat: 'we-chat/login', weibo: 'wei-bo/login' } as const;

/** The accounts of other apps with which the user can log in. */
export const getBindType = () => requestList<ThirdAccount>('/api/user/web/third-part/list-bound');

export const bindSocialAccount = (type: ThirdAccount, authInfo: object) =>
  request<unknown>(`/api/user/web/third-part/app/${BIND_PATHS[type]}`, {
    method: 'POST',
    data: { ...authInfo, bind: true },
  });

export const unbindSocialAccount = (thirdAccountType: ThirdAccount) =>
  request<unknown>('/api/user/web/third-part/unbind', {
    method: 'POST',
    data: { thirdAccountType },
  });
