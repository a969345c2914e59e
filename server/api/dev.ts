import { Refusal, type Routes } from '../call';
import { demoAccounts } from '../data/people';
import { startState } from '../seeds';
import { isSeedName } from '../state';
import { calm } from '../switches';

const OUTSIDE_PAGE = `<!doctype html>
<html lang="zh"><head><meta charset="utf-8"><title>外部网页</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 24px 16px; font: 16px/1.7 sans-serif; color: #333 }
  button { height: 44px; padding: 0 24px; border: 0; border-radius: 22px; color: #fff;
    background: #f51e1d; font-size: 16px }
</style></head><body>
<h1>外部网页</h1><p>这是另一个网站的页面。</p>
<button onclick="(window.ReactNativeWebView || window.parent).postMessage('已点击', '*')">告诉应用</button>
</body></html>`;

/** For people and browser tests who look into the stand-in or cause failures. Switches don't affect these. */
export const devRoutes: Routes = {
  'GET /dev/accounts': () => demoAccounts,

  /** The newest SMS code of "?mobile=". */
  'GET /dev/sms': ({ state, query }) => {
    const sms = state.smsCodes.findLast(({ mobile }) => mobile === query.mobile);
    if (!sms) throw new Refusal('没有发给这个号码的验证码', 404);
    return { code: sms.code, purpose: sms.purpose };
  },

  /** The text of the captcha of "?token=", else of the newest. */
  'GET /dev/captcha': ({ state, query }) =>
    query.token ? state.captchas.get(query.token) : [...state.captchas.values()].at(-1),

  /** An outside web page, which tells the app when one of its buttons is pressed. */
  'GET /dev/page': () =>
    new Response(OUTSIDE_PAGE, { headers: { 'content-type': 'text/html; charset=utf-8' } }),

  /** The calls that the stand-in has received. */
  'GET /dev/log': ({ platform }) => platform.log,

  /** Switches for latency, failing paths and more: see `Switches`. A POST changes those that it names. */
  'GET /dev/switches': ({ platform }) => platform.switches,
  'POST /dev/switches': ({ platform, body }) => Object.assign(platform.switches, body),

  /** Lets SMS codes expire with {codes}, and all logins with {sessions}. */
  'POST /dev/expire': ({ state, body, session }) => {
    if (body.codes) for (const sms of state.smsCodes) sms.expiresAt = 0;
    if (body.sessions) {
      state.visitor = undefined;
      state.sessions.clear();
      // Otherwise the answer would renew the caller's own session.
      session.userId = undefined;
    }
    return true;
  },

  /** Starts again with the data of {seed}, the name of the user that visitors are logged in as. */
  'POST /dev/seed': ({ platform, state, body }) => {
    if (!isSeedName(body.seed)) throw new Refusal('没有这个数据集');
    Object.assign(state, startState(body.seed, platform.start));
    Object.assign(platform.switches, calm());
    platform.log.length = 0;
    return true;
  },
};
