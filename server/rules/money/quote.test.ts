/*
 * Checks the price calculation of quote against seeded states, with amounts in fen. A table of
 * cases names the sums that matter for each kind of reduction, and the same loop proves for every
 * parcel that lines and freight add up to its total. Separate tests cover freight for members, a
 * full cart with its promotions and problems, and an easy order that is merged into another.
 */
import { MEMBER, market, OPERATOR, SHOP } from '../../../tests/support/market';
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import type { AskedLine } from '../carts/lines';
import { type Ask, quote } from './quote';
import type { Sums } from './sums';

/**
 * The line's id is its skuId, so two lines of one sku in a case would share an id unless more
 * overrides it.
 */
const line = (skuId: number, quantity: number, more: Partial<AskedLine> = {}): AskedLine => ({
  id: skuId,
  skuId,
  quantity,
  ...more,
});

/**
 * Asks as SHOP at OPERATOR by default; more comes last, so a case can change the buyer, the stage
 * or the coupons.
 */
const price = (state: PlatformState, lines: AskedLine[], more: Partial<Ask> = {}) =>
  quote(state, { buyerId: SHOP, operatorId: OPERATOR, lines, ...more });

/**
 * Replaces all coupons in the state instead of adding to them, and gives them to SHOP only.
 */
const claim = (state: PlatformState, ...couponIds: number[]) => {
  state.coupons = couponIds.map((couponId) => ({
    id: couponId,
    userId: SHOP,
    couponId,
    claimedAt: 0,
  }));
};

type Case = [what: string, lines: AskedLine[], more: Partial<Ask>, sums: Partial<Sums>];
/**
 * Each row names only the sums it is about. In the case with coupons, points and card, 30000 −
 * 1000 − 1500 leaves 27500; 250 points are rounded down to 200, and the card's 5000 then leaves
 * 22300. A deposit takes no points, so the 100 offered there change nothing and 6000 stays.
 */
const cases: Case[] = [
  ['plain goods', [line(1, 3), line(2, 1)], {}, { original: 6333, total: 6333 }],
  ['lines without tick', [line(1, 3), line(2, 1, { isOff: true })], {}, { total: 3000 }],
  [
    'the member price, for members only',
    [line(2, 3)],
    { buyerId: MEMBER },
    { original: 9999, member: 999, total: 9000 },
  ],
  [
    'a price cut for five pieces, the sixth at the normal price',
    [line(200014, 6)],
    {},
    // 6 × 40 − 5 × 4 = 220: ¥20 off from ¥200, then 15 % off from 3 pieces.
    { original: 24000, cuts: 2000, promotions: 2000 + 3000, total: 17000 },
  ],
  [
    'shop promotions for each shop, those over all shops rounded down once',
    [line(200016, 2), line(200017, 1)],
    {},
    // 200 − 20 and 100.01: 15 % of 280.01 is 42.0015. What the vendor sends stays free from ¥99 on.
    { original: 30001, promotions: 2000 + 4200, freight: 0, total: 23801 },
  ],
  [
    'the highest step that is reached',
    [line(200013, 5, { promotionId: 9053 })],
    {},
    { original: 234000, promotions: 15000 },
  ],
  ['each full sum', [line(200013, 5, { promotionId: 9052 })], {}, { promotions: 2 * 6000 }],
  [
    'gifts for nothing',
    [line(200016, 3, { promotionId: 9002 }), line(200020, 2, { giftOf: 9002 })],
    {},
    { original: 30000, promotions: 4500, total: 25500 },
  ],
  [
    'gifts for the goods of one warehouse, while those of another keep what is best for them',
    [line(200016, 3, { promotionId: 9002 }), line(200017, 3), line(200020, 1, { giftOf: 9002 })],
    {},
    // 300, and 300.03 − 20: 15 % of 580.03 is 87.0045.
    { original: 60003, promotions: 2000 + 8700 },
  ],
  [
    'exchange goods at their own price',
    [line(200016, 1), line(200023, 1, { exchangeOf: 9004 })],
    {},
    { original: 10990, total: 10990 },
  ],
  [
    'coupons, then points, then the gift card',
    [line(1, 30)],
    { points: 250, cardIds: [7001] },
    {
      original: 30000,
      areaCoupon: 1000,
      platformCoupon: 1500,
      points: 200,
      cards: 5000,
      total: 22300,
    },
  ],
  [
    'no coupon where none is wanted',
    [line(1, 30)],
    { areaCoupon: 'none', platformCoupon: 'none' },
    { total: 30000 },
  ],
  ['the deposit of a presale alone', [line(200005, 2)], { points: 100 }, { total: 6000 }],
  [
    'the rest of a presale, with its deposit taken off',
    [line(200005, 2)],
    { stage: 2, areaCoupon: 'none', platformCoupon: 'none' },
    { original: 20000, cuts: 6000, total: 14000 },
  ],
];

