/*
 * Checks in two tables how buttons are placed in the bar and which way of paying an order gets.
 */
import { type OrderButton, placeButtons } from './orderButtons';
import { payButtonOf } from './payButton';

/** Letters are buttons, capital ones primary; "-" is an operation without a button. */
const toEntry = (letter: string): OrderButton | undefined =>
  letter === '-'
    ? undefined
    : { key: letter, text: letter, isPrimary: letter !== letter.toLowerCase() };
const names = (buttons: OrderButton[]) => buttons.map(({ text }) => text).join('');

// In "abcdE" the cut leaves "abc" and "dE". E then changes places with c, which gives "abE" and
// "dc", and the second part is reversed to "cd".
test.each([
  ['', '', ''],
  ['Abc', 'cbA', ''],
  ['Ab', 'bA', ''],
  ['ab-', 'ab', ''],
  ['abcd', 'abc', 'd'],
  ['abcdE', 'abE', 'cd'],
  ['Abcd', 'cbA', 'd'],
  ['A-bc', 'cbA', ''],
  ['abcde', 'abc', 'ed'],
])('of "%s" there stand "%s", and "%s" behind the link', (all, shown, more) => {
  const placed = placeButtons([...all].map(toEntry));
  expect(names(placed.shown)).toBe(shown);
  expect(names(placed.more)).toBe(more);
});

/**
 * Rows spread this first, so a later `status` replaces 201.
 */
const presale = { isPreSale: true, status: 201 };
test.each([
  [{ isInGroup: 1, isPreSale: true }, '合并支付', 'merged'],
  [{ status: 100 }, '去支付', 'cashier'],
  [{ ...presale, isForcePayment: 0, canPayLast: 1 }, '支付尾款', 'balance'],
  [{ ...presale, isForcePayment: 1, canPayLast: 1 }, '支付尾款', 'cashier'],
  [{ ...presale, isForcePayment: 1, canPayLast: 0 }, undefined, undefined],
  [{ ...presale, status: 100, isForcePayment: 1, canPayLast: 0 }, '支付定金', 'cashier'],
  [presale, '去支付', 'cashier'],
])('%j is paid by "%s"', (order, text, way) => {
  // Without a text the expected value is undefined: the order has no pay button.
  expect(payButtonOf(order)).toEqual(text && { text, way });
});
