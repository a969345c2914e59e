/*
 * Runs the payment screens against a platform started afresh in each test, and checks the texts
 * that a user would see. What happens elsewhere, such as a friend's payment, a cancellation or a
 * voucher from another page, is done by calling the server's rules on platform.state directly. The
 * open screen is not told of it, so it must find out by coming back, submitting or noticing the
 * time.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { cancel, pay } from '../../../server/rules/money/money';
import { sendVoucher } from '../../../server/rules/orders/purchases';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { comeBack, loseAnswer, press, type } from '../../../tests/support/steps';

test('the rest of a presale can be paid by a friend, and its buyer learns of it on his return', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('FriendPay', { purchaseOrderId: 400008, isReadyShare: true });
  expect(await screen.findByText('发送给微信好友')).toBeTruthy();
  pay(platform.state, 400008, { channel: 'adapay-wechatpay-h5' });
  await comeBack();
  expect(await screen.findByText('支付成功')).toBeTruthy();
});

test('who may not read prices yet reads what he pays for another', async () => {
  const platform = await startPlatform('certified shop');
  // Changed before the screen opens, so its first load already meets the restricted customer. The
  // amount to pay must still show digits, while other prices are hidden.
  for (const relation of platform.state.relations) relation.authenticationStatus = '2';
  await openScreen('FriendPay', { purchaseOrderId: 400008 });
  expect(await screen.findByText(/^￥\d/)).toBeTruthy();
  expect(await screen.findAllByText('¥认证后可见')).not.toHaveLength(0);
});

test('a voucher that was sent without an answer is shown with all that it holds, not asked for again', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('OfflineCheckOut', { orderId: 400005 });
  await screen.findByText('审核不通过');
  press('重新上传');
  await screen.findByText('提交');
  // This is the platform's own array, not a copy, so reading its last entry again at the end shows
  // what the server stored.
  const vouchers = platform.state.purchases.find(({ id }) => id === 400005)?.vouchers ?? [];
  const [before] = vouchers.at(-1)?.pictures ?? [];
  fireEvent.press(screen.getByLabelText('添加图片'));
  // A second picture to delete shows that the rejected voucher's picture was kept as the first and
  // that the new one has been added.
  await screen.findByRole('button', { name: '删除第 2 张图片' });
  type('请输入补充说明(选填)', '尾号 1234 转出');
  loseAnswer('/offlinePay/order/create');
  press('提交');
  expect(await screen.findByText('待审核')).toBeTruthy();
  // The '?' stands in for a missing earlier picture, because stringContaining with an empty string
  // would match any address.
  expect(vouchers.at(-1)).toMatchObject({
    ...{ status: 'WAIT_AUDIT', remark: '尾号 1234 转出' },
    pictures: [expect.stringContaining(before ?? '?'), expect.stringContaining('/uploads/')],
  });
});

test('why a voucher could not be sent stays readable where there is none yet', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('OfflineCheckOut', { orderId: 400002, newCreate: true });
  fireEvent.press(await screen.findByLabelText('添加图片'));
  await screen.findByRole('button', { name: '删除第 1 张图片' });
  // Sending fails, and the detail answers with a paidAmount but no voucher or payStatus. The last
  // check ensures that the absent field's name does not reach the user.
  platform.switches.failing = {
    'offlinePay/order/create': 500,
    'offlinePay/order/detail': { text: '{"success":true,"data":{"paidAmount":600000}}' },
  };
  press('提交');
  expect(await screen.findByText('请求遇到了小拥堵，请稍等片刻')).toBeTruthy();
  // Waiting for the loading mark to go matters: checking for absent text earlier could pass before
  // the reload had ended.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(screen.queryByText(/payStatus/)).toBeNull();
});

test('where another page has sent a voucher it is shown, and not taken for this one', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('OfflineCheckOut', { orderId: 400005 });
  await screen.findByText('审核不通过');
  press('重新上传');
  await screen.findByText('提交');
  // The form is already open here, so its submission meets a voucher that it did not send.
  sendVoucher(platform.state, 400005, ['/pictures/other.svg'], '');
  press('提交');
  expect(await screen.findByText('待审核')).toBeTruthy();
  expect(screen.queryByText('提交成功')).toBeNull();
});

test.each([
  ['its time is over', 3000],
  ['it is closed before', 60_000],
])('nobody is asked to transfer money for an order once %s', async (_, left) => {
  const platform = await startPlatform('certified shop');
  await openScreen('OfflineCheckOut', { orderId: 400005 });
  await screen.findByText('审核不通过');
  const purchase = platform.state.purchases.find(({ id }) => id === 400005);
  if (purchase) purchase.expiresAt = Date.now() + left;
  press('重新上传');
  await screen.findByText('提交');
  // With 3000 ms left nothing is pressed, and the page must react to the time running out. With 60
  // 000 ms the order is still in time, so cancelling it and then submitting tests the other way.
  if (left > 3000) {
    cancel(platform.state, 400005, 'buyer');
    press('提交');
  }
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();
  expect(screen.queryByText(/银行账户/)).toBeNull();
});
