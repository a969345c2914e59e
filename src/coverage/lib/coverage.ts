import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import {
  type CoverageStatisticAnswer,
  type CoverageStatisticRow,
  getServiceDetailWithData,
  getServiceWithData,
  statisticType,
} from '../api';

const { settling, covered, coverable, coverableAtOnce, pending } = ServiceProviderStatus;

/** The states by which providers and regions can be filtered. */
export const coverageStates = [
  { title: '全部', status: '' },
  { title: '可覆盖', status: coverable },
  { title: '已覆盖', status: covered },
  { title: '入驻中', status: settling },
  { title: '待处理', status: pending },
] as const;

export type CoverageFilter = {
  /** An index in `coverageStates`. */
  state: number;
  /** Without a province the whole country is listed. */
  provinceId?: number;
  /** A part of a provider's name. */
  name: string;
};

/** The rows of an answer, the total first. */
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

/** The badge of a region or a provider, which opens the application; missing if there is none to open. */
export function badgeOf(row: CoverageStatisticRow, state: number): CoverBadge | undefined {
  const { statisticType: type, status, isRel } = row;
  if (type === statisticType.country) return undefined;
  if (status === covered)
    return type === statisticType.provider
      ? { text: isRel ? '已关联覆盖' : '已入驻覆盖', ground: '#E8FFEA', color: '#00B42A' }
      : undefined;
  // In the lists of the other states, there is nothing to apply for.
  if (status === coverableAtOnce && state > 1) return undefined;
  return badges[status ?? Number.NaN] ?? applyAtOnce;
}
