/*
 * Runs the cart store against a simulated platform and checks what survives when taps, loads, lost
 * answers and other phones overlap. `start` reads a cart and returns handles to both sides, so a
 * test can compare what the platform holds with what the user sees and was told. Most cases hold
 * back or lose an answer, act in between, then let `settle` flush everything. The age given to
 * `start` decides whether the store reads the cart again before it sends a quantity.
 */
import { waitFor } from '@testing-library/react-native';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { deviceEvents } from '@/kernel/events';
import { notify } from '@/kernel/notify';
import { startPlatform } from '../../../tests/support/startPlatform';
import { hold, letTimePass } from '../../../tests/support/steps';
import { createCart } from './cartStore';
import { lineIn } from './cartTree';
import { piecesOf } from './quantities';

const WATER = 2000101;
const atShop = async () => ({ operatorId: 1001, isLoggedIn: true });

/** One phone has read 2 pieces of the water, a while ago unless told otherwise. */
async function start(age = 40_000) {
  // The default age of 40 seconds is past the 30 for which a cart counts as fresh, so the next
  // quantity change reads it again first. Tests that pass 0 skip that read.
  const platform = await startPlatform('certified shop');
  const told: string[] = [];
  // The returned function takes the note back, as a dismissed note would vanish, so `told` holds
  // only what still stands.
  notify.info = (text) => {
    told.push(text);
    return () => void told.splice(told.indexOf(text), 1);
  };
  const cart = createCart();
  await cart.reload(atShop);
  letTimePass(age);
  const shown = () => {
    const line = lineIn(cart.getState().tree, WATER);
    return line && piecesOf(cart.getState(), line);
  };
  return {
    platform,
    cart,
    told,
    shown,
    // Counts from the shown quantity, as the buttons do, so taps that aren't sent yet add up: two
    // taps of 1 on 2 pieces ask for 4.
    tap: (more: number) => cart.setQuantity(WATER, (shown() ?? 0) + more),
    /** The quantity in the newest answer. */
    read: () => lineIn(cart.getState().tree, WATER)?.quantity,
    asked: (path: string) => platform.log.filter((call) => call.path.includes(path)).length,
    held: () => platform.state.cart.find(({ id }) => id === WATER)?.quantity,
    /** Changes the quantity on another phone. */
    change(quantity: number) {
      // Writes straight into the platform's state. This phone numbers no change for it, so a fresh
      // cart still passes for complete and only its age gives the difference away.
      for (const line of platform.state.cart) if (line.id === WATER) line.quantity = quantity;
    },
  };
}
type Phone = Awaited<ReturnType<typeof start>>;

const plus = ({ tap }: Phone) => tap(1);
const minus = ({ tap }: Phone) => tap(-1);
const type =
  (pieces: number) =>
  ({ cart }: Phone) => {
    // Typing alone starts no timer; the second call stands for leaving the field, which does.
    cart.setQuantity(WATER, pieces, true);
    cart.setQuantity(WATER, pieces);
  };

/** Loses the next answers for a path, though the platform acts on the calls. */
function loseAnswers({ platform }: Phone, path: string, left: number) {
  const { handle } = platform;
  let count = left;
  platform.handle = async (request) => {
    // The platform handles the request before the error is thrown, so the change is made and only
    // its answer is lost.
    const answer = await handle(request);
    if (request.url.includes(path) && count-- > 0) throw new TypeError('Network request failed');
    return answer;
  };
}

// The phone has read 2 pieces in each row. Taps are kept as a difference: "+" on 2 asks for 3, but
// with 10 found on the platform it becomes 11. A typed number replaces what is found, and later
// taps count from it. In the last row 3 less 2 would be 1, which is raised to 2.
test.each<[string, ((phone: Phone) => void)[], changedTo: number, kept: number]>([
  ['"+" counts on from it', [plus], 10, 11],
  ['so does "−"', [minus], 10, 9],
  ['several taps do', [plus, plus, minus, plus], 10, 12],
  ['a typed number stays', [type(5)], 10, 5],
  ['and what is tapped after it', [type(5), plus], 10, 6],
  ['no less than the smallest order is left', [minus, minus], 3, 2],
])('a quantity that another phone has changed: %s', async (_, steps, changedTo, kept) => {
  const phone = await start();
  phone.change(changedTo);
  for (const step of steps) step(phone);
  expect(await phone.cart.settle()).toBe(true);
  expect([phone.held(), phone.shown()]).toEqual([kept, kept]);
  expect(phone.told).toEqual([
    `购物车中已有${changedTo}箱山泉谷 天然饮用水 550ml，现改为${kept}箱`,
  ]);
});

