/*
 * Checks how the readers turn whatever a link or a storage brings into typed values, and nonsense
 * into undefined. The table runs single readers, alone or nested in lists and records. The tests
 * after it cover whole parameter sets, where unread values are left out and needed ones decide on
 * completeness, and stored records.
 */
import {
  flag,
  id,
  isComplete,
  list,
  mobile,
  needed,
  number,
  oneOf,
  type ParamReader,
  passed,
  readParam,
  readParams,
  record,
  text,
  writeParam,
} from './param';

const model = oneOf('create', 'edit');
/**
 * No field is needed here, so a record with only some of them still counts as complete.
 */
const shop = record({ authId: id, shopName: text, isTemp: flag });
const done = () => {};

// Each row has a name, a reader, the given value and the expected result. The long id becomes
// 1e20, which is no safe integer. The text "1e5" parses as a number but not as a list, so `list`
// keeps the original text as its one item. Records read from JSON text are remembered as written,
// which is why `passed` refuses them.
test.each<[string, ParamReader<unknown, unknown>, unknown, unknown]>([
  ['a text', text, '街角小店', '街角小店'],
  ['a number as text', text, 7, '7'],
  ['a blank text', text, '', undefined],
  ['a record as text', text, { a: 1 }, undefined],
  ['a key that a link repeats', text, ['1', '2'], '2'],
  ['an id', id, '400001', 400001],
  ['no id', id, '<b>', undefined],
  ['the id 0', id, '0', undefined],
  ['an id too long for a number', id, '99999999999999999999', undefined],
  ['an amount', number, '-12.5', -12.5],
  ['a number of another kind', number, '0x1f', undefined],
  ['a phone number', mobile, '13800000001', '13800000001'],
  ['a phone number cut short', mobile, '1380000', undefined],
  ['yes', flag, 'true', true],
  ['no', flag, '0', false],
  ['neither', flag, 'maybe', undefined],
  ['a choice', model, 'edit', 'edit'],
  ['a choice of numbers', oneOf(1, 2), '2', 2],
  ['no choice', model, 'delete', undefined],
  ['a list of one', list(id), '3', [3]],
  ['a list of ids', list(id), ['3', 'x', '4'], [3, 4]],
  ['a list as JSON text', list(id), '[3,4]', [3, 4]],
  ['a text that looks like a number', list(text), '1e5', ['1e5']],
  ['an empty list', list(id), [], []],
  ['no list', list(id), 'x', undefined],
  [
    'a record as JSON text',
    shop,
    writeParam({ authId: '9', shopName: null, isTemp: 1, x: 1 }),
    { authId: 9, isTemp: true },
  ],
  ['a record that a link encoded twice', shop, '%7B%22authId%22%3A9%7D', { authId: 9 }],
  ['a record as it is', shop, { shopName: '街角小店' }, { shopName: '街角小店' }],
  ['a record without what it needs', record({ authId: needed(id) }), '{"authId":"x"}', undefined],
  ['a broken record', shop, '{"authId":9,', undefined],
  ['a list in place of a record', shop, '[1]', undefined],
  ['a function', passed<() => void>(), done, done],
  ['a text in place of a function', passed<() => void>(), 'alert(1)', undefined],
  ['texts in place of records', list(passed<object>()), ['a', 'b'], undefined],
  ['written records in place of passed ones', list(passed<object>()), '[{"id":1}]', undefined],
])('reads %s', (_, reader, given, read) => {
  expect(reader(given)).toEqual(read);
});

test('a screen gets what is declared, and does without it unless it is needed', () => {
  const readers = { orderId: needed(id), tab: text };
  // The blank tab counts as missing, and `other` has no reader, so neither leaves a key behind.
  expect(readParams(readers, { orderId: '9', tab: '', other: 1 })).toEqual({ orderId: 9 });
  expect(isComplete(readers, readParams(readers, { orderId: '9' }))).toBe(true);
  // "x" is no id and is dropped, so the needed `orderId` is missing although something was given
  // for it.
  expect(isComplete(readers, readParams(readers, { orderId: 'x', tab: 'all' }))).toBe(false);
  // Every object has a `constructor`, but nobody has passed one.
  expect(readParams({ constructor: text }, {})).toEqual({});
});

test('a stored record survives whatever stands there', () => {
  // Some of these are valid JSON but no object, such as "1". A lone "%" can't even be decoded,
  // which must not throw either.
  for (const stored of [undefined, null, '', '{', '1', '"text"', '%'])
    expect(readParam(stored)).toEqual({});
});
