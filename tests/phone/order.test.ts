/*
 * Follows one purchase from login through search, cart and checkout to payment, then compares the
 * amount with the platform's own record.
 */
import { paidFor } from '../../server/rules/orders/orders';
import { expect, test } from './journey';
import { logInBySms } from './steps';

test('a shop finds goods, orders them and pays in the wallet app', async ({ phone, platform }) => {
  await logInBySms(phone, platform, '13800000001');
  await phone.tap('搜索商品');
  await phone.fill('搜索商品', '红烧牛肉面');
  await phone.enter();
  await phone.tap('麦小匠 红烧牛肉面 桶装 110g');
  await phone.tap('加入购物车');
  // The field is in a sheet, at the place where the keyboard opens.
  expect(await phone.coveredFields()).toEqual([]);
  await phone.tap('加入购物车', 'button');
  await phone.see('加入购物车成功');
  await phone.tap('购物车');
  await phone.tap('同意授权');
  await phone.tap('去结算(3)');
  await phone.tap('提交订单');
  await phone.tap('支付宝');
  await phone.tap('支付宝￥223.00');

  // The address opened in the other app carries the payment address in `qrcode`. Posting to it
  // plays the wallet's part, and comes before `comeBack` so that the order is paid when the app
  // looks again.
  const wallet = new URL(await phone.otherApp());
  await fetch(wallet.searchParams.get('qrcode') ?? '', { method: 'POST' });
  await phone.comeBack();
  await phone.see('支付 成功');
  const order = platform.state.orders.at(-1);
  // In cents: the ¥223.00 on the button is 22300.
  expect(order && paidFor(order)).toBe(22300);
});
