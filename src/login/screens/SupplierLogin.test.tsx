/*
 * Plays whole visits to the supplier login against a simulated platform, whose log records the
 * path and the side of each call. The tests check that only the calls of the login go to the
 * supplier server, that a completed login switches the app to that side, and that a failed,
 * expired or abandoned one leaves it with the buyer server. Each test starts a platform of its own
 * through open().
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { request } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, solveCaptcha, type, whoIsIn } from '../../../tests/support/steps';

/** The server to which calls go now: that of buyers or that of suppliers. */
async function sideInForce({ log }: Platform) {
  // The request is sent just to leave a fresh entry in the log; findLast then picks the newest
  // one.
  await request('/api/user/web/get-captcha');
  return log.findLast(({ path }) => path.endsWith('get-captcha'))?.side;
}

async function open() {
  await appStorage.set('agreePrivacy', '1');
  const platform = await startPlatform();
  await openScreen('SupplierLogin');
  await screen.findByText('zuvizu');
  return platform;
}

test('what the page asks reaches the supplier server, all else the buyer server', async () => {
  const platform = await open();
  type('请输入您的账号', 'lvyuan');
  await act(async () => fireEvent(screen.getByPlaceholderText('请输入您的账号'), 'blur'));
  type('请输入您的密码', 'wrong');
  press('登  录');
  // Asked while the login is still under way: a call from elsewhere must not be drawn to the
  // supplier server by it.
  expect(await sideInForce(platform)).toBe('buyer');
  await screen.findByText('账号或密码错误');
  // The close button does nothing during a login, so the overlay has to be gone before it is
  // pressed.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  const asked = platform.log.filter(({ path }) => path.includes('/login/'));
  // Without this line the loop below would also pass for an empty list.
  expect(asked.length).toBeGreaterThan(1);
  for (const { side } of asked) expect(side).toBe('supplier');
  fireEvent.press(screen.getByLabelText('关闭'));
  await arriveAt('MainForBusiness');
  expect(await sideInForce(platform)).toBe('buyer');
});

test('a supplier logs in with the captcha that is asked for, and stays one', async () => {
  const platform = await open();
  const supplier = platform.state.accounts.find(({ account }) => account === 'lvyuan');
  // Set before the field is left, since that is when the page asks whether a captcha is needed.
  if (supplier) supplier.asksCaptcha = true;
  type('请输入您的账号', ' lvyuan ');
  await act(async () => fireEvent(screen.getByPlaceholderText('请输入您的账号'), 'blur'));
  type('请输入您的密码', 'xiaohe123');
  await screen.findByPlaceholderText('图片验证码');
  press('登  录');
  await solveCaptcha(platform);
  press('登  录');
  await arriveAt('MainForSupplier');
  // The first press came before the captcha was filled in, so it sent nothing.
  expect(platform.log.filter(({ path }) => path.endsWith('login/identify'))).toHaveLength(1);
  expect(await appStorage.get('isLoginToSupplier')).toBe('1');
  expect(await sideInForce(platform)).toBe('supplier');

  // After his login has run out, the supplier can log in again, or go on as a guest of the shops.
  platform.switches.failing['/api/any'] = 401;
  // The rejection is expected and swallowed; the test is about where the 401 leads.
  await act(() => request('/api/any').catch(() => {}));
  await arriveAt('SupplierLogin');
  await waitFor(async () => expect(await appStorage.get('isLoginToSupplier')).toBe('0'));
  fireEvent.press(await screen.findByLabelText('关闭'));
  await arriveAt('MainForBusiness');
  expect(await sideInForce(platform)).toBe('buyer');
});

test('a login that was left by going back ends without a word', async () => {
  const platform = await open();
  type('请输入您的账号', 'lvyuan');
  type('请输入您的密码', 'xiaohe123');
  // Holds the calls back, so the login is still running when the page is left.
  platform.switches.failing['/api/'] = 'wait';
  press('登  录');
  await screen.findByLabelText('加载中');
  // Goes back through the navigation itself, since the page's own close() refuses while a login
  // runs.
  await act(async () => NavigationService.goBack());
  platform.switches.failing = {};
  const logout = { side: 'supplier', path: '/api/user/web/login/logout', status: 200 };
  // The released login ends in a logout on the supplier side, so no session is left behind there.
  await waitFor(() => expect(platform.log).toContainEqual(expect.objectContaining(logout)));
  await arriveAt('MainForBusiness');
  expect(whoIsIn(platform)).toEqual([]);
  expect(await sideInForce(platform)).toBe('buyer');
});
