/*
 * Pins down that parts are compared as numbers, that missing parts count as 0, and that an empty
 * version gives false.
 */
import { isNewerVersion } from './version';

test.each([
  ['1.11.4', '1.11.3', true],
  ['1.11.2', '1.11.3', false],
  ['1.11.3', '1.11.3', false],
  ['9.0.0', '1.11.3', true],
  ['1.9.20', '1.11.3', false],
  ['1.11.3.1', '1.11.3', true],
  ['1.11', '1.11.0', false],
  ['', '1.11.3', false],
  ['1.11.3', '', false],
])('%s after %s: %s', (version, than, expected) => {
  expect(isNewerVersion(version, than)).toBe(expected);
});
