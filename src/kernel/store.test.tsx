/*
 * Drives the shared store through its start, refreshes, reloads and route changes, with `request`
 * replaced by promises that each test settles by hand. Every request lands in `calls`, where a
 * test finds it by its path and answers or fails it. `start` plays a whole start, draws two
 * readers and empties `calls`, so that a test sees only its own requests. The plugin has to be
 * begun before its calls can be answered, and `draw` waits for it, so the answers come in between.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { commonDataItems } from '@/domain/storeItems';
import * as client from './request';
import {
  type CommonData,
  Container,
  commonDataPlugin,
  store as shared,
  useCommonData,
  withCommonData,
} from './store';
import { initCommonDataConfig } from './storeConfig';

type Call = { path: string; options: client.RequestOptions } & {
  answer: (data: unknown) => Promise<void>;
  fail: (status?: number) => Promise<void>;
};
let calls: Call[];
/**
 * Takes the first call whose path contains the text. The "?" in 'current-user?' matters: without
 * it the text would match 'current-user-authentication' as well.
 */
const callTo = (path: string) => {
  const call = calls.find((made) => made.path.includes(path));
  if (!call) throw new Error(`no call to ${path}`);
  return call;
};
/**
 * The asynchronous `act` lets the promises that hang on the answer run on and the readers redraw
 * before the test looks.
 */
const settled = (answer: () => void) => act(async () => answer());

/**
 * Starts something without waiting for its end. The callback returns nothing, as `act` would wait
 * for a returned promise, which can't settle before the test has answered the call.
 */
function begin<T>(start: () => T): T {
  let started: T | undefined;
  act(() => {
    started = start();
  });
  return started as T;
}

/**
 * `Reader` puts the record here at each drawing, so tests see the newest one. The counts in
 * `draws` are not reset between tests: compare them with a copy.
 */
let store: CommonData;
const draws = { all: 0, cart: 0 };

function Reader() {
  store = useCommonData();
  draws.all++;
  return <Text>{store.user?.nickname ?? 'guest'}</Text>;
}
function CartReader() {
  const quantity = useCommonData((data) => data.cartCount?.quantity);
  draws.cart++;
  return <Text>cart {quantity}</Text>;
}

