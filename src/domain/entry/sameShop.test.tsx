/*
 * Checks what happens when the platform has the user in another shop than this phone does, or has
 * another user altogether. The tests drive real screens against a simulated platform: they change
 * its state directly, hold back its answers to create races, and count the calls in its log. In
 * the first group the user is asked where to stay, and both sides have to end in the shop he
 * picks. In the last one, a user whom this phone didn't log in itself leads to the login page. The
 * first test depends on its place in the order.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { customInfoCreateAuthAndRelationCommit } from '@/certification/api';
import { addToCart } from '@/domain/buying/addToCart';
import { openPreOrder } from '@/domain/checkout/handOver';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { request } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  comeBack,
  hold,
  letTimePass,
  press,
  seeVanish,
} from '../../../tests/support/steps';
import { readOperatorInfo } from '../session/operatorInfo';
import { operatorInfoOf } from '../session/relations';
import { agreeOnShop, compareShops, stayInShop } from './sameShop';
import { enterShop, welcomeUser } from './session';

const [STAY, GO] = ['留在本机这家', '换到那家'];
const QUESTION = '您在其他设备上切换了门店';
const MINUTE = 60_000;
const water = { name: '饮用水', skuId: 100101, itemId: 100101, quantity: 2 };

/** An owner whose shop has two operators, and who works with the first one on this phone. */
async function start() {
  // The seed has to contain user 20008 with two certified relations; otherwise this throws, so
  // that no test passes on wrong data.
  const platform = await startPlatform('certified shop');
  const { state } = platform;
  const userId = 20008;
  state.visitor = userId;
  const user = state.accounts.find(({ id }) => id === userId);
  const [here, there] = state.relations.filter((each) => each.userId === userId && each.authId);
  if (!user || !here || !there) throw new Error('no two shops');
  // The phone's stored shop and the platform's relation both start as `here`, so a difference
  // arises only when a test makes one.
  const own = operatorInfoOf(userId, here as never);
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(own));
  user.relationId = here.id;
  const isIn = (shop: typeof here) => expect(user.relationId).toBe(shop.id);
  // Moves the user on the platform alone; the phone still has `here` stored. The minute passes
  // first, so whatever the phone found out before is that old by then.
  const chooseElsewhere = () => {
    letTimePass(MINUTE);
    user.relationId = there.id;
  };
  // Gives the operator of each matching cart line in cart order, so the last entry belongs to the
  // line added last.
  const cart = () =>
    state.cart
      .filter((line) => line.userId === userId && line.skuId === water.skuId)
      .map(({ operatorId }) => operatorId);
  return { platform, here, there, own, isIn, chooseElsewhere, cart };
}
/**
 * Awaited before a switch, so that the start of the app is over and can't be what discovers it.
 */
const isKnown = () => waitFor(() => expect(store.isKnown('authUser')).toBe(true));
/**
 * Matches a part of the path: 'current-user' also counts calls to 'current-user-authentication'.
 */
const calls = ({ log }: Awaited<ReturnType<typeof startPlatform>>, part: string) =>
  log.filter(({ path }) => path.includes(part)).length;

// Has to run first: a user is greeted only once in each of his shops.
test.each([STAY, GO])('what greets its user lets him answer before: "%s"', async (answer) => {
  // The greeting is queued and the shop switched before the app opens. With the question on
  // screen, 1.5 seconds go by without the ¥15, which may appear only after the answer.
  const { platform, chooseElsewhere } = await start();
  platform.state.greetings.push({ userId: 20008, greeting: 'reward' });
  chooseElsewhere();
  await openScreen('HomeBusiness');
  await screen.findByText(QUESTION);
  await act(() => new Promise((done) => setTimeout(done, 1_500)));
  expect(screen.queryByText('¥15')).toBeNull();
  press(answer);
  await screen.findByText('¥15');
});

/**
 * The cart brings up its own prompt, which is declined here.
 */
const toCart = async () => {
  act(() => NavigationService.navigate('Cart'));
  fireEvent.press(await screen.findByText('暂不授权'));
};
const add = async () => expect(await act(() => addToCart(water))).toBe(true);

