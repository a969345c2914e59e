import { type Call, Refusal, userOf } from '../call';
import { PLATFORM_OPERATOR } from '../data/operators';
import type { PlatformState } from '../state';
import type { Account } from '../state/people';
import { paidFor } from './orders';

/** The salesman who calls; anybody else is refused. */
export function salesmanOf(call: Call): Account {
  const user = userOf(call);
  if (user.kind !== 'salesman') throw new Refusal('仅业务员可以查看');
  return user;
}

/** The shops that somebody serves as their salesman, at all operators; nobody else has any. */
export const customersOf = (
  { relations }: Pick<PlatformState, 'relations'>,
  { kind, mobile }: Pick<Account, 'kind' | 'mobile'>,
) =>
  relations.filter(
    ({ salesmanTel, sourceType, sellerId }) =>
      kind === 'salesman' &&
      salesmanTel === mobile &&
      sourceType === 'BUYER' &&
      sellerId !== PLATFORM_OPERATOR,
  );

/** A salesman's part of what his shops have paid. */
export const commissionOn = (paid: number) => Math.floor(paid / 100);

/** What he has earned by the orders of a time. */
export function earnedBy(state: PlatformState, salesman: Account, since = 0, until = Date.now()) {
  const buyers = new Set(customersOf(state, salesman).map(({ userId }) => userId));
  const paid = state.orders
    .filter(({ buyerId, placedAt }) => buyers.has(buyerId) && placedAt >= since && placedAt < until)
    .reduce((sum, order) => sum + paidFor(order), 0);
  return commissionOn(paid);
}
