/*
 * Builds the guest state once and checks it as a whole: the books report nothing, and chosen
 * orders have the expected dues and statuses.
 */
import { checkBooks } from '../rules/books';
import { dueFor } from '../rules/money/money';
import { statusOf } from '../rules/orders/orders';
import { startState } from '.';

test('the seeds tell one story: orders, payments and stock agree', () => {
  const state = startState('guest');
  expect(checkBooks(state)).toEqual([]);
  // An unknown id gives undefined, so a missing order fails the comparison.
  const status = (orderId: number) => {
    const order = state.orders.find(({ id }) => id === orderId);
    return order && statusOf(order);
  };
  expect(dueFor(state, 400001)?.amount).toBe(12850);
  expect(dueFor(state, 400002)?.amount).toBe(600000);
  expect([500002, 500102, 500006, 500106].map(status)).toEqual([100, 100, 100, 100]);
  expect([7, 8, 9, 12, 13, 17, 18].map((nn) => status(500000 + nn))).toEqual([
    100, 201, 400, 200, 300, 400, 500,
  ]);
  const ofSecondShop = state.orders.filter(({ buyerId }) => buyerId === 20002);
  // The array also fixes the count: exactly 55 orders.
  expect(ofSecondShop.map(({ id }) => status(id))).toEqual(Array(55).fill(100));
});
