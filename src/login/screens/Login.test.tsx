/*
 * Drives the login screen through its forms and checks where the user ends up, which session the
 * server holds and what the storage keeps. Most cases start the platform, prepare storage or
 * server switches, open a screen and then fill in a form. That order matters: the screen acts on
 * what it finds when it opens, and a switch set too late misses its request. Several tests wait
 * for the loading sign to go before they look at the outcome, because a login goes on for several
 * requests after the button is pressed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { request } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  leaveField,
  logInAs,
  loseAnswer,
  press,
  takeSmsCode,
  type,
  whoIsIn,
} from '../../../tests/support/steps';
import { EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN } from '../constants';
import { logIn } from '../lib/buyerLogin';

const tick = () => fireEvent.press(screen.getByRole('checkbox'));
/**
 * The comma in `<T,>` keeps a .tsx file from reading the type parameter as a JSX tag.
 */
const paramsOf = <T,>() => (currentRoute()?.params ?? {}) as T;
/**
 * A missing entry and an empty one both read as {}.
 */
const storedOperator = async () =>
  JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) || '{}');

async function fillPassword(account: string, password = 'xiaohe123') {
  type('请输入账号', account);
  // Leaving the field lets the check of the account happen before the password is sent. The
  // captcha test further down skips this on purpose.
  await leaveField('请输入账号');
  type('请输入密码', password);
  tick();
}

test.each([
  ['a known number', '13800000001', 1001],
  ['a new number', '13912345678', 1],
])('%s logs in by SMS code and works with its shop', async (_, mobile, sellerId) => {
  const platform = await startPlatform();
  // Left over from an earlier supplier login; a buyer's login has to set it back to '0'.
  await appStorage.set('isLoginToSupplier', '1');
  await appStorage.set('loginFrom', '{"routeName":"TabCartV2"}');
  await openScreen('Login');
  await fillInLogin(platform, mobile);
  await arriveAt('MainForBusiness');
  expect(await storedOperator()).toMatchObject({ sellerId, appId: 'riredeve' });
  expect(await appStorage.get('isLoginToSupplier')).toBe('0');
  await waitFor(async () => expect(await appStorage.get('loginFrom')).toBeFalsy());
});

test('who has to log in to apply as a seller goes on with that, above the home', async () => {
  const platform = await startPlatform();
  await openScreen('SellerShopSupport', { title: '大牌厂家入驻' });
  // Waits until the app knows whether somebody is logged in, since the button's effect depends on
  // it.
  await waitFor(() => expect(store.isKnown('user')).toBe(true));
  fireEvent.press(await screen.findByRole('button', { name: '立即开店' }));
  await fillInLogin(platform, '13800000001');
  await arriveAt('SellerShopSupport');
  expect(paramsOf()).toMatchObject({ title: '大牌厂家入驻' });
  // The home lies below the page and the login is gone from the stack, so going back from here
  // leads to the home.
  expect(NavigationService.getRootState()?.routes).toMatchObject([
    { name: 'MainForBusiness' },
    { name: 'SellerShopSupport' },
  ]);
});

// `link` is what the guest's link adds, `left` what may remain beside the item id after the login.
// The comparison is exact, so a `buyerId` or `authId` that stayed would fail it. The operator
// stays just where `isShare` is '1'.
test.each([
  ['those of his own operator', {}, {}],
  ['the offer that was shared', { isShare: '1' }, { operatorId: 1004, isShare: '1' }],
])('a guest who wants to buy comes back to the goods, %s', async (_, link, left) => {
  const platform = await startPlatform();
  const customer = { buyerId: 22001, authId: 31001 };
  await openScreen('ItemDetail', { itemId: 100101, operatorId: 1004, ...customer, ...link });
  fireEvent.press(await screen.findByRole('button', { name: '立即购买' }));
  await fillInLogin(platform, '13800000006');
  await arriveAt('ItemDetail');
  expect(paramsOf()).toEqual({ itemId: 100101, ...left });
});

