/*
 * Pins down the texts that the formatters give for amounts, percentages, units, shop names and
 * dates. Most cases are tables of arguments and the exact expected text, with absent and
 * unreadable input among the ordinary values. Dates are built from local parts, so the
 * expectations hold in whatever time zone the tests run.
 */
import {
  compareTime,
  endOf,
  formatDate,
  formatMoney,
  formatPercent,
  formatPrice,
  formatStringTime,
  formatUnit,
  getDateDiff,
  type MoneyOptions,
  privacNameformatStr,
  Unit,
} from './format';

// `parseFloat` reads the digits in front, so "1050元" counts as 1050, while "abc" becomes zero.
// With precision 0 the rounding comes before the grouping: 1234567.89 is 1234568, and groups of
// four from the right give "123 4568".
test.each<[number | string | null | undefined, MoneyOptions | undefined, string]>([
  [123456, undefined, '1,234.56'],
  [-12345678, undefined, '-123,456.78'],
  [99900, undefined, '999.00'],
  ['1050元', undefined, '10.50'],
  [null, undefined, '0.00'],
  ['abc', undefined, '0.00'],
  [123456789, { sectionSize: 4, sectionSeparator: ' ', precision: 0 }, '123 4568'],
  [1234.5, { section: false, originMultiple: 1, prefix: '¥' }, '¥1234.50'],
  [100, { formatter: (text) => `${text}元` }, '1.00元'],
])('formatMoney(%j, %j) is %s', (value, options, text) => {
  expect(formatMoney(value, options)).toBe(text);
});

// Trimming takes zeros from the end of the decimals only: "1,000,000.00" loses ".00" and keeps its
// groups. A minus sign is no digit, so no separator follows it in "-123.45". Null and undefined
// come back as they are, unlike in `formatMoney`.
test.each<[Parameters<typeof formatPrice>, unknown]>([
  [[0], '0'],
  [[5], '0.05'],
  [[50], '0.5'],
  [[100], '1'],
  [[123456], '1,234.56'],
  [[100_000_000], '1,000,000'],
  [[-12345], '-123.45'],
  [[-10000], '-100'],
  [[-123456], '-1,234.56'],
  [['1234'], '12.34'],
  [[100, 2, false], '1.00'],
  [[12345, 0], '123'],
  [[125, 1], '1.3'],
  [[null], null],
  [[undefined], undefined],
])('formatPrice %p is %p', (args, expected) => {
  expect(formatPrice(...args)).toBe(expected);
});

test.each([
  [120, '12'],
  [125, '12.5'],
  [5, '0.5'],
  [-15, '-1.5'],
  [0, '0'],
])('%p per mille is %p percent', (perMille, expected) => {
  expect(formatPercent(perMille)).toBe(expected);
});

// A unit of more than three characters is left out, and its slash goes with it.
test('sales units', () => {
  expect(['', undefined, '箱', 'box', 'case'].map(Unit)).toEqual(['pcs', 'pcs', '箱', 'box', '']);
  expect(['', undefined, '箱', 'box', 'case'].map(formatUnit)).toEqual([
    '/pcs',
    '/pcs',
    '/箱',
    '/box',
    '',
  ]);
});

test('names of other shops show their ends only', () => {
  expect(['小禾便利店', '小禾', '禾', '', undefined].map(privacNameformatStr)).toEqual([
    '小**店',
    '小*',
    '禾',
    '',
    '',
  ]);
});

test('dates', () => {
  const time = new Date(2024, 0, 5, 8, 3, 9).getTime();
  expect(formatDate(time)).toBe('2024-01-05 08:03:09');
  expect(formatDate(new Date(time), 'day')).toBe('2024-01-05');
  expect(formatDate(time, null, 'yyyy年MM月dd日')).toBe('2024年01月05日');
  expect(formatDate('2024-01-05', 'time')).toBe('2024-01-05 00:00:00');
  // Zero is a real time, unlike the other falsy values below. West of Greenwich it still falls in
  // 1969.
  expect(formatDate(0)).toMatch(/^19(69|70)-/);
  expect([null, undefined, '', Number.NaN, 'soon'].map((value) => formatDate(value))).toEqual([
    '',
    '',
    '',
    '',
    '',
  ]);

  expect(formatStringTime('2024-01-05 08:03:09')).toBe(time);
  // The milliseconds are cut off, not rounded.
  expect(formatStringTime(time + 999)).toBe(time);
  expect(formatStringTime('soon')).toBeNaN();
  // The text names a whole second: until that is over, the end has not come.
  expect(endOf('2024-01-05 08:03:09')).toBeGreaterThan(time + 999);
  // The bare day counts from local midnight, one second after the other text.
  expect(compareTime('2024-01-06', '2024-01-05 23:59:59')).toBe(true);
  expect(compareTime(time, time)).toBe(false);
});

// A month counts as 30 days, so 29 days are still told in weeks: 29 / 7, rounded down, is 4. A
// time to come has no text.
test.each([
  [59, '刚刚'],
  [60, '1分钟前'],
  [2 * 3600, '2小时前'],
  [3 * 86_400, '3天前'],
  [29 * 86_400, '4周前'],
  [30 * 86_400, '1月前'],
  [-60, undefined],
])('%p seconds ago is %p', (seconds, expected) => {
  expect(getDateDiff(Date.now() - seconds * 1000)).toBe(expected);
});
