import { statisticType } from '@/coverage/api';
import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import { providers } from '../../data/operators';
import type { Operator } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Partnership, PartnershipStatus } from '../../state/partnerships';
import { partnershipOf } from './partnerships';

/** A regional operator, as a supplier sees him. */
export type Market = {
  operator: Operator;
  /** One of `ServiceProviderStatus`. */
  status: number;
  /** Whoever was refused or has left begins anew, and has none. */
  partnership?: Partnership;
};

const { settling, covered, coverable, coverableAtOnce, pending } = ServiceProviderStatus;
const statusCodes: Partial<Record<PartnershipStatus, number>> = {
  covered,
  settling,
  applied: pending,
};

/** The state of a partnership, as far as it lasts. */
export const codeOf = ({ status }: Partnership): number | undefined => statusCodes[status];

export const marketsOf = (state: Pick<PlatformState, 'partnerships'>, vendorId: number): Market[] =>
  providers.map((operator) => {
    const partnership = partnershipOf(state, vendorId, operator.sellerId);
    const status = partnership && codeOf(partnership);
    return status === undefined
      ? { operator, status: coverable }
      : { operator, status, partnership };
  });

/** Those in the region that a call names, or the one provider. */
export function marketsIn(
  markets: Market[],
  { statisticType: type, statisticId }: { statisticType?: unknown; statisticId?: unknown },
): Market[] {
  const { country, province, region } = statisticType;
  if (Number(type) === country) return markets;
  return markets.filter(({ operator: { sellerId, location } }) => {
    const own = { [province]: location.provinceId, [region]: location.cityId }[Number(type)];
    return (own ?? sellerId) === Number(statisticId);
  });
}

/** What can be done next in a region: apply, wait, or nothing any more. */
export function statusOfRegion(markets: Market[]): number {
  if (markets.some(({ status }) => status === coverable)) return coverableAtOnce;
  return (
    [pending, settling].find((next) => markets.some(({ status }) => status === next)) ?? covered
  );
}
