/*
 * Checks the text `formatMoney` gives for grouping, sign, options and input that is no plain
 * number.
 */
import { formatMoney, type MoneyOptions } from './formatMoney';

// With precision 0, 123456789 becomes 1234567.89, rounds to 1234568 and splits from the right into
// 123 4568.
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
