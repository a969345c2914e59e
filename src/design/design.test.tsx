/*
 * Runs the design pages, their widgets and the article screen against a simulated platform. A test
 * starts the platform in a role, such as a guest or a certified shop, then renders a component or
 * opens a screen and acts on it as a person would. `platform.switches.failing` makes requests fail
 * or wait, `platform.log` tells what was asked for, and `platform.state` holds the data that a
 * test can change under an open page.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePosition } from '@/domain/area/position';
import { NavigationService } from '@/kernel/navigation';
import { moveDeal } from '../../server/rules/deals/deals';
import { currentRoute, openScreen, renderInApp, startPlatform } from '../../tests/support/platform';
import { arriveAt, letTimePass, press, pressButton, seeVanish } from '../../tests/support/steps';
import { Busy } from './Busy';
import { DesignPage } from './DesignPage';
import { HomeProvider } from './home';

// Gives back the real clock, console and navigation, which some tests replace; a clock left
// standing would reach into the tests after it.
afterEach(() => jest.restoreAllMocks());

test('an article that is not there is told from one that could not be loaded', async () => {
  const platform = await startPlatform();
  const view = await openScreen('Article', { articleId: 999_999 });
  expect(await screen.findByText('这篇文章不存在或已下架')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();
  // The first screen has to go before the second opens, or its texts could be found in place of
  // the new ones.
  view.unmount();

  platform.switches.failing['/api/misc/articles-center/article/query'] = 500;
  await openScreen('Article', { articleId: 28 });
  expect(await screen.findByText('重新加载')).toBeTruthy();
});

test('a missing page of the home can be listed again, and a refusal is told', async () => {
  const platform = await startPlatform('certified shop');
  await renderInApp(
    <HomeProvider value={{ path: '/index' }}>
      <Busy />
    </HomeProvider>,
  );
  const listed = () => platform.log.filter(({ path }) => path === '/api/design/page/list').length;
  // Waits for the first listing before the failure is switched on, so that the second one counted
  // below comes from the button.
  await waitFor(() => expect(listed()).toBe(1));
  platform.switches.failing['/api/design/page/list'] = 500;
  pressButton('刷新页面');
  expect(await screen.findByText('页面刷新失败，请稍后重试')).toBeTruthy();
  expect(listed()).toBe(2);
});

test('elsewhere a missing page names the causes and leads home or to the update', async () => {
  await startPlatform();
  await renderInApp(<Busy />);
  expect(screen.getByText(/页面不在您认证的商城里/)).toBeTruthy();
  // Both calls are replaced by spies that do nothing, so the component stays on screen for the
  // second button.
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
  pressButton('检测更新');
  expect(navigate).toHaveBeenCalledWith('About');
  pressButton('前往首页');
  expect(replace).toHaveBeenCalledWith('MainForBusiness', { screen: 'HomeBusiness' });
});

const pressLink = (name: string) => fireEvent.press(screen.getByRole('link', { name }));

// While no page is shown, the effect in `DesignPage` loads again only when `pages` or `shopPages`
// changes. The same mounted page must therefore recover without a new key.
test('a home that could not be loaded is there once it is asked for again', async () => {
  const platform = await startPlatform('certified shop');
  platform.switches.failing['/api/design/page/design-data'] = 500;
  await renderInApp(
    <HomeProvider value={{ path: '/index' }}>
      <DesignPage path="/" />
    </HomeProvider>,
  );
  await screen.findByText('重新加载');
  expect(screen.queryByText('抱歉，您访问的页面不存在')).toBeNull();
  platform.switches.failing = {};
  pressButton('重新加载');
  expect(await screen.findByText('今日热卖')).toBeTruthy();
});

/** Waits for the operator, as the homes do. */
const Home = () => (usePosition().loading ? <Text>请稍候</Text> : <DesignPage path="/" />);

test('where the platform is slow, a home neither fails nor is missing before it comes', async () => {
  const platform = await startPlatform('certified shop');
  // Holds back both answers. They are let go one after the other below, so that the screen can be
  // looked at in each state between.
  platform.switches.failing = { 'page/list': 'wait', 'page/design-data': 'wait' };
  await renderInApp(
    <HomeProvider value={{ path: '/index' }}>
      <Home />
    </HomeProvider>,
  );
  const asked = (name: string) => platform.log.some(({ path }) => path.endsWith(name));
  // From here on the operator is known and `DesignPage` is mounted, while the list of pages is
  // still held back. Neither an error nor a missing page may show yet.
  await waitFor(() => expect(screen.queryByText('请稍候')).toBeNull());
  expect(screen.queryByText('内容加载失败')).toBeNull();
  delete platform.switches.failing['page/list'];
  await waitFor(() => expect(asked('page/design-data')).toBe(true));
  expect(screen.queryByText(/内容加载失败|您访问的页面不存在/)).toBeNull();
  platform.switches.failing = {};
  expect(await screen.findByText('今日热卖')).toBeTruthy();
});

test('whoever comes back to the app after a while sees the prices of now', async () => {
  const platform = await startPlatform('certified shop');
  await renderInApp(<DesignPage path="/" />);
  expect((await screen.findAllByText(/42\.8/)).length).toBeGreaterThan(0);
  moveDeal(platform.state, 9011, { endsIn: 0 });
  // Two minutes is more than the 60,000 ms of `FRESH_TIME`, so `renew` takes the page for old. The
  // clock moves only after the page has loaded; otherwise its `loadedAt` could be just as late and
  // nothing would be asked for.
  const later = Date.now() + 120_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  // `AppState.addEventListener` is a mock here: its recorded calls hold the listeners, which are
  // told that the app is active again.
  const comeBack = () => {
    for (const [, follow] of jest.mocked(AppState.addEventListener).mock.calls) follow('active');
  };
  await act(async () => comeBack());
  await waitFor(() => expect(screen.queryByText(/42\.8/)).toBeNull());
});

