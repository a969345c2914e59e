import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { toast } from '@/components/overlay/toast';
import type { Platform } from '../../../server/platform';
import { walletBalance } from '../../../server/rules/balances';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, loseAnswer, press, takeSmsCode, type } from '../../../tests/support/steps';

const WITHDRAW = '/api/wallet/web/masgetBankaccountBankWalletWithdraw/create';
const calls = ({ log }: Platform, path: string) => log.filter((call) => call.path === path).length;
const balance = ({ state }: Platform) => walletBalance(state, 20001);

async function openWithdrawal() {
  const platform = await startPlatform('certified shop');
  await openScreen('YLQBWithDraw');
  await screen.findByText('提交请求');
  return platform;
}

test.each([
  ['', '请输入提现金额'],
  ['1.234', '请输入正确的提现金额'],
  ['99999999', '输入的提现金额大于可提现金额'],
])('an amount of %j is not sent', async (amount, message) => {
  const platform = await openWithdrawal();
  await takeSmsCode(platform);
  type('提现金额', amount);
  press('提交请求');
  expect(await screen.findByText(message)).toBeTruthy();
  expect(calls(platform, WITHDRAW)).toBe(0);
});

test('the whole balance can be withdrawn, once for three presses', async () => {
  const platform = await openWithdrawal();
  await takeSmsCode(platform);
  type('提现金额', String(balance(platform) / 100));
  for (const _ of [1, 2, 3]) press('提交请求');
  await waitFor(() => expect(balance(platform)).toBe(0));
  await arriveAt('MainForBusiness');
  expect(calls(platform, WITHDRAW)).toBe(1);
});

test('a withdrawal whose answer is lost shows the balance as it is now', async () => {
  const platform = await openWithdrawal();
  await takeSmsCode(platform);
  type('提现金额', '1.1');
  loseAnswer(WITHDRAW);
  press('提交请求');
  const left = ((balance(platform) - 110) / 100).toLocaleString('en-US');
  expect(await screen.findByText(`¥${left} 元`)).toBeTruthy();
  expect(currentRoute()?.name).toBe('YLQBWithDraw');
});

test('another number has another branch, and late answers for the old one are dropped', async () => {
  const platform = await startPlatform('certified shop');
  const info = jest.spyOn(toast, 'info');
  await openScreen('BankModify');
  const card = await screen.findByDisplayValue('6222000100010001234');
  press('查询');
  expect(await screen.findByText(/支行$/)).toBeTruthy();
  fireEvent.changeText(card, '6222000100010001235');
  expect(screen.queryByText(/支行$/)).toBeNull();

  platform.switches.failing['/api/'] = 'wait';
  press('查询');
  fireEvent.changeText(card, '6222000100010001236');
  platform.switches.failing = {};
  await takeSmsCode(platform);
  expect(screen.queryByText(/支行$/)).toBeNull();
  press('保存数据');
  await waitFor(() => expect(info).toHaveBeenCalledWith('开户支行名称不能为空', 2));
});

test('who has no wallet does not stay on its page', async () => {
  const platform = await startPlatform('new shop');
  expect(platform.state.visitor).toBe(20007);
  await openScreen('YLQBDetail');
  await arriveAt('MainForBusiness');
});
