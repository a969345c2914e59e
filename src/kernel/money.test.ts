/*
 * Covers what is left of typed amounts and counts, the conversion between yuan and fen, and the
 * short figures of the dashboards.
 */
import { filterCountInput, filterMoneyInput, formatShowPric, toCents, toYuan } from './money';

// Zeros in front collapse into one together with the digits after them: "012.5" becomes "0.5".
// Decimals after a second point are joined before the cut to two.
test.each([
  ['', ''],
  ['.', '0.'],
  ['¥.5', '0.5'],
  ['19。9', '19.9'],
  ['１９．９', '19.9'],
  ['05', '0'],
  ['00.5', '0.5'],
  ['012.5', '0.5'],
  ['0', '0'],
  ['100', '100'],
  ['12.', '12.'],
  ['1..5', '1.5'],
  ['1.2.3', '1.23'],
  ['1.999', '1.99'],
  ['¥1,280.5元', '1280.5'],
])('of the typed amount %j stays %j', (typed, left) => {
  expect(filterMoneyInput(typed)).toBe(left);
});

test.each([
  // The point is typed before the amount.
  ['.30', '30'],
  // The point replaces the whole amount, alone or with the next digit.
  ['.', '0.'],
  ['.5', '0.5'],
])('an amount of 30 that becomes %j is %j', (typed, left) => {
  expect(filterMoneyInput(typed, '30')).toBe(left);
});

// A text without digits empties the field; one with digits that is no whole count keeps the former
// 3.
test.each([
  ['', ''],
  [' 12 ', '12'],
  ['5箱', '5'],
  ['12.5', '3'],
  ['.5', '3'],
  ['-5', '3'],
  // The point replaces the whole count.
  ['.', ''],
])('a count of 3 that becomes %j is %j', (typed, left) => {
  expect(filterCountInput(typed, '3')).toBe(left);
});

// Plain floating point would fail here: 1.1 * 100 is not exactly 110. The loop throws with the
// amount that broke, so a failure names it.
test('every amount survives the way to fen and back', () => {
  for (let fen = 0; fen < 200_000; fen += 1) {
    const typed = (fen / 100).toFixed(2);
    if (toCents(typed) !== fen || toCents(toYuan(fen)) !== fen) throw new Error(typed);
  }
  expect(['19.99', '12.', '.5', '05', '.', 1.1, '', null, undefined].map(toCents)).toEqual([
    1999, 1200, 50, 500, 0, 110, 0, 0, 0,
  ]);
  expect([1999, 1990, 100, 0, undefined].map(toYuan)).toEqual(['19.99', '19.9', '1', '0', '0']);
});

// Exactly 10000 is still written out; only more is told in 万. There 123456.78 is rounded to
// 123457, then to 1235 hundreds, which reads "12.35".
test.each([
  [0, '0'],
  [undefined, '0'],
  [1.005, '1.01'],
  [1234.5, '1,234.5'],
  [10000, '10,000'],
  [10000.5, '1万'],
  [20000, '2万'],
  [123456.78, '12.35万'],
  [123_456_789_000, '12,345,678.9万'],
])('the dashboards tell %p as %s', (figure, text) => {
  expect(formatShowPric(figure)).toBe(text);
});
