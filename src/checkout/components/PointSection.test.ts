/*
 * Checks the numbers that choicesOf offers, with uneven steps, a maximum below the minimum, a step
 * of 0 and a minimum of 0.
 */
import { choicesOf } from './PointSection';

test.each([
  ['steps up to the largest', [100, 260, 50], [0, 100, 150, 200, 250]],
  ['a largest below the smallest', [100, 50, 50], [0, 100]],
  ['steps of nothing', [100, 500, 0], [0, 100]],
  ['a smallest of 0', [0, 200, 100], [0, 100, 200]],
])('points are offered by %s', (_, [min, max, unit], expected) => {
  const deduction = { minExchangeValue: min, maxExchangeValue: max, exchangeUnit: unit };
  expect(choicesOf(deduction)).toEqual(expected);
});
