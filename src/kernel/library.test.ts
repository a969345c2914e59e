import {
  fromCamelCase,
  getVariableType,
  mapKeys,
  mapValues,
  omit,
  toCamelCase,
  toKebabCase,
} from './library';

test('names change their case word by word', () => {
  expect(['fooBarBaz', 'parseHTMLText'].map((text) => fromCamelCase(text))).toEqual([
    'foo_bar_baz',
    'parse_html_text',
  ]);
  const names = ['some_database_field_name', 'Some label 2', 'parseHTMLText', ''];
  expect(names.map(toCamelCase)).toEqual([
    'someDatabaseFieldName',
    'someLabel2',
    'parseHtmlText',
    '',
  ]);
  expect(names.map(toKebabCase)).toEqual([
    'some-database-field-name',
    'some-label-2',
    'parse-html-text',
    '',
  ]);
});

test('records are mapped into new ones', () => {
  const record = { a: 1, b: 2 };
  expect(mapValues(record, (value, key) => key + value)).toEqual({ a: 'a1', b: 'b2' });
  expect(mapKeys(record, (value, key) => key + value)).toEqual({ a1: 1, b2: 2 });
  expect(omit(record, ['a'])).toEqual({ b: 2 });
  expect(record).toEqual({ a: 1, b: 2 });
});

test('types have names', () => {
  expect([Number.NaN, 1, '', [], {}, null, undefined].map(getVariableType)).toEqual([
    'NaN',
    'Number',
    'String',
    'Array',
    'Object',
    'Null',
    'Undefined',
  ]);
});
