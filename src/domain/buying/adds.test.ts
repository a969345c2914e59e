/*
 * Runs adds to the cart against a simulated platform and compares what its carts hold with what
 * the user reads. `start` logs in, enters a shop and only then switches to fake timers, so that
 * `pass` can step through the waiting times. Tests replace `platform.handle` or set
 * `platform.switches` to delay, lose or fail requests. Messages from toasts and from `notify`
 * gather in the shared list `told`, in the order in which they appear.
 */
import { waitFor } from '@testing-library/react-native';
import { notify } from '@/kernel/notify';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { startPlatform } from '../../../tests/support/startPlatform';
import { logInAs } from '../../../tests/support/steps';
import { endSession, enterShop } from '../entry/session';
import { operatorInfoOf } from '../session/relations';
import { initCommonDataConfigWithChannel } from '../storeItems';
import { addLater, finishAdds, follow } from './adds';
import { addToCart } from './addToCart';

/**
 * Has to be the account that `start` logs in by its phone number, as `enter` and `cart` look up
 * shops and goods by this id.
 */
const USER = 20008;
const milk = { name: '牛奶', skuId: 100201, itemId: 100201, quantity: 2 };
const yoghurt = { name: '酸奶', skuId: 100202, itemId: 100202, quantity: 2 };
const cheese = { name: '奶酪', skuId: 100203, itemId: 100203, quantity: 2 };

const told: string[] = [];
jest.mock('@/components/overlay/toast', () => {
  const tell = (text: string) => {
    told.push(text);
    // `changeShop` calls what `toast.info` returns to end its notice, so the mock has to return a
    // function as well.
    return () => {};
  };
  return { toast: { info: tell, loading: tell, fail: tell, success: tell } };
});

/** A user whose shop is served by two operators; each has a cart for it. */
async function start() {
  initCommonDataConfigWithChannel(3, 'qrcode');
  const platform = await startPlatform();
  await logInAs(platform, '13800000008');
  const enter = (sellerId: number) => {
    const shop = platform.state.relations.find(
      (each) => each.userId === USER && each.sellerId === sellerId,
    );
    if (!shop) throw new Error('no such shop');
    return enterShop(operatorInfoOf(USER, shop as never));
  };
  await enter(1001);
  /** The pieces in an operator's cart, by SKU. */
  const cart = (sellerId: number) =>
    Object.fromEntries(
      platform.state.cart
        .filter(({ userId, operatorId }) => userId === USER && operatorId === sellerId)
        .map(({ skuId, quantity }) => [skuId, quantity]),
    );
  // Drops what the test before left and what was shown while logging in, so that a test can
  // compare the whole list.
  told.length = 0;
  // The notes about lost answers go through `notify`, not through the toast; without this spy
  // `told` would miss them.
  jest.spyOn(notify, 'info').mockImplementation((text) => {
    told.push(text);
    return () => {};
  });
  // Comes last, so login and entry run on real time. Callbacks queued by the functions left out
  // here still run without a test moving the clock.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
  return { platform, enter, cart };
}
// The next `start` logs in on real timers again.
afterEach(() => jest.useRealTimers());

