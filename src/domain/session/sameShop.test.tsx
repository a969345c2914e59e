/*
 * Runs the app's screens against a simulated platform and checks what happens when that platform
 * has its user in another shop than this phone does. `start` puts both into the same shop, and
 * `chooseElsewhere` then changes only the platform's side, which gives `compareShops` a difference
 * to find. From there the tests open a screen, bring the app to the front, add goods or send an
 * order, and compare the platform's state with what the user answered. Replies kept back by `hold`
 * set the order in which calls overlap.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addToCart } from '@/domain/buying/addToCart';
import { openPreOrder } from '@/domain/checkout/handOver';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { comeBack, hold, letTimePass, press, seeVanish } from '../../../tests/support/steps';
import { customInfoCreateAuthAndRelationCommit } from './api';
import { readOperatorInfo } from './operatorInfo';
import { operatorInfoOf } from './relations';
import { agreeOnShop, stayInShop } from './sameShop';
import { enterShop } from './session';

const [STAY, GO] = ['留在本机这家', '换到那家'];
const QUESTION = '您在其他设备上切换了门店';
const milk = { name: '牛奶', skuId: 100201, itemId: 100201, quantity: 2 };

/** An owner whose shop has two operators, and who works with the first one on this phone. */
async function start(userId = 20008) {
  const platform = await startPlatform('certified shop');
  const { state } = platform;
  state.visitor = userId;
  const user = state.accounts.find(({ id }) => id === userId);
  // Both must have an `authId`: where the phone's own shop has no papers, `choose` moves the user
  // to the other one without a question.
  const [here, there] = state.relations.filter((each) => each.userId === userId && each.authId);
  if (!user || !here || !there) throw new Error('no two shops');
  const own = operatorInfoOf(userId, here as never);
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(own));
  user.relationId = here.id;
  const isIn = (shop: typeof here) => expect(user.relationId).toBe(shop.id);
  // The record in `appStorage` still names the first shop afterwards, as it does when the choice
  // is made on another phone.
  const chooseElsewhere = () => {
    letTimePass(10_000);
    user.relationId = there.id;
  };
  const cart = () =>
    state.cart.filter((line) => line.userId === userId && line.skuId === milk.skuId);
  return { platform, here, there, own, isIn, chooseElsewhere, cart };
}
async function toCart() {
  act(() => NavigationService.navigate('Cart'));
  fireEvent.press(await screen.findByText('暂不授权'));
}
/**
 * Closes the app while the question is open, so that `wantsToStay` resolves with nothing and
 * neither shop has been chosen.
 */
async function startAnew() {
  await screen.findByText(QUESTION);
  screen.unmount();
  await act(async () => {});
  await openScreen('HomeBusiness');
}
/**
 * As long as `authUser` is unknown, `compare` answers 'same' without looking at the shops, so a
 * test waits for it before it relies on a comparison.
 */
const isKnown = () => waitFor(() => expect(store.isKnown('authUser')).toBe(true));

// It comes first: in each of his shops nobody is greeted twice.
test.each([STAY, GO])('what greets its user lets him answer before: "%s"', async (answer) => {
  const { platform, chooseElsewhere } = await start();
  platform.state.greetings.push({ userId: 20008, greeting: 'reward' });
  chooseElsewhere();
  await openScreen('HomeBusiness');
  await screen.findByText(QUESTION);
  // A greeting that is merely late would pass an immediate check, so it gets a second and a half
  // to show up wrongly.
  await act(() => new Promise((done) => setTimeout(done, 1_500)));
  expect(screen.queryByText('¥15')).toBeNull();
  press(answer);
  await screen.findByText('¥15');
});