// A path within the app is opened again after the login. A full address on a foreign host isn't
// followed, and the user comes to the home.
test.each([
  ['/topic/summer', 'Activity'],
  ['https://m.xiaohe.example.elsewhere.example/login', 'MainForBusiness'],
])('a guest who was sent to the login by the topic %s comes to %s', async (path, page) => {
  const platform = await startPlatform();
  await openScreen('Activity', { path });
  await fillInLogin(platform, '13800000001');
  await arriveAt(page);
  await waitFor(async () => expect(await appStorage.get('loginFrom')).toBeFalsy());
  // Looked at again once the entry is cleared, in case the clean-up itself had moved the user
  // elsewhere.
  expect(currentRoute()?.name).toBe(page);
});

test.each([
  [20001, 'UserInfo'],
  [20002, 'MainForBusiness'],
])(
  'loaded anew, the login to which user %s was sent leads user 20001 to %s',
  async (userId, page) => {
    const platform = await startPlatform();
    // The stored target names the user it was meant for. User 20001 logs in below, so a target of
    // 20002 is dropped in favour of the home.
    await appStorage.set('loginFrom', JSON.stringify({ routeName: 'UserInfo', userId }));
    await openScreen('About');
    // Leaves the login as the single route, with no earlier page below it to return to.
    act(() => NavigationService.reset('Login'));
    await fillInLogin(platform, '13800000001');
    await arriveAt(page);
  },
);

// The three cases fail at successive steps after the code was accepted: the list of shops, the
// choice of the shop, the loading of the user. Each must undo the session that exists by then.
test.each([
  ['there is no shop', 'findAuthRegionInfoListByUserIdAndIndustry', 'empty', '无用户注册信息'],
  ['the shop is refused', 'changeUserRegion', 'failing', '请求遇到了小拥堵，请稍等片刻'],
  [
    'the user can not be loaded',
    '/api/user/web/current-user',
    'failing',
    '用户信息加载失败，请重新登录',
  ],
] as const)('nobody stays half logged in: %s', async (_, path, kind, message) => {
  const platform = await startPlatform();
  await appStorage.set('agreePrivacy', '1');
  // An operator from before, which has to be gone after the failure, whereas the accepted privacy
  // agreement stays.
  await appStorage.set(STORAGE_OPERATOR_INFO, '{"sellerId":9}');
  if (kind === 'empty') platform.switches.empty.push(path);
  else platform.switches.failing[path] = 500;
  await openScreen('Login');
  await fillInLogin(platform, '13800000001');

  expect(await screen.findByText(message)).toBeTruthy();
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(currentRoute()?.name).toBe('Login');
  expect(whoIsIn(platform)).toEqual([]);
  expect(await storedOperator()).toEqual({});
  expect(await appStorage.get('agreePrivacy')).toBe('1');
  // Closes the message where it came as a dialog with a button.
  if (screen.queryByText('确定')) press('确定');
});

test.each([
  ['tries that list again', 'MainForBusiness', [20001]],
  ['leaves, and is nobody again', 'MainForBusiness', []],
])('whose shops can not be loaded %s', async (choice, home, session) => {
  const platform = await startPlatform();
  const LIST = 'findAuthRegionInfoListByUserIdAndIndustry';
  platform.switches.failing[LIST] = 500;
  await openScreen('Login');
  await fillInLogin(platform, '13800000001');
  fireEvent.press(await screen.findByText('确定'));
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  // The session is kept after this failure, so that the user can try again without a new code.
  expect(whoIsIn(platform)).toEqual([20001]);

  platform.switches.failing = {};
  if (choice.startsWith('tries')) press('登  录');
  else fireEvent.press(screen.getByLabelText('返回'));
  await arriveAt(home);
  await waitFor(() => expect(whoIsIn(platform)).toEqual(session));
  const asked = (path: string) => platform.log.filter((call) => call.path.endsWith(path)).length;
  expect(asked('registerfast-by-mobileAndSmsCode')).toBe(1);
  // Trying again leaves one session and takes two list requests, 1 + 1; leaving the page ends with
  // no session after the first request, 0 + 1. The code itself is sent once in both cases.
  expect(asked(LIST)).toBe(session.length + 1);
});

