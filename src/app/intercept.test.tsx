/*
 * Sends tab names and paths through NavigationService and checks which push or navigate call comes
 * out. Spies record the last such call and then run the original, so the router under test works
 * as in the app. Cases that need an operator or an agreement also start the platform and render
 * the app.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { renderInApp, startPlatform } from '../../tests/support/platform';
import '@/design/HtmlWebView';
import { supportPathRouter } from './intercept';

const HOST = 'm.xiaohe.example';
/**
 * Taken before the spies are set, so the test's own call is not recorded: a target that the router
 * leaves alone, such as 'Search', keeps the record empty.
 */
const { navigate } = NavigationService;

/** The last call to open a page, with its name and parameters. */
let opened: unknown[];
// The record is written before the original runs, so a call made inside it replaces the outer one.
beforeEach(() => {
  opened = [];
  supportPathRouter(HOST);
  for (const way of ['push', 'navigate'] as const) {
    const original = NavigationService[way];
    jest.spyOn(NavigationService, way).mockImplementation(((name: never, params: never) => {
      opened = [way, name, params];
      original(name, params);
    }) as never);
  }
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['TabCartV2', ['navigate', 'MainForBusiness', { screen: 'TabCartV2', params: { from: 1 } }]],
  ['SellerOrder', ['navigate', 'MainForSeller', { screen: 'SellerOrder', params: { from: 1 } }]],
  ['Home', ['navigate', 'Main', { screen: 'Home', params: { from: 1 } }]],
  ['TabSupplierGoods', []],
  ['Search', []],
  [{ path: '' }, []],
  [
    { path: '/items/9?sharer=2&operatorId=7' },
    ['navigate', 'ItemDetail', { itemId: '9', sharer: '2', operatorId: '7' }],
  ],
  [{ path: `https://${HOST}/buyer/order/detail/9` }, ['navigate', 'OrderDetail', { orderId: '9' }]],
  [{ path: '/buyer/cart' }, ['navigate', 'MainForBusiness', { screen: 'TabCartV2' }]],
  [
    { path: '/auth/InviteShopVerify?sellerId=3' },
    ['navigate', 'InviteShopVerify', { sellerId: '3' }],
  ],
  [{ path: '/activity?path=/sale' }, ['push', 'Activity', { path: '/sale' }]],
  [{ path: '/sale?x=1#a' }, ['push', 'Activity', { path: '/sale?x=1#a' }]],
  [
    { path: 'https://shop.example/a?b=（1）' },
    ['push', 'Activity', { path: 'https://shop.example/a?b=（1）' }],
  ],
  [
    { path: `https://user@${HOST}.evil.example/` },
    ['push', 'Activity', { path: `https://user@${HOST}.evil.example/` }],
  ],
])('a request for %j', (target, result) => {
  navigate(target as never, { from: 1 } as never);
  expect(opened).toEqual(result);
});

// The operator is looked up asynchronously, so nothing opens until the platform runs and the app
// is rendered.
test('goods of a link without an operator are those of the buyer’s own', async () => {
  navigate({ path: `https://${HOST}/items/9` });
  expect(opened).toEqual([]);
  await startPlatform('certified shop');
  await renderInApp(null);
  await waitFor(() =>
    expect(opened).toEqual(['navigate', 'ItemDetail', { itemId: '9', operatorId: 1001 }]),
  );
});

test('the partner page opens once its agreement is accepted', async () => {
  await startPlatform();
  await renderInApp(null);
  const user = userEvent.setup();
  const page = { path: '/gd' };

  navigate(page);
  await user.press(await screen.findByText('取消'));
  expect(opened).toEqual([]);

  // The refusal stored nothing, so the question comes again.
  navigate(page);
  await user.press(await screen.findByText('同意协议'));
  await waitFor(() => expect(opened).toEqual(['push', 'Activity', page]));

  // Cleared so that the former call cannot satisfy the wait. With the acceptance stored, the page
  // opens without a question.
  opened = [];
  navigate(page);
  await waitFor(() => expect(opened).toEqual(['push', 'Activity', page]));
});
