/*
 * Opens the home screen against a simulated platform and judges it by the texts on screen, the
 * current route and the paths that were called. A test starts the platform under a named scenario,
 * usually writes the remembered shop to storage, and only then opens the screen. From there it
 * steers by changing `switches`, `state` or the store, and reads the platform's log again to see
 * what the screen asked for. `hold` and `failing` keep answers back or turn them into errors, so
 * that the order of calls and the behaviour without an answer can be seen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { enterShop } from '@/domain/entry/session';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { hold } from '../../../tests/support/steps';

/**
 * `more` is spread last, so its fields win: `shop({ userId: 20011 })` changes the user and keeps
 * seller 1001. It has to be awaited before the screen opens.
 */
const shop = (more = {}) =>
  appStorage.set(
    STORAGE_OPERATOR_INFO,
    JSON.stringify({ userId: 20001, sellerId: 1001, userRegionRelationId: 1, ...more }),
  );
/**
 * Returns a new list of the calls made so far, which doesn't grow. Inside `waitFor` it must
 * therefore be called anew at each try.
 */
const pathsOf = ({ log }: { log: { path: string }[] }) => log.map(({ path }) => path);

beforeEach(() => appStorage.set(STORAGE_OPERATOR_INFO, ''));

test('guests see the way in, also where the phone remembers a shop, and no calls are made for them', async () => {
  const platform = await startPlatform('guest');
  await shop({ authenticationStatus: '2' });
  await openScreen('HomeBusiness');
  fireEvent.press(await screen.findByText('立即登录'));
  await waitFor(() => expect(currentRoute()?.name).toBe('Login'));
  expect(screen.queryByText('推荐商城')).toBeNull();
  // Read after the press has led to the login, so calls made until then are covered as well.
  for (const path of pathsOf(platform))
    expect(path).not.toMatch(/integral|unreadCount|coupon|turntable|switch/);
});

test('a shop opens on the mall that its operator has chosen, and finds the other one beside it', async () => {
  const platform = await startPlatform('certified shop');
  await shop();
  await openScreen('HomeBusiness');
  const local = await screen.findByRole('tab', { name: '本地商城', selected: true });
  expect(local).toBeTruthy();

  // Set only now, with the local mall already drawn, so that the failure meets the recommended
  // mall alone.
  platform.switches.failing['/api/item/ad/renderForApp'] = 500;
  fireEvent.press(screen.getByText('推荐商城'));
  const again = await screen.findByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(again);
  expect(await screen.findByText('便利店常备')).toBeTruthy();

  // Pulling the page down rebuilds the home: the mall stays, and nothing pops up again.
  const greetings = () =>
    pathsOf(platform).filter((path) => path.endsWith('alertUserNewGetRewards')).length;
  // The greeting must be out before the rebuild. A count that is still 1 afterwards shows that the
  // memory of who was greeted outlived the old home.
  await waitFor(() => expect(greetings()).toBe(1));
  await act(async () => store.set('changedPosition', { refreshId: 1 }));
  await screen.findByRole('tab', { name: '推荐商城', selected: true });
  expect(await screen.findByText('便利店常备')).toBeTruthy();
  expect(greetings()).toBe(1);
  fireEvent.press(screen.getByRole('link', { name: '酸奶' }));
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ frontCategoryId: 10202 }));
  act(() => NavigationService.pop());
  fireEvent.press(screen.getByText('百味坊 香辣豆干 90g'));
  await waitFor(() =>
    expect(currentRoute()?.params).toMatchObject({ itemId: '100407', operatorId: 1001 }),
  );
});