beforeEach(() => {
  calls = [];
  jest.spyOn(client, 'request').mockImplementation(
    (path, options = {}) =>
      new Promise((done, fail) => {
        calls.push({
          path,
          options,
          answer: (data) => settled(() => done(data as never)),
          fail: (status) => settled(() => fail(Object.assign(new Error('refused'), { status }))),
        });
      }),
  );
  // Set anew for each test, since the last one configures items of its own.
  initCommonDataConfig({ items: commonDataItems });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

async function draw(plugin: ReturnType<typeof commonDataPlugin>) {
  const { component: Store, props } = await plugin;
  render(
    <Store {...props}>
      <Reader />
      <CartReader />
    </Store>,
  );
}

async function start(user: object | null = { id: 1, nickname: '张三' }) {
  const plugin = commonDataPlugin();
  await callTo('current-user?').answer(user);
  await callTo('authentication').answer(null);
  await draw(plugin);
  calls = [];
}

test('the start asks for the user and his certification side by side', async () => {
  const plugin = commonDataPlugin();
  expect(calls.map(({ path }) => path)).toEqual([
    '/api/user/web/current-user?appkey=qrbwsama&deviceType=ANDROID',
    '/api/user/web/current-user-authentication?appkey=qrbwsama&deviceType=ANDROID',
  ]);
  expect(calls.every(({ options }) => options.quiet)).toBe(true);
  await callTo('current-user?').answer({ id: 1, nickname: '张三' });
  // A failed certification holds up nothing: `authUser` becomes an empty record.
  await callTo('authentication').fail();
  await draw(plugin);
  expect(screen.getByText('张三')).toBeTruthy();
  expect(store).toMatchObject({ authUser: {}, loading: false });
  expect(store).not.toHaveProperty('cartCount');
});

test('the start goes on without a late answer and takes it when it comes', async () => {
  jest.useFakeTimers();
  const plugin = commonDataPlugin();
  // Nobody has answered, yet after ten seconds of faked time the plugin resolves and can be drawn.
  await jest.advanceTimersByTimeAsync(10_000);
  await draw(plugin);
  expect(screen.getByText('guest')).toBeTruthy();

  // Sets one value while both requests of the start are still open: the late answer for `authUser`
  // is dropped, that for `user` taken.
  await act(() => store.refresh('authUser', { id: 2 }));
  await callTo('authentication').answer({ id: 1 });
  await callTo('current-user?').answer({ id: 1, nickname: '张三' });
  expect(screen.getByText('张三')).toBeTruthy();
  expect(store.authUser).toEqual({ id: 2 });
});

test('refresh sets a value, or fetches', async () => {
  await start();
  await act(() => store.refresh('cartCount', { quantity: 3 }));
  expect(screen.getByText('cart 3')).toBeTruthy();
  expect(calls).toEqual([]);

  // A height of 0 leaves no key in the record.
  await act(() => store.refresh('cateHeight', 0));
  expect(store).not.toHaveProperty('cateHeight');

  const both = begin(() => store.refresh(['cartCount', 'user']));
  expect(store).toMatchObject({ loading: true, targetLoadings: { cartCount: true, user: true } });
  expect(callTo('cart').options.data).toEqual({
    cartType: 'cart.ovane.normal',
    clientType: 'ANDROID',
  });
  // The cart shows at once, though the user asked for along with it is still open.
  await callTo('cart').answer({ quantity: 4 });
  expect(screen.getByText('cart 4')).toBeTruthy();

  // While a request for the user is open, another refresh sends none and resolves with an empty
  // list.
  await act(async () => expect(await store.refresh('user')).toEqual([]));
  expect(calls).toHaveLength(2);

  await callTo('current-user?').answer(null);
  // Results come in the order of the names asked for, and the answer null turns into an empty
  // record.
  expect(await both).toEqual([{ cartCount: { quantity: 4 } }, { user: {} }]);
  expect(store).toMatchObject({
    loading: false,
    targetLoadings: { cartCount: false, user: false },
  });
});

test('an answer asked for before a value was set does not undo it', async () => {
  await start();
  begin(() => store.refresh('user'));
  await act(() => store.refresh('user', { nickname: 'logged out' }));
  await callTo('current-user?').answer({ id: 1, nickname: '张三' });
  expect(screen.getByText('logged out')).toBeTruthy();
});

test('a failed request leaves what was there, else the fallback', async () => {
  await start();
  const user = { id: 1, nickname: '张三' };
  await act(() => store.refresh('cartCount', { quantity: 3 }));
  const asked = begin(() => store.refresh(['user', 'messageTypeList', 'cartCount']));
  // Only `messageTypeList` had no value before, so it alone gets its fallback, the empty list.
  for (const call of calls) await call.fail(500);
  expect(await asked).toEqual([{ user }, { messageTypeList: [] }, { cartCount: { quantity: 3 } }]);
  expect(screen.getByText('张三')).toBeTruthy();
  expect(screen.getByText('cart 3')).toBeTruthy();
});

test('a login that ran out empties the record', async () => {
  await start();
  const isTold = begin(() => shared.reload('user'));
  // Unlike the 500 above, a 401 does not leave the former user in place.
  await callTo('current-user?').fail(401);
  expect(await isTold).toBe(true);
  expect(screen.getByText('guest')).toBeTruthy();
});

test('a reload asks anew, and every caller gets the newest answer', async () => {
  await start();
  const first = begin(() => shared.reload('user').then(() => shared.get('user')));
  const second = begin(() => shared.reload('user').then(() => shared.get('user')));
  const [older, newer] = calls;
  // The first caller isn't content with the older answer: his promise resolves only when the newer
  // one is in, so both read 李四.
  await older?.answer({ id: 1, nickname: '张三' });
  await newer?.answer({ id: 2, nickname: '李四' });
  expect(await Promise.all([first, second])).toEqual([
    { id: 2, nickname: '李四' },
    { id: 2, nickname: '李四' },
  ]);
  expect(calls).toHaveLength(2);
});

test('who needs to know asks once, and again only after a failure', async () => {
  await start();
  expect(shared.isKnown('authUser')).toBe(true);
  // The start's answer was null, which counts as known: nothing is sent.
  expect(await shared.know('authUser')).toEqual({});
  expect(calls).toEqual([]);

  // Drops the certification but keeps the user.
  act(() => shared.forgetSession());
  expect(shared.get('authUser')).toBeUndefined();
  expect(shared.get('user')).toEqual({ id: 1, nickname: '张三' });
  const asked = begin(() => Promise.all([shared.know('authUser'), shared.know('authUser')]));
  expect(calls).toHaveLength(1);
  // Both callers share this one request, and its failure reaches them as an empty record, not as
  // an error. As the item stays unknown, the next `know` sends again.
  await calls[0]?.fail();
  expect(await asked).toEqual([{}, {}]);
  expect(shared.isKnown('authUser')).toBe(false);

  const again = begin(() => shared.know('authUser'));
  await calls[1]?.answer({ id: 5 });
  expect(await again).toEqual({ id: 5 });
});

test('a reader with a selector draws only for what it selects', async () => {
  await start();
  const before = { ...draws };
  // `CartReader` selects only the quantity, so a new height redraws `Reader` alone.
  await act(() => store.refresh('cateHeight', 40));
  expect(draws).toEqual({ all: before.all + 1, cart: before.cart });
});

test('class screens get the store as a property', async () => {
  const Screen = withCommonData(({ common, title }: { common: CommonData; title: string }) => (
    <Text>{`${title} ${common.user?.nickname}`}</Text>
  ));
  render(
    <Container initialState={{ user: { nickname: '李四' } }}>
      <Screen title="您好" />
    </Container>,
  );
  expect(screen.getByText('您好 李四')).toBeTruthy();
});

test('a route fetches the items it needs and that are missing', async () => {
  initCommonDataConfig({
    items: [
      { name: 'cartCount', url: '/cart', includeRoute: ['TabCartV2'] },
      { name: 'messageTypeList', url: '/messages', excludeRoute: ['Login'] },
    ],
  });
  // Takes the listener that the store registers, so that the test can play navigation events
  // itself.
  let go: (event: object) => void = () => {};
  const navigator = {
    addListener: (_type: string, listener: typeof go) => {
      go = listener;
      return () => {};
    },
  };
  const plugin = commonDataPlugin();
  // Fails so that the messages are still missing when the first route opens.
  await callTo('/messages').fail();
  const { component: Store, props } = await plugin;
  render(
    <Store {...props} navigator={navigator}>
      <Reader />
    </Store>,
  );
  const goTo = (route: object) =>
    act(async () => go({ data: { state: { index: 0, routes: [route] } } }));
  calls = [];
  // The messages are missing, but this route is excluded for them, and the cart belongs to
  // another.
  await goTo({ name: 'Login' });
  expect(calls).toEqual([]);
  // The inner screen is named in `params` here, and in a nested `state` further down: both have to
  // be understood.
  await goTo({ name: 'MainForBusiness', params: { screen: 'TabCartV2' } });
  expect(calls.map(({ path }) => path)).toEqual(['/cart', '/messages']);
  // Null is an answer, too: the cart no longer counts as missing, so the second visit fetches
  // nothing.
  await callTo('/cart').answer(null);
  await callTo('/messages').answer([]);
  calls = [];
  await goTo({ name: 'MainForBusiness', state: { index: 0, routes: [{ name: 'TabCartV2' }] } });
  expect(calls).toEqual([]);
});
