/*
 * Plays the binding of a social account from the screen down to the server's state: by SMS code,
 * by account and password, and by one key. Small helpers fill in one way of binding each, and the
 * tests combine them with switches that turn one-key login off or drop an answer. A switch has to
 * be set before the step that meets it, since the page tries one-key binding as soon as it opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  press,
  solveCaptcha,
  takeSmsCode,
  type,
  whoIsIn,
} from '../../../tests/support/steps';
import { wechatThirdLogin } from '../api';

/**
 * `byPassword` waits for this nickname, which shows that the profile has come along to the page.
 */
const param = writeParam({ headimgurl: '', nickname: '街角小店' });

/** Opens the page after a WeChat login: the server remembers the WeChat account. */
async function comeFromLogin() {
  const platform = await startPlatform();
  // Has to come before the binding: the later request carries a number and a code but no social
  // account, so the server must know that already.
  await wechatThirdLogin({ code: 'unbound' });
  await openScreen('Login');
  await screen.findByText('登  录');
  act(() => NavigationService.navigate('BindAccount', { param }));
  return platform;
}

const pressEnter = () => fireEvent(screen.getByPlaceholderText('短信验证码'), 'submitEditing');

async function bySms(platform: Platform, mobile: string, send = () => press('确认')) {
  fireEvent.changeText(await screen.findByPlaceholderText('手机号'), mobile);
  await solveCaptcha(platform);
  await takeSmsCode(platform);
  // Pressed while the box is still unticked, this must send nothing. The submission that counts is
  // `send`, after the tick.
  press('确认');
  fireEvent.press(screen.getByRole('checkbox'));
  send();
}

async function byPassword(account: string) {
  await screen.findByText('街角小店');
  press('账号密码绑定');
  await screen.findByText('使用验证码绑定');
  type('用户名', account);
  // The field trims the blanks, so the password that is sent is "xiaohe123".
  type('密码', ' xiaohe123 ');
  press('确认');
}

test('a link with nonsense in the place of the profile opens the form all the same', async () => {
  standIns.next('oneKeyAvailable', 'no');
  await startPlatform();
  const nonsense: object = { headimgurl: [1], nickname: { a: 1 } };
  await openScreen('BindAccount', { param: writeParam(nonsense) });
  expect(await screen.findByPlaceholderText('手机号')).toBeTruthy();
});

// The middle column tells what the carrier does: 'no' turns one-key login off, a number is the one
// it logs in with. The last `bind` is empty because the page starts that binding itself.
test.each([
  ['by SMS code', 'no', (platform: Platform) => bySms(platform, '13800000001')],
  ['by account and password', 'no', () => byPassword('13800000001')],
  ['by one key, as soon as the screen opens', '13800000001', async () => {}],
])('a social account is bound %s, and logs in', async (_, carrier, bind) => {
  if (carrier === 'no') standIns.next('oneKeyAvailable', 'no');
  else standIns.next('oneKeyLogin', carrier);
  const platform = await comeFromLogin();
  await bind(platform);
  await arriveAt('MainForBusiness');
  expect(platform.state.socialIdentities.get('unbound')?.userId).toBe(20001);
  expect(whoIsIn(platform)).toEqual([20001]);
  // A single route is left, so going back can't lead to the login or the binding form.
  expect(NavigationService.getRootState()?.routes).toHaveLength(1);
});

test.each([
  ['mobile-by-sms-code', (platform: Platform) => bySms(platform, '13800000001')],
  ['mobile-and-password', () => byPassword('13800000001')],
])('a binding whose answer is lost has worked all the same: %s', async (call, bind) => {
  standIns.next('oneKeyAvailable', 'no');
  const platform = await comeFromLogin();
  // Set after the social login and before the binding, so that it is the binding's answer that
  // gets lost.
  loseAnswer(`bind/${call}`);
  await bind(platform);
  await arriveAt('MainForBusiness');
  expect(whoIsIn(platform)).toEqual([20001]);
});

test('opened by its link alone, the binding ends in the home as well', async () => {
  // `always` instead of `next`, because one-key binding is tried when the page opens and again by
  // the link pressed below.
  standIns.always('oneKeyAvailable', 'no');
  const platform = await startPlatform();
  await wechatThirdLogin({ code: 'unbound' });
  await openScreen('BindAccount');
  await screen.findByText('确认');
  press('本机号码绑定');
  await screen.findByText('请打开手机流量');
  await bySms(platform, '13912345678', pressEnter);
  await arriveAt('MainForBusiness');
});

test('a refused binding brings the captcha, and a locked account its notice', async () => {
  standIns.always('oneKeyAvailable', 'no');
  const platform = await comeFromLogin();
  // This try carries no captcha. After its refusal the page checks the account again, which brings
  // the captcha row.
  await byPassword('13800000002');
  await screen.findByText('图片验证码错误');
  await solveCaptcha(platform);
  expect(screen.queryByLabelText('加载中')).toBeNull();
  type('用户名', '13800000003');
  press('确认');
  fireEvent.press(await screen.findByText('联系客服'));
  await arriveAt('CustomerService');
  // The notice names the account typed last, not the one that was refused before it.
  expect(JSON.stringify(NavigationService.getParams())).toContain('LUMO_13800000003');
  await waitFor(() => expect(whoIsIn(platform)).toEqual([]));
});
