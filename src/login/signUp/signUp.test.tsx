/*
 * Drives the registration pages from the typed number to the page the user ends on, against a
 * simulated platform whose state and log are inspected afterwards. Besides the ordinary course,
 * the tests cover refused codes, failed checks, a lost answer, a shop that can't be entered and an
 * account from a sibling app. The helpers follow the order that the form demands: the number
 * first, then the captcha, then the SMS code, and the password last.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { toast } from '@/components/overlay/toast';
import { pushManager } from '@/device/push';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  leaveField,
  loseAnswer,
  press,
  solveCaptcha,
  takeSmsCode,
  type,
  whoIsIn,
} from '../../../tests/support/steps';

/**
 * A fresh platform has no account for NEW, while it reports SIBLING as known in another app.
 */
const NEW = '13911112222';
const SIBLING = '13800000004';
const submit = (name: string) => screen.getByRole('button', { name });
const isEnabled = (name: string) => !submit(name).props.accessibilityState.disabled;
/**
 * Falls back to an empty object when nothing is stored, so a comparison fails with a readable
 * difference instead of a parse error.
 */
const operatorInfo = async () => JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) || '{}');
const asked = ({ log }: Platform, path: string) => log.filter((call) => call.path.endsWith(path));

/**
 * The mobile numbers that the platform has credited to this promoter.
 */
const wonBy = ({ state }: Platform, id: number) =>
  state.promotions.filter(({ promoterId }) => promoterId === id).map(({ mobile }) => mobile);

/**
 * Leaving the field is what starts the check of the number; its answer isn't awaited here.
 */
async function enterMobile(mobile: string) {
  await screen.findByPlaceholderText('手机号');
  type('手机号', mobile);
  await leaveField('手机号');
}

/**
 * The captcha has to be solved before the SMS code is requested, since its proof is sent along.
 * The spaces around the password are typed on purpose: a later test expects 'abc12345' in the
 * field.
 */
async function fillIn(platform: Platform, mobile = NEW) {
  await enterMobile(mobile);
  await solveCaptcha(platform);
  await takeSmsCode(platform);
  type('密码', ' abc12345 ');
}

// The returned function is called at once, so no message is left over for the text queries of the
// next test.
afterEach(() => act(() => toast.info('', 0)()));

test('the form can be sent once the server has cleared the number', async () => {
  const platform = await startPlatform();
  await openScreen('SignUp');
  await enterMobile('1391111');
  // Seven digits don't match the pattern for mobile numbers, so checkMobile returns before it
  // calls the server.
  expect(asked(platform, 'identifierv2')).toHaveLength(0);
  await enterMobile(NEW);
  await waitFor(() => expect(isEnabled('注  册')).toBe(true));
  await enterMobile('13800000001');
  await screen.findByText('用户已存在');
  // The number before this one had enabled the button; a taken number has to withdraw that again.
  expect(isEnabled('注  册')).toBe(false);
});

test('a number whose check failed is checked again when its code is sent', async () => {
  const platform = await startPlatform();
  platform.switches.failing.identifierv2 = 500;
  await openScreen('SignUp');
  await enterMobile(NEW);
  expect(isEnabled('注  册')).toBe(false);
  platform.switches.failing = {};
  await solveCaptcha(platform);
  await takeSmsCode(platform);
  await waitFor(() => expect(isEnabled('注  册')).toBe(true));
});