test.each([
  ['ends without a word', 'MainForBusiness'],
  ['does not go on in the form that is opened next', 'Login'],
] as const)('a login that was left by going back %s', async (_, next) => {
  const platform = await startPlatform();
  await openScreen('Login');
  await screen.findByPlaceholderText('请输入手机号');
  type('请输入手机号', '13800000002');
  await takeSmsCode(platform, '请输入验证码');
  tick();
  // Holds the calls open from here on. It is set after the SMS code has arrived, as that needs
  // answers too.
  platform.switches.failing['/api/'] = 'wait';
  press('登  录');
  await screen.findByLabelText('加载中');
  act(() => NavigationService.goBack());
  act(() => NavigationService.navigate(next));
  await arriveAt(next);
  // Lets the held login answer after its form is gone. The session it opens is then ended by a
  // logout, and no list of shops is asked for.
  platform.switches.failing = {};
  await waitFor(() =>
    expect(platform.log.map(({ path }) => path)).toContain('/api/user/web/logoutv2'),
  );
  await waitFor(() => expect(whoIsIn(platform)).toEqual([]));
  expect(currentRoute()?.name).toBe(next);
  expect(platform.log.filter(({ path }) => path.endsWith('ByUserIdAndIndustry'))).toEqual([]);
});

// `shop` is what storage held when the page was reloaded: nothing, a user without a shop, or a
// user with one. Each case resumes from that point.
test.each([
  ['before its answer', ''],
  ['before it had a shop', '{"userId":20001}'],
  ['before the home', '{"userId":20001,"sellerId":1001}'],
])('a login that a reload has cut off %s goes on', async (_, shop) => {
  const platform = await startPlatform();
  const answer = () => logInAs(platform, '13800000001');
  if (shop) await answer();
  await appStorage.set(STORAGE_OPERATOR_INFO, shop);
  // The time at which the login was sent, in milliseconds, marks it as still open. It has to be
  // cleared once the login has gone through.
  await appStorage.set('loginSent', String(Date.now()));
  await openScreen('Login');
  // With no answer stored the screen waits, so the session is made while the loading sign shows.
  if (!shop) {
    await screen.findByLabelText('加载中');
    await answer();
  }
  await arriveAt('MainForBusiness');
  expect(await storedOperator()).toMatchObject({ userId: 20001, sellerId: 1001 });
  await waitFor(async () => expect(await appStorage.get('loginSent')).toBeNull());
});

// User 20001 logs in both times. The searches stay if they were his and are removed if they
// belonged to 20002.
test.each([
  [20001, '["牛奶"]'],
  [20002, null],
])('what user %s searched for before his login ran out', async (former, kept) => {
  const platform = await startPlatform();
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId: former, sellerId: 1001 }));
  await appStorage.set('searchHistory', '["牛奶"]');
  await openScreen('Login');
  await fillInLogin(platform, '13800000001');
  await arriveAt('MainForBusiness');
  expect(await appStorage.get('searchHistory')).toBe(kept);
});

test('a code has served where only the answer to its login was lost', async () => {
  const platform = await startPlatform();
  // The phone still has the session of an earlier user.
  await logInAs(platform, '13800000002');
  await request('/api/user/web/logoutv2', { method: 'POST' });
  await openScreen('Login');
  // Set before the form is sent. The server has taken the code and opened the session by then, so
  // the user gets in without sending it again.
  loseAnswer('registerfast-by-mobileAndSmsCode');
  await fillInLogin(platform, '13800000001');
  await arriveAt('MainForBusiness');
  expect(whoIsIn(platform)).toEqual([20001]);
});