/** The next add of these goods is on its way until the returned function is called. */
function holdAdd(platform: Platform, { skuId }: typeof milk) {
  const { handle } = platform;
  let letGo = () => {};
  const free = new Promise<void>((done) => {
    // The executor runs at once, so `letGo` is already the real release when it is returned below.
    letGo = done;
  });
  let isHeld = false;
  platform.handle = async (request) => {
    const isIt = request.url.includes('cart/add') && !isHeld;
    // The body of a request can be read only once: the clone leaves the original for `handle`.
    if (isIt && (await request.clone().text()).includes(String(skuId))) {
      isHeld = true;
      // The platform hasn't seen the add yet, so its cart stays without these goods until the
      // release.
      await free;
    }
    return handle(request);
  };
  return letGo;
}
const sentAdds = ({ log }: Platform) => log.filter(({ path }) => path.includes('cart/add')).length;
/**
 * The async variant lets promises settle between timers, which the chained waits in `sendToCart`
 * and `finishAdds` need.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

test('an add without an answer holds back its own SKU alone, and whoever opens his cart reads of it', async () => {
  const { platform, cart } = await start();
  const letGo = holdAdd(platform, milk);
  // The first add is held at the platform; the second has the same SKU and waits unsent for the
  // first to end.
  const slow = [addToCart(milk), addToCart(milk)];
  expect(await addToCart(yoghurt)).toBe(true);
  expect([cart(1001), store.get('cartCount')]).toEqual([{ 100202: 2 }, { quantity: 2 }]);

  let isOpen = false;
  finishAdds().then(() => {
    isOpen = true;
  });
  // Just short of the 3 seconds of `PATIENCE`; the next step brings it to 3.1. Both adds are late
  // by then, but the note names the milk once.
  await pass(2.9);
  expect([isOpen, told]).toEqual([false, []]);
  await pass(0.2);
  expect([isOpen, told]).toEqual([true, ['网络不稳定，还在加入购物车：牛奶']]);

  letGo();
  expect(await Promise.all(slow)).toEqual([true, true]);
  expect(cart(1001)).toEqual({ 100201: 4, 100202: 2 });
  // The badge may be reloaded after the adds have resolved, hence the waiting: 4 of milk and 2 of
  // yoghurt make 6.
  await waitFor(() => expect(store.get('cartCount')).toEqual({ quantity: 6 }));
});

test('the badge tells of all goods where the first answer comes last', async () => {
  const { platform } = await start();
  const { handle } = platform;
  let letGo = () => {};
  const free = new Promise<void>((done) => {
    letGo = done;
  });
  platform.handle = async (request) => {
    const isFirst = sentAdds(platform) === 0 && request.url.includes('cart/add');
    // Unlike in `holdAdd`, the goods arrive at once and just the answer is late. It still counts 2
    // pieces, and would overwrite the newer 4 if `showCount` didn't reload after overlapping adds.
    const answer = await handle(request);
    if (isFirst) await free;
    return answer;
  };
  const first = addToCart(milk);
  await addToCart(yoghurt);
  letGo();
  await first;
  await waitFor(() => expect(store.get('cartCount')).toEqual({ quantity: 4 }));
});

test('what was tapped in one shop never reaches the cart of the next one', async () => {
  const { platform, enter, cart } = await start();
  const letGo = holdAdd(platform, milk);
  const [sent, waiting] = [addToCart(milk), addToCart(milk)];
  // Its price is still being asked for.
  let tellPrice = () => {};
  const price = new Promise<void>((done) => {
    tellPrice = done;
  });
  // Registers the cheese under the former shop from the tap on. Passing `add` along keeps
  // `addToCart` from following it a second time as a new add.
  const asking = follow(cheese.name, undefined, async (add) => {
    await price;
    return addToCart(cheese, undefined, { add });
  });
  const entering = enter(1004);
  // After 3 seconds the unsent adds are dropped, but the change goes on waiting for the milk that
  // was sent.
  await pass(10);
  const user = platform.state.accounts.find(({ id }) => id === USER);
  const former = user?.relationId;
  // Which goods were dropped is told only after the change, so just the notice of waiting is
  // there.
  expect(told).toEqual(['商品正在加入购物车']);
  letGo();
  expect(await sent).toBe(true);
  await entering;
  expect(user?.relationId).not.toBe(former);
  // The price comes when the shop has changed: `sendToCart` no longer finds the add among those it
  // tracks and refuses it.
  tellPrice();
  expect(await Promise.all([waiting, asking])).toEqual([false, false]);
  expect([cart(1001), cart(1004)]).toEqual([{ 100201: 2 }, {}]);
  expect(told.at(-1)).toBe('因切换门店，未加入购物车：牛奶、奶酪');

  expect(await addToCart(yoghurt)).toBe(true);
  expect(cart(1004)).toEqual({ 100202: 2 });
});

test('a shop is entered after half a minute, whatever became of an add', async () => {
  const { platform, enter, cart } = await start();
  platform.switches.failing['cart/add'] = 'hang';
  const lost = addToCart(milk);
  const entering = enter(1004);
  await pass(29);
  // From here an add would get through, so the empty carts below also show that none was sent
  // anew.
  platform.switches.failing = {};
  await pass(2);
  await entering;
  expect([await lost, cart(1001), cart(1004)]).toEqual([false, {}, {}]);
});

test('where the shop stays the same nobody waits for an add, and it goes on', async () => {
  const { platform, enter, cart } = await start();
  const letGo = holdAdd(platform, milk);
  const adding = [addToCart(milk), addToCart(milk)];
  await enter(1001);
  letGo();
  expect(await Promise.all(adding)).toEqual([true, true]);
  expect([cart(1001), told]).toEqual([{ 100201: 4 }, []]);
});

test('the next user of the phone gets nothing of what was tapped before, and reads nothing of it', async () => {
  const { platform, cart } = await start();
  const letGo = holdAdd(platform, milk);
  const sent = addToCart(milk);
  const waiting = addToCart(milk);
  const gathered = jest.fn();
  addLater(800, gathered);
  await endSession();
  // Sends gathered taps without waiting for their 800 ms. The cart's owner has changed since the
  // tap, so `gathered` isn't called.
  await finishAdds();
  letGo();
  await logInAs(platform, '13800000001');
  await store.reload('user');
  // Counts the lines of all users, so that goods landing in the new user's cart would show too.
  const before = platform.state.cart.length;
  await pass(1);
  expect(await Promise.all([sent, waiting])).toEqual([false, false]);
  expect(gathered).not.toHaveBeenCalled();
  expect([cart(1001), platform.state.cart.length, told]).toEqual([{}, before, []]);
});

test('of several adds without an answer one note tells which goods are there', async () => {
  const { platform } = await start();
  const { handle } = platform;
  platform.handle = async (request) => {
    if (!request.url.includes('cart/add')) return handle(request);
    const isMilk = (await request.clone().text()).includes(String(milk.skuId));
    // Yoghurt and cheese reach the cart before their answers are lost; the milk never gets there.
    if (!isMilk) await handle(request);
    throw new TypeError('Network request failed');
  };
  await Promise.all([addToCart(milk), addToCart(yoghurt), addToCart(cheese)]);
  // Titles of goods that are there come from the cart, so the pattern checks just the quantities
  // of 2; the missing milk goes by the name given with its add.
  expect(told.at(-1)).toMatch(/^网络不稳定，请核对购物车：现有2.+、2.+，没有牛奶$/);
});

test('where the cart can’t be read either, nobody says that an add has failed', async () => {
  const { platform } = await start();
  // `tellLost` reads the cart through the partial render. Without it nothing is known of the
  // goods, so the note names none.
  platform.switches.failing = { 'cart/add': 'unreachable', 'partial-render': 'unreachable' };
  await addToCart(milk);
  expect(told.at(-1)).toBe('网络不稳定，请核对购物车');
});
