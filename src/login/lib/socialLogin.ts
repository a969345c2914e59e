import type { Authorisation } from '@/device/social';
import { LoginHandler, SocialChannel } from '@/domain/session/socialAccount';
import { qqThirdLogin, type SocialLoginAnswer, wechatThirdLogin, weiboThirdLogin } from '../api';

/** What turns a channel's authorisation into a login. */
const requests: Record<string, (given: Authorisation) => Promise<SocialLoginAnswer>> = {
  [SocialChannel.CHANNEL_WECHAT]: ({ code }) => wechatThirdLogin({ code }),
  [SocialChannel.CHANNEL_QQ]: ({ accessToken, openId }) => qqThirdLogin({ accessToken, openId }),
  [SocialChannel.CHANNEL_SINA]: ({ accessToken }) => weiboThirdLogin({ accessToken }),
};

/** The server's answer to a login through another app; nothing when it was not completed. */
export async function loginThrough(channel: string): Promise<SocialLoginAnswer | undefined> {
  const given = await LoginHandler.login({ channel }).catch(() => undefined);
  return given && requests[channel]?.(given);
}
