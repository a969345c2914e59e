import { expect, test } from './journey';

/** Runs the bundle without the native modules that only the maker's own builds have. */
test('nothing is offered that needs a module which the build lacks', async ({
  phone,
  platform,
}) => {
  platform.state.visitor = 20001;
  await phone.tap('同意');
  await phone.openPage('ItemDetail', { itemId: 100301 });
  await phone.tap('更多');
  await phone.see('搜索');
  expect(await phone.read()).not.toContain('分享');
  await phone.back();

  // The first payment channel can be used, as a hurried user pays with it.
  await phone.openPage('Cashier', { orderId: 400001 });
  await phone.see(/^支付宝￥/);
  expect(await phone.read()).not.toContain('微信支付');
  await phone.tap('邀请微信好友代付');
  await phone.tap(/^邀请微信好友代付￥/);
  await phone.see('发送给微信好友');

  // Inviting others isn't possible, but the text about the refund still shows.
  await phone.openPage('OrderDetail', { orderId: 500010 });
  await phone.see('不成团自动退款');
  expect(await phone.read()).not.toContain('邀请好友拼团');

  // This receipt has to be confirmed in a mini program, which the build can't open.
  await phone.openPage('OrderDetail', { orderId: 500022 });
  await phone.tap('确认收货');
  await phone.see(/搜索“小禾集”小程序/);
});

test('gifts whose receivers are saved can not be sent again by a phone that shares nothing', async ({
  phone,
  platform,
}) => {
  platform.state.visitor = 20014;
  await phone.tap('同意');
  await phone.openPage('GiftDetails', { giftOrderId: 514061 });
  await phone.see('赠送');
  await phone.openPage('GiftDetails', { giftOrderId: 514062 });
  await phone.see('领取记录');
  expect(await phone.read()).not.toContain('赠送');
});

test('the login has no way in by one key where the build has none', async ({ phone }) => {
  await phone.tap('同意');
  await phone.tap('我的');
  await phone.see('账号密码登录');
  expect(await phone.read()).not.toMatch(/一键登录|其他方式登录/);
});
