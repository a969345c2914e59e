/*
 * Plays adds from a card's tap to the stored cart against a simulated platform, and checks what
 * the user, the card and the cart badge get to know. `start` seeds the platform, `buy` begins a
 * run, the test answers the sheet if one opens, and `ends` waits for the run to finish. Faults are
 * switched on after `start`, so that opening the app is not hit by them. The later tests call
 * `addToCart` directly, because lost answers and the cart's total do not depend on the sheet.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { deviceEvents } from '@/kernel/events';
import { notify } from '@/kernel/notify';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { loseAnswer } from '../../../tests/support/steps';
import { addToCart } from './addToCart';
import { addedEvent, QUICK_BUY_EVENT } from './events';
import { type QuickBuyGoods, type QuickBuyOptions, quickBuy } from './quickBuy';

const soda: QuickBuyGoods = { id: 200001, operatorId: 1001, skuNum: 5, emitTime: 7 };
const milk: QuickBuyGoods = { id: 100201, operatorId: 1001, skuNum: 1 };

const start = async (seed?: Parameters<typeof startPlatform>[0]) => {
  const platform = await startPlatform(seed);
  await openScreen('About');
  // Reads the platform's cart anew at each call; undefined means that the user has no line of this
  // SKU.
  const pieces = (skuId: number, userId = 20001) =>
    platform.state.cart.find((line) => line.skuId === skuId && line.userId === userId)?.quantity;
  return { platform, pieces };
};

/** Taps a list's cart button, and tells what the list hears of it. */
function buy(goods: QuickBuyGoods, options: QuickBuyOptions = {}) {
  const heard = { toggleLoad: jest.fn(), onAdded: jest.fn(), onEnd: jest.fn() };
  // `toggleLoad` travels with the goods, the other two callbacks with the options.
  const { toggleLoad, ...callbacks } = heard;
  // The braces and `void` keep `act` from waiting for the run: with a sheet open, it would not end
  // before the user's answer.
  act(() => void quickBuy({ ...goods, toggleLoad }, { ...options, ...callbacks }));
  return heard;
}
const ends = ({ onEnd }: ReturnType<typeof buy>) => waitFor(() => expect(onEnd).toBeCalledTimes(1));

test('the chosen SKU is added, in the pieces that stand in the field', async () => {
  const { pieces } = await start('certified shop');
  const onFlight = jest.fn();
  // The name is built from the item and its `emitTime`, here "200001event_design_add_cart7". Both
  // must match those of the goods that are bought, or the card hears nothing.
  const listener = deviceEvents.addListener(addedEvent(soda), onFlight);
  const heard = buy({ ...soda, clickCartCount: 12 });
  fireEvent.press(await screen.findByRole('radio', { name: '葡萄味' }));
  expect(await screen.findByText('条形码: 6920220000151')).toBeTruthy();
  expect(screen.getByRole('radio', { name: '500ml' })).toBeDisabled();
  const field = screen.getByLabelText('数量');
  // The 12 pieces of the taps were for the first SKU: another one starts with its smallest order.
  expect(field).toHaveProp('value', '6');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '20');
  // The field still has the focus.
  fireEvent.press(screen.getByRole('button', { name: '加入购物车' }));
  await ends(heard);
  // The typed 20 is rounded down to whole sixes: 20 - 20 % 6 = 18. The callback, the event and the
  // badge must all carry this fitted number, not the typed one.
  expect(pieces(2000015)).toBe(18);
  expect(heard.onAdded).toBeCalledWith(18);
  expect(onFlight).toBeCalledWith(18);
  expect(heard.toggleLoad).toBeCalledWith(false);
  expect(store.get('cartCount')).toEqual({ quantity: 4 + 18 });
  listener.remove();
});

test('the sheet opens with the SKU whose price the card shows', async () => {
  const { platform } = await start('certified shop');
  // Makes the platform name SKU 2000014 when it is asked for the item without an SKU. `loadShown`
  // looks that id up among the SKUs in stock; otherwise the sheet would open with the first of
  // them, as in the next test.
  platform.state.priceChanges.push({ at: 0, skuId: 2000014, operatorId: 1001, price: 990 });
  buy(soda);
  expect(await screen.findByText('条形码: 6920220000144')).toBeTruthy();
  expect(screen.getByRole('radio', { name: '青柠味' })).toBeChecked();
  expect(screen.getByText('9.9')).toBeTruthy();
});

test('an SKU that does not load leaves the one before chosen', async () => {
  const { platform } = await start('certified shop');
  buy(soda);
  const lime = await screen.findByRole('radio', { name: '青柠味' });
  // Set only once the sheet is open: opening it needs the same dynamic data, and a failure there
  // would end the run without a sheet.
  platform.switches.failing['/api/item/render/dynamic'] = 500;
  fireEvent.press(lime);
  // Peach is the SKU chosen at the start, so the checks below tell something only after the failed
  // load has ended.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(screen.getByRole('radio', { name: '白桃味' })).toBeChecked();
  expect(screen.getByRole('button', { name: '加入购物车' })).toBeEnabled();
});

