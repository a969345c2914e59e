/*
 * Checks what each kind of field keeps of typed or pasted text, from bare digits to numbers with
 * prefixes and separators.
 */
import { typedAccount, typedMobile, typedPhone, typedSmsCode } from './typedText';

// The prefix 86 goes only when a 1 follows: '86' stays while it is being typed, and '861' becomes
// '1'.
test.each([
  ['13800000001', '13800000001'],
  ['+86 138 0000 0001', '13800000001'],
  ['\u202a+8613800000001\u202c', '13800000001'],
  ['0086-138-0000-0001', '13800000001'],
  ['１３８00000001', '13800000001'],
  ['138000000012', '13800000001'],
  ['86', '86'],
  ['861', '1'],
])('of %j a field for mobile numbers keeps %s', (text, kept) => {
  expect(typedMobile(text)).toBe(kept);
});

test.each([
  ['+86 139 1111 2222', '13911112222'],
  ['010-6512 3456', '01065123456'],
  ['0571-8765 43210', '0571876543210'],
  ['139111122223', '139111122223'],
])('of %j a field for the number of a shop keeps %s', (text, kept) => {
  expect(typedPhone(text)).toBe(kept);
});

test.each([
  ['482 913', '482913'],
  ['12345678', '123456'],
])('of %j a field for SMS codes keeps %s', (text, kept) => {
  expect(typedSmsCode(text)).toBe(kept);
});

// The third text holds other characters than a number's, and the last has 13 digits after 86, so
// both stay.
test.each([
  ['+86 138 0000 0001', '13800000001'],
  [' lvyuan ', 'lvyuan'],
  ['惠民13800000001', '惠民13800000001'],
  ['861380000000123', '861380000000123'],
])('of %j a field for accounts keeps %s', (text, kept) => {
  expect(typedAccount(text)).toBe(kept);
});
