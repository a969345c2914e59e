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

/** Through whom a supplier sells now. */
export const coveredBy = ({ partnerships }: Partners, vendorId: number): Partnership[] =>
  partnerships.filter((each) => each.vendorId === vendorId && each.status === 'covered');

/** Terms that a supplier offers with his application. */
export type Terms = Partial<Omit<Partnership, 'id' | 'vendorId' | 'operatorId' | 'status'>>;

/** Asks an operator to sell a supplier's goods. Asked again, he has the newest terms; who agrees is not asked. */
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

/** Takes back what is not agreed yet. */
export function withdraw(state: Partners, vendorId: number, id: unknown) {
  const found = findPartnership(state, vendorId, id);
  if (!['applied', 'settling'].includes(found.status))
    throw new Refusal('该服务商已处理您的申请，不能取消');
  state.partnerships.splice(state.partnerships.indexOf(found), 1);
}

const DAY = 86_400_000;

/** The operator's part: he lets the supplier in, covers him, refuses, or ends it. */
export function answerPartnership(partnership: Partnership, status: PartnershipStatus) {
  const now = Date.now();
  partnership.status = status;
  const settlementDays = partnership.cooperationMode === 2 ? 7 : 15;
  if (status === 'covered')
    partnership.contract = { from: now, until: now + 730 * DAY, settlementDays };
  else if (status === 'ended' && partnership.contract) partnership.contract.until = now;
}
