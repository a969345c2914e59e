import { nativeModule, onPhone } from './phone';
import { answerOf } from './standIns';

export type ChannelInfo = {
  channel: string;
  /** Further channels that the same app serves. */
  subChannel?: string[];
  isChannelAppInstall?: boolean;
  isChannelSupport?: boolean;
  isSupportLogin?: boolean;
  isSupportShare?: boolean;
};

/** What a channel's app hands over: each channel fills fields of its own. */
export type Authorisation = { code?: string; accessToken?: string; openId?: string };

export type ShareCard = {
  channel?: string;
  title?: string;
  url?: string;
  image?: string;
  content?: string;
  shareType?: 'webpage' | 'miniProgram';
  /** Page, account and release of a mini program. */
  path?: string;
  userName?: string;
  miniprogramType?: number;
  [field: string]: unknown;
};

export type SocialModule = {
  getChannelInfo(): Promise<ChannelInfo[]>;
  login(options: { channel: string }): Promise<Authorisation | undefined>;
  share(card: ShareCard): Promise<{ success?: boolean } | undefined>;
};

/** The result codes with which the module rejects. */
export const SocialResultCode = {
  SUCCESS: '0',
  APP_NOT_INSTALL: '10001',
  NOT_SUPPORT: '10002',
  NOT_INIT: '10003',
  USER_CANCEL: '10004',
  FAILED: '10005',
  CHANNEL_NOT_FOUND: '10006',
  ARGUMENT_ERROR: '10007',
  OAUTH_ERROR: '10008',
  UNKNOWN_ERROR: '10000',
} as const;

/** True if the user cancelled in the other app: he needs no message about it. */
export const isGivenUp = (failure: unknown) =>
  (failure as { code?: string }).code === SocialResultCode.USER_CANCEL;

const failure = (code: keyof typeof SocialResultCode) =>
  Object.assign(new Error(code), { code: SocialResultCode[code] });

const standIn: SocialModule = {
  async getChannelInfo() {
    const installed = answerOf('chatApp') === 'installed';
    return [
      {
        channel: 'wechat',
        subChannel: ['wechat_circle'],
        isChannelAppInstall: installed,
        isChannelSupport: true,
        isSupportLogin: true,
        isSupportShare: true,
      },
    ];
  },

  async login({ channel }) {
    const identity = answerOf('socialLogin');
    if (identity === 'cancel') throw failure('USER_CANCEL');
    if (identity === 'fail') throw failure('OAUTH_ERROR');
    if (channel === 'wechat') return { code: identity };
    return { accessToken: identity, openId: identity };
  },

  async share() {
    const answer = answerOf('share');
    if (answer === 'cancel') throw failure('USER_CANCEL');
    if (answer === 'fail') throw failure('FAILED');
    return { success: true };
  },
};

/** Login and sharing through other apps; absent where the build has no SDK for it. */
export const socialModule = nativeModule('SocialLoginModule', standIn);

/** False on a phone whose build has no SDK for other apps: login and sharing by them are not offered there. */
export const reachesSocialApps = !onPhone || socialModule !== undefined;
