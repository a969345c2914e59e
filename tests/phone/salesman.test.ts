/*
 * Covers two tasks of a salesman on the screen and checks each in the platform's state: an order
 * placed for a shop, and a lower price for an existing order.
 */
import { samples } from '@/developer/samples';
import { dueFor } from '../../server/rules/money/money';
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
  // The order belongs to the shop as buyer, while the salesman who is logged in is kept beside it
  // as `valetId`.
  expect(state.orders.at(-1)).toMatchObject({ buyerId: 20009, valetId: 20006 });
});

test('a salesman lowers the price of an order', async ({ phone, platform: { state } }) => {
  state.visitor = 20006;
  await phone.tap('同意');
  await phone.openPage('SalesmanModifyPrice', samples.SalesmanModifyPrice);
  await phone.tap(/^修改.*单价$/);
  await phone.fill('改后单价', '40');
  await phone.tap('保存');
  await phone.see('原实付: ¥216');
  await phone.tap('确定');
  // Waits until the app has left the form, as the amount is read from the state only once, right
  // after.
  await expect.poll(() => phone.page()).toBe('MainForBusiness');
  // In cents: ¥200, down from the ¥216 shown before.
  expect(dueFor(state, 416001)?.amount).toBe(20000);
});
