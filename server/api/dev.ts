import { Refusal, type Routes } from '../call';
import { demoAccounts } from '../data/people';

/** For people and browser tests who look behind the platform or upset it. */
export const devRoutes: Routes = {
  'GET /dev/accounts': () => demoAccounts,

  'GET /dev/sms': ({ state, query }) => {
    const sms = state.smsCodes.findLast(({ mobile }) => mobile === query.mobile);
    if (!sms) throw new Refusal('没有发给这个号码的验证码', 404);
    return { code: sms.code, purpose: sms.purpose };
  },

  /** The text of one captcha, without a token of the newest. */
  'GET /dev/captcha': ({ state, query }) =>
    query.token ? state.captchas.get(query.token) : [...state.captchas.values()].at(-1),

  /** Lets time pass: codes run out, or everybody's login. */
  'POST /dev/expire': ({ state, body }) => {
    if (body.codes) for (const sms of state.smsCodes) sms.expiresAt = 0;
    if (body.sessions) {
      state.visitor = undefined;
      for (const session of state.sessions.values()) delete session.userId;
    }
    return true;
  },
};