// `look` is the event that must bring up the question. At the start of the app it does nothing,
// because opening the screen is the event.
test.each([
  { when: 'the app starts', look: async () => {}, answer: GO },
  { when: 'the app comes to the front', look: comeBack, answer: STAY },
  { when: 'the cart opens', look: toCart, answer: STAY },
  { when: 'goods were added', look: add, answer: GO },
])(
  'who has chosen another shop elsewhere is asked once $when, and gets "$answer"',
  async ({ when, look, answer }) => {
    const { here, there, isIn, chooseElsewhere, cart } = await start();
    const isAtStart = when === 'the app starts';
    // For the start, the switch has to come before the screen opens; in the other cases it comes
    // after, so that `look` has something to discover.
    if (isAtStart) chooseElsewhere();
    await openScreen('HomeBusiness');
    await isKnown();
    if (!isAtStart) chooseElsewhere();
    await look();
    await screen.findByText(QUESTION);
    // The full-width brackets are ordinary characters in a regular expression, so they match
    // literally and form no group.
    for (const { sellerName = '' } of [here, there])
      expect(screen.getByText(new RegExp(`美玲小卖部（${sellerName}）`))).toBeTruthy();
    expect(screen.getByText(/刚加入的商品可能在另一家的购物车/)).toBeTruthy();
    // Asking changes nothing yet: the platform stays in the other shop until a button is pressed.
    isIn(there);
    press(answer);
    const chosen = answer === STAY ? here : there;
    // The phone and the platform are checked separately, since either could be left behind. With
    // STAY the platform has to return to `here`; with GO the phone has to follow to `there`.
    await waitFor(async () => expect((await readOperatorInfo()).sellerId).toBe(chosen.sellerId));
    await waitFor(() => isIn(chosen));
    // Goods that are added from now on are for the chosen shop, and he is not asked again.
    await act(() => seeVanish(QUESTION));
    await add();
    expect(cart().at(-1)).toBe(chosen.sellerId);
    await comeBack();
    // A maxAge of 0 asks for a fresh comparison, so the silence that follows doesn't rest on an
    // earlier result.
    await act(() => agreeOnShop({ maxAge: 0 }));
    expect(screen.queryByText(QUESTION)).toBeNull();
  },
);

test('no add waits for that, whatever becomes of the call that finds out', async () => {
  const { platform, here, cart } = await start();
  await openScreen('HomeBusiness');
  await isKnown();
  letTimePass(MINUTE);
  // 'wait' leaves the call unanswered, so the comparison that comeBack starts stays open during
  // both adds.
  platform.switches.failing['current-user'] = 'wait';
  await comeBack();
  // Counted after comeBack, so the later check shows that the adds send no such call themselves.
  const before = calls(platform, 'current-user');
  await add();
  await add();
  // Two adds of one SKU share a cart line, hence a single operator.
  expect(cart()).toEqual([here.sellerId]);
  expect(calls(platform, 'current-user')).toBe(before);
  // Nor does an order wait again for an answer that is late already.
  letTimePass(3_000);
  // The call is still unanswered, yet the result has to come within a second, and no answer counts
  // as no difference.
  expect(await within(1_000, agreeOnShop())).toBe('same');
});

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
  // The order has to be rendered for the first shop before the switch, or the page would already
  // start with the second one.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  chooseElsewhere();
  const letGo = hold(platform, 'current-user-authentication');
  fireEvent.press(button);
  // On a slow network the platform tells late in which shop it would place the order.
  await act(() => new Promise((done) => setTimeout(done, 3_200)));
  // The answer comes 3.2 seconds after the press. That the question still shows proves that
  // placing the order has waited for it.
  await letGo();
  await screen.findByText(QUESTION);
  // While the question is open, no purchase may have been added.
  expect(platform.state.purchases).toHaveLength(count);
  press(STAY);
  // The button isn't pressed again: after the answer, the first press carries on to the payment.
  await waitFor(() => expect(currentRoute()?.name).toBe('Cashier'));
  isIn(here);
});

test('who can’t be told which shops he has orders nothing, and is asked the next time', async () => {
  const { platform, there, isIn, chooseElsewhere } = await start();
  await openScreen('HomeBusiness');
  await isKnown();
  chooseElsewhere();
  platform.switches.failing = { findAuthRegionInfo: 500 };
  await comeBack();
  // Asked twice, because a failure must not be remembered as 'same': without the list of shops the
  // result is 'left' both times.
  for (const _ of [1, 2]) expect(await act(() => agreeOnShop())).toBe('left');
  expect(screen.queryByText(QUESTION)).toBeNull();
  isIn(there);
  platform.switches.failing = {};
  // Not awaited, since the promise may stay open until the user answers, which he doesn't do here.
  agreeOnShop();
  await screen.findByText(QUESTION);

  // Android may build the app anew before he has answered.
  cleanup();
  // The old screens are gone but the question was never answered, so a new start has to ask it
  // again.
  await openScreen('About');
  await isKnown();
  agreeOnShop();
  await screen.findByText(QUESTION);
});

