import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import {
  type CoverageStatisticAnswer,
  type CoverageStatisticRow,
  getServiceDetailWithData,
  getServiceWithData,
  statisticType,
} from '../api';

const { settling, covered, coverable, coverableAtOnce, pending } = ServiceProviderStatus;

/** By which state providers and regions are listed. */
export const coverageStates = [
  { title: '全部', status: '' },
  { title: '可覆盖', status: coverable },
  { title: '已覆盖', status: covered },
  { title: '入驻中', status: settling },
  { title: '待处理', status: pending },
] as const;

export type CoverageFilter = {
  /** Place in `coverageStates`. */
  state: number;
  /** Without a province the whole country is listed. */
  provinceId?: number;
  /** In the names of providers. */
  name: string;
};

/** Totals come first. */
const rowsIn = (answer: CoverageStatisticAnswer | null): CoverageStatisticRow[] => {
  const { topStatisticInfo, vendorMarketingStatisticInfoList } = answer?.result ?? {};
  return [topStatisticInfo ?? [], vendorMarketingStatisticInfoList ?? []].flat();
};

export async function loadCoverage({ state, provinceId, name }: CoverageFilter) {
  const query = {
    status: coverageStates[state]?.status ?? '',
    ...(provinceId
      ? { statisticType: statisticType.province, statisticId: provinceId }
      : { statisticType: statisticType.country }),
  };
  const answer = await (name
    ? getServiceDetailWithData({ ...query, name })
    : getServiceWithData(query));
  return rowsIn(answer);
}

/** The providers of a region below a province. */
export const loadProviders = async (
  { statisticType: type, statisticId }: CoverageStatisticRow,
  { state, name }: CoverageFilter,
) =>
  rowsIn(
    await getServiceDetailWithData({
      status: coverageStates[state]?.status ?? '',
      name,
      statisticType: type,
      statisticId,
    }),
  );

export type CoverBadge = { text: string; ground: string; color: string };

const applyAtOnce = { text: '一键覆盖', ground: '#E8F3FF', color: '#3173E8' };
const badges: Record<number, CoverBadge | undefined> = {
  [settling]: { text: '入驻中', ground: '#FFF7E8', color: '#FF7D00' },
  [coverable]: { text: '可覆盖', ground: '#FFFFFF', color: '#3173E8' },
  [pending]: { text: '待处理', ground: '#FFECE8', color: '#F53F3F' },
};

/** How far the supplier is with a region or a provider; nothing where no step is left. */
export function badgeOf(row: CoverageStatisticRow, state: number): CoverBadge | undefined {
  const { statisticType: type, status, isRel } = row;
  if (type === statisticType.country) return undefined;
  if (status === covered)
    return type === statisticType.provider
      ? { text: isRel ? '已关联覆盖' : '已入驻覆盖', ground: '#E8FFEA', color: '#00B42A' }
      : undefined;
  // Under the other states there is nothing that could be applied for.
  if (status === coverableAtOnce && state > 1) return undefined;
  return badges[status ?? Number.NaN] ?? applyAtOnce;
}