test.each([
  ['answered', 0, true],
  ['lost on its way back', 1, true],
  ['lost twice', 2, false],
])(
  'taps that come while one is sent count once, also where that is %s',
  async (_, lost, isSent) => {
    const phone = await start();
    phone.change(10);
    loseAnswers(phone, 'update-quantity', lost);
    const letGo = hold(phone.platform, 'update-quantity');
    phone.tap(1);
    const settling = phone.cart.settle();
    // Once the quantity leaves 10 the platform has acted, while the answer is still held back. The
    // next tap falls into that gap.
    while (phone.held() === 10) await new Promise(setImmediate);
    phone.tap(1);
    expect(phone.shown()).toBe(12);
    await letGo();
    // One repeat is allowed, so a single lost answer still succeeds and two make it false. The
    // platform has 11 either way, and the later tap makes it 12; counting the first tap twice
    // would give 13.
    expect(await settling).toBe(isSent);
    await phone.cart.settle();
    expect(phone.held()).toBe(12);
  },
);

test('a change that never arrives is sent again, and nobody reads of it', async () => {
  const { platform, cart, told, tap, held, shown, asked } = await start(0);
  const { handle } = platform;
  platform.handle = async (request) => {
    if (!request.url.includes('update-quantity')) return handle(request);
    // Restored before throwing, so only the first attempt fails. It never reaches the platform,
    // which therefore logs one call, with 2 + 3 = 5 pieces.
    platform.handle = handle;
    throw new TypeError('Network request failed');
  };
  tap(3);
  expect(await cart.settle()).toBe(true);
  expect([held(), shown(), told, asked('update-quantity')]).toEqual([5, 5, [], 1]);
});

test('ticks that are tapped while one is sent leave together, and the last tap on each counts', async () => {
  const { platform, cart, asked } = await start(0);
  const [water, milk] = cart.getState().tree.validLines;
  if (!water || !milk) throw new Error('There are two lines');
  const letGo = hold(platform, 'all/checked');
  cart.tick([water, milk], false, true);
  await waitFor(() => expect(asked('all/checked')).toBe(1));
  // The first call is still unanswered, so these taps and the one on the milk collect and leave as
  // a single second call.
  for (const isTicked of [true, false, true]) cart.tick([water], isTicked);
  cart.tick([milk], true);
  await letGo();
  await cart.settle();
  expect(platform.state.cart.filter(({ userId }) => userId === 20001)).toMatchObject([
    { isTicked: true },
    { isTicked: true },
  ]);
  expect([asked('all/checked'), cart.getState().ticks.size]).toEqual([2, 0]);
});

test('a tap waits for no load, and what that brings late is dropped', async () => {
  const phone = await start(0);
  const letGo = hold(phone.platform, 'query/render');
  const loading = phone.cart.reload(atShop);
  // The first of the two calls is the load in `start`. The tap's change gets a higher number than
  // this second load, so the late answer is dropped.
  await waitFor(() => expect(phone.asked('query/render')).toBe(2));
  phone.tap(1);
  expect(await phone.cart.settle()).toBe(true);
  await letGo();
  await loading;
  expect([phone.held(), phone.shown(), phone.read()]).toEqual([3, 3, 3]);
});

test('who settles orders what he has read: a load that is on its way changes nothing of it', async () => {
  const phone = await start(0);
  phone.change(10);
  const letGo = hold(phone.platform, 'query/render');
  const loading = phone.cart.reload(atShop);
  await waitFor(() => expect(phone.asked('query/render')).toBe(2));
  // Nothing is pending, and the cart is fresh and complete, so `settle` drops the load under way.
  // The cart keeps the 2 pieces the user read, though the platform has 10.
  expect(await phone.cart.settle()).toBe(true);
  await letGo();
  await loading;
  expect(phone.read()).toBe(2);
});

