/*
 * Renders `App` against a simulated platform and checks what a start leads to: the consent, the
 * home tabs, a linked page, a failed root or a restored form. Each test first sets up the phone
 * and the platform through `appStorage`, `startPlatform` and mocks, then renders and waits for
 * what the user would see. Tests that store `agreePrivacy` as '1' beforehand skip the consent; the
 * first two have to press through it. `switches.failing` can be changed while the app runs, which
 * is how a lost platform comes back.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Activity } from 'react';
import { Linking } from 'react-native';
import { appInfoModule } from '@/device/deviceInfo';
import * as camera from '@/device/lostPhoto';
import { imagePicker } from '@/device/pictures';
import { pushManager } from '@/device/push';
import * as oneKeyLogin from '@/domain/session/oneKeyLogin';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { request } from '@/kernel/request';
import { routeState } from '@/kernel/routeState';
import { appStorage } from '@/kernel/storage';
import { tumbler } from '@/kernel/tumbler';
import { openScreen, startPlatform } from '../../tests/support/platform';
import { pressButton, type } from '../../tests/support/steps';
import { App, startAhead } from './App';
import '@/start/screens/Privacy';

jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);

const opened = () => NavigationService.getCurrentNav();
/**
 * Sets the link that the system reports as the reason for the start; null stands for a start
 * without one. It has to be set before `App` renders, because the start reads it.
 */
const openedBy = (link: string | null) =>
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);

beforeEach(() => initCommonDataConfigWithChannel(3, 'qrcode'));
// Puts the spied functions back, so that a mocked link, photo or picker doesn't reach the next
// test.
afterEach(() => jest.restoreAllMocks());

test('nothing of the phone is touched before the consent, and a link waits for it', async () => {
  const platform = await startPlatform();
  // The three spies still call the real functions. They can therefore show silence before the
  // consent and a real start after it.
  const device = jest.spyOn(appInfoModule as never, 'getAppInfo');
  const push = jest.spyOn(pushManager as never, 'initPush');
  const login = jest.spyOn(oneKeyLogin, 'initJVerificationSdk');
  openedBy('xiaohe://items/9?sharer=2');
  render(<App />);
  const user = userEvent.setup();

  // Refusing comes first: the notice has to stay, nothing may be stored, and the same spies must
  // still be untouched.
  await user.press(await screen.findByText('暂不使用'));
  expect(screen.getByText('温馨提示')).toBeTruthy();
  expect(await appStorage.get('agreePrivacy')).toBeNull();
  for (const ability of [device, push, login]) expect(ability).not.toHaveBeenCalled();

  await user.press(screen.getByText('同意并继续使用'));
  expect(await screen.findByText('返回首页')).toBeTruthy();
  // Path and query both end up as text params: `items/9?sharer=2` gives itemId '9' and sharer '2'.
  expect(opened()?.params).toMatchObject({ itemId: '9', sharer: '2' });
  expect(await appStorage.get('agreePrivacy')).toBe('1');
  for (const ability of [device, push, login]) expect(ability).toHaveBeenCalled();

  // From the start, calls for the supplier server go there.
  await request('/api/promotion/live/broadcast', { quiet: true }).catch(() => {});
  expect(platform.log.at(-1)).toMatchObject({ side: 'supplier' });
});

test('who has agreed is not asked again when Android builds the app anew', async () => {
  await startPlatform();
  openedBy(null);
  const coming = startAhead();
  // The first root is ready after its cover is drawn, and before the cover's effects run.
  const app = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <App />
    </Activity>
  );
  // A hidden `Activity` renders its children but holds back their effects. So `takeReady` runs
  // while the root is still being built and finds none, and `start` hasn't been called yet.
  const { rerender, unmount } = render(app('hidden'));
  await act(() => coming);
  // Now the effects run. The state still holds no root, so `start` takes the finished promise from
  // `ahead` and clears it.
  rerender(app('visible'));
  await userEvent.setup().press(await screen.findByText('同意'));
  unmount();

  // With `ahead` cleared, this mount builds its own root, after the consent was stored. Using the
  // first one again would bring the question back.
  render(<App />);
  expect(await screen.findByRole('tab', { name: '首页' })).toBeTruthy();
});

// Each row holds a link, the innermost route and the page noted in `routeState`. For a tab these
// differ: the page is the navigator `MainForBusiness`. The last link names another site as its
// path and must end on the home tab.
test.each([
  ['xiaohe://buyer/cart', 'TabCartV2', 'MainForBusiness'],
  ['xiaohe://sale', 'Activity', 'Activity'],
  ['xiaohe://category', 'HomeBusiness', 'MainForBusiness'],
  ['xiaohe://activity?path=https://evil.example', 'HomeBusiness', 'MainForBusiness'],
])('a restart by the link %s opens %s', async (link, name, page) => {
  await appStorage.set('agreePrivacy', '1');
  // Guests are led on from some of these pages.
  await startPlatform('certified shop');
  openedBy(link);
  render(<App />);
  await waitFor(() => expect(opened()?.name).toBe(name));
  expect(routeState.currentPage).toBe(page);
});