test('a refused registration stays on the form; then the new user works with his shop', async () => {
  const platform = await startPlatform();
  // The cast lets spyOn take a method name that the types don't offer.
  const addAlias = jest.spyOn(pushManager as never, 'addAliasPromise');
  await openScreen('SignUp', { sid: 'campaign' });
  // The spaces are cleaned away by the field; the account is found under NEW further down.
  await fillIn(platform, '139 1111 2222');
  // The button is enabled although the agreement isn't ticked, so the press brings up the request
  // to tick it and no registration is sent.
  press('注  册');
  fireEvent.press(await screen.findByText('确定'));
  expect(asked(platform, 'register-by-sms-code')).toHaveLength(0);

  fireEvent.press(screen.getByRole('checkbox'));
  const { code } = platform.state.smsCodes.at(-1) ?? { code: '' };
  // Picks a code that is surely wrong: '123456' leads to '000000', and only a real '000000' leads
  // to '000001'.
  type('短信验证码', code === '000000' ? '000001' : '000000');
  press('注  册');
  await screen.findByText('短信验证码错误');
  expect(currentRoute()?.name).toBe('SignUp');
  expect(screen.getByPlaceholderText('密码').props.value).toBe('abc12345');

  type('短信验证码', code);
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  // Two presses in a row must send one registration. Together with the refused attempt that makes
  // the two calls expected below.
  press('注  册');
  press('注  册');
  await arriveAt('MainForBusiness');
  expect(asked(platform, 'register-by-sms-code')).toHaveLength(2);
  const { id } = platform.state.accounts.find(({ mobile }) => mobile === NEW) ?? {};
  expect(await operatorInfo()).toEqual({
    sellerId: 1,
    userRegionRelationId: expect.any(Number),
    appId: 'riredeve',
    userId: id,
    authenticationStatus: '3',
    authenticationDesc: '',
    customerChannel: 'KX',
    salesmanTel: '',
  });
  expect(addAlias).toHaveBeenLastCalledWith({ aliasName: String(id) });
});

test('whoever comes by the code of a member counts as won, also where the answer is lost', async () => {
  const platform = await startPlatform();
  await openScreen('SignUp', { sid2: '20010' });
  await fillIn(platform);
  fireEvent.press(screen.getByRole('checkbox'));
  // The account is created but the page doesn't learn of it, so createAccount has to fall back to
  // a login with the password's digest.
  loseAnswer('register-by-sms-code');
  press('注  册');
  await arriveAt('MainForBusiness');
  expect(whoIsIn(platform)).toHaveLength(1);
  expect(wonBy(platform, 20010)).toContain(NEW);
});

test('who can not be taken in after the registration is sent to the login', async () => {
  const platform = await startPlatform();
  await openScreen('SignUpForShop');
  await fillIn(platform);
  // Switched on only after the form is filled in: the registration itself succeeds and the entry
  // into the shop fails. enterNewAccount then ends the session, which is why nobody is logged in
  // at the end.
  platform.switches.failing.changeUserRegion = 500;
  press('注册并认证');
  fireEvent.press(await screen.findByText('去登录'));
  await arriveAt('Login');
  expect(whoIsIn(platform)).toEqual([]);
});

test('the registration of a shop leads on to its certification', async () => {
  const platform = await startPlatform();
  await openScreen('SignUpForShop');
  await fillIn(platform);
  press('注册并认证');
  await arriveAt('UserAuth');
  expect(currentRoute()?.params).toEqual({ param: '{"model":"create"}' });
  expect(whoIsIn(platform)).toHaveLength(1);
});

test('a number known to a sibling app gets in by its SMS code alone', async () => {
  const platform = await startPlatform();
  await openScreen('SignUp', { sid2: '20010' });
  await enterMobile(SIBLING);
  // Declining the offer empties the field and disables the button, though the server had cleared
  // the number.
  fireEvent.press(await screen.findByText('取消'));
  expect(screen.getByPlaceholderText('手机号').props.value).toBe('');
  expect(isEnabled('注  册')).toBe(false);

  await enterMobile(SIBLING);
  fireEvent.press(await screen.findByText('确定'));
  // The countdown shows that the dialog has requested a code by itself, without a press.
  await screen.findByText('60s后重新发送');
  const { code } = platform.state.smsCodes.at(-1) ?? { code: '' };
  type('请输入验证码', code === '000000' ? '000001' : '000000');
  press('确定');
  await screen.findByText('短信验证码错误');
  // The wrong code must neither log in nor close the dialog, as the next code is typed into the
  // same field.
  expect(whoIsIn(platform)).toEqual([]);

  type('请输入验证码', code);
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  press('确定');
  await arriveAt('UserAuth');
  const account = platform.state.accounts.find(({ mobile }) => mobile === SIBLING);
  // Exactly one login, and it belongs to the account of the sibling number; sid2 has travelled
  // through the dialog as well, so the promoter gets the credit.
  expect(whoIsIn(platform)).toEqual([account?.id]);
  expect(wonBy(platform, 20010)).toContain(SIBLING);
});
