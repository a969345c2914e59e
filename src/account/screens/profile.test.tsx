/*
 * Runs the profile, password, account deletion and binding screens against a simulated platform.
 * What a user does on screen is checked on both sides where both matter: in the platform's account
 * record and in the app's stored user. Device features such as the picture picker or another app
 * are replaced through standIns, and platform failures are switched on by name. Waiting for a
 * visible result comes before reading either side, as requests finish later than the press.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { passwordDigest } from '@/domain/session/passwordDigest';
import { store } from '@/kernel/store';
import type { SeedName } from '../../../server/state';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  press,
  pressButton,
  seeVanish,
  solveCaptcha,
  takeSmsCode,
  type,
} from '../../../tests/support/steps';

type Platform = Awaited<ReturnType<typeof startPlatform>>;

/**
 * Gives undefined once the account is gone, which the deletion test relies on.
 */
const accountOf = ({ state }: Platform, mobile: string) =>
  state.accounts.find((account) => account.mobile === mobile);

// The last column is the birthday expected after the change: the seeded one must survive, and an
// account without one must not get one.
test.each([
  ['keeps the birthday', 'certified shop', '13800000001', '1988-06-12'],
  ['makes none up', 'new shop', '13800000007', undefined],
] as const)('a change of the gender %s', async (_, seed, mobile, birthday) => {
  const platform = await startPlatform(seed as SeedName);
  await openScreen('UserInfo');
  await screen.findByText('性别');
  // Read before the change, to prove later that the update is merged into userDetail and does not
  // drop its other fields.
  const { salesManTel } = store.get('user')?.userDetail ?? {};
  press('性别');
  fireEvent.press(await screen.findByRole('radio', { name: '男' }));
  press('确定');
  await screen.findByText('更新成功');
  expect(accountOf(platform, mobile)).toMatchObject({ gender: '0' });
  // Compared apart from the gender, since toBe accepts a missing birthday where toMatchObject with
  // undefined would demand the key.
  expect(accountOf(platform, mobile)?.birthday).toBe(birthday);
  expect(store.get('user')?.userDetail).toMatchObject({ gender: '0', salesManTel });
  await seeVanish('确定');
});

test('a new picture is uploaded and shows everywhere', async () => {
  const platform = await startPlatform('certified shop');
  standIns.always('picture', '/pictures/avatar/new.svg');
  await openScreen('UserInfo');
  fireEvent.press(await screen.findByRole('button', { name: '更换头像' }));
  await screen.findByText('更新成功');
  expect(store.get('user')?.avatar).toBe(accountOf(platform, '13800000001')?.avatar);
  // Needed beside the comparison above, which would also pass if both sides were undefined. It
  // also rules out that the picked local path was stored as it is.
  expect(store.get('user')?.avatar).toContain('/uploads/');
});

test('a nickname of other signs is refused, and a good one saved', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('UpdateName');
  await screen.findByDisplayValue('林婉清');
  // The blank is what gets refused. The underscore in the next name passes, although the message
  // doesn't mention it.
  type('昵称', '惠民 便利店');
  press('保存');
  await screen.findByText('只能由1-11位的中文、英文、数字组成');
  type('昵称', '惠民_老板');
  press('保存');
  await arriveAt('MainForBusiness');
  expect(accountOf(platform, '13800000001')?.nickname).toBe('惠民_老板');
  expect(store.get('user')?.nickname).toBe('惠民_老板');
});

test('a new password goes out as a digest, without the blanks around it', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('UpdatePassword');
  await screen.findByPlaceholderText('原密码');
  type('原密码', 'xiaohe123');
  type('新密码', ' neu-12345 ');
  // One digit short, so the mismatch is real and not due to the blanks around the new password.
  type('确认密码', 'neu-1234');
  press('确认');
  await screen.findByText('新密码和确认密码不一致，请重新输入');
  // Typed without blanks, this now equals ' neu-12345 ' from above, so blanks at the ends are
  // dropped before comparing and before the digest is made.
  type('确认密码', 'neu-12345');
  press('确认');
  await arriveAt('UserSetting');
  expect(accountOf(platform, '13800000001')?.passwordDigest).toBe(passwordDigest('neu-12345'));
});

test('a deletion that failed half way goes on where it stopped', async () => {
  const platform = await startPlatform('new shop');
  await openScreen('DestroyAccount');
  await screen.findByText('将13800000007所绑定的账号注销');
  press('下一步');
  await screen.findByText('请勾选协议');
  // Answers the reminder to tick the agreement; the flow then starts again from 下一步.
  press('确定');
  fireEvent.press(screen.getByRole('checkbox'));
  press('下一步');
  await screen.findByPlaceholderText('图片验证码');
  await solveCaptcha(platform);
  await takeSmsCode(platform);
  // Switched on only after captcha and SMS code, so the failure hits the last step of the
  // deletion.
  platform.switches.failing['user-destroy'] = 500;
  press('完成注销');
  await waitFor(() => expect(platform.log.at(-1)).toMatchObject({ status: 500 }));
  platform.switches.failing = {};
  // The failed run must be over before the button is pressed again, otherwise the press could fall
  // into the busy time.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  press('完成注销');
  await arriveAt('Login');
  expect(accountOf(platform, '13800000007')).toBeUndefined();
  expect(store.get('user')).toEqual({});
  const unbound = platform.log.filter(({ path }) => path.endsWith('mobile/unbind'));
  // Counts over both attempts: the mobile was unbound in the first one, and the second must go
  // straight on to what failed.
  expect(unbound).toHaveLength(1);
});

test('outside accounts are bound and unbound; one whose app is missing is not', async () => {
  await startPlatform('certified shop');
  await openScreen('BindAccountManage');
  await screen.findByText('已绑定');
  fireEvent.press(screen.getAllByText('+绑定')[0] as never);
  await waitFor(() => expect(screen.getAllByText('已绑定')).toHaveLength(2));
  // Index 1 is one of the two bound entries; unbinding it brings the count back from 2 to 1.
  fireEvent.press(screen.getAllByText('已绑定')[1] as never);
  await screen.findByText('解除绑定?');
  pressButton('确定');
  await waitFor(() => expect(screen.getAllByText('已绑定')).toHaveLength(1));
});

test('a missing app is told', async () => {
  await startPlatform('new shop');
  // Set before the screen opens and kept for the whole test, so the app counts as absent whenever
  // it is looked for.
  standIns.always('chatApp', 'absent');
  await openScreen('BindAccountManage');
  await screen.findByText('微信');
  fireEvent.press(screen.getAllByText('+绑定')[1] as never);
  await screen.findByText('请先安装应用');
});