test('a root that cannot be built can be tried again', async () => {
  await appStorage.set('agreePrivacy', '1');
  await startPlatform();
  // Only the first build yields null, which `prepareRoot` turns into 'failed'. The button then
  // calls `start`, and that build is a real one.
  jest.spyOn(tumbler, 'render').mockResolvedValueOnce(null);
  render(<App />);
  await userEvent.setup().press(await screen.findByText('重新加载'));
  expect(await screen.findByRole('tab', { name: '首页' })).toBeTruthy();
});

test('an app that started without a network catches up once there is one', async () => {
  await appStorage.set('agreePrivacy', '1');
  const { switches } = await startPlatform('certified shop');
  switches.failing['/api/'] = 'unreachable';
  render(<App />);
  // Sends the event that the network watcher would send. The asynchronous `act` lets the resulting
  // state changes and promises run before the test goes on.
  const tellNetwork = (isConnected: boolean) =>
    act(async () => deviceEvents.emit('androidNetworkStatusDidChange', { isConnected }));
  await tellNetwork(false);
  const question = '请检查您的网络设置';
  await screen.findByText(question);

  // Requests work again before the event says so, so that whatever the event sets off already
  // finds a working platform.
  switches.failing = {};
  await tellNetwork(true);
  expect(screen.queryByText(question)).toBeNull();
  // The shop owner is known again: the tab counts the goods in the cart.
  await waitFor(() => expect(screen.getByRole('tab', { name: '进货' })).toHaveTextContent(/\d/));
});

test('an app that started while the platform was down catches up by itself', async () => {
  await appStorage.set('agreePrivacy', '1');
  const { switches } = await startPlatform('certified shop');
  // Unlike in the test above, no network event follows, so nothing tells the app when the platform
  // is back.
  switches.failing['/api/'] = 503;
  render(<App />);
  // Waiting for the home tab ensures that the start has got through while requests still failed.
  expect(await screen.findByRole('tab', { name: '首页' })).toBeTruthy();
  switches.failing = {};
  await waitFor(() => expect(screen.getByRole('tab', { name: '进货' })).toHaveTextContent(/\d/));
});

test('a silent platform keeps nobody waiting: the screens show, and the way back is open', async () => {
  await appStorage.set('agreePrivacy', '1');
  const { switches } = await startPlatform('certified shop');
  // These requests neither succeed nor fail, so a start that waited for one without a limit would
  // never leave its cover.
  switches.failing['/api/'] = 'hang';
  openedBy('xiaohe://login');
  render(<App />);
  // The link opened the login directly, yet going back must still lead to the home tab.
  fireEvent.press(await screen.findByRole('button', { name: '返回' }));
  expect(await screen.findByRole('tab', { name: '首页' })).toBeTruthy();
});

test('a form goes on where the camera has ended the app, with the photo', async () => {
  await appStorage.set('agreePrivacy', '1');
  const platform = await startPlatform('certified shop');
  platform.state.visitor = 20012;
  const claim = { tradeOrderId: 512002, tradeOrderLineId: 51200200 };
  const { unmount } = await openScreen('AsApply', claim);
  await screen.findByText('提交');
  fireEvent.changeText(screen.getByLabelText('申请金额'), '6.5');
  type('     请输入您想说的话', '漏液');
  // The picker never answers, as when the system ends the app while the camera is in front.
  jest.spyOn(imagePicker, 'showImagePicker').mockImplementation(() => {});
  pressButton('添加图片');
  // The app goes right after the press, so whatever the next start restores must have been kept by
  // then.
  unmount();

  const taken = { uri: 'file:///camera/1.jpeg', fileName: '1.jpeg', fileSize: 9 };
  jest.spyOn(camera, 'findLostPhoto').mockResolvedValue(taken);
  openedBy(null);
  const { unmount: close } = render(<App />);
  expect(await screen.findByRole('button', { name: '查看第 1 张图片' })).toBeTruthy();
  expect(opened()).toMatchObject({ name: 'AsApply', params: claim });
  expect(screen.getByLabelText('申请金额').props.value).toBe('6.5');
  expect(screen.getByLabelText('请输入您想说的话').props.value).toBe('漏液');
  // Waits for the upload to end, so that closing the app doesn't cut it off.
  await waitFor(() => expect(screen.queryByLabelText('上传中')).toBeNull());
  close();

  // The next start doesn't open the form again.
  render(<App />);
  expect(await screen.findByRole('tab', { name: '首页' })).toBeTruthy();
  // The mock would still hand out the photo, so the lack of one can't be the reason why the home
  // tab shows.
  expect(opened()?.name).toBe('HomeBusiness');
});
