import { statisticType } from '@/coverage/api';
import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import { providers } from '../../data/operators';
import type { Operator } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Partnership, PartnershipStatus } from '../../state/partnerships';
import { partnershipOf } from './partnerships';

/** A regional operator, and whether a supplier sells through him. */
export type Market = {
  operator: Operator;
  /** One of `ServiceProviderStatus`. */
  status: number;
  /** Missing after a refusal or an end, as the supplier can apply again. */
  partnership?: Partnership;
};

const { settling, covered, coverable, coverableAtOnce, pending } = ServiceProviderStatus;
const statusCodes: Partial<Record<PartnershipStatus, number>> = {
  covered,
  settling,
  applied: pending,
};

/** The client's status of a partnership; undefined if it was refused or has ended. */
export const codeOf = ({ status }: Partnership): number | undefined => statusCodes[status];

export const marketsOf = (state: Pick<PlatformState, 'partnerships'>, vendorId: number): Market[] =>
  providers.map((operator) => {
    const partnership = partnershipOf(state, vendorId, operator.sellerId);
    const status = partnership && codeOf(partnership);
    return status === undefined
      ? { operator, status: coverable }
      : { operator, status, partnership };
  });

/** The operators in the region that a call names, or the one operator. */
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

/** What a supplier can do next in a region: apply, wait, or nothing. */
export function statusOfRegion(markets: Market[]): number {
  if (markets.some(({ status }) => status === coverable)) return coverableAtOnce;
  return (
    [pending, settling].find((next) => markets.some(({ status }) => status === next)) ?? covered
  );
}