// Each `fill` enters something wrong and returns a function that types the right value, so the
// same form can be sent a second time.
test.each([
  [
    'SMS code',
    async (platform: Platform) => {
      type('请输入手机号', '13800000001');
      await takeSmsCode(platform, '请输入验证码');
      // The real code is read first, because the field is then filled with a wrong one.
      const code = platform.state.smsCodes.at(-1)?.code ?? '';
      type('请输入验证码', '000000');
      tick();
      return () => type('请输入验证码', code);
    },
  ],
  [
    'password',
    async () => {
      press('账号密码登录');
      await fillPassword('13800000001', 'wrong');
      return () => type('请输入密码', 'xiaohe123');
    },
  ],
])('a refused %s lets nobody in as the one who was there before', async (_, fill) => {
  const platform = await startPlatform();
  await logInAs(platform, '13800000002');
  const former = { userId: 20002, sellerId: 1001 };
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(former));
  await appStorage.set('searchHistory', '["牛奶"]');
  // Keeps the app from finding out that user 20002 is still logged in, which would close the form.
  // It is lifted as soon as the form is there.
  platform.switches.failing['web/current-user'] = 500;
  await openScreen('Login');
  await screen.findByPlaceholderText('请输入手机号');
  platform.switches.failing = {};

  const correct = await fill(platform);
  press('登  录');
  await screen.findByText(/错误/);
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  // Lets pending work finish, so that a late step into the home would be noticed by the checks
  // that follow.
  await act(async () => {});
  expect(currentRoute()?.name).toBe('Login');
  // A refusal leaves the former operator as he was; he is replaced by the successful login below,
  // which also drops his searches.
  expect(await storedOperator()).toEqual(former);

  correct();
  press('登  录');
  await arriveAt('MainForBusiness');
  expect(await storedOperator()).toMatchObject({ userId: 20001, sellerId: 1001 });
  expect(store.get('user')?.id).toBe(20001);
  expect(await appStorage.get('searchHistory')).toBeNull();
});

test('a login waits for the answer to the one before it, whose session would replace its own', async () => {
  await startPlatform();
  let answerFirst = () => {};
  const first = new Promise<undefined>((done) => {
    answerFirst = () => done(undefined);
  });
  // Not awaited, since it stays open until `answerFirst` is called.
  logIn(() => first);
  const second = jest.fn(async () => undefined);
  const end = logIn(second);
  // Gives the second login a chance to start. Without this the next check would pass even if the
  // login didn't wait.
  await act(async () => {});
  expect(second).not.toHaveBeenCalled();
  answerFirst();
  await end;
  expect(second).toHaveBeenCalledTimes(1);
});

test('a login answer without a user is told, and the form can be sent again', async () => {
  const platform = await startPlatform();
  platform.switches.empty.push('registerfast-by-mobileAndSmsCode');
  await openScreen('Login');
  await fillInLogin(platform, '13800000001');
  await screen.findByText('响应异常');
  // The second press sends the same fields, so it also shows that the form is no longer busy.
  platform.switches.empty = [];
  press('登  录');
  await arriveAt('MainForBusiness');
});

test('a login sent before the check of its account waits for the captcha', async () => {
  const platform = await startPlatform();
  await openScreen('Login');
  fireEvent.press(await screen.findByText('账号密码登录'));
  type('请输入账号', '13800000002');
  type('请输入密码', 'xiaohe123');
  tick();
  // The blur starts the check of the account, and the press follows without waiting for its
  // answer. The login has to hold back by itself: the log must contain no identify call.
  fireEvent(screen.getByPlaceholderText('请输入账号'), 'blur');
  press('登  录');
  await screen.findByText('请输入验证码');
  expect(screen.getByPlaceholderText('图片验证码')).toBeTruthy();
  expect(screen.queryByLabelText('加载中')).toBeNull();
  expect(platform.log.filter(({ path }) => path.endsWith('/identify'))).toEqual([]);
});

test('the form closes for somebody who turns out to be logged in', async () => {
  const { switches } = await startPlatform('certified shop');
  // Hides the session of the logged-in user while the screen opens; otherwise there would be no
  // form to close.
  switches.failing['web/current-user'] = 500;
  await openScreen('Login');
  await screen.findByPlaceholderText('请输入手机号');
  switches.failing = {};
  // `void` discards the result of the reload, so that the callback gives `act` a promise without a
  // value.
  await act(async () => void (await store.reload('user')));
  await arriveAt('MainForBusiness');
});

test('a double tap on an agreement opens it once', async () => {
  await startPlatform();
  await openScreen('Login');
  const link = await screen.findByText('《隐私政策》');
  fireEvent.press(link);
  fireEvent.press(link);
  await arriveAt('Article');
  // Going back once must reach the login. Had both presses opened an article, one of them would
  // still cover it.
  act(() => NavigationService.goBack());
  await arriveAt('Login');
});

