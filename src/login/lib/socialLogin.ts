import type { Authorisation } from '@/device/social';
import { LoginHandler, SocialChannel } from '@/domain/session/socialAccount';
import { qqThirdLogin, type SocialLoginAnswer, wechatThirdLogin, weiboThirdLogin } from '../api';

/** The calls that log in with the authorisation of another app, by its channel. */
const requests: Record<string, (given: Authorisation) => Promise<SocialLoginAnswer>> = {
  [SocialChannel.CHANNEL_WECHAT]: ({ code }) => wechatThirdLogin({ code }),
  [SocialChannel.CHANNEL_QQ]: ({ accessToken, openId }) => qqThirdLogin({ accessToken, openId }),
  [SocialChannel.CHANNEL_SINA]: ({ accessToken }) => weiboThirdLogin({ accessToken }),
};

/** Logs in through another app; undefined if the user didn't complete it there. */
export async function loginThrough(channel: string): Promise<SocialLoginAnswer | undefined> {
  const given = await LoginHandler.login({ channel }).catch(() => undefined);
  return given && requests[channel]?.(given);
}
