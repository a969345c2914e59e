/*
 * Checks when deals change a price and how limits bound orders. Price cuts and promotions are
 * tested through quotes, a timed deal through placed and cancelled orders. Each test replaces
 * `state.deals` and may move deals or add orders, so each begins with a new market.
 */
import { market, OPERATOR, SHOP } from '../../../tests/support/market';
import type { Deal } from '../../data/deals';
import type { PlatformState } from '../../state';
import { cancel } from '../money/money';
import { quote } from '../money/quote';
import { placeOrder } from '../orders/placeOrder';
import { moveDeal } from './deals';

const HOUR = 3_600_000;
/**
 * Both count from the start of the state, so a deal with these times has run for an hour and ends
 * in one.
 */
const times = { startsIn: -HOUR, endsIn: HOUR };
const none = { areaCoupon: 'none', platformCoupon: 'none' } as const;

let state: PlatformState;
beforeEach(() => {
  state = market();
});

const ask = (skuId: number, quantity: number, dealId?: number) => ({
  buyerId: SHOP,
  operatorId: OPERATOR,
  lines: [{ id: 1, skuId, quantity, dealId }],
  ...none,
});
const total = (skuId: number, quantity = 1) => quote(state, ask(skuId, quantity)).sums.total;

/**
 * Both deals have the id 1, so the same `moveDeal` calls serve either row of the table.
 */
const cut: Deal = { id: 1, kind: 'priceCut', name: '直降', prices: { 1: 900 }, ...times };
const deduction: Deal = {
  id: 1,
  kind: 'promotion',
  key: 'deduction',
  label: '满减',
  describe: '满10元减2元',
  scope: 'shop',
  skuIds: [1],
  steps: [{ fee: 1000, off: 200 }],
  ...times,
};

// SKU 1 costs 1000 alone: the cut sets 900, and the deduction takes 200 off at 1000, which leaves
// 800.
test.each([
  [cut, 900],
  [deduction, 800],
])('a deal counts for its SKUs, its operator and its time only', (deal, price) => {
  const priceWith = (more: Partial<Deal>, skuId = 1) => {
    state.deals = [{ ...deal, ...more } as Deal];
    return total(skuId);
  };
  expect(priceWith({})).toBe(price);
  expect(priceWith({ operatorId: OPERATOR })).toBe(price);
  expect(priceWith({}, 2)).toBe(3333);
  expect(priceWith({ operatorId: 1004 })).toBe(1000);
  expect(priceWith({ status: 'stopped' })).toBe(1000);
  expect(priceWith({ startsIn: HOUR / 2 })).toBe(1000);

  // The deal last set begins in half an hour. Moved times take precedence over its own, so it now
  // runs, and keeps its length of half an hour.
  moveDeal(state, 1, { startsIn: -1 });
  expect(total(1)).toBe(price);
  moveDeal(state, 1, { endsIn: 0 });
  expect(total(1)).toBe(1000);
});

test('an offer is sold in its own steps and up to its quota; a used-up one not at all', () => {
  const limit = { pieces: 10, per: 'deal' } as const;
  const offers = { 1: { price: 700, minQuantity: 2, isMultiple: true, limit } };
  state.deals = [{ id: 1, kind: 'timedDeal', name: '定时约惠', offers, ...times }];
  const order = (quantity: number) => placeOrder(state, ask(1, quantity, 1));
  // 3 is above the minimum of 2 but not a multiple of it.
  expect(() => order(3)).toThrow('2箱起订');
  expect(() => order(12)).toThrow('每单限购10箱');
  const first = order(8);
  expect(state.orders[0]).toMatchObject({ kind: 'timedDeal', dealId: 1, sums: { total: 5600 } });
  // 8 of the 10 pieces are used, so the message names the 2 that remain.
  expect(() => order(4)).toThrow('每单限购2箱');
  order(2);
  expect(() => order(2)).toThrow('已达活动限购数量');
  // A cancelled order no longer counts: 2 pieces remain used, and 8 fit again.
  cancel(state, first.id, 'buyer');
  order(8);

  moveDeal(state, 1, { endsIn: 0 });
  // The limit is used up here too, yet the message is about the end, so that is checked first.
  expect(() => order(2)).toThrow('活动已结束');
});