test('what the first sight of the shop needs is asked for side by side, and before all else', async () => {
  const platform = await startPlatform('certified shop');
  await shop();
  // Must come before the screen opens, or the answer would already be on its way. While it is held
  // the home has nothing to show, and whatever is called in that time didn't wait for the first
  // sight.
  const letGo = hold(platform, 'page/list');
  await openScreen('HomeBusiness');
  const sales = ['activityImageConfig/view', 'preferentialLimitTimeActivity/getList'];
  const asked = ['page/list', 'switch/find', 'findByKeys', ...sales];
  await waitFor(() => {
    for (const path of asked) expect(pathsOf(platform).join()).toContain(path);
  });
  // Checked while `page/list` is still held: the cart, the update check and the points belong to
  // the time after `onShown`.
  expect(pathsOf(platform).join()).not.toMatch(
    /cart|checkNewVersion|live|receiveIntegral|user-home/,
  );
  await letGo();
  expect(await screen.findByText('水饮')).toBeTruthy();
  await waitFor(() => expect(pathsOf(platform).join()).toContain('cart/query/count'));

  // "查看更多" opens the sale period whose tab is chosen.
  const [, second] = await screen.findAllByRole('tab', { name: /抢购中|开抢/ });
  // Counted from zero the second tab is 1, which is the `value` that the route must carry below.
  fireEvent.press(second as never);
  fireEvent.press(screen.getByRole('link', { name: '查看更多' }));
  await waitFor(() => expect(currentRoute()?.name).toBe('FlashSales'));
  expect(currentRoute()?.params).toMatchObject({ value: 1, operatorId: 1001 });

  // The sales are there at once when he comes back from the other mall, though their call has no answer yet.
  act(() => NavigationService.pop());
  fireEvent.press(screen.getByText('推荐商城'));
  expect(await screen.findByText('便利店常备')).toBeTruthy();
  // Held only after the other mall is up. Going back asks for the sales again, so a text found
  // before `answer()` can only come from sales that were kept.
  const answer = hold(platform, 'activityImageConfig/view');
  fireEvent.press(screen.getByText('本地商城'));
  expect(await screen.findByText('后结束')).toBeTruthy();
  await answer();
});

test('what the home of another user looked like does not stand in for what is missing', async () => {
  await startPlatform('certified shop');
  await shop();
  // The first user's home is drawn in full before it is unmounted, so that there is something that
  // could wrongly be shown to the next user.
  const { unmount } = await openScreen('HomeBusiness');
  await screen.findByText('推荐商城');
  await screen.findByRole('button', { name: '积分任务' });
  unmount();

  // Another user, of the same operator.
  const platform = await startPlatform('full cart');
  // Seller 1001 stays the same, so anything remembered by operator alone would show through here.
  await shop({ userId: 20011 });
  platform.switches.failing = { 'switch/find': 500, getUserIntegralTask: 500 };
  await openScreen('HomeBusiness');
  expect(await screen.findByText('水饮')).toBeTruthy();
  await waitFor(() => expect(pathsOf(platform).join()).toContain('getUserIntegralTask'));
  // Lets the failed answers reach the screen before their absence is checked.
  await act(async () => {});
  expect(screen.queryByRole('button', { name: '积分任务' })).toBeNull();
  expect(screen.queryByText('推荐商城')).toBeNull();
});

test('while the platform does not tell who is there, a shop owner is no guest', async () => {
  const platform = await startPlatform('certified shop');
  await shop();
  // Has to be set before the screen opens. The user then stays unknown, which must lead to a
  // reload button and not to the home of guests.
  platform.switches.failing['web/current-user'] = 500;
  await openScreen('HomeBusiness');
  const again = await screen.findByText('重新加载');
  expect(screen.queryByText('立即登录')).toBeNull();
  platform.switches.failing = {};
  fireEvent.press(again);
  expect(await screen.findByText('水饮')).toBeTruthy();
});

test('what the home has asked for leads no guest to the login, however late it is answered', async () => {
  const platform = await startPlatform('certified shop');
  await shop();
  // The entry is changed in place through this reference. Assigning a new object to
  // `switches.failing` would leave it pointing to the old one.
  const { failing } = platform.switches;
  failing.getUserIntegralTask = 'wait';
  await openScreen('HomeBusiness');
  const asked = () => pathsOf(platform).filter((path) => path.includes('getUserIntegralTask'));
  // The call must be out before the home is left, or the 401 below would answer nothing.
  await waitFor(() => expect(asked()).toHaveLength(1));
  act(() => NavigationService.push('About'));
  await waitFor(() => expect(currentRoute()?.name).toBe('About'));
  failing.getUserIntegralTask = 401;
  // That nothing happens can't be waited for, so the late answer gets half a second to do its
  // harm.
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(currentRoute()?.name).toBe('About');
});