test('nobody is asked for what this phone has changed itself', async () => {
  const { platform, here, there, own, isIn } = await start();
  await openScreen('HomeBusiness');
  await isKnown();
  // The platform is in the next shop before this phone is.
  const letGo = hold(platform, 'changeUserRegion');
  // Not awaited: the platform has switched already while its answer is held back, and comeBack
  // compares the shops in just that gap.
  const entering = enterShop(operatorInfoOf(20008, there as never));
  await waitFor(() => isIn(there));
  await comeBack();
  await letGo();
  await act(() => entering);
  await comeBack();
  expect(screen.queryByText(QUESTION)).toBeNull();

  // New papers make their shop the current one before this phone has the answer.
  await act(() => enterShop(own));
  const papers = platform.state.certifications.find(({ id }) => id === here.authId);
  // A changed shop name makes these new papers, and stayInShop has to bring the user back to the
  // shop he was in.
  const send = (shopName: string) =>
    stayInShop(() => customInfoCreateAuthAndRelationCommit({ ...papers, shopName }));
  const letPapersGo = hold(platform, 'createAuthAndRelation');
  const sending = send('美玲面馆');
  // Waits until the platform has left `here`: isIn throws as soon as the relation is another one.
  await waitFor(() => expect(() => isIn(here)).toThrow());
  await comeBack();
  await letPapersGo();
  await sending;
  await waitFor(() => isIn(here));

  // This phone may also get that answer while it is still asking for the user's shop.
  const tell = hold(platform, 'current-user-authentication');
  // Two answers are held now. The papers' answer is let go first and the one about the user's shop
  // last, so the latter arrives when the change is over.
  const letNextGo = hold(platform, 'createAuthAndRelation');
  const next = send('美玲茶馆');
  await waitFor(() => expect(() => isIn(here)).toThrow());
  await comeBack();
  await letNextGo();
  await next;
  await tell();
  await waitFor(() => isIn(here));
  await comeBack();
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test.each(['salesman', 'guest', 'certified shop'] as const)(
  'a %s with one place costs no call',
  async (seed) => {
    const platform = await startPlatform(seed);
    const userId = platform.state.visitor;
    // A guest has no id, so nothing but an empty string is stored for him; the others get a shop
    // with operator 1001.
    const own = userId ? JSON.stringify({ userId, sellerId: 1001 }) : '';
    await appStorage.set(STORAGE_OPERATOR_INFO, own);
    await openScreen('HomeBusiness');
    await waitFor(() => expect(store.isKnown('user')).toBe(true));
    expect(await compareShops()).toBe('same');
    // The list of shops is fetched only when there may be a difference, so its count shows that
    // the comparison ended early.
    expect(calls(platform, 'findAuthRegionInfo')).toBe(0);
  },
);

describe('somebody else is logged in', () => {
  /** Logs another user in, as a link does; his shop has another operator. */
  const letIn = () => request('/api/user/web/buyer/sign-up/token?token=20014');

  /** The owner of this phone looks at his orders. */
  async function startAs(seed: 'certified shop' | 'salesman') {
    const platform = await startPlatform(seed);
    const userId = platform.state.visitor;
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId, sellerId: 1001 }));
    await openScreen('HomeBusiness');
    // The home shows, and has sent the calls that wait for that.
    await waitFor(() => expect(calls(platform, 'live/switch')).toBeGreaterThan(0));
    act(() => NavigationService.navigate('Orders'));
    return { platform, userId };
  }

  test.each(['certified shop', 'salesman'] as const)(
    'unasked: a %s comes to the login, and what he has left stays his',
    async (seed) => {
      const { platform, userId } = await startAs(seed);
      await appStorage.set('order-search-his', '["牛奶"]');
      await letIn();
      // The platform may tell his shop before it tells who he is.
      const tell = hold(platform, 'current-user?');
      await comeBack();
      await tell();
      await arriveAt('Login');
      // Exactly one logout, and no question about shops: who the user is gets settled before where
      // he is.
      expect(calls(platform, 'logoutv2')).toBe(1);
      expect(calls(platform, 'findAuthRegionInfo')).toBe(0);
      expect(store.get('user')).toEqual({});
      expect(await appStorage.get('order-search-his')).toBe('["牛奶"]');
      // The owner's id is kept with the place he came from. A missing entry makes JSON.parse throw
      // on the empty string, which fails the test too.
      expect(JSON.parse((await appStorage.get('loginFrom')) ?? '')).toMatchObject({ userId });
    },
  );

  test('by a link that he has followed: he stays', async () => {
    const { platform } = await startAs('certified shop');
    // The other user is let in inside welcomeUser, so the phone knows that this login is its own.
    // The comparison in the middle runs before that login has ended and must not log him out.
    await act(() =>
      welcomeUser(async () => {
        await letIn();
        // The shops are compared before this phone has the login's answer.
        await comeBack();
      }),
    );
    await comeBack();
    expect((await readOperatorInfo()).userId).toBe(20014);
    expect(calls(platform, 'logoutv2')).toBe(0);
  });

  test('by the login: he stays, though an answer about the one before him comes late', async () => {
    const { platform } = await startAs('certified shop');
    // The held answer is about the former owner. Storage and store are given to user 20014 before
    // it is let go, so it arrives for somebody who is no longer there.
    const letGo = hold(platform, 'current-user?');
    await comeBack();
    await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20014,"sellerId":1001}');
    act(() => store.set('user', { id: 20014 }));
    await letGo();
    // The platform itself still has the former user, as letIn isn't called here. Coming back on
    // the login page must not lead to a logout either.
    act(() => NavigationService.navigate('Login'));
    await comeBack();
    expect(calls(platform, 'logoutv2')).toBe(0);
  });
});
