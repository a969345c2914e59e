/*
 * Checks the arithmetic between a wanted quantity and one that can be ordered. Bounds become a
 * minimum, a step and a maximum, and quantities are then fitted into these. Everything here is
 * pure calculation, so the cases share nothing but the constant `sixes`.
 */
import { canBeHad, fitQuantity, purchaseLimit, quantityRules } from './quantity';

type Bounds = Parameters<typeof quantityRules>[0];

test.each<[string, Bounds, [min: number, step: number, max: number]]>([
  ['multiples of the minimum', { min: 6, isMultiple: true, stock: 40 }, [6, 6, 36]],
  ['from the minimum on', { min: 6, stock: 40 }, [6, 1, 40]],
  ['nothing said of a minimum', { min: 0, stock: 3 }, [1, 1, 3]],
  ['more than anybody orders', { min: 6, isMultiple: true, stock: 20000 }, [6, 6, 9996]],
  ['a limit in whole steps', { min: 6, isMultiple: true, stock: 40, limits: [10] }, [6, 6, 6]],
  ['a limit above the stock', { stock: 3, limits: [5] }, [1, 1, 3]],
  ['no limit', { stock: 3, limits: [0, undefined, null] }, [1, 1, 3]],
  ['a limit below the minimum', { min: 6, isMultiple: true, stock: 40, limits: [5] }, [6, 6, 0]],
  ['stock unknown', { stock: undefined }, [1, 1, 0]],
])('quantity rules: %s', (_, bounds, [min, step, max]) => {
  // The cap is rounded down to whole steps: 40 - 40 % 6 = 36, and 9999 becomes 9996. A limit of 5
  // leaves 0, below the minimum.
  expect(quantityRules(bounds)).toEqual({ min, step, max });
});

const sixes = quantityRules({ min: 6, isMultiple: true, stock: 40 });

test.each<[wanted: string | number, quantity: number, problem: string | undefined]>([
  [12, 12, undefined],
  ['20', 18, undefined],
  ['', 6, undefined],
  ['0', 6, 'tooFew'],
  [5, 6, 'tooFew'],
  ['x', 6, 'tooFew'],
  [37, 36, 'tooMany'],
])('%p of goods sold in sixes becomes %p', (wanted, quantity, problem) => {
  // The string "0" is truthy, so unlike an empty field it counts as 0 and is too few. "x" becomes
  // NaN, which fails `asked >= min`.
  expect(fitQuantity(wanted, sixes)).toEqual({ quantity, problem });
});

test('what is out of reach can not be had', () => {
  expect(canBeHad(sixes)).toBe(true);
  expect(canBeHad(quantityRules({ min: 6, stock: 5 }))).toBe(false);
});

test('a limit caps unless more is sold at the normal price', () => {
  const limits = { purchaseNumLimit: 5, limitType: 1, purchaseLimitPerOrder: 20 };
  expect(purchaseLimit({ ...limits, buyOriginalPrice: 0 })).toBe(5);
  // With `buyOriginalPrice` 1 the cap comes from `purchaseLimitPerOrder`.
  expect(purchaseLimit({ ...limits, buyOriginalPrice: 1 })).toBe(20);
  expect(purchaseLimit({ purchaseNumLimit: 0 })).toBeUndefined();
});
