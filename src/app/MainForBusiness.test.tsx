/*
 * Checks the home tabs of shop owners against a simulated platform: where a tap leads for
 * different users, when the number in the cart shows, and how the app notices a changed shop or
 * certification. Each test picks a kind of user by the seed given to `startPlatform`, opens a
 * screen and then changes `switches` or the platform's `state`. Results are read from the route,
 * the store and the phone's storage, mostly in `waitFor`, since answers come later.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf } from '@/domain/session/relations';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';
import { comeBack } from '../../tests/support/steps';

/**
 * The press is handled synchronously, so a test can read the route right after it.
 */
const tap = (title: string) => fireEvent.press(screen.getByRole('tab', { name: title }));

/**
 * Answers the home's reminder for shops without a certification. It comes once; after that the tabs can
 * be tapped.
 */
async function answerReminder() {
  fireEvent.press(await screen.findByText('去认证'));
  await waitFor(() => expect(currentRoute()?.name).toBe('UserAuth'));
  // The reminder has led away from the tabs, so they have to be brought back before a test can tap
  // one.
  act(resetToHome);
  await screen.findByRole('tab', { name: '首页' });
}

// `route` is where the user lands, `tapped` is the tab kept in `loginFrom`. They differ where the
// guard steps in: a guest who taps 我的 lands on `Login`, while `UserCenterV2` is remembered.
test.each([
  ['guest', '我的', 'Login', 'UserCenterV2'],
  ['new shop', '分类', 'UserAuth', 'GoodsSource'],
  ['certified shop', '进货', 'TabCartV2', 'TabCartV2'],
  ['salesman', '分类', 'GoodsSource', 'GoodsSource'],
] as const)('%s taps %s: %s opens', async (seed, title, route, tapped) => {
  await startPlatform(seed);
  await openScreen('HomeBusiness');
  if (seed === 'new shop') await answerReminder();
  tap(title);
  // Decided at once: the tab never shows in between.
  expect(currentRoute()?.name).toBe(route);
  // The param is JSON text, not an object, so its exact spelling counts.
  if (route === 'UserAuth') expect(currentRoute()?.params).toEqual({ param: '{"model":"create"}' });
  await waitFor(async () =>
    expect(await appStorage.get('loginFrom')).toBe(JSON.stringify({ routeName: tapped })),
  );
});

test('the number in the cart shows whatever tab the app begins with', async () => {
  await startPlatform('certified shop');
  // This tab doesn't load the number itself. `countCart` has to do so when the tab gets the focus,
  // or the badge would stay empty.
  await openScreen('GoodsSource');
  const cart = await screen.findByRole('tab', { name: '进货' });
  expect(await within(cart).findByText('4')).toBeTruthy();
});

test('who taps before the platform has told who he is gets on once it has', async () => {
  const { switches } = await startPlatform('certified shop');
  // Only the question who the user is fails; without that answer the tap may show a message but
  // must not open the cart.
  switches.failing['web/current-user'] = 500;
  await openScreen('HomeBusiness');
  tap('进货');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  expect(currentRoute()?.name).toBe('HomeBusiness');

  switches.failing = {};
  // The failure must not be kept as an answer: this tap has to ask again.
  tap('进货');
  await waitFor(() => expect(currentRoute()?.name).toBe('TabCartV2'));
});

test('whoever has gone on to something else is not called back', async () => {
  const { switches } = await startPlatform('certified shop');
  switches.failing['web/current-user'] = 500;
  await openScreen('HomeBusiness');
  // Requests are now held back, so the tap on the cart is still undecided when the user taps the
  // home tab.
  switches.failing = { '/api/': 'wait' };
  tap('进货');
  tap('首页');
  switches.failing = {};
  await waitFor(() => expect(store.isKnown('authUser')).toBe(true));
  // A late jump could only come after the user is known. `waitFor` can't prove that nothing
  // happens, so the test gives it 50 ms.
  await new Promise((done) => setTimeout(done, 50));
  expect(currentRoute()?.name).toBe('HomeBusiness');
});

test('a shop that was approved while another app was in front can buy on its return', async () => {
  const { state } = await startPlatform('certified shop');
  // `filter` returns the platform's own objects, so changing them changes what it answers from
  // then on.
  const papers = state.relations.filter(({ userId }) => userId === 20001);
  for (const shop of papers) shop.authenticationStatus = '0';
  await openScreen('HomeBusiness');
  const status = () => store.get('authUser')?.authenticationStatus;
  // Seeing '0' in the store first shows that the '1' below was fetched on the return and wasn't
  // there from the start.
  await waitFor(() => expect(status()).toBe('0'));
  for (const shop of papers) shop.authenticationStatus = '1';
  await comeBack();
  await waitFor(() => expect(status()).toBe('1'));
});

test.each(['the platform served', 'a link has logged in'])(
  'a user whom %s is at home in the shop in which the platform has him',
  async (how) => {
    const platform = await startPlatform('certified shop');
    // Keeps the original `handle` before it is replaced below; calling `platform.handle` inside
    // the new one would never end.
    const { handle, state } = platform;
    // The platform writes `sellerId` as a number or as a text.
    platform.handle = async (request) => {
      const answer = await handle(request);
      if (!request.url.includes('user-authentication')) return answer;
      // Puts the first such number in quotes, so `"sellerId":7` becomes `"sellerId":"7"`. A body
      // can be read only once, hence the new response.
      return new Response((await answer.text()).replace(/"sellerId":(\d+)/, '"sellerId":"$1"'));
    };
    const [platformShop, shop] = state.relations.filter(({ userId }) => userId === 20001);
    if (!platformShop || !shop) throw new Error('no relations');
    // He has another shop with the same operator.
    state.relations.unshift({ ...shop, id: shop.id + 90_000 });
    // `relationId` names the shop that counts. The copy put at the front of the list has the same
    // operator but another id, and must not be taken instead.
    const user = state.accounts.find(({ id }) => id === 20001);
    if (user) user.relationId = shop.id;
    // His papers were sent elsewhere, or he left before he entered the shop.
    const former = how === 'the platform served' ? operatorInfoOf(20001, platformShop) : undefined;
    await appStorage.set(STORAGE_OPERATOR_INFO, former ? JSON.stringify(former) : '');
    await openScreen('HomeBusiness');
    // Both cases end in `enterNewShop`: either the phone still has the platform as operator while
    // another one serves the user, or it knows neither user nor shop.
    await waitFor(async () =>
      expect(await readOperatorInfo()).toEqual(operatorInfoOf(20001, shop)),
    );
  },
);
