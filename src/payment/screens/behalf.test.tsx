import { screen } from '@testing-library/react-native';
import { pay } from '../../../server/rules/money';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { comeBack, loseAnswer, press } from '../../../tests/support/steps';

test('the rest of a presale can be paid by a friend, and its buyer learns of it on his return', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('FriendPay', { purchaseOrderId: 400008, isReadyShare: true });
  expect(await screen.findByText('发送给微信好友')).toBeTruthy();
  pay(platform.state, 400008, { channel: 'adapay-wechatpay-h5' });
  await comeBack();
  expect(await screen.findByText('支付成功')).toBeTruthy();
});

test('a voucher that was sent without an answer is shown, not asked for again', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('OfflineCheckOut', { orderId: 400005 });
  await screen.findByText('审核不通过');
  press('重新上传');
  await screen.findByText('提交');
  loseAnswer('/offlinePay/order/create');
  press('提交');
  expect(await screen.findByText('待审核')).toBeTruthy();
  const vouchers = platform.state.purchases.find(({ id }) => id === 400005)?.vouchers;
  expect(vouchers?.at(-1)?.status).toBe('WAIT_AUDIT');
});
