/*
 * Checks the helpers for names, records and types in one table. The helpers run while the table is
 * built, so one that throws fails the whole file and not just its own row.
 */
import {
  flatten,
  fromCamelCase,
  getVariableType,
  isVariableType,
  mapKeys,
  mapValues,
  omit,
  toCamelCase,
  toKebabCase,
} from './library';

const record = { a: 1, b: 2 };
/**
 * Puts the key before the value, so "a1" shows that the callback got its arguments in the order
 * value, key. It serves for new values and for new keys alike.
 */
const join = (value: number, key: string) => key + value;

test.each<[what: string, given: unknown, wanted: unknown]>([
  ['snake case', fromCamelCase('fooBarBaz'), 'foo_bar_baz'],
  ['snake case with a short name', fromCamelCase('parseHTMLText'), 'parse_html_text'],
  ['another separator', fromCamelCase('fooBar2Baz', '.'), 'foo.bar2.baz'],
  ['camel case', toCamelCase('some_database field-name 2'), 'someDatabaseFieldName2'],
  ['camel case with a short name', toCamelCase('parseHTMLText'), 'parseHtmlText'],
  ['kebab case', toKebabCase('Some labelOf HTML'), 'some-label-of-html'],
  ['no words', toKebabCase('') + toCamelCase(''), ''],
  ['one level less', flatten([1, [2, [3]]]), [1, 2, [3]]],
  ['values', mapValues(record, join), { a: 'a1', b: 'b2' }],
  ['keys', mapKeys(record, join), { a1: 1, b2: 2 }],
  ['what is left', omit(record, ['a']), { b: 2 }],
  [
    'types',
    [Number.NaN, 1, [], null, undefined].map(getVariableType).join(),
    'NaN,Number,Array,Null,Undefined',
  ],
  ['a type', isVariableType(new Date(), 'Date'), true],
])('%s', (_, given, wanted) => expect(given).toEqual(wanted));
