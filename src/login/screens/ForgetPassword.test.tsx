/*
 * Checks the password page for both of its users: one who has forgotten the password and proves a
 * number, and one who is logged in and can't change the number shown.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, solveCaptcha, takeSmsCode, type } from '../../../tests/support/steps';
import { login } from '../api';

test('a user who proves his number gets in with the new password only', async () => {
  const platform = await startPlatform();
  await openScreen('ForgetPassword');
  await screen.findByText('忘记密码');
  press('发送验证码');
  await screen.findByText('请输入手机号');
  type('手机号', '13800000001');
  await solveCaptcha(platform);
  await takeSmsCode(platform);
  // The blank before this password and the one after its later confirmation are both trimmed, so
  // the two count as equal.
  type('密码', ' neu-12345');
  type('确认密码', 'neu-54321');
  press('确  定');
  await screen.findByText('密码和确认密码不一致，请重新输入');
  // Passwords that differ must be caught before any request, or the SMS code would be used up.
  expect(platform.log.some(({ path }) => path.endsWith('reset-by-sms'))).toBe(false);

  type('确认密码', 'neu-12345 ');
  press('确  定');
  // The second press comes while the form is still busy; the log below must show a single reset.
  press('确  定');
  await screen.findByText('重置成功');
  await arriveAt('MainForBusiness');
  expect(platform.log.filter(({ path }) => path.endsWith('reset-by-sms'))).toHaveLength(1);
  await expect(login('13800000001', 'xiaohe123')).rejects.toThrow('账号或密码错误');
  await expect(login('13800000001', 'neu-12345')).resolves.toMatchObject({ userId: 20001 });
});

test('the number of a logged-in user is fixed', async () => {
  await startPlatform('certified shop');
  await openScreen('ForgetPassword', { mobile: '13800000001' });
  await screen.findByText('修改密码');
  expect(screen.getByPlaceholderText('手机号').props).toMatchObject({
    value: '13800000001',
    editable: false,
  });
});