// The second column is the account named to the customer service. With one key nothing was typed
// into the form, and the name is 8000 instead of a number.
test.each([
  ['SMS code', '13800000003', (platform: Platform) => fillInLogin(platform, '13800000003')],
  [
    'password',
    '13800000003',
    async () => {
      press('账号密码登录');
      await fillPassword('13800000003');
      press('登  录');
    },
  ],
  [
    'one key',
    '8000',
    async () => {
      standIns.next('oneKeyLogin', '13800000003');
      press('一键登录');
    },
  ],
])('a locked account is led to the customer service: %s', async (_, account, login) => {
  const platform = await startPlatform();
  await openScreen('Login');
  await screen.findByText('登  录');
  await login(platform);
  fireEvent.press(await screen.findByText('联系客服'));
  await arriveAt('CustomerService');
  const { url } = paramsOf<{ url: string }>();
  // The closing & marks the end of the name, so a longer one that merely starts the same doesn't
  // match.
  expect(url).toContain(`clientId=LUMO_${account}&`);
});

test('a supplier logs in; after a refusal the calls go to the buyer server again', async () => {
  const platform = await startPlatform();
  await appStorage.set('agreePrivacy', '1');
  await openScreen('Login');
  fireEvent.press(await screen.findByText('duvo服务'));
  await fillPassword('lvyuan', 'wrong');
  press('登  录');
  await screen.findByText('账号或密码错误');
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  // A plain request after the refused supplier login; the log shows which server it reached.
  await request('/api/user/web/get-captcha');
  expect(platform.log.at(-1)?.side).toBe('buyer');

  type('请输入密码', 'xiaohe123');
  press('登  录');
  await arriveAt('MainForSupplier');
  expect(await appStorage.get('isLoginToSupplier')).toBe('1');
});

test('of two login screens one goes on with the answer of a binding', async () => {
  const platform = await startPlatform();
  await openScreen('Login');
  await screen.findByText('登  录');
  act(() => NavigationService.push('Login'));
  // The lower login screen is hidden from queries by default, so `hidden` is needed to count both.
  await waitFor(() => expect(screen.getAllByText('登  录', { hidden: true })).toHaveLength(2));
  // The event below carries just an answer, so the session it speaks of has to exist on the server
  // first.
  await logInAs(platform, '13800000001');
  act(() => deviceEvents.emit(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, { userId: 20001 }));
  await arriveAt('MainForBusiness');
  // Both screens hear the event, but a single request for the shops shows that one of them acted
  // on it.
  expect(platform.log.filter(({ path }) => path.endsWith('ByUserIdAndIndustry'))).toHaveLength(1);
});

test('a social account without an account here is offered the binding', async () => {
  await startPlatform();
  standIns.next('socialLogin', 'unbound');
  standIns.next('oneKeyAvailable', 'no');
  await openScreen('Login');
  await screen.findByText('微信登录');
  // The first press, with the box unticked, must lead to the request to accept the agreement
  // instead of the social login.
  press('微信登录');
  await screen.findByText('请先阅读并同意协议');
  tick();
  press('微信登录');
  fireEvent.press(await screen.findByText('继续'));
  await arriveAt('BindAccount');
  const { param } = paramsOf<{ param: string }>();
  // Just the picture and the name are handed on; `comeApple` is left out for this account.
  expect(Object.keys(JSON.parse(param))).toEqual(['headimgurl', 'nickname']);
});

test('the wait for the next code lasts while the forms change, and a pasted number counts', async () => {
  const platform = await startPlatform();
  await openScreen('Login');
  await screen.findByPlaceholderText('请输入手机号');
  // The country code and the blanks have to go before the number fits the eleven digits of
  // 13800000001.
  type('请输入手机号', '+86 138 0000 0001');
  await takeSmsCode(platform, '请输入验证码');
  press('账号密码登录');
  // The countdown disappears with its form. Finding it again after the way back shows that it
  // didn't start over as a fresh send button.
  expect(screen.queryByText(/s后重新发送/)).toBeNull();
  press('手机验证码登录');
  expect(screen.getByText(/s后重新发送/)).toBeTruthy();
  tick();
  fireEvent(screen.getByPlaceholderText('请输入验证码'), 'submitEditing');
  await arriveAt('MainForBusiness');
});
