import { attributesOf, heldKeys, initialArgs } from './searchArgs';

const plain = { pageNo: 1, pageSize: 20, sort: '', inStock: '' };

test.each([
  ['nothing', undefined, plain],
  [
    'a word and an order',
    { keyword: '牛奶', sort: '41' },
    { ...plain, keyword: '牛奶', sort: '41' },
  ],
  [
    'what the screen alone needs',
    { activityDesc: '满减', vendorName: '绿源', activityType: 3 },
    plain,
  ],
  ['the same, empty', { activityDesc: '' }, { ...plain, activityDesc: '' }],
  ['a repeated key', { brandIds: ['1', '2'] }, { ...plain, brandIds: '2' }],
  ["somebody else's shop", { buyerId: 5, authId: 6, customerId: 5, customerChannelId: 7 }, plain],
  ['records and functions', { filters: {}, onDone: () => {} }, plain],
  [
    'values of attributes',
    { attributes: '{"口味":["原味"]}' },
    { ...plain, attributes: { 口味: ['原味'] } },
  ],
])('a link with %s asks for', (_, params, args) => {
  expect(initialArgs(params)).toEqual(args);
});

test.each([
  ['12_3', ['12', '3']],
  [12, ['12']],
  [
    [12, '3'],
    ['12', '3'],
  ],
  ['', []],
  [undefined, []],
])('%j holds %j', (value, keys) => {
  expect(heldKeys(value)).toEqual(keys);
});

test('nonsense chooses no attributes', () => {
  expect(attributesOf(initialArgs({ attributes: '{"口味":' }))).toEqual({});
});