// In the first two rows the shops differ before the home opens; in the last two they agree at
// first, and `look` has to bring about the comparison that finds the change.
test.each([
  ['at the start', async () => {}, true],
  ['when the app was closed over the question', startAnew, true],
  ['when the app comes to the front', comeBack, false],
  ['when the cart opens', toCart, false],
])('%s its user is asked which shop he means, once', async (_, look, isBefore) => {
  const { here, there, isIn, chooseElsewhere, platform } = await start();
  if (isBefore) chooseElsewhere();
  await openScreen('HomeBusiness');
  await isKnown();
  if (!isBefore) chooseElsewhere();
  await look();
  await screen.findByText(QUESTION);
  // Both shops bear the same name, so `nameOf` adds the operator. The brackets are full-width
  // ones, which a regular expression takes literally.
  for (const { sellerName = '' } of [here, there])
    expect(screen.getByText(new RegExp(`美玲小卖部（${sellerName}）`))).toBeTruthy();
  isIn(there);
  press(STAY);
  await waitFor(() => isIn(here));
  letTimePass(10_000);
  // Waiting for this count to grow proves that the return to the app did ask the platform again;
  // otherwise the missing question below would show nothing.
  const asked = () => platform.log.filter(({ path }) => path.endsWith('authentication')).length;
  const before = asked();
  await comeBack();
  await waitFor(() => expect(asked()).toBeGreaterThan(before));
  await act(agreeOnShop);
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test.each([
  [STAY, 'get into the cart of this one', 1],
  [GO, 'are dropped', 0],
])(
  'goods that are tapped before the answer wait for it; with "%s" they %s',
  async (answer, _, count) => {
    const { platform, here, there, isIn, chooseElsewhere, cart } = await start();
    await openScreen('HomeBusiness');
    await isKnown();
    chooseElsewhere();
    // The reply is kept back so that the goods are tapped while the comparison is under way and no
    // question is open yet.
    const letGo = hold(platform, 'current-user-authentication');
    await comeBack();
    const adding = addToCart(milk);
    await letGo();
    await screen.findByText(QUESTION);
    expect(cart()).toEqual([]);
    press(answer);
    // Nobody waits for goods that can't leave any more.
    if (!count) await screen.findByText('因切换门店，未加入购物车：牛奶');
    expect(await act(() => adding)).toBe(count > 0);
    expect(cart().map(({ operatorId }) => operatorId)).toEqual(count ? [here.sellerId] : []);
    const chosen = count ? here : there;
    isIn(chosen);
    // Platform and phone must end in one shop: after `GO` the phone's own record has to change as
    // well.
    await waitFor(async () => expect((await readOperatorInfo()).sellerId).toBe(chosen.sellerId));
  },
);

test('an order waits for the answer, and is worked out for the shop that he means', async () => {
  const { platform, here, isIn, chooseElsewhere } = await start();
  const count = platform.state.purchases.length;
  await openScreen('About');
  await isKnown();
  const orderLineList = [{ skuId: 100101, quantity: 2 }];
  act(() =>
    openPreOrder('itemDetail', { operatorId: 1001, orderSource: 'item.default', orderLineList }),
  );
  const button = await screen.findByRole('button', { name: '提交订单' });
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  chooseElsewhere();
  const letGo = hold(platform, 'current-user-authentication');
  fireEvent.press(button);
  // On a slow network the platform tells late in which shop it would place the order.
  await act(() => new Promise((done) => setTimeout(done, 3_200)));
  await letGo();
  await screen.findByText(QUESTION);
  // The 3,200 ms above exceed the `PATIENCE` of 3,000, after which `agreeOnShop` answers 'same' by
  // default. An order that settled for that could have been placed by now.
  expect(platform.state.purchases).toHaveLength(count);
  press(STAY);
  await waitFor(() => expect(currentRoute()?.name).toBe('Cashier'));
  isIn(here);
});

test('who can’t read which shops he has looks around, and is asked again before anything is added or ordered', async () => {
  const { platform, here, there, isIn, chooseElsewhere, cart } = await start();
  const [failed, later] = ['门店信息加载失败', '稍后再说'];
  await openScreen('HomeBusiness');
  await isKnown();
  chooseElsewhere();
  platform.switches.failing = { findAuthRegionInfo: 500 };
  await comeBack();
  await screen.findByText(failed);
  const adding = addToCart(milk);
  press(later);
  // `compare` turns the failed load into 'left', so the goods are refused rather than put into the
  // cart of a shop he has not confirmed.
  expect(await act(() => adding)).toBe(false);
  await seeVanish(failed);

  // An order asks at once, whether the platform tells where he is or not.
  platform.switches.failing = { findAuthRegionInfo: 500, 'current-user-authentication': 500 };
  const ordering = agreeOnShop();
  await screen.findByText(failed);
  press(later);
  expect(await act(() => ordering)).toBe('left');
  isIn(there);

  platform.switches.failing = {};
  // No time needs to pass here: a failed `choose` sets `comparedAt` back to 0, so its age is far
  // above `FRESH` and the shops are compared at once.
  const addingAgain = addToCart(milk);
  await screen.findByText(QUESTION);
  expect(cart()).toEqual([]);
  press(STAY);
  expect(await act(() => addingAgain)).toBe(true);
  expect(cart().map(({ operatorId }) => operatorId)).toEqual([here.sellerId]);
  expect(await act(() => addToCart(milk))).toBe(true);
});

test('nobody is asked for what this phone has changed itself', async () => {
  const { platform, here, there, own, isIn } = await start();
  await openScreen('HomeBusiness');
  await isKnown();
  letTimePass(10_000);
  // The platform is in the next shop before this phone is.
  const letGo = hold(platform, 'changeUserRegion');
  const entering = enterShop(operatorInfoOf(20008, there as never));
  await waitFor(() => isIn(there));
  // A comparison in this gap would find two different shops. `compare` answers 'same' while
  // `isChangingShop()` holds, and leaves `comparedAt` as it was, so the skipped look doesn't count
  // as one.
  await comeBack();
  await letGo();
  await act(() => entering);
  await act(agreeOnShop);
  expect(screen.queryByText(QUESTION)).toBeNull();

  // New papers make theirs the current shop, before this phone has the answer.
  await act(() => enterShop(own));
  letTimePass(10_000);
  const papers = platform.state.certifications.find(({ id }) => id === here.authId);
  const letPapersGo = hold(platform, 'createAuthAndRelation');
  const sending = stayInShop(() =>
    customInfoCreateAuthAndRelationCommit({ ...papers, shopName: '美玲面馆' }),
  );
  // Passes once `isIn(here)` throws, that is, once the papers have moved the user out of this shop
  // on the platform.
  await waitFor(() => expect(() => isIn(here)).toThrow());
  await comeBack();
  await act(() => seeVanish(QUESTION));
  await letPapersGo();
  await sending;
  // `stayInShop` hands back the promise of the sending itself. The way back to this shop runs
  // behind it, so it may not be finished when `sending` is.
  await waitFor(() => isIn(here));
  expect(screen.queryByText(QUESTION)).toBeNull();

  // It may also have the answer while the platform still tells in which shop its user is.
  letTimePass(10_000);
  const tell = hold(platform, 'current-user-authentication');
  const letNextGo = hold(platform, 'createAuthAndRelation');
  const next = stayInShop(() =>
    customInfoCreateAuthAndRelationCommit({ ...papers, shopName: '美玲茶馆' }),
  );
  await waitFor(() => expect(() => isIn(here)).toThrow());
  await comeBack();
  await letNextGo();
  await next;
  // What `comeBack` asked for arrives last here, after the answer to the papers. It may name the
  // shop of the new papers, and still must not lead to a question.
  await tell();
  await waitFor(() => isIn(here));
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('who taps on while another phone chooses a shop is asked soon, and reads which goods may be there', async () => {
  const { platform, there, chooseElsewhere } = await start();
  await openScreen('HomeBusiness');
  await isKnown();
  // A minute is more than the 30 seconds of `FRESH`, so the next add can't rely on the last
  // comparison.
  letTimePass(60_000);
  chooseElsewhere();
  const water = { name: '饮用水', skuId: 100101, itemId: 100101, quantity: 2 };
  expect(await act(() => addToCart(water))).toBe(true);
  // The add succeeds before he is asked, and the platform files the goods under the shop that is
  // current there, not under this phone's.
  expect(platform.state.cart.at(-1)?.operatorId).toBe(there.sellerId);
  await screen.findByText(QUESTION);
  expect(screen.getByText(/刚加入的饮用水可能在那家的购物车/)).toBeTruthy();
  press(STAY);
  await seeVanish(QUESTION);

  // What has come into the cart of this shop is named no more.
  expect(await act(() => addToCart(milk))).toBe(true);
  letTimePass(10_000);
  await act(agreeOnShop);
  chooseElsewhere();
  await comeBack();
  await screen.findByText(QUESTION);
  expect(screen.queryByText(/刚加入/)).toBeNull();
});

// Their role ends the matter early for two of them: `agreeOnShop` answers a guest at once, and
// `isElsewhere` is false for a salesman. So `choose`, which loads the list of shops, is not
// reached.
test.each(['salesman', 'guest', 'certified shop'] as const)(
  'a %s with one place costs no call',
  async (seed) => {
    const platform = await startPlatform(seed);
    await appStorage.set(STORAGE_OPERATOR_INFO, '');
    await openScreen('HomeBusiness');
    await waitFor(() => expect(store.isKnown('user')).toBe(true));
    expect(await agreeOnShop({ isKnown: true })).toBe('same');
    expect(platform.log.some(({ path }) => path.includes('findAuthRegionInfo'))).toBe(false);
    await act(() => seeVanish(QUESTION));
  },
);

test('who looks around first is not asked again by what of the home comes late', async () => {
  const { platform, chooseElsewhere } = await start();
  const failed = '门店信息加载失败';
  chooseElsewhere();
  platform.switches.failing = { findAuthRegionInfo: 500 };
  const letGo = hold(platform, 'page/list');
  await openScreen('HomeBusiness');
  await screen.findByText(failed);
  press('稍后再说');
  await seeVanish(failed);
  await letGo();
  await screen.findByText('水饮');
  // The late content has just been drawn; a second notice would need some time to follow, so its
  // absence is checked a second later.
  await act(() => new Promise((done) => setTimeout(done, 1_000)));
  expect(screen.queryByText(failed)).toBeNull();
});
