/*
 * Pins down how search arguments become request parameters: paging is filled in, a publisher joins
 * the filters, and lists and attributes turn into text.
 */
import { argsStrify, initArgs } from './searchArgs';
import type { SearchArgs } from './types';

const page = { pageNo: 1, pageSize: 20 };

// Where filters are given, `brand:3` survives and `publisherId:12` gives way to 7, so a single
// publisher is asked for.
test.each<[SearchArgs, object]>([
  [{}, page],
  [initArgs, { ...page, sort: '', inStock: '' }],
  [
    { pageNo: 3, keyword: undefined },
    { ...page, pageNo: 3 },
  ],
  [{ publisherId: 7 }, { ...page, filters: 'publisherId:7' }],
  [
    { publisherId: 7, filters: 'brand:3' },
    { ...page, filters: 'brand:3,publisherId:7' },
  ],
  [
    { publisherId: 7, filters: 'brand:3,publisherId:12' },
    { ...page, filters: 'brand:3,publisherId:7' },
  ],
  [{ brandIds: ['a', 'b'] }, { ...page, brandIds: 'a_b' }],
  [{ brandIds: 'a_b' }, { ...page, brandIds: 'a_b' }],
  [{ brandIds: [], attributes: '' }, page],
  [{ attributes: { 口味: ['原味'] } }, { ...page, attributes: '{"口味":["原味"]}' }],
])('%j asks for %j', (args, parameters) => {
  expect(argsStrify(args)).toEqual(parameters);
});

test('keys that are not for the server are dropped, but for empty ones', () => {
  // Both keys are listed, yet `buyerId` stays: listing a key removes it only when its value is
  // truthy.
  expect(argsStrify({ shopName: 'a', buyerId: '' }, ['shopName', 'buyerId'])).toEqual({
    ...page,
    buyerId: '',
  });
});
