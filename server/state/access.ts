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

/** An identity of an outside app. The stand-ins of the phone name it by its key. */
export type SocialIdentity = {
  nickname: string;
  headimgurl: string;
  userId?: number;
};

/** Who is logged in, and how people prove who they are. */
export type AccessState = {
  /** Who a new visitor is already: the seed's person, or nobody. */
  visitor?: number;
  sessions: Map<string, Session>;
  smsCodes: SmsCode[];
  /** Token to text. */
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
