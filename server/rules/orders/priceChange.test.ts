/*
 * Lowers the price of one order line in a new guest state and checks what the purchase then owes,
 * or which refusal comes back. The helper `lower` sends a single change as salesman 20006. After
 * each test, `checkBooks` must find nothing wrong, also where the change was refused.
 */
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import { checkBooks } from '../books';
import { dueFor, pay, refund } from '../money/money';
import { findOrder } from './deliveries';
import { paidFor } from './orders';
import { lowerPrices } from './priceChange';

let state: PlatformState;
beforeEach(() => {
  state = startState('guest');
});
afterEach(() => expect(checkBooks(state)).toEqual([]));

/** An order of five pieces at 4320 fen; their base price is 3460. */
const NOODLES = { id: 516001, purchaseId: 416001, lineId: 51600100, skuId: 100301 };
const lower = (price: number, more = {}, orderId = NOODLES.id) => {
  const { lineId, skuId } = NOODLES;
  lowerPrices(state, findOrder(state, orderId), 20006, [{ lineId, skuId, price, ...more }]);
};

test('a lower price is what the shop pays, and what it gets back', () => {
  const before = dueFor(state, NOODLES.purchaseId)?.amount ?? 0;
  lower(4000);
  expect(dueFor(state, NOODLES.purchaseId)?.amount).toBe(before - 5 * 320);
  expect(() => lower(3900)).toThrow('每个订单只能修改一次价格');
  pay(state, NOODLES.purchaseId, { channel: 'wechatpay-app' });
  expect(paidFor(findOrder(state, NOODLES.id))).toBe(before - 5 * 320);
  refund(state, NOODLES.id);
  expect(paidFor(findOrder(state, NOODLES.id))).toBe(0);
});

test.each([
  ['above the old price', 4321, {}, '改后单价必须比改前单价低'],
  ['nothing', 0, {}, '改后单价不能小于1'],
  ['a part of a fen', 3999.5, {}, '改后单价不能小于1'],
  ['lowered by more than the base price', 859, {}, '改后单价必须>改前单价-底价'],
  ['of other goods', 4000, { skuId: 100302 }, '该商品不能修改价格'],
])('%s is no new price', (_, price, more, reason) => {
  const before = dueFor(state, NOODLES.purchaseId);
  expect(() => lower(price, more)).toThrow(reason);
  expect(dueFor(state, NOODLES.purchaseId)).toEqual(before);
  // The lowest price that passes: 4320 - 860 = 3460 equals the base price, while 859 would take
  // off 3461. It also proves that the refusal before it didn't use up the order's single change.
  lower(860);
});

test('what was paid or belongs to a deal keeps its prices', () => {
  // The order is judged before its lines, so the line ids of NOODLES do no harm here.
  expect(() => lower(1, {}, 516009)).toThrow('订单已支付或已关闭，不能修改价格');
  expect(() => lower(1, {}, 500004)).toThrow('活动订单不能修改价格');
});
