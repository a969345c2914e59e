import type { Session } from '../call';

export type SmsPurpose =
  'login' | 'register' | 'bind' | 'password' | 'reset' | 'destroy' | 'wallet' | 'card';
export type SmsCode = {
  mobile: string;
  purpose: SmsPurpose;
  code: string;
  expiresAt: number;
  failures: number;
};

/** A social account. The stand-ins of the phone name it by its key. */
export type SocialIdentity = {
  nickname: string;
  headimgurl: string;
  userId?: number;
};

/** Sessions, and what proves who somebody is. */
export type AccessState = {
  /** The user as whom new visitors are logged in; undefined for guests. */
  visitor?: number;
  sessions: Map<string, Session>;
  smsCodes: SmsCode[];
  /** The text of each captcha, by its token. */
  captchas: Map<string, string>;
  socialIdentities: Map<string, SocialIdentity>;
};

export const createAccess = (visitor?: number): AccessState => ({
  visitor,
  sessions: new Map(),
  smsCodes: [],
  captchas: new Map(),
  socialIdentities: new Map([
    ['bound', { nickname: '林婉清', headimgurl: '/pictures/avatar/bound.svg', userId: 20001 }],
    ['unbound', { nickname: '街角小店', headimgurl: '/pictures/avatar/unbound.svg' }],
    ...['qq:bound', 'qq:unbound', 'weibo:bound', 'weibo:unbound'].map(
      (key) => [key, { nickname: '街角小店', headimgurl: '/pictures/avatar/unbound.svg' }] as const,
    ),
  ]),
});
