import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { Partnership, PartnershipStatus } from '../../state/partnerships';

type Partners = Pick<PlatformState, 'partnerships'>;

export const partnershipOf = (
  { partnerships }: Partners,
  vendorId: number,
  operatorId: number,
): Partnership | undefined =>
  partnerships.find((each) => each.vendorId === vendorId && each.operatorId === operatorId);

/** The partnerships through which a supplier sells now. */
export const coveredBy = ({ partnerships }: Partners, vendorId: number): Partnership[] =>
  partnerships.filter((each) => each.vendorId === vendorId && each.status === 'covered');

/** The terms that a supplier offers in his application. */
export type Terms = Partial<Omit<Partnership, 'id' | 'vendorId' | 'operatorId' | 'status'>>;

/** Applies to an operator for a supplier; if an application is still open, only changes its terms. */
export function applyTo(state: Partners, vendorId: number, operatorId: number, terms: Terms = {}) {
  const { partnerships } = state;
  const last = partnershipOf(state, vendorId, operatorId);
  if (last?.status === 'applied') Object.assign(last, terms);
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

export function findPartnership({ partnerships }: Partners, vendorId: number, id: unknown) {
  const found = partnerships.find((each) => each.id === Number(id));
  if (found?.vendorId !== vendorId) throw new Refusal('没有找到这份合作申请');
  return found;
}

/** Withdraws an application that isn't accepted yet. */
export function withdraw(state: Partners, vendorId: number, id: unknown) {
  const found = findPartnership(state, vendorId, id);
  if (!['applied', 'settling'].includes(found.status))
    throw new Refusal('该服务商已处理您的申请，不能取消');
  state.partnerships.splice(state.partnerships.indexOf(found), 1);
}

const DAY = 86_400_000;

/** The operator's answer: he accepts an application or refuses it, or ends a partnership. */
export function answerPartnership(partnership: Partnership, status: PartnershipStatus) {
  const now = Date.now();
  partnership.status = status;
  const settlementDays = partnership.cooperationMode === 2 ? 7 : 15;
  if (status === 'covered')
    partnership.contract = { from: now, until: now + 730 * DAY, settlementDays };
  else if (status === 'ended' && partnership.contract) partnership.contract.until = now;
}
