import { standInsAllowed } from './phone';
import { ABILITIES, answerOf } from './standIns';

type Outcome<T> = { success: (answer: T) => void; fail: (error?: unknown) => void };

/** The carrier's login SDK for web pages, which works over the phone's mobile data. */
export type WebOneKeySdk = {
  init(options: { appkey: string; debugMode: boolean } & Outcome<void>): void;
  checkVerifyEnable(): boolean;
  /** Code 0 carries the one-time login token in `content`. */
  getToken(options: Outcome<{ code: number; content: string }>): void;
};

const standIn: WebOneKeySdk = {
  init: ({ success }) => success(),
  checkVerifyEnable: () => answerOf('oneKeyAvailable') === 'yes',
  getToken({ success, fail }) {
    const answer = answerOf('oneKeyLogin');
    if (answer === 'fail' || answer === 'cancel') fail(new Error(answer));
    else success({ code: 0, content: answer === 'ask' ? ABILITIES.oneKeyLogin[1] : answer });
  },
};

/** The SDK of the web page, which loads it by a script of its own; undefined in the apps. */
export function webOneKeySdk(platform: 'android' | 'ios' | 'web'): WebOneKeySdk | undefined {
  if (platform !== 'web') return undefined;
  const page = globalThis as { JVerificationInterface?: WebOneKeySdk };
  return page.JVerificationInterface ?? (standInsAllowed ? standIn : undefined);
}
