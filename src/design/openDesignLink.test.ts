/*
 * Feeds links to `openDesignLink` and compares the navigation they cause. `navigate`, `push` and
 * `replace` all report to one mock with their own name first, so an expected call reads as way,
 * page and parameters. Before each test a logged-in shop and its stored seller are set up, which
 * the sale of type 6 needs.
 */
import { waitFor } from '@testing-library/react-native';
import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { openDesignLink } from './openDesignLink';

const opened = jest.fn();
const modal = {} as ModalOperations;

beforeEach(async () => {
  opened.mockClear();
  for (const way of ['navigate', 'push', 'replace'] as const)
    jest
      .spyOn(NavigationService, way)
      .mockImplementation((...args: unknown[]) => opened(way, ...args));
  store.set('user', { id: 1, sourceType: 'BUYER' } as never);
  store.set('authUser', { sourceType: 'BUYER', authenticationStatus: '1' } as never);
  // Type 6 reads this id from storage and passes it on as `operatorId`.
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId: 1001 }));
});

// The second link also holds `wxId` yet must open as an activity, so it guards the order of the
// checks.
test.each([
  [
    '/marketingActivity?id=12&type=2',
    'navigate',
    'PromotionActivityWithSku',
    { id: '12', type: '2' },
  ],
  [
    '/marketingActivity?type=1&id=3&wxId=9',
    'navigate',
    'PromotionActivityWithGoods',
    { id: '3', type: '1' },
  ],
  [
    '/marketingActivity?id=9&type=6',
    'navigate',
    'FlashSales',
    { id: '9', type: '6', operatorId: 1001 },
  ],
  ['/searchPage?k=a%20b&m=3', 'push', 'Search', { k: 'a%20b', m: '3', isSearchWithVendor: true }],
  ['/x/search/pop?k=a%20b&empty=', 'push', 'SearchPop', { k: 'a b' }],
  [
    '/recentlyPurchased?x=1',
    'replace',
    'MainForBusiness',
    { screen: 'GoodsSource', params: { frontCategoryId: 'MY_LIST', buySelect: true } },
  ],
])('%s opens by %s %s', async (link, ...way) => {
  expect(openDesignLink(link, modal)).toBe(true);
  // The sale navigates only after a storage read, so the calls are compared a timer turn later.
  await new Promise((done) => setTimeout(done));
  expect(opened.mock.calls).toEqual([way]);
});

test('a kind of activity without a page opens nothing, and is no other link either', async () => {
  expect(openDesignLink('/marketingActivity?id=12&type=9', modal)).toBe(true);
  await new Promise((done) => setTimeout(done));
  expect(opened).not.toHaveBeenCalled();
});

test('a sale is for shops: a guest logs in first', async () => {
  // Takes away the user set in `beforeEach`, so that `leadToLogin` turns to the login page.
  store.set('user', {} as never);
  jest.spyOn(NavigationService, 'getCurrentNav').mockReturnValue({ name: 'HomeBusiness' } as never);
  openDesignLink('/marketingActivity?id=9&type=6', modal);
  await waitFor(() => expect(opened.mock.calls).toMatchObject([['navigate', 'Login', {}]]));
});

// "/search/popular" guards the end of the word "pop" in the pattern.
test.each(['/search/popular', '/topic/8', 'https://news.example/', undefined])(
  'the widget itself decides about %s',
  (link) => {
    expect(openDesignLink(link, modal)).toBe(false);
  },
);
