/*
 * Checks the status texts, the special cases that override them, and the scaling of the pictures.
 */
import { getBuyerOrderStatus, getOrderStatusIcon } from './orderStatus';

// Each first array is spread into the arguments, so a row may leave out the second one. The last
// row shows that a running deal alone changes nothing.
test.each<[Parameters<typeof getBuyerOrderStatus>, string]>([
  [[0], '已完成'],
  [[undefined], ''],
  [[100], '待付款'],
  [['300'], '待收货'],
  [[999], ''],
  [[200, { bizCode: 'on_olpay_pick' }], '待核销'],
  [[400, { bizCode: 'on_olpay_pick' }], '已核销'],
  [[300, { bizCode: 'on_olpay_pick' }], '待收货'],
  [[100, { isPreSale: true }], '待支付定金'],
  [[200, { isEffective: true, orderType: 1 }], '活动进行中，尚不能发货'],
  [[200, { isEffective: true, teamworkStatus: 0 }], '拼团中 尚不能发货'],
  [[200, { isEffective: true }], '待发货'],
])('%p reads as %p', (args, expected) => {
  expect(getBuyerOrderStatus(...args)).toBe(expected);
});

test('the pictures of all states have one height', () => {
  expect(getOrderStatusIcon(0)).toEqual(getOrderStatusIcon(400));
  // 138 / 112 * 113 is 139.2, rounded to 139.
  expect(getOrderStatusIcon(100).size).toEqual({ width: 139, height: 113 });
  expect(getOrderStatusIcon(999)).toMatchObject({ path: '', size: { width: 0, height: 0 } });
});
