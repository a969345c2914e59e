import type { SalesmanIncome } from '@/domain/service/salesmen';
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import { nextId } from '../../state/ids';
import type { LinkVisit } from '../../state/income';
import type { Order } from '../../state/orders';
import type { Account } from '../../state/people';
import { isComplete } from '../orders/orders';
import { type Sale, sales } from '../suppliers/sales';
import { type Month, monthAt } from '../suppliers/salesFigures';
import { soldBy, teamOf } from './salesmen';
import { bonusesOf } from './salesTasks';

/** Commissions per mille: for a salesman's own shops, for those of his team, and for shared links. */
const RATES = { own: 10, team: 2, link: 30 } as const;
type Kind = keyof typeof RATES;

const commissionOn = (fen: number, kind: Kind) => Math.floor((fen * RATES[kind]) / 1000);
export const linkCommission = (price: number) => commissionOn(price, 'link');

/** The commission that a user gets for an order. */
export type Commission = {
  order: Order;
  shopName: string;
  kind: Kind;
  /** What was paid for the goods, and what was refunded of it. */
  sold: number;
  refunded: number;
  money: number;
  /** Whether the order is completed; before that, the commission can't be withdrawn. */
  isComplete: boolean;
};

/** A user's commissions, the newest first; an order can count both as his own and for his team. */
export function commissionsOf(
  state: PlatformState,
  user: Account,
  isSharer: boolean,
  all = sales(state),
) {
  const found = new Map<string, Commission>();
  const add = ({ order, shop, paid, refunded }: Sale, kind: Kind) => {
    const key = `${order.id} ${kind}`;
    const { sold = 0, refunded: before = 0 } = found.get(key) ?? {};
    const sums = { sold: sold + paid, refunded: before + refunded.amount };
    found.set(key, {
      order,
      shopName: shop?.shopName ?? '',
      kind,
      ...sums,
      money: commissionOn(sums.sold - sums.refunded, kind),
      isComplete: isComplete(order),
    });
  };
  if (isSharer) {
    for (const sale of all) if (sale.line.sharedBy === user.id) add(sale, 'link');
  } else
    for (const sale of soldBy(state, [user, ...teamOf(state, user)], all))
      add(sale, sale.salesman === user ? 'own' : 'team');
  return [...found.values()].sort(
    (one, other) => other.order.placedAt - one.order.placedAt || other.order.id - one.order.id,
  );
}

/** Remembers whose link a buyer has opened last for these goods: that user earns the commission on them. */
export function comeByLink(
  state: PlatformState,
  { userId, itemId }: { userId: number; itemId: number },
  sharerId: number,
) {
  if (sharerId === userId || !state.accounts.some(({ id }) => id === sharerId)) return;
  const isSame = (each: LinkVisit) => each.userId === userId && each.itemId === itemId;
  state.linkVisits = [
    { userId, itemId, sharerId },
    ...state.linkVisits.filter((each) => !isSame(each)),
  ];
}

export const sumOf = (all: { money: number }[]) => all.reduce((sum, { money }) => sum + money, 0);

const isValid = ({ status }: { status: string }) => status !== '3';

type Earned = { money: number; at: number };

const earnedIn = (all: Earned[], { from, until }: Month) =>
  sumOf(all.filter(({ at }) => from <= at && at < until));

/** The amounts and times of all commissions and bonuses. */
const earnedBy = (commissions: Commission[], bonuses: Earned[]): Earned[] => [
  ...commissions.map(({ money, order }) => ({ money, at: order.placedAt })),
  ...bonuses,
];

/** What a salesman earns in a month, including the bonuses of tasks that he hasn't finished yet. */
export const estimateOf = (
  state: PlatformState,
  salesman: Account,
  month: Month,
  commissions = commissionsOf(state, salesman, false),
) => {
  const bonuses = [false, true].flatMap((isOpen) => bonusesOf(state, salesman, { isOpen }));
  return earnedIn(earnedBy(commissions, bonuses), month);
};

/** A user's income, as the heads of his income pages show it. */
export function incomeOf(
  state: PlatformState,
  user: Account,
  isSharer: boolean,
  now = Date.now(),
): Required<SalesmanIncome> {
  const month = monthAt(now);
  const today = new Date(now).setHours(0, 0, 0, 0);
  const yesterday = new Date(today);
  yesterday.setDate(yesterday.getDate() - 1);

  const commissions = commissionsOf(state, user, isSharer);
  const bonuses = isSharer ? [] : bonusesOf(state, user);
  const earned = earnedBy(commissions, bonuses);
  const thisMonth = earnedIn(earned, month);
  const withdrawn = state.withdrawals
    .filter((each) => each.userId === user.id && each.isSharer === isSharer && isValid(each))
    .reduce((sum, { amount }) => sum + amount, 0);
  const complete = sumOf([...commissions.filter(({ isComplete }) => isComplete), ...bonuses]);
  return {
    monthPre: isSharer ? thisMonth : estimateOf(state, user, month, commissions),
    total: sumOf(earned),
    month: thisMonth,
    yesterday: earnedIn(earned, { from: yesterday.getTime(), until: today }),
    // Can be below 0 otherwise, if goods are refunded after their commission was withdrawn.
    account: Math.max(0, complete - withdrawn),
  };
}

export const LEAST_WITHDRAWAL = 10_000;
const TIMES_A_MONTH = 2;

export function mayWithdraw(state: PlatformState, { id }: Account, now = Date.now()): boolean {
  const { from } = monthAt(now);
  const own = state.withdrawals.filter(
    (each) => each.userId === id && each.at >= from && isValid(each),
  );
  return own.length < TIMES_A_MONTH;
}

/** Returns the client's result code: 0 accepted, else why not. */
export function withdraw(
  state: PlatformState,
  user: Account,
  amount: number,
  isSharer: boolean,
  now = Date.now(),
): 0 | 1 | 2 | 3 {
  const card = state.bankCards.find(({ userId }) => userId === user.id);
  if (!card) throw new Refusal('请先绑定提现银行卡');
  if (!Number.isSafeInteger(amount) || amount < LEAST_WITHDRAWAL)
    throw new Refusal(`单次提现金额不能少于${LEAST_WITHDRAWAL / 100}元`);
  const { total, account } = incomeOf(state, user, isSharer, now);
  if (!mayWithdraw(state, user, now)) return 3;
  if (amount > total) return 2;
  if (amount > account) return 1;
  state.withdrawals.push({
    id: nextId(state),
    userId: user.id,
    isSharer,
    amount,
    at: now,
    card: { ...card },
    status: '1',
  });
  return 0;
}

/** Ends a withdrawal: the money has arrived on the card, or it is available again. */
export function settleWithdrawal(
  state: PlatformState,
  id: number | undefined,
  isPaid: boolean,
  now = Date.now(),
) {
  const found = state.withdrawals.findLast(
    (each) => each.status === '1' && each.id === (id ?? each.id),
  );
  if (!found) throw new Refusal('没有待入账的提现');
  found.status = isPaid ? '2' : '3';
  if (isPaid) found.paidAt = now;
}
