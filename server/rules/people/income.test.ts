/*
 * Follows commissions from orders to withdrawals, for salesman 20006 and for a user who shares
 * links. Each test starts from its own seeded state and compares the results with sums worked out
 * from sales, bonuses or earlier income. Income is calculated anew from the state at each call, so
 * payments, refunds and withdrawals show at once. All amounts are in fen.
 */
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import { pay, refund } from '../money/money';
import { receive, ship } from '../orders/deliveries';
import { ordersOf } from '../orders/orders';
import { placeOrder } from '../orders/placeOrder';
import { monthAt, orderedIn } from '../suppliers/salesFigures';
import {
  comeByLink,
  commissionsOf,
  estimateOf,
  incomeOf,
  settleWithdrawal,
  sumOf,
  withdraw,
} from './income';
import { soldBy, teamOf } from './salesmen';

const personOf = ({ accounts }: PlatformState, wanted: number) => {
  const person = accounts.find(({ id }) => id === wanted);
  if (!person) throw new Error(`no person ${wanted}`);
  return person;
};

test('a salesman earns by what his shops and those of his team have kept', () => {
  const state = startState('guest');
  const salesman = personOf(state, 20006);
  const all = commissionsOf(state, salesman, false);
  const team = teamOf(state, salesman);
  expect(team).toHaveLength(25);
  const lines = (kind: string) => all.filter((each) => each.kind === kind);
  const kept = soldBy(state, [salesman]).reduce(
    (sum, { paid, refunded }) => sum + paid - refunded.amount,
    0,
  );
  // Each order's commission is rounded down on its own.
  expect(sumOf(lines('own')) - kept / 100).toBeLessThanOrEqual(0);
  // At 10 per mille, each order loses less than 1 fen by rounding: 4350 fen give 43 instead of
  // 43.5. The whole gap must therefore stay below the number of orders.
  expect(kept / 100 - sumOf(lines('own'))).toBeLessThan(lines('own').length);
  expect(new Set(lines('team').map(({ order }) => order.id)).size).toBe(25);
  const bonuses = 35_000;
  expect(incomeOf(state, salesman, false).total).toBe(sumOf(all) + bonuses);
});

test('a month promises what its orders and the tasks that are due in it bring', () => {
  const state = startState('guest');
  const salesman = personOf(state, 20006);
  // The open end also lets in tasks that are due later than today.
  const month = { from: Date.now() - 60 * 86_400_000, until: Infinity };
  const commissions = sumOf(orderedIn(commissionsOf(state, salesman, false), month));
  // Two tasks are approved, three still open.
  expect(estimateOf(state, salesman, month)).toBe(commissions + 35_000 + 50_000);
  const now = monthAt(Date.now());
  // Both must use the same month and count open tasks too, unlike `total`, which leaves them out.
  expect(estimateOf(state, salesman, now)).toBe(incomeOf(state, salesman, false).monthPre);
});

test('who shares goods earns at once, and withdraws when the order is complete and not given back', () => {
  const state = startState('guest');
  const sharer = personOf(state, 20014);
  const buyerId = 20008;
  const income = () => incomeOf(state, sharer, true);
  comeByLink(state, { userId: buyerId, itemId: 100101 }, sharer.id);
  // Opening one's own link isn't remembered, so the sharer's own purchase below earns nothing.
  comeByLink(state, { userId: sharer.id, itemId: 100101 }, sharer.id);
  const buy = (from: number) => {
    const lines = [{ id: 1, skuId: 100101, quantity: 8 }];
    const { id } = placeOrder(state, { buyerId: from, operatorId: 1001, lines });
    pay(state, id, { channel: 'adapay-alipay-app' });
    return ordersOf(state, id)[0]?.id ?? 0;
  };
  buy(sharer.id);
  expect(income().total).toBe(0);
  const orderId = buy(buyerId);
  const { total } = income();
  expect(total).toBeGreaterThan(0);
  // The commission counts in `total` once the order is paid, but in `account` only when the order
  // is complete, which `ship` and `receive` bring about.
  expect(income().account).toBe(0);
  ship(state, orderId, {});
  receive(state, orderId);
  expect(income()).toMatchObject({ total, account: total });
  // Commission is taken on what was paid less what was refunded, so a full refund removes it even
  // from a completed order.
  refund(state, orderId);
  expect(income()).toMatchObject({ total: 0, account: 0 });
});

test('money leaves twice a month at most, and never more than there is', () => {
  const state = startState('guest');
  const salesman = personOf(state, 20006);
  const { account, total } = incomeOf(state, salesman, false);
  const ask = (amount: number) => withdraw(state, salesman, amount, false);
  // The amount is high enough, so only the missing card can be the reason.
  expect(() => ask(10_000)).toThrow('请先绑定提现银行卡');
  const card = { id: 1, userName: '王海涛', bankName: '', bankCode: '', bankCardNo: '' };
  state.bankCards.push({ ...card, userId: salesman.id });
  for (const amount of [9_999, 10_000.5, Number.NaN]) expect(() => ask(amount)).toThrow('100元');
  // The calls run in this order and build on each other. The first two are refused and store
  // nothing; the third leaves exactly 10,000 in the account, so 10,001 is too much.
  expect([ask(total + 1), ask(account + 1), ask(account - 10_000), ask(10_001)]).toEqual([
    2, 1, 0, 1,
  ]);
  // The second success this month empties the account. The next call gets 3, not 1, because the
  // monthly limit is checked before the amount.
  expect([ask(10_000), ask(10_000)]).toEqual([0, 3]);
  // Without an id, the latest pending withdrawal is settled. As it failed, it counts neither
  // against the account nor towards the limit, so 10,000 can be asked for again.
  settleWithdrawal(state, undefined, false);
  expect(incomeOf(state, salesman, false)).toMatchObject({ account: 10_000, total });
  expect(ask(10_000)).toBe(0);
});
