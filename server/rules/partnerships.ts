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
