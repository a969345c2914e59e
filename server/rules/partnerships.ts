import type { PlatformState } from '../state';
import type { Partnership } from '../state/partnerships';

type Partners = Pick<PlatformState, 'partnerships'>;

export const partnershipOf = (
  { partnerships }: Partners,
  vendorId: number,
  operatorId: number,
): Partnership | undefined =>
  partnerships.find((each) => each.vendorId === vendorId && each.operatorId === operatorId);

/** Through whom a supplier sells now. */
export const coveredBy = ({ partnerships }: Partners, vendorId: number): Partnership[] =>
  partnerships.filter((each) => each.vendorId === vendorId && each.status === 'covered');

/** Terms that a supplier offers with his application. */
export type Terms = Partial<Omit<Partnership, 'id' | 'vendorId' | 'operatorId' | 'status'>>;

/** Asks an operator to sell a supplier's goods; who is asked already, or agrees, is not asked again. */
export function applyTo(state: Partners, vendorId: number, operatorId: number, terms: Terms = {}) {
  const { partnerships } = state;
  const last = partnershipOf(state, vendorId, operatorId);
  if (last && !['refused', 'ended'].includes(last.status)) return;
  if (last) partnerships.splice(partnerships.indexOf(last), 1);
  partnerships.push({
    cooperationMode: 2,
    logisticsMode: 2,
    orderMode: 1,
    phone: '',
    goodsIds: [],
    ...terms,
    id: Math.max(21000, ...partnerships.map(({ id }) => id)) + 1,
    vendorId,
    operatorId,
    status: 'applied',
    appliedAt: Date.now(),
  });
}
