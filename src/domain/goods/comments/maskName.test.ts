/*
 * Checks how much of a name `maskName` leaves readable, from eleven digits down to no name.
 */
import { maskName } from './maskName';

test.each([
  ['13800000001', '138****0001'],
  ['惠民便利店老王', '惠****老王'],
  ['abcdefgh', 'ab****gh'],
  ['abcdef', 'a****f'],
  ['林婉清', '林****清'],
  ['小王', '小****王'],
  ['王', '王****'],
  ['', '****'],
  [undefined, '****'],
])('strangers read %s as %s', (name, masked) => {
  expect(maskName(name)).toBe(masked);
});
