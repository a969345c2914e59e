/*
 * Issues and checks picture captchas and SMS codes, and reads login fields that may arrive
 * encrypted. Captchas are kept in the state by token, SMS codes by mobile number and purpose. The
 * register, bind and password routes spend a captcha before sendSms runs; the login route sends
 * without one. The take functions return nothing and throw a Refusal on failure, so callers must
 * run them before the step they protect.
 */
import { createDecipheriv, randomInt } from 'node:crypto';
import type { ImageCaptchaAnswer } from '@/domain/session/ImageCaptcha';
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import { settings } from '@/kernel/settings';
import { type Call, Refusal, type Routes } from '../call';
import type { SmsPurpose } from '../state/access';
import { keepNewest } from '../state/ids';

/**
 * Leaves out I, O, Z, 0, 1 and 2, which are easily mistaken for one another. Letters must be
 * capitals, since takeCaptcha turns the answer into capitals.
 */
const CAPTCHA_SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXY3456789';
const SMS_LIFETIME = 5 * 60_000;
const SMS_TRIES = 5;

/** Picture captchas and SMS codes. */
export const codeRoutes: Routes = {
  'GET /api/user/web/get-captcha': ({ state, origin }): ImageCaptchaAnswer => {
    const token = crypto.randomUUID();
    const text = Array.from({ length: 4 }, () => CAPTCHA_SIGNS[randomInt(CAPTCHA_SIGNS.length)]);
    keepNewest(state.captchas, token, text.join(''));
    return { token, imageUrl: `${origin}/pictures/captcha/${token}.svg` };
  },

  'POST /api/user/web/login/login-send-sms-code-NoCaptcha': (call) =>
    sendSms(call, 'login', call.body.mobile),

  'POST /api/user/web/sign-up/register-send-sms-code': (call) => {
    // The captcha is spent even if the number is then refused, so another attempt needs a new
    // picture.
    takeCaptcha(call);
    if (call.state.accounts.some(({ mobile }) => mobile === call.body.mobile))
      throw new Refusal('用户已存在');
    return sendSms(call, 'register', call.body.mobile);
  },

  'POST /api/user/web/third-part/bind/mobile-send-sms-code': (call) => {
    takeCaptcha(call);
    return sendSms(call, 'bind', call.body.mobile);
  },

  'POST /api/user/web/password/send-sms': (call) => {
    takeCaptcha(call);
    if (!call.state.accounts.some(({ mobile }) => mobile === call.body.mobile))
      throw new Refusal('该手机号尚未注册');
    return sendSms(call, 'password', call.body.mobile);
  },
};

/** Checks a captcha, which can be tried only once. */
export function takeCaptcha({ state, body }: Call) {
  const text = state.captchas.get(body.token);
  // Deleted before the comparison, so a wrong answer uses it up as well.
  state.captchas.delete(body.token);
  if (!text || text !== String(body.captcha ?? '').toUpperCase())
    throw new Refusal('图片验证码错误');
}

export function sendSms({ state, platform }: Call, purpose: SmsPurpose, mobile: unknown): true {
  if (typeof mobile !== 'string' || !MOBILE_NUMBER_REG.test(mobile))
    throw new Refusal('请输入正确的手机号');
  // Padding keeps six digits: 42 becomes '000042'.
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  // A new code replaces the earlier one for the same number and purpose, so takeSms finds at most
  // one. Codes for other purposes stay valid.
  state.smsCodes = state.smsCodes.filter((sms) => sms.mobile !== mobile || sms.purpose !== purpose);
  state.smsCodes.push({
    mobile,
    purpose,
    code,
    expiresAt: Date.now() + SMS_LIFETIME,
    failures: 0,
  });
  platform.announce?.(`【小禾集】${mobile} 的验证码：${code}，5 分钟内有效`);
  return true;
}

/** Checks an SMS code, which works once, and only for the purpose that it was sent for. */
export function takeSms({ state }: Call, purpose: SmsPurpose, mobile: string, code: unknown) {
  const sms = state.smsCodes.find((sent) => sent.mobile === mobile && sent.purpose === purpose);
  if (!sms) throw new Refusal('请先获取短信验证码');
  const isRight = sms.code === code;
  const isOver = sms.expiresAt < Date.now();
  if (!isRight) sms.failures++;
  // The code is removed before anything is thrown: when it is right, expired, or wrong for the
  // fifth time. After that the visitor has to request a new one. An expired code is refused even
  // if it is right.
  if (isRight || isOver || sms.failures === SMS_TRIES)
    state.smsCodes = state.smsCodes.filter((sent) => sent !== sms);
  if (isOver) throw new Refusal('短信验证码已过期，请重新获取');
  if (!isRight) throw new Refusal('短信验证码错误');
}

/** Reads a login field, decrypted if the call names an app version: such calls encrypt it. */
export function openField({ body }: Call, name: 'identify' | 'mobile' | 'smsCode'): string {
  const text = String(body[name] ?? '').trim();
  if (!body.appVersion) return text;
  // AES-128 needs 16 bytes, and latin1 gives one byte per character, so the setting must have 16
  // characters.
  const key = Buffer.from(settings.fieldKey, 'latin1');
  try {
    const cipher = createDecipheriv('aes-128-cbc', key, key);
    return Buffer.concat([cipher.update(text, 'base64'), cipher.final()]).toString('utf8');
  } catch {
    // A key of the wrong length ends here too, not just unreadable text from the client.
    throw new Refusal('请求参数有误');
  }
}
