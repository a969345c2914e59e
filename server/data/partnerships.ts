import type { Partnership, PartnershipStatus } from '../state/partnerships';

const DAY = 86_400_000;
const LVYUAN = 20005;

/** The operators by the state of their partnership with 绿源. The last two have none. */
const rows: [status: PartnershipStatus, ...operatorIds: number[]][] = [
  ['covered', 1001, 1002, 1003, 1004, 1101, 1102, 1103, 1104, 1105, 1106, 1107],
  ['covered', 1108, 1109, 1110, 1111, 1112, 1113, 1114],
  ['settling', 1115],
  ['applied', 1116, 1117],
  ['refused', 1118],
  ['ended', 1119],
];

/** The operators through whom 绿源 sells. */
export const covering = new Set(
  rows.flatMap(([status, ...operatorIds]) => (status === 'covered' ? operatorIds : [])),
);

/** Covered without an application, as another company of their group is. */
const associated = [1112, 1113];
/** These operators store the goods of 绿源 themselves, and send them. */
const consolidated = [1002, 1103];
/** These operators buy at a floor price; the others get a fee. */
const atFloorPrice = [1002, 1003, 1106, 1110];

export const seedPartnerships = (now: number): Partnership[] =>
  rows
    .flatMap(([status, ...operatorIds]) =>
      operatorIds.map((operatorId) => ({ status, operatorId })),
    )
    .map(({ status, operatorId }, at): Partnership => {
      const isConsolidated = consolidated.includes(operatorId);
      const cooperationMode = atFloorPrice.includes(operatorId) ? 1 : 2;
      const appliedAt = now - (status === 'applied' ? 3 + at / 10 : 460 - at * 2) * DAY;
      const isAgreed = status === 'covered' || status === 'ended';
      return {
        id: 19001 + at,
        vendorId: LVYUAN,
        operatorId,
        status,
        isAssociated: associated.includes(operatorId),
        cooperationMode,
        logisticsMode: isConsolidated ? 1 : 2,
        orderMode: isConsolidated ? undefined : operatorId % 2 ? 1 : 2,
        feeRate: cooperationMode === 2 ? 5 + (operatorId % 4) : undefined,
        phone: '13800000005',
        advantages: '自有产地与工厂，全年稳定供货；新品首月包退换，门店陈列物料免费配送。',
        goodsIds: [200001, 100120, 100217],
        appliedAt,
        contract: isAgreed
          ? {
              from: appliedAt + 14 * DAY,
              until: status === 'ended' ? now - 40 * DAY : appliedAt + (14 + 730) * DAY,
              settlementDays: cooperationMode === 2 ? 7 : 15,
            }
          : undefined,
      };
    });