test.each(cases)('prices %s', (_, lines, more, expected) => {
  // The coupons are written into this state, so every case asks for its own.
  const state = market();
  claim(state, 9101, 9102);
  const { sums, parcels } = price(state, lines, {
    // These coupons are only for the cases about coupons.
    ...(lines[0]?.skuId === 1 ? {} : { areaCoupon: 'none', platformCoupon: 'none' }),
    ...more,
  });
  // Compares just the keys that the case lists; other sums may have any value.
  expect(sums).toMatchObject(expected);
  // Rounding must not lose a fen: what the lines cost, plus the parcel's freight, has to be the
  // parcel's total exactly.
  for (const parcel of parcels) {
    const ofLines = parcel.lines.reduce((sum, each) => sum + each.sums.total, 0);
    expect(ofLines + parcel.sums.freight).toBe(parcel.sums.total);
  }
});

test('members pay freight where the operator does not spare them', () => {
  const state = startState('guest');
  // Returns the freight charged and the freight waived, in this order. The waived part is above 0
  // only if the goods would have cost freight without the membership.
  const freight = (buyerId: number, operatorId: number, goods: AskedLine) => {
    const { sums, freightWaived } = quote(state, { buyerId, operatorId, lines: [goods] });
    return [sums.freight, freightWaived];
  };
  // The same member pays 600 at one operator and is spared 800 at the other, where a buyer without
  // membership pays those 800.
  expect(freight(MEMBER, 1004, line(200007, 1))).toEqual([600, 0]);
  expect(freight(MEMBER, 1001, line(100217, 1))).toEqual([0, 800]);
  expect(freight(SHOP, 1001, line(100217, 1))).toEqual([800, 0]);
});

test('the full cart meets every case of the cart', () => {
  const state = startState('full cart');
  // The cart stores what is ticked, while a quote asks for what is off, so the flag is turned
  // round.
  const lines = state.cart
    .filter(({ userId }) => userId === 20011)
    .map((each) => ({ ...each, isOff: !each.isTicked }));
  const {
    groups,
    exchanges,
    lines: quoted,
  } = quote(state, {
    buyerId: 20011,
    operatorId: OPERATOR,
    lines,
  });
  const reached = groups.filter(({ isReached }) => isReached).map(({ promotion }) => promotion.id);
  // Sets, because one promotion may be reached in several groups and their order doesn't matter
  // here.
  expect(new Set(reached)).toEqual(new Set([9001, 9002, 9003]));
  expect(exchanges).toEqual([{ id: 9004, isReached: true, missing: 0 }]);
  // One entry for each quoted line, in the order of the quote: the lines bought come first, then
  // gifts and exchange goods. An extra that was not earned would be missing here altogether, and
  // the list would be shorter.
  expect(quoted.map(({ problem }) => problem)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    'soldOut',
    undefined,
    'short',
  ]);
});

test('an easy order joins at its own prices, and adds exactly what it costs', () => {
  const state = startState('full cart');
  const easyOrder = state.orders.find(({ kind }) => kind === 'easy');
  const ask = { buyerId: 20011, operatorId: OPERATOR, lines: [line(100515, 1)] };
  // Without coupons, as a bigger basket could otherwise change their reduction and blur the
  // difference between the two quotes.
  const none = { areaCoupon: 'none', platformCoupon: 'none' } as const;
  const alone = quote(state, { ...ask, ...none }).sums;
  const merged = quote(state, { ...ask, ...none, easyOrderId: easyOrder?.id }).sums;
  // If the seed had no easy order, the expected value would be undefined and the test would fail
  // rather than pass with a difference of 0.
  expect(merged.total - alone.total).toBe(easyOrder?.sums.total);
  // The agreed prices enter as the original amount, so this grows by the same sum as the total: no
  // reduction lies between them.
  expect(merged.original - alone.original).toBe(easyOrder?.sums.total);
});