test('what this phone has just done is never lost: in its other cart, or with goods and gifts', async () => {
  const phone = await start(0);
  const other = createCart();
  await other.reload(atShop);
  // Change numbers are shared by all carts on the phone, so this makes the first cart incomplete.
  // It reads again despite its age of 0 and adds its tap to 5.
  other.setQuantity(WATER, 5);
  await other.settle();
  phone.tap(1);
  await phone.cart.settle();
  expect(phone.held()).toBe(6);

  phone.change(8);
  // Stands for goods or gifts added elsewhere in the app: the event is numbered as a change, so
  // the cart is read again and the tap adds to 8.
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  phone.tap(1);
  await phone.cart.settle();
  expect(phone.held()).toBe(9);
});

test('an order waits for what was put into the cart just now, however long that takes to come', async () => {
  const phone = await start(0);
  phone.change(8);
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  // Longer than the two seconds a tap waits at most. The event came before `reload`, so the load
  // is tracked and `settle` waits for it without that limit.
  phone.platform.switches.latency = 2_200;
  phone.cart.reload(atShop);
  expect(await phone.cart.settle()).toBe(true);
  expect(phone.read()).toBe(8);
});

test('a cart that was asked for before an order shows nothing of it', async () => {
  const phone = await start(0);
  const letGo = hold(phone.platform, 'query/render');
  const loading = phone.cart.reload(atShop);
  await waitFor(() => expect(phone.asked('query/render')).toBe(2));
  // Numbered as a change, which makes the load that left earlier too old to be accepted.
  phone.cart.forget();
  await letGo();
  await loading;
  expect(phone.cart.getState().data).toBeUndefined();
});

test('who changes what another phone has taken out is told', async () => {
  const { platform, cart, told, tap } = await start();
  platform.state.cart = platform.state.cart.filter(({ id }) => id !== WATER);
  tap(1);
  await cart.settle();
  expect(told).toEqual(['山泉谷 天然饮用水 550ml已不在购物车中，可能已经下单']);
  expect(cart.getState().quantities.size).toBe(0);
});

test('of several changed lines each is told: notes take the place of the one before', async () => {
  const { platform, cart, told } = await start();
  for (const line of platform.state.cart) line.quantity = 10;
  // Typed quantities start no timer, so all of them wait for `settle` and leave together.
  for (const { cartLineId } of cart.getState().tree.validLines)
    cart.setQuantity(cartLineId, 5, true);
  await cart.settle();
  expect(told).toEqual([expect.stringMatching(/已有10箱山泉谷.*5箱\n.*已有10箱小菌团.*5箱$/)]);
});

test('a cart is not emptied where only the login has run out', async () => {
  const { platform, cart, told, tap, shown } = await start();
  platform.state.visitor = undefined;
  platform.state.sessions.clear();
  tap(1);
  // The change fails and its tap is taken back, but the cart that was read stays: 2 pieces, with
  // no note that goods are gone.
  expect(await cart.settle()).toBe(false);
  expect([told, shown()]).toEqual([[], 2]);
});

test("a customer's cart is not called empty where only his salesman's login has run out", async () => {
  await startPlatform('guest');
  const cart = createCart({ buyerId: 22001, authId: 31001 });
  await cart.reload(atShop);
  // `reload` never rejects, so the failure is looked for in the state, where it is kept only
  // because no cart was read before.
  expect(cart.getState()).toMatchObject({ failure: { status: 401 } });
});

test('a cart that was read a while ago is looked at for two seconds, and no tap is lost for want of an answer', async () => {
  const phone = await start();
  phone.platform.switches.failing['query/render'] = 'hang';
  const tappedAt = Date.now();
  phone.tap(1);
  expect(await phone.cart.settle()).toBe(true);
  // Leaves room for one wait of two seconds but not for two: the answer to the change makes the
  // cart fresh, so `settle` doesn't read it again.
  expect(Date.now() - tappedAt).toBeLessThan(4_000);
  expect([phone.held(), phone.shown(), phone.told]).toEqual([3, 3, []]);
});
