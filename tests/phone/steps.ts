/*
 * Shared ways to log in, built on what a person taps and reads. `logInBySms` leads to the form and
 * leaves the rest to `fillInLogin`, which tests also call alone when the form is already open.
 */
import type { Platform } from '../../server/platform';
import type { Phone } from './phone';

/** Logs in on a new phone: first the consent, then an SMS code. */
export async function logInBySms(phone: Phone, platform: Platform, mobile: string) {
  await phone.tap('同意');
  await phone.tap('我的');
  await fillInLogin(phone, platform, mobile);
  await phone.see('进货');
}

export async function fillInLogin(phone: Phone, { state }: Platform, mobile: string) {
  await phone.fill('请输入手机号', mobile);
  await phone.tap('发送验证码');
  // The countdown shows that the request has been answered. Without this wait the code read next
  // could be missing or an earlier one.
  await phone.see(/s后重新发送/);
  await phone.fill('请输入验证码', state.smsCodes.at(-1)?.code ?? '');
  await phone.tap('我已阅读并同意');
  await phone.tap('登 录');
}

export async function logInAsSupplier(phone: Phone) {
  await phone.tap('同意');
  await phone.tap('我的');
  await phone.tap('duvo服务');
  await phone.fill('请输入账号', 'lvyuan');
  await phone.fill('请输入密码', 'xiaohe123');
  await phone.tap('我已阅读并同意');
  await phone.tap('登 录');
  // Waits for the supplier's home, so that callers can go on at once.
  await phone.see('商品管理');
}