test('a coupon on a page is claimed once, also by a double tap', async () => {
  const platform = await startPlatform('certified shop');
  await renderInApp(<DesignPage path="/" />);
  await screen.findByText('今日热卖');
  const claims = () => platform.log.filter(({ path }) => path.includes('userCoupon/obtain'));
  pressLink('优惠券1-2');
  pressLink('优惠券1-2');
  expect(await screen.findByText('领取成功')).toBeTruthy();
  expect(claims()).toHaveLength(1);
  expect(platform.state.coupons.at(-1)).toMatchObject({ userId: 20001, couponId: 9122 });
  // The answer may be there before the second tap.
  pressLink('优惠券1-2');
  // Lets pending promises settle first, so that a second claim would already be in the log when it
  // is counted.
  await act(async () => {});
  expect(claims()).toHaveLength(1);
  // After this pause a tap counts again, and is answered with the message that the coupon is
  // already held.
  letTimePass(500);
  pressLink('优惠券1-2');
  expect(await screen.findByText('您已领取过该优惠券')).toBeTruthy();
});

// `tellFailedWidgets` logs each failed node but hands only the first error to `onError`, hence one
// message for the page. The lines above and below stay because each node is drawn within its own
// `Boundary`.
test('widgets that fail leave the others alone, and are told of once', async () => {
  await startPlatform('certified shop');
  // Failed and unknown widgets are written to the console on purpose; the spies keep that out of
  // the test's output.
  jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  await openScreen('Activity', { path: '/broken' });
  await screen.findByText('加载异常，请重新打开APP');
  pressButton('确定');
  await seeVanish('加载异常，请重新打开APP');
  expect(screen.getByText('这一行在坏掉的部件上面')).toBeTruthy();
  expect(screen.getByText('这一行在坏掉的部件下面')).toBeTruthy();
  expect(screen.getByText('design/product render error!')).toBeTruthy();
});

test('a draft shows in its preview only', async () => {
  await startPlatform('certified shop');
  const view = await openScreen('Activity', { path: '/coming?_pre_=1' });
  expect(await screen.findByText('开学必备')).toBeTruthy();
  // Without this, the draft's text would still be on screen when its absence is checked below.
  view.unmount();
  await openScreen('Activity', { path: '/coming' });
  expect(await screen.findByText(/页面不在您认证的商城里/)).toBeTruthy();
  expect(screen.queryByText('开学必备')).toBeNull();
});

test('guests log in before they see an activity', async () => {
  await startPlatform('guest');
  await openScreen('Activity', { path: '/topic/summer' });
  await arriveAt('Login');
});

test('a ranking leaves out what was withdrawn and keeps its order to the end', async () => {
  const { state } = await startPlatform('certified shop');
  // The digits before the last two of an id name the group: 100401 / 100 rounds down to 1004.
  const snacks = [...state.goods.values()].filter(({ id }) => Math.floor(id / 100) === 1004);
  // Of twelve goods, one is withdrawn and eleven are expected, in their old order. `toMatchObject`
  // also compares the length of an array, so a gap or an extra row fails.
  const [first, withdrawn, ...others] = snacks.slice(0, 12);
  if (!first || !withdrawn) throw new Error('no snacks');
  state.goods.delete(withdrawn.id);
  await openScreen('Activity', { path: '/ranking/best' });
  expect(await screen.findByText('山泉谷 天然饮用水 550ml')).toBeTruthy();
  // Another ranking is opened in between, and its text must vanish before the rows are loaded
  // further and compared.
  press('新品榜');
  expect(await screen.findByText('随便逛逛')).toBeTruthy();
  press('零食榜');
  await seeVanish('随便逛逛');
  fireEvent.press(await screen.findByRole('button', { name: '上拉加载更多' }));
  await waitFor(() =>
    expect(screen.UNSAFE_getByType(PagedList).props.paging.rows).toMatchObject(
      [first, ...others].map(({ id }) => ({ id })),
    ),
  );

  // If all goods of a page are off the shelves, the next page takes its place, and comes once.
  const best = [100101, 100201, 100301, 100401, 100103, 100704, 100501, 100105, 100109];
  for (const id of best) state.goods.delete(id);
  press('总榜');
  await screen.findByText(state.goods.get(100203)?.name ?? '');
  fireEvent.press(await screen.findByRole('button', { name: '上拉加载更多' }));
  const ranked = () => screen.UNSAFE_getByType(PagedList).props.paging.rows as { id: unknown }[];
  // Waits for the last row of the following page, as the rows could be compared too early
  // otherwise.
  await waitFor(() => expect(ranked().at(-1)).toMatchObject({ id: 100701 }));
  // A set drops repeated ids, so the sizes agree only if no row came twice.
  expect(new Set(ranked().map(({ id }) => id)).size).toBe(ranked().length);
});

test('an article is agreed to where its form asked, or left', async () => {
  await startPlatform('guest');
  // Reading another text is no agreement.
  for (const [articleId, confirm] of [
    [28, 1],
    [7, 0],
  ] as const) {
    // `routeName` is where the button leads, and `sid` has to come back unchanged with `confirm`.
    const view = await openScreen('Article', { articleId, routeName: 'SignUp', sid: 'june' });
    await screen.findByText('确认');
    pressButton('确认');
    await arriveAt('SignUp');
    expect(currentRoute()?.params).toMatchObject({ confirm, sid: 'june' });
    view.unmount();
  }

  await openScreen('Article', { articleId: 28, buttons: false });
  // A missing button proves something only once the article is no longer loading.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(screen.queryByText('确认')).toBeNull();
});
