/*
 * Checks which links from outside `jumpTo` opens, and how the helpers beneath it read addresses,
 * queries, parameters and the stored delivery area. `NavigationService.navigate` is replaced, so a
 * case is judged by the calls it leaves behind. Each `jumpTo` case starts with the same operator
 * in storage, because links that name a shop or an operator are compared with that record.
 */
import { getAddressFromStorage } from '@/domain/area/area';
import { ADDRESS_STORAGE_KEY, DEFAULT_ADDRESS, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { readParam, writeParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import { parseUrl, searchToParams } from '@/kernel/url';
import { jumpTo } from './links';

const host = 'm.xiaohe.example';

describe('jumpTo', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  // The spy serves the whole block. Without clearing, `toEqual([[target]])` would also see the
  // calls of earlier cases.
  afterEach(() => navigate.mockClear());
  beforeEach(() =>
    appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 7, authId: 55 })),
  );

  // A screen's name, where the other targets are records with a path: `jumpTo` falls back to it
  // when a link names another shop or operator.
  const home = 'HomeBusiness';
  // The stored ids are 7 and 55. An `authId` decides alone, so `authId=55&operatorId=8` opens
  // although 8 is not the current operator. A `sellerId` is not compared at all. For web addresses
  // the host and port are dropped and an empty path becomes `/index`.
  test.each([
    [`https://${host}`, { path: '/index' }],
    [`https://${host}:8443/items/9?sharer=2`, { path: '/items/9?sharer=2' }],
    [`https://${host}/items/9?name=(a,b)茶`, { path: '/items/9?name=(a,b)茶' }],
    ['/items/9', { path: '/items/9' }],
    ['/activity?path=/sale', { path: '/activity?path=/sale' }],
    ['/auth/InviteShopVerify?sellerId=3', { path: '/auth/InviteShopVerify?sellerId=3' }],
    ['/items/9?operatorId=7', { path: '/items/9?operatorId=7' }],
    ['/items/9?operatorId=8', home],
    ['/items/9?authId=55&operatorId=8', { path: '/items/9?authId=55&operatorId=8' }],
    ['/items/9?authId=56', home],
  ])('%s opens %p', async (path, target) => {
    await jumpTo({ path, host });
    expect(navigate.mock.calls).toEqual([[target]]);
  });

  // The own host counts only as the real host of the address, not in a query, as the start of a
  // longer name or before an `@`. The last case is an own path, but without a parameter
  // `openPapers` finds no id and does nothing.
  test.each([
    '',
    undefined,
    'https://elsewhere.example/items/9',
    `https://elsewhere.example/?next=${host}`,
    `https://${host}.elsewhere.example/`,
    `https://${host}@elsewhere.example/`,
    'https://elsewhere.example/(a,b)',
    'HTTPS://elsewhere.example/',
    '//elsewhere.example/items/9',
    '/\t/elsewhere.example',
    'https:elsewhere.example',
    'javascript:alert(1)',
    '/activity?path=https%3A%2F%2Felsewhere.example',
    `https://${host}/web-page?uri=javascript:alert(1)`,
    '/pages/salesman-user-auth',
  ])('%s opens nothing', async (path) => {
    await jumpTo({ path, host });
    expect(navigate).not.toHaveBeenCalled();
  });

  // `shopName` stands first in the query, yet `id` wins; the first parameter counts only when `id`
  // is missing. No mode is passed on, so both flags are false.
  test('a certification to review opens by its id alone: its papers stand in no address', async () => {
    await jumpTo({ path: '/pages/salesman-user-auth?shopName=x&id=55', host });
    const [target, params] = navigate.mock.calls[0] as [string, { param: string }];
    expect(target).toBe('SalesmanUserAuth');
    expect(JSON.parse(params.param)).toEqual({
      authId: '55',
      booleanEdit: false,
      editAddressOnly: false,
    });
  });
});

// The port appears in no field, and `url` leaves out the hash.
test('parseUrl takes an address apart', () => {
  expect(parseUrl(`https://${host}:8443/x?k=1#t`)).toEqual({
    protocol: 'https',
    hostname: host,
    pathname: '/x',
    search: '?k=1',
    querystring: 'k=1',
    hash: '#t',
    url: '/x?k=1',
  });
  // What can't be taken apart gives empty parts and the path `/` instead of an error.
  for (const text of [undefined, '', 'items/1', `HTTPS://${host}/x`, `https://me@${host}/x`])
    expect(parseUrl(text)).toMatchObject({ protocol: '', hostname: '', url: '/' });
});

// A repeated key gives an array, which is why `jumpToAppPath` flattens a value before it takes the
// last one. Only the first `=` splits a pair, and a malformed `%` stays as it is.
test('searchToParams decodes a query', () => {
  expect(searchToParams('?a=1+2&b=%E8%8C%B6&a=3&c&d=x=y&e=%')).toEqual({
    a: ['1 2', '3'],
    b: '茶',
    c: '',
    d: 'x=y',
    e: '%',
  });
  expect(searchToParams('')).toEqual({});
});

test('readParam survives what links bring', () => {
  const record = { model: 'create', name: '50% 茶&酒' };
  expect(readParam(writeParam(record))).toEqual(record);
  // A record may arrive encoded once more, and the bare `%` in its name must survive that too.
  expect(readParam(encodeURIComponent(writeParam(record)))).toEqual(record);
  // `null` and `7` are valid JSON but no records, so they also give an empty one.
  for (const text of [undefined, '', 'null', '7', '{"a":', '%'])
    expect(readParam(text)).toEqual({});
});

test('the delivery area falls back to the default one', async () => {
  const area = { provinceId: 330000, province: '浙江' };
  // The last text is readable JSON, but a city without its province is not enough.
  for (const text of [undefined, '', 'null', '{', '{"city":"杭州市"}']) {
    await appStorage.set(ADDRESS_STORAGE_KEY, text);
    expect(await getAddressFromStorage()).toEqual(DEFAULT_ADDRESS);
  }
  await appStorage.set(ADDRESS_STORAGE_KEY, JSON.stringify(area));
  expect(await getAddressFromStorage()).toEqual(area);
});
