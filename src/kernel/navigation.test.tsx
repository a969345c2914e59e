/*
 * Drives the real `NavigationService` in a started app and compares the resulting stack,
 * parameters and page keys. Each test begins with the page of item 1 above the home, and the steps
 * of one `go` run in a row before React settles. The cases tell apart when a page comes back, when
 * it begins anew and when a second one opens.
 */
import { act } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../tests/support/platform';
import { NavigationService } from './navigation';

/**
 * These can be taken off the object because none of them uses `this`.
 */
const { navigate, push, pop } = NavigationService;
const shown = () => NavigationService.getCurrentNav()?.params;
/** The stack above the home, as the ids of its item pages and the names of the others. */
const stack = () =>
  NavigationService.getRootState()
    ?.routes.slice(1)
    .map(({ name, params }) => Object.assign({ itemId: name }, params).itemId);
const go = (...steps: (() => void)[]) =>
  act(async () => {
    // The steps aren't awaited one by one, so two pushes here come as close together as a double
    // tap.
    for (const step of steps) step();
  });

beforeEach(async () => {
  await startPlatform();
  // `shareUserId` is there to show later whether old parameters stay or go.
  await openScreen('ItemDetail', { itemId: 1, shareUserId: 2 });
});

test('each record has a page of its own, and one that is open comes back', async () => {
  await go(() => navigate('ItemDetail', { itemId: 2 }));
  expect(stack()).toEqual([1, 2]);
  await go(
    () => navigate('Search'),
    () => navigate('ItemDetail', { itemId: '1', skuId: 3 }),
  );
  // The text "1" matches the number 1 of the open page. Going back to it closes item 2 and the
  // search above it, and the new parameters are merged into the old ones.
  expect(stack()).toEqual(['1']);
  expect(shown()).toEqual({ itemId: '1', shareUserId: 2, skuId: 3 });
});

test('a link says all there is to say about the page that it comes back to', async () => {
  await go(() => navigate({ path: '/items/1' }));
  expect(stack()).toEqual(['1']);
  // A link replaces the parameters, so `shareUserId` is gone.
  expect(shown()).toEqual({ itemId: '1', operatorId: 1 });
  await go(() => navigate({ path: '/search?word=酱油&sort=2' }));
  const first = NavigationService.getPageKey();
  await go(() => navigate({ path: '/search?word=醋' }));
  expect(stack()).toEqual(['1', 'Search']);
  expect(shown()).toEqual({ word: '醋' });
  // The open search was for another word, so it begins anew; the same link again changes nothing.
  const second = NavigationService.getPageKey();
  // A new key means a new page, though the stack is as long as before.
  expect(second).not.toBe(first);
  await go(() => navigate({ path: '/search?word=醋' }));
  expect(NavigationService.getPageKey()).toBe(second);
});

test('the cart of each customer is a page of its own, and so is the own one', async () => {
  const ids = () => NavigationService.getRootState()?.routes.map(({ params }) => params);
  const first = { buyerId: 7, authId: 71, customerChannelId: 3 };
  await go(
    () => navigate('Cart', first),
    () => navigate('Search'),
    () => navigate('Cart', { buyerId: 7, authId: 72 }),
  );
  expect(shown()).toEqual({ buyerId: 7, authId: 72 });
  await go(() => navigate('Cart'));
  // The first two routes, the home and item 1, are skipped. The own cart has no `authId`, so it
  // matches neither customer's cart and opens on top. Its parameters are an empty object because
  // they were merged, while the search went without any.
  expect(ids()?.slice(2)).toEqual([first, undefined, { buyerId: 7, authId: 72 }, {}]);
  await go(() => navigate('Cart', { buyerId: 7, authId: '71' }));
  // The first customer's cart comes back with its `customerChannelId`, and the three pages above
  // it are closed.
  expect(ids()?.slice(2)).toEqual([{ ...first, authId: '71' }]);
});

test('a page that lies below comes back; another one takes the place of this', async () => {
  const { returnTo } = NavigationService;
  await go(
    () => navigate('ScanPage'),
    () => navigate('Search'),
    () => returnTo('ScanPage'),
  );
  expect(stack()).toEqual([1, 'ScanPage']);
  // The search was closed by the step before, so it now replaces the scan page.
  await go(() => returnTo('Search'));
  expect(stack()).toEqual([1, 'Search']);
});

test('a double tap opens one page; two pages in a row both open', async () => {
  const onDone = () => {};
  // The two callbacks differ, but the comparison is made on JSON text, which leaves functions out.
  await go(
    () => push('ScanPage', { shopName: '醋', setNeverAskAgain: onDone }),
    () => push('ScanPage', { shopName: '醋', setNeverAskAgain: () => {} }),
  );
  expect(stack()).toEqual([1, 'ScanPage']);
  await go(
    () => push('Search', { keyword: '酱油' }),
    () => push('ItemDetail', { itemId: 1 }),
  );
  // Item 1 opens a second time: `push` compares with the last push only and doesn't search the
  // stack.
  expect(stack()).toEqual([1, 'ScanPage', 'Search', 1]);
  await go(pop);
  expect(shown()).toEqual({ keyword: '酱油' });
});
