import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';

/** The digits of a text; the wide ones of a Chinese keyboard count. */
const digitsOf = (text: string) => text.normalize('NFKC').replace(/\D/g, '');

/** Address books write "+86 138 0000 0000", with invisible characters around it. */
const mobileIn = (text: string) => digitsOf(text).replace(/^(00)?86(?=1)/, '');

/** What a field for a mobile number keeps of what is typed or pasted there. */
export const typedMobile = (text: string) => mobileIn(text).slice(0, 11);

/** What a field for a shop's number keeps: all digits, as it may be a landline. */
export function typedPhone(text: string) {
  const mobile = mobileIn(text);
  return MOBILE_NUMBER_REG.test(mobile) ? mobile : digitsOf(text);
}

/** The number of a shop; the platform may hide a part of it. */
export const PHONE_REG = /^[\d*]{11}$/;

/** What a field for an SMS code keeps. */
export const typedSmsCode = (text: string) => digitsOf(text).slice(0, 6);

/** Digits with the signs, seen or unseen, that go between and around them. */
const LIKE_A_NUMBER = /^[\d\s+()\-\u200e-\u202e\u2066-\u2069]*$/;

/** What a field for an account keeps: a name, or the digits of a mobile number. */
export function typedAccount(text: string) {
  const mobile = mobileIn(text);
  const isMobile = LIKE_A_NUMBER.test(text) && MOBILE_NUMBER_REG.test(mobile);
  return isMobile ? mobile : text.trim();
}
