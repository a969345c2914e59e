/*
 * Checks how deals, exchange purchases and flash sales work out what a customer can have and what
 * they are told otherwise. The tables lay a few changed fields over a fixed base and compare one
 * value, which is either the result or the message of refusal. Several rows break two conditions
 * at once, so they also fix which message wins.
 */
import type { ExchangeActivity } from '@/domain/buying/types';
import { priceAt, stepsOf } from '@/domain/promotion/priceTrend';
import type { BuyNowInfo, ProductTeamworkInfo } from '../api';
import { groupBuyRules, timedDealRules, whyNotGroupBuy, whyNotTimedDeal } from './dealQuantity';
import { exchangeStep, makeUpDescription } from './exchangeBar';
import { soldPart, stockText } from './flashSale';

/**
 * A number is the greatest quantity that can be ordered, a string the reason why nothing can.
 */
type Max = number | string;

const timed = { skuId: 1, price: 100, priceGrades: [], minQuantity: 1, stock: 50, unit: '箱' };
const quota = { quotaNum: 10, limitType: 1 };

// Of 50 pieces, multiples of 6 allow 8 × 6 = 48. A quota of 10 with 6 ordered leaves 4, which is
// below the minimum of 6, so the message names the quota. If stock is what falls short, it names
// the minimum, and an empty unit becomes "pcs".
test.each<[string, Partial<BuyNowInfo>, Max]>([
  ['stock alone', {}, 50],
  ['sixes', { minQuantity: 6, supportOverlay: 1 }, 48],
  ['what is left of a quota', { ...quota, orderQuantity: 8 }, 2],
  ['a used-up quota', { ...quota, orderQuantity: 10 }, '下单失败，活动商品单客累计仅可够买10箱'],
  [
    'a rest below the minimum',
    { ...quota, orderQuantity: 6, minQuantity: 6 },
    '下单失败，活动商品单客累计仅可够买10箱',
  ],
  ['a limit for each order', { limitType: 1, purchaseLimitPerOrder: 5, stock: 3 }, 3],
  ['no stock', { stock: 2, minQuantity: 3, unit: '' }, '该商品最少需购买3pcs'],
])('of a timed deal one may order: %s', (_, more, expected) => {
  const info = { ...timed, ...more };
  // `max` is compared only when there is no reason for a refusal.
  expect(whyNotTimedDeal(info) ?? timedDealRules(info).max).toBe(expected);
});

// A missing stock counts as 999. The message names the smaller of stock and limit, even where the
// minimum is above it: a limit of 5 with a minimum of 6 names 5.
test.each<[Partial<ProductTeamworkInfo>, Max]>([
  [{}, 999],
  [{ stock: 50, purchaseNumLimit: 10 }, 10],
  [{ stock: 8, purchaseNumLimit: 10 }, 8],
  [{ stock: 5, minNum: 6 }, '当前活动商品最大可购买数量为5'],
  [{ stock: 50, minNum: 6, purchaseNumLimit: 5 }, '当前活动商品最大可购买数量为5'],
])('of a group buy with %p one may order %p', (more, expected) => {
  const info = { price: 100, ...more };
  expect(whyNotGroupBuy(info) ?? groupBuyRules(info).max).toBe(expected);
});

/**
 * The amounts are in fen: 1250 is shown as 12.5元 and 12345 as 123.45元. The base is running but not
 * valid, so without changes it asks for more goods.
 */
const exchange: ExchangeActivity = {
  id: 1,
  activityType: 3,
  promotionActivityCode: '',
  isValid: false,
  exchangePurchaseType: 1,
  diffAmount: 1250,
  orderAmount: 12345,
  flowingStatus: 1,
};
const forNew = { activityType: 2, isNewUser: true };

// The kind of customer is judged before the state of the activity: the first row is over, yet its
// text speaks of new customers. State and exchange limit in turn beat `isValid`. For `forNew`, a
// `diffAmount` of 0 is enough to choose, though `isValid` is false.
test.each<[Partial<ExchangeActivity>, string]>([
  [{ activityType: 2, flowingStatus: 2 }, '仅限首次下单用户'],
  [{ isNewUser: true, flowingStatus: 0 }, '仅限已下单老用户'],
  [{ flowingStatus: 0 }, '活动未开始'],
  [{ flowingStatus: 2, isValid: true }, '活动已结束'],
  [{ flowingStatus: 3 }, '活动已失效'],
  [{ isReachedLimitCount: true, isValid: true }, '已达换购次数上限'],
  [{}, '还差12.5元可换购，去凑单'],
  [{ exchangePurchaseType: 2 }, '请先添加主商品 再换购'],
  [{ isValid: true }, 'choose'],
  [forNew, '还差12.5元可换购，去凑单'],
  [{ ...forNew, diffAmount: 0 }, 'choose'],
])('an exchange purchase with %p offers %p', (more, expected) => {
  const step = exchangeStep({ ...exchange, ...more });
  expect(step.kind === 'choose' ? step.kind : step.text).toBe(expected);
});

test('the goods to add are described by the sum or the pieces that they have to reach', () => {
  const describe = (more: Partial<ExchangeActivity>) => makeUpDescription({ ...exchange, ...more });
  expect(describe({})).toBe('活动商品满123.45元，可换购商品');
  expect(describe({ exchangePurchaseType: 2 })).toBe('请按换购提示数量，添加主商品');
  expect(describe({ ...forNew, orderAmount: 10000 })).toBe(100);
});

// The quota's rest of 5 is shown rather than the stock of 9, but a stock of 0 means sold out even
// with quota left.
test('a sale tells what is left of its quota, or of the stock', () => {
  expect(stockText({ isNotQuota: 0, residueCount: 5, inventoryCount: 9 })).toBe('剩余5件');
  expect(stockText({ isNotQuota: 1, inventoryCount: 9 })).toBe('剩余9件');
  expect(stockText({ isNotQuota: 0, residueCount: 5, inventoryCount: 0 })).toBe('已售罄');
  const parts = [
    [1, 4],
    [9, 4],
    [0, 0],
  ].map(([orderGoodsCount, totalCount]) => soldPart({ orderGoodsCount, totalCount }));
  // 9 sold of 4 is capped at 1, and a total of 0 counts as fully sold instead of dividing by zero.
  expect(parts).toEqual([0.25, 1, 1]);
});

test('the price falls step by step, and a single one stands where the lowest would', () => {
  const grades = [0, 100, 200].map((salesVolume, at) => ({ salesVolume, price: 900 - at * 100 }));
  // A grade holds from its own `salesVolume` on: 99 sales still cost 900, 100 cost 800, and beyond
  // the last grade the price stays at 700.
  expect([0, 99, 100, 5000].map((sales) => priceAt(grades, sales))).toEqual([900, 900, 800, 700]);
  expect([4, 2, 1].map(stepsOf)).toEqual([[0, 22, 44, 66], [0, 68], [68]]);
});
