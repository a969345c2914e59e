import { type Call, Refusal, userOf } from '../../call';
import { PLATFORM_OPERATOR } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { Account } from '../../state/people';
import { sales } from '../suppliers/sales';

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

/** Everybody whom a salesman has won for his team, and whom they have won in turn. */
export function teamOf({ accounts }: Pick<PlatformState, 'accounts'>, leader: Account): Account[] {
  const ids = new Set([leader.id]);
  // Whoever has won somebody was there before him.
  return accounts
    .filter(({ recruitedBy }) => recruitedBy)
    .toSorted((one, other) => (one.joinedAt ?? 0) - (other.joinedAt ?? 0))
    .filter(({ id, recruitedBy = 0 }) => ids.has(recruitedBy) && ids.add(id));
}

/** Those of whom the platform knows no day were there before all orders that it remembers. */
export const joinedAtOf = (
  { startedAt }: Pick<PlatformState, 'startedAt'>,
  { id, joinedAt }: Account,
) => joinedAt ?? startedAt - (400 + (id % 300)) * 86_400_000;

/** What the shops of these salesmen have bought, at the operators for whom each works. */
export function soldBy(state: PlatformState, salesmen: Account[], all = sales(state)) {
  const whose = new Map<string, Account>();
  const shopAt = (authId: number | undefined, operatorId: number) => `${authId}@${operatorId}`;
  for (const salesman of salesmen) {
    const own = state.relations.filter(({ userId }) => userId === salesman.id);
    const operators = new Set(own.map(({ sellerId }) => sellerId));
    for (const { authId, sellerId } of customersOf(state, salesman))
      if (authId && operators.has(sellerId)) whose.set(shopAt(authId, sellerId), salesman);
  }
  return all.flatMap((sale) => {
    const salesman = whose.get(shopAt(sale.order.authId, sale.order.operatorId));
    return salesman ? { ...sale, salesman } : [];
  });
}