test('who has sent no papers is reminded each time that he comes home, after the offer of an update', async () => {
  const platform = await startPlatform('new shop');
  platform.switches.update = 'optional';
  await shop({ userId: 20007, sellerId: 1001 });
  await openScreen('HomeBusiness');
  const reminder = () => screen.findByText('尚未被认证,请前往认证');
  const later = await screen.findByText('下次再说');
  // A full second with the offer still open shows that the reminder waits for the answer, and
  // isn't just slow.
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  expect(screen.queryByText('尚未被认证,请前往认证')).toBeNull();
  fireEvent.press(later);
  await reminder();
  fireEvent.press(screen.getByText('去认证'));
  await waitFor(() => expect(currentRoute()?.name).toBe('UserAuth'));
  // Two reminders within a second count as one, so the test waits.
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  fireEvent.press(await screen.findByRole('button', { name: '返回' }));
  fireEvent.press(await screen.findByText('回到首页'));
  await reminder();
});

test.each(['4', '5'] as const)(
  'a certification that no longer counts, %s, is no reminder',
  async (status) => {
    const platform = await startPlatform('new shop');
    // Every relation of this user gets the status, so it doesn't matter which one is picked.
    for (const relation of platform.state.relations)
      if (relation.userId === 20007) relation.authenticationStatus = status;
    await shop({ userId: 20007, sellerId: 1001 });
    await openScreen('HomeBusiness');
    const isGreeted = () => pathsOf(platform).join().includes('alertUserNewGetRewards');
    // Only once the greeting has made its call does a missing reminder mean anything.
    await waitFor(() => expect(isGreeted()).toBe(true));
    expect(screen.queryByText('尚未被认证,请前往认证')).toBeNull();
  },
);

test('a refused shop corrects its own papers, and not those of its owner’s others', async () => {
  const { state } = await startPlatform('certified shop');
  // Changes whom the platform takes the caller for, so it must precede the opening of the screen.
  state.visitor = 20002;
  const own = { userId: 20002, sellerId: 1003, userRegionRelationId: 30011, authId: 30012 };
  await openScreen('HomeBusiness');
  await screen.findByText('水饮');
  // The shop in which he was before is certified.
  const refused = { ...own, authenticationStatus: '2', authenticationDesc: '照片不清晰' } as const;
  // The shop changes under an open home. Its new ids and status make the greeting run again, this
  // time for the refused shop.
  await act(() => enterShop({ ...refused, appId: '' }));
  const correct = await screen.findByText('去完善资料');
  // The papers were approved meanwhile, so they can only be read.
  const papers = state.certifications.find(({ id }) => id === own.authId);
  // Were no papers found, the change would go to a throwaway object, and the wait for "认证详情" below
  // would fail.
  Object.assign(papers ?? {}, { authenticationStatus: '1' });
  fireEvent.press(correct);
  await waitFor(() => expect(currentRoute()?.name).toBe('UserAuth'));
  await screen.findByText('认证详情');
  expect(JSON.stringify(currentRoute()?.params)).toContain('建国生鲜');
});

test('a shop under review is told so, and nothing else; a refusal is told anew, its approval brings presents', async () => {
  const platform = await startPlatform('saving shop');
  const relation = platform.state.relations.find(({ userId }) => userId === 20014);
  if (!relation) throw new Error('no shop');
  // This is the platform's own object, so `comeBackWith` can change later answers through it.
  relation.authenticationStatus = '0';
  await shop({ userId: 20014, sellerId: 1004 });
  await openScreen('HomeBusiness');
  await screen.findByText('认证审核中');
  expect(pathsOf(platform).join()).not.toContain('alertUserNewGetRewards');
  fireEvent.press(screen.getByText('取消'));
  expect((await screen.findAllByText(/认证后可见/)).length).toBeGreaterThan(0);

  // Leaves by one tab and returns by the other, then waits until the store holds the new status.
  // Checks made after it thus see the home that knows of the change.
  const comeBackWith = async (status: '1' | '2') => {
    relation.authenticationStatus = status;
    fireEvent.press(screen.getByRole('tab', { name: '分类' }));
    await waitFor(() => expect(currentRoute()?.name).toBe('GoodsSource'));
    fireEvent.press(screen.getByRole('tab', { name: '首页' }));
    await waitFor(() => expect(store.get('authUser')?.authenticationStatus).toBe(status));
  };
  // Two reminders within a second count as one, so the test waits.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await comeBackWith('2');
  await screen.findByText('认证被驳回');
  expect(pathsOf(platform).join()).not.toContain('alertUserNewGetRewards');
  fireEvent.press(screen.getByText('取消'));
  await comeBackWith('1');
  await waitFor(() => expect(pathsOf(platform).join()).toContain('alertUserNewGetRewards'));
});
