/*
 * Pins the exact wording of coupon conditions, coupon values and promotion texts through three
 * tables of cases. Amounts go in as hundredths of a yuan and percentages as hundredths of the
 * price, so 10000 reads as 100 and 85 as 8.5.
 */
import type { UserCoupon } from '../buying/userCoupon';
import { couponAnalytics, couponValue } from './coupon';
import { type GiftData, type PromotionActivity, promotionText } from './promotionText';

// A "per" amount wins over the plain fee. The precision decides the rounding: 2550 gives 25.5 with
// two decimals and 26 with none. The number 0 means no condition and gives no text, while the
// string '0' is a real threshold of nothing, whose words depend on the type.
test.each([
  [{ per: 5000, conditionFee: 10000 }, undefined, 0, '每满50元可用'],
  [{ conditionFee: 2550 }, undefined, 2, '满25.5元可用'],
  [{ conditionFee: 2550 }, undefined, 0, '满26元可用'],
  [{ conditionFee: 0 }, 20, 0, ''],
  [{ conditionFee: '0' }, 20, 0, '包邮'],
  [{ conditionFee: '0' }, 1, 0, '无金额门槛'],
  [{ conditionFee: 0, conditionQuantity: 3 }, undefined, 0, '满3pcs可用'],
  [{}, 20, 0, ''],
])('a coupon of %j (type %s, %s decimals) asks for "%s"', (rule, type, precision, text) => {
  expect(couponAnalytics(rule, type, precision)).toBe(text);
});

// A percent of 0 and a missing display both have no value, while the voucher key has one without
// any details.
test.each<[UserCoupon['display'], object | undefined]>([
  [{ details: { discount: 1250, fee: 10000 } }, { figure: '12.5', rule: '满100元可用' }],
  [{ key: 'fixed.price.best', details: {} }, { figure: '抵扣券' }],
  [{ details: { percent: 85, quantity: 3 } }, { figure: '8.5', unit: '折', rule: '满3pcs可用' }],
  [{ details: { percent: 0 } }, undefined],
  [undefined, undefined],
])('a coupon with %j is worth %j', (display, value) => {
  const found = couponValue({ display });
  // Compares just the fields that a row lists, so the voucher case says nothing about its rule or
  // unit. Undefined needs its own check, as toMatchObject expects an object.
  if (value) expect(found).toMatchObject(value);
  else expect(found).toBeUndefined();
});

type Details = NonNullable<PromotionActivity['display']>['details'];
/**
 * On the page of an item no count is known, and NaN fails every numeric comparison. The expected
 * text sends the buyer back to the cart.
 */
const onItem: GiftData = { pageType: 'itemDetail', selectedCount: Number.NaN, maxCount: 2 };
/**
 * With a maximum of 2, the counts 0, 1 and 2 cover the three texts: none taken, more to take, all
 * taken.
 */
const chosen = (selectedCount: number): GiftData => ({
  pageType: 'cart',
  selectedCount,
  maxCount: 2,
});

// The empty texts matter as much as the others: a deduction without a condition, or one reached
// with a discount of 0, says nothing. Commas and spaces differ between the kinds and are compared
// exactly.
test.each<[string, Details, boolean, GiftData | undefined, string]>([
  ['deduction', { fee: 20000 }, false, undefined, '活动商品购满¥200，即可享受满减优惠'],
  ['deduction', { discount: 500 }, false, undefined, ''],
  ['deduction', { quantity: 3, discount: 500 }, true, undefined, '活动商品已购满3pcs（已减¥5）'],
  ['deduction', { fee: 20000, discount: 0 }, true, undefined, ''],
  [
    'percent.discount',
    { quantity: 3, percent: 85 },
    false,
    undefined,
    '活动商品购满3pcs, 即可享受8.5折优惠',
  ],
  ['vurovSteps', { fee: 1000, percent: 80 }, false, undefined, '活动商品购满¥10, 即可享受8折优惠'],
  ['percent.discount', { fee: 1000 }, false, undefined, ''],
  ['per.deduction', { fee: 10000, discount: 1000 }, false, undefined, '活动商品每满¥100减¥10'],
  [
    'per.deduction',
    { fee: 10000, discount: 1000 },
    true,
    undefined,
    '活动商品已购满¥100（已减¥10）',
  ],
  ['emit.coupon', { fee: 10000 }, false, undefined, '活动商品购满¥100返优惠券'],
  ['fixed.price', { discount: 990 }, true, undefined, '一口价¥9.9元'],
  ['fixed.price.best', { discount: 990 }, true, undefined, ''],
  ['per.free.gift', { fee: 30000 }, false, onItem, '活动商品购每满¥300，可领取赠品'],
  ['emit.free.gift', { fee: 30000 }, true, onItem, '活动商品已购满¥300，您可以返回购物车领取赠品'],
  ['emit.free.gift', { fee: 30000 }, true, chosen(0), '活动商品已购满¥300，可领取赠品'],
  [
    'emit.free.gift',
    { fee: 30000 },
    true,
    chosen(1),
    '活动商品已购满¥300，您已领取赠品，还有赠品可领',
  ],
  ['emit.free.gift', { fee: 30000 }, true, chosen(2), '活动商品已购满¥300，您已领取赠品'],
])('%s of %j, reached: %s, gifts %j', (key, details, satisfied, gifts, text) => {
  expect(promotionText({ display: { key, details } }, satisfied, gifts)).toBe(text);
});
