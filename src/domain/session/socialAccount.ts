import { AppState } from 'react-native';
import { type Authorisation, type SocialModule, socialModule } from '@/device/social';

export const SocialChannel = {
  CHANNEL_WECHAT: 'wechat',
  CHANNEL_WECHAT_CIRCLE: 'wechat_circle',
  CHANNEL_SINA: 'sina',
  CHANNEL_QQ: 'qq',
  CHANNEL_QZONE: 'qzone',
  CHANNEL_FACEBOOK: 'facebook',
  CHANNEL_TWITTER: 'twitter',
  CHANNEL_GOOGLE: 'google',
  CHANNEL_APPLE: 'apple',
} as const;

async function present(): Promise<SocialModule> {
  if (!socialModule) throw new Error('login module not init');
  return socialModule;
}

/** How long to wait once the user is back: the other app doesn't tell that he has not decided. */
const PATIENCE = 3000;

/** Resolves some seconds after the user has come back from another app. */
function comeBack() {
  let stop = () => {};
  const promise = new Promise<undefined>((resolve) => {
    let isAway = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state !== 'active') isAway = true;
      else if (isAway) timer = setTimeout(() => resolve(undefined), PATIENCE);
    });
    stop = () => {
      clearTimeout(timer);
      subscription.remove();
    };
  });
  return { promise, stop };
}

/** Logs in with the account of another app on the phone. */
export const LoginHandler = {
  /** Nothing when the user comes back and the other app never answers. */
  async login(options: { channel: string }): Promise<Authorisation | undefined> {
    const social = await present();
    const back = comeBack();
    return Promise.race([social.login(options), back.promise]).finally(back.stop);
  },
  getChannelInfo: async () => (await present()).getChannelInfo(),
};
