import { expect, test } from './journey';

test('a salesman orders for one of his shops', async ({ phone, platform: { state } }) => {
  state.visitor = 20006;
  await phone.tap('同意');
  await phone.tap('我的');
  await phone.tap('代客下单');
  await phone.tap('和顺便利店');
  await phone.tap('加入购物车 麦小匠 红烧牛肉面 桶装 110g');
  await phone.tap('去购物车(1)');
  await phone.tap('同意授权');
  await phone.tap('去结算(1)');
  await phone.tap('提交订单');
  await phone.tap('追踪订单');
  await phone.see('代下单');
  expect(state.orders.at(-1)).toMatchObject({ buyerId: 20009, valetId: 20006 });
});
