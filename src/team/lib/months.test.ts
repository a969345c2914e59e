/*
 * Checks that the choices depend on the year alone, whether today is in January or December.
 */
import { monthChoices, monthOf } from './months';

test.each([
  ['2027-01-31T23:59:59', 3],
  ['2027-12-01T00:00:00', 14],
])('a wheel of months goes from last October to this December: %s', (now, place) => {
  // Without a zone the text is read as local time, as monthOf does.
  const today = new Date(now);
  const choices = monthChoices(today);
  expect(choices).toHaveLength(15);
  expect(choices[0]).toEqual({ label: '2026年10月', value: '202610' });
  expect(choices[14]).toEqual({ label: '2027年12月', value: '202712' });
  expect(choices[place]?.value).toBe(monthOf(today));
});