test('one SKU is added at once, with the pieces of all taps', async () => {
  const { pieces } = await start('certified shop');
  const heard = buy({ ...milk, clickCartCount: 6 });
  await ends(heard);
  // Six taps are above the minimum of 2, so `gatheredPieces` asks for the limits first; 6 lies
  // within them and stays as it is.
  expect(pieces(100201)).toBe(6);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('quick taps add as many as are left', async () => {
  const { pieces } = await start('certified shop');
  await ends(buy({ id: 200024, operatorId: 1001, skuNum: 1, clickCartCount: 30 }));
  // `fitQuantity` cuts the 30 taps to the maximum of 25 and reports "tooMany", which brings up the
  // toast below.
  expect(pieces(200024)).toBe(25);
  expect(await screen.findByText('商品数量已达最大值')).toBeTruthy();
});

test('a double tap opens one sheet', async () => {
  const { platform } = await start('certified shop');
  // The first call raises `covers` before it waits for anything. The second finds it above 0,
  // skips the search and ends at once, which is why only one request for SKUs is logged.
  const [first, second] = [buy(soda), buy(soda)];
  await ends(second);
  await screen.findByLabelText('数量');
  expect(first.onEnd).not.toBeCalled();
  expect(platform.log.filter(({ path }) => path.includes('/make-up/'))).toHaveLength(1);
});

test('a closed sheet adds nothing; the next goods have a sheet of their own', async () => {
  const { platform } = await start('certified shop');
  const heard = buy(soda);
  fireEvent.press(await screen.findByLabelText('关闭'));
  await ends(heard);
  const other = buy({ id: 200002, operatorId: 1001, skuNum: 5, clickCartCount: 3 });
  // The SKU that the sheet opens with takes over the pieces of the taps.
  expect(await screen.findByLabelText('数量')).toHaveProp('value', '3');
  expect(screen.queryByText('葡萄味')).toBeNull();
  expect(other.onEnd).not.toBeCalled();
  // The two lines were there from the start: neither the closed sheet nor the open one has added
  // any.
  expect(platform.state.cart.filter(({ userId }) => userId === 20001)).toHaveLength(2);
});

// Three ways for `search` to find nothing: no SKU in stock, no answer to the search for SKUs, and
// no static data once an SKU is loaded. The run must still end, and release the card, in each.
test.each([
  ['have run out', 200018, undefined, '商品已售罄'],
  ['the platform no longer knows', 200001, 'make-up/sku', '抱歉，该商品已经找不到了~'],
  ['are taken away just then', 200001, 'static/basic', '抱歉，该商品已经找不到了~'],
])('goods that %s say so', async (_, id, empty, text) => {
  const { platform } = await start('certified shop');
  platform.switches.empty = empty ? [empty] : [];
  const heard = buy({ id, operatorId: 1001, skuNum: 2 });
  expect(await screen.findByText(text)).toBeTruthy();
  await ends(heard);
  expect(heard.toggleLoad).toBeCalledWith(false);
});

test('presales open their page, guests the login; designed cards are heard everywhere', async () => {
  await start('certified shop');
  const presale = { id: 200005, operatorId: 1001, activities: [{ code: 'presell' }] };
  // Goes through the event instead of `quickBuy` itself, so it also covers the listener that cards
  // rely on.
  act(() => deviceEvents.emit(QUICK_BUY_EVENT, presale));
  await waitFor(() => expect(currentRoute()).toMatchObject({ params: { itemId: 200005 } }));

  const { platform } = await start('guest');
  await ends(buy(milk));
  expect(currentRoute()?.name).toBe('Login');
  // The login check comes before the search, so a guest's tap asks for no SKUs.
  expect(platform.log.some(({ path }) => path.includes('/make-up/'))).toBe(false);
});

test('a shop without a certification is led to it', async () => {
  await start('new shop');
  await ends(buy(milk));
  expect(currentRoute()?.name).toBe('UserAuth');
});

test("a salesman's add goes to his customer, and leaves the badge alone", async () => {
  const { platform, pieces } = await start('salesman');
  // The customer's cart is told apart by `authId` as well as by buyer, so it is taken from his
  // relation to this seller.
  const shop = platform.state.relations.find(
    ({ userId, sellerId }) => userId === 20001 && sellerId === 1001,
  );
  const customer = { buyerId: 20001, authId: shop?.authId };
  await ends(buy(milk, { customer }));
  // Without `clickCartCount`, `gatheredPieces` returns the minimum, here 2, and asks for no
  // limits.
  expect(pieces(100201)).toBe(2);
  expect(store.get('cartCount')).toBeUndefined();
});

test('while the platform is asked for a lost add, nobody reads of a failure and taps again', async () => {
  const { platform } = await start('certified shop');
  const line = { skuId: 100201, itemId: 100201, quantity: 2 };
  // Holds the notes that are on show at the moment: the function that the mock returns takes its
  // note away again.
  const told = new Set<string>();
  jest.spyOn(notify, 'info').mockImplementation((text) => {
    told.add(text);
    return () => told.delete(text);
  });
  loseAnswer('/cart/add');
  // Holds back the look into the cart, so that the time between the lost answer and the final note
  // can be examined.
  platform.switches.failing['partial-render'] = 'wait';
  const adding = addToCart(line);
  await waitFor(() => expect(platform.log.at(-1)?.path).toMatch('partial-render'));
  expect(told.size).toBe(0);
  platform.switches.failing = {};
  expect(await adding).toBe(false);
  expect([...told]).toEqual(['网络不稳定，请核对购物车：现有2箱晨牧 纯牛奶 250ml']);
  // 4 pieces from the start and the 2 of the lost add: the badge is brought up to date although
  // `addToCart` resolved with false.
  await waitFor(() => expect(store.get('cartCount')).toEqual({ quantity: 6 }));
});

// A lost "call" never reaches the platform, while with a lost "answer" the goods are added. Both
// lead to a look into the cart, which can only tell how many are there: 2 may be old pieces. An
// answer without "content" is still an answer, so it counts as a plain failure and nobody looks.
test.each<[lost: 'call' | 'answer' | 'content', before: number, told: string, after: number]>([
  ['call', 0, '未加入购物车', 0],
  ['answer', 0, '现有2箱晨牧 纯牛奶 250ml', 2],
  ['call', 2, '现有2箱晨牧 纯牛奶 250ml', 2],
  ['answer', 2, '现有4箱晨牧 纯牛奶 250ml', 4],
  ['content', 2, '加入购物车失败', 2],
])('where the %s of an add is lost, %d pieces before, one reads “%s”', async (...row) => {
  const [lost, before, told, after] = row;
  const { platform, pieces } = await start('certified shop');
  const line = { skuId: 100201, itemId: 100201, quantity: 2 };
  if (before) await addToCart(line);
  const info = jest.spyOn(notify, 'info');
  if (lost === 'answer') loseAnswer('/cart/add');
  else if (lost === 'content') platform.switches.empty = ['cart/add'];
  else platform.switches.failing['cart/add'] = 'unreachable';
  // Not awaited yet, so that the cart can change while the add is under way.
  const adding = addToCart(line);
  // Somebody else adds other goods to the same cart: its total tells nothing of these.
  const other = platform.state.cart.find(({ skuId }) => skuId !== line.skuId);
  if (other) other.quantity += 5;
  expect(await adding).toBe(false);
  expect(info.mock.lastCall?.[0]).toMatch(told);
  expect(pieces(100201) ?? 0).toBe(after);
  Object.assign(platform.switches, { failing: {}, empty: [] });
  expect(await addToCart(line)).toBe(true);
  // A later tap adds again and is not taken for a repeat of the lost one: where 2 became 4, it
  // makes 6.
  expect(pieces(100201)).toBe(after + 2);
});

test('each shop of one owner has a cart of its own, also where an answer is lost', async () => {
  const { platform } = await start('salesman');
  const [first, second] = platform.state.relations.filter(({ userId }) => userId === 22001);
  const line = { skuId: 100201, itemId: 100201, quantity: 2 };
  expect(await addToCart(line, { buyerId: 22001, authId: first?.authId })).toBe(true);
  loseAnswer('/cart/add');
  const told = jest.spyOn(notify, 'info');
  expect(await addToCart(line, { buyerId: 22001, authId: second?.authId })).toBe(false);
  // Only the second shop's cart is looked into; counted together with the first one's 2 pieces,
  // the note would read 4.
  expect(told).toHaveBeenLastCalledWith('网络不稳定，请核对购物车：现有2箱晨牧 纯牛奶 250ml');
  const added = platform.state.cart.filter(({ userId }) => userId === 22001);
  expect(added.map(({ authId, quantity }) => [authId, quantity])).toEqual([
    [first?.authId, 2],
    [second?.authId, 2],
  ]);
});

test('of quick adds the newest one tells what is in the cart', async () => {
  await start('certified shop');
  const line = { skuId: 100201, itemId: 100201, quantity: 2 };
  const answer = globalThis.fetch;
  // Holds the first answer back for 50 ms and lets the second through, so the older one arrives
  // last. Later answers find the list empty and are not held back.
  const delays = [50, 0];
  globalThis.fetch = async (...call) => {
    const response = await answer(...call);
    await new Promise((done) => setTimeout(done, delays.shift()));
    return response;
  };
  await Promise.all([addToCart(line), addToCart(line)]);
  // 4 + 2 + 2 = 8. The older answer was made before the second add and must not put its lower
  // total back.
  expect(store.get('cartCount')).toEqual({ quantity: 8 });
});
