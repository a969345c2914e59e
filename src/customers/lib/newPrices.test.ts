/*
 * Checks the limits on a new price, for one line and for a whole order, and the totals of what is
 * taken off.
 */
import type { PricedLine } from '../params';
import { addUpPrices, whyNotAll, whyNotFor } from './newPrices';

const line: PricedLine = { orderLineId: 1, price: 1000, basePrice: 300, qty: 3 };

// In mode 1 the lowest price is 1000 - 300 = 700; in mode 2 it is 1.
test.each([
  [1000, 1, undefined],
  [1001, 1, '改后单价必须比改前单价低'],
  [700, 1, undefined],
  [699, 1, '改后单价必须>改前单价-底价'],
  [0, 1, '改后单价不能小于1'],
  [699, 2, undefined],
  [1, 2, undefined],
  [0, 2, '改后单价不能小于1'],
])('a price of %i where the mode is %i: %s', (newPrice, cooperationMode, reason) => {
  expect(whyNotFor({ ...line, cooperationMode }, newPrice)).toBe(reason);
});

const TOO_LOW = '改价与原优惠之和超过了商品金额，请调高单价';

test('neither a line nor an order comes to less than nothing', () => {
  // 3 x 1000 - 2400 leaves 600, or 200 a piece: 800 just passes, while 799 would take off 603.
  const discounted = { ...line, originalDiscount: 2400, cooperationMode: 2 };
  expect(whyNotFor(discounted, 800)).toBeUndefined();
  expect(whyNotFor(discounted, 799)).toBe(TOO_LOW);
  // A coupon for the whole order has left 700 to pay.
  const lines = [discounted, { ...line, orderLineId: 2 }];
  expect(whyNotAll(700, lines, { 1: 900, 2: 900 })).toBeUndefined();
  // 3 x 100 + 3 x 134 = 702, more than the 700 left to pay.
  expect(whyNotAll(700, lines, { 1: 900, 2: 866 })).toBe(TOO_LOW);
  expect(whyNotAll(700, lines, {})).toBeUndefined();
});

test('what is taken off comes on top of what was', () => {
  // Without a new price the gift adds only its old 1000: 3 x 200 + 100 + 1000 = 1700.
  const gift = { ...line, orderLineId: 2, originalDiscount: 1000 };
  expect(addUpPrices([{ ...line, originalDiscount: 100 }, gift], { 1: 800 })).toEqual({
    lowered: 600,
    discount: 1700,
  });
});
