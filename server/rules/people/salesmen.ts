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

/** The shops that a salesman serves, at all operators; empty for other users. */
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

/** A salesman's team: everybody whom he recruited, and whom they recruited in turn. */
export function teamOf({ accounts }: Pick<PlatformState, 'accounts'>, leader: Account): Account[] {
  const ids = new Set([leader.id]);
  // Sorted by joining date, as nobody can recruit before he has joined.
  return accounts
    .filter(({ recruitedBy }) => recruitedBy)
    .toSorted((one, other) => (one.joinedAt ?? 0) - (other.joinedAt ?? 0))
    .filter(({ id, recruitedBy = 0 }) => ids.has(recruitedBy) && ids.add(id));
}

/** When an account was made; a made-up day before the first order if that is unknown. */
export const joinedAtOf = (
  { startedAt }: Pick<PlatformState, 'startedAt'>,
  { id, joinedAt }: Account,
) => joinedAt ?? startedAt - (400 + (id % 300)) * 86_400_000;

/** The sales to these salesmen's shops, at the operators that each works for. */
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
