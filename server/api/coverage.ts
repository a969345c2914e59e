/*
 * Draws a supplier's coverage as map figures, region rows, operator rows and the detail of one
 * partnership. All of it starts from marketsOf, the supplier's list of operators with the status
 * of each. The statistics pass that list through search, which keeps two versions: the region as a
 * whole and the operators that fit the filters. Region rows take their terminal figures from the
 * filtered operators but their status from the whole region, so both lists must be handed on.
 */
import {
  type CoverageStatisticAnswer,
  type CoverageStatisticRow,
  logisticsMode,
  orderMode,
  type ProvinceCoverageMap,
  type ServiceProviderDetail,
  statisticType,
} from '@/coverage/api';
import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import type { Call, Routes } from '../call';
import { contactOf } from '../data/contacts';
import { salesAreaOf } from '../data/operators';
import type { Operator } from '../data/types';
import { type Market, marketsIn, marketsOf, statusOfRegion } from '../rules/suppliers/markets';
import { findPartnership } from '../rules/suppliers/partnerships';
import { coverageOf } from '../rules/suppliers/terminals';
import { serviceRowMaker } from './serviceProviders';
import { supplierOf } from './supplierHub';

const cockpit = '/api/trade/order/vendor/cockpit';

/** Where a supplier sells, from the whole country down to each operator. */
export const coverageRoutes: Routes = {
  [`GET ${cockpit}/operatorsByProvinceMapNew`]: (call): ProvinceCoverageMap => {
    const all = marketsOf(call.state, supplierOf(call).id);
    const covered = all.filter(isCovered);
    // Counts distinct places, so two operators in the same city add one city.
    const count = (some: Market[], level: Level) =>
      new Set(some.map(({ operator }) => operator.location[level])).size;
    return {
      operatorBindInfo: groupBy(all, 'provinceId').map((inside) => {
        // groupBy makes no empty groups, so this never divides by zero. With 1 of 2 operators
        // covered the share is 0.5 and bindType 1; all covered gives 2, none gives 0.
        const share = inside.filter(isCovered).length / inside.length;
        return {
          provinceName: inside[0]?.operator.location.province ?? '',
          bindType: share === 1 ? 2 : share ? 1 : 0,
        };
      }),
      provinceBindOperatorCount: count(covered, 'provinceId'),
      provinceOperatorCount: count(all, 'provinceId'),
      cityBindOperatorCount: count(covered, 'cityId'),
      cityOperatorCount: count(all, 'cityId'),
      regionBindOperatorCount: count(covered, 'regionId'),
      regionOperatorCount: count(all, 'regionId'),
    };
  },

  [`POST ${cockpit}/statisticVendorAuth`]: (call): CoverageStatisticAnswer => {
    const { found, inside } = search(call);
    const { country, province, region } = statisticType;
    const type = Number(call.body.statisticType);
    // The rows are one level below what was asked for: the country is split into provinces, and
    // every other type into cities.
    const [level, below] =
      type === country ? (['provinceId', province] as const) : (['cityId', region] as const);
    // Gets the unfiltered operators, so that a filter for status or name can't change the status a
    // region shows.
    const toRow = regionRowMaker(call, inside);
    return {
      result: {
        topStatisticInfo: found.length ? toRow(type, found) : null,
        vendorMarketingStatisticInfoList: groupBy(found, level).map((some) => toRow(below, some)),
      },
    };
  },

  // Goes straight to the operators, whatever the level asked for, and has no row for the total.
  [`POST ${cockpit}/statisticVendorAuthDetail`]: (call): CoverageStatisticAnswer => ({
    result: {
      vendorMarketingStatisticInfoList: search(call).found.map((market) =>
        providerRow(call, market),
      ),
    },
  }),

  [`GET ${cockpit}/operator/detail`]: (call): ServiceProviderDetail | undefined => {
    const partnership = findPartnership(
      call.state,
      supplierOf(call).id,
      call.query.vendorPartnershipId,
    );
    // serviceRowMaker gives a list of rows for a partnership, and this one needs only the first.
    const [areaDetailInfo] = serviceRowMaker(call)(partnership);
    const market = marketsOf(call.state, partnership.vendorId).find(
      ({ operator }) => operator.sellerId === partnership.operatorId,
    );
    // A partnership may have no row, or its operator may not be among the supplier's markets; the
    // answer is then undefined and not a refusal.
    if (!areaDetailInfo || !market) return undefined;
    const { area, street, name, mobile, industry } = contactOf(market.operator);
    const { contract, feeRate } = partnership;
    // How orders are delivered is shown only when the supplier sends the goods himself; otherwise
    // orderMode is left undefined even if one is stored.
    const sendsSelf = partnership.logisticsMode === logisticsMode.bySupplier;
    return {
      areaDetailInfo,
      operatorShopDetailInfo: {
        area,
        address: street,
        userName: name,
        phone: mobile,
        industry: industry?.name,
        logisticsMode: sendsSelf ? '自行发货' : '委托服务商配送',
        orderMode: !sendsSelf
          ? undefined
          : partnership.orderMode === orderMode.own
            ? '线下配送'
            : '快递订单',
      },
      operatorRuleHeadInfo: {
        cooperationMode: partnership.cooperationMode,
        // Payment terms exist only once there is a contract.
        ...(contract && {
          status: 1,
          orderStatus: '订单已完成',
          dayType: 'T',
          tdays: contract.settlementDays,
          executionDays: '1天',
          channelRate: '0.38%',
          regionServiceRate: feeRate === undefined ? undefined : `${feeRate}%`,
          platformServiceRate: '1%',
          settleMethod: 1,
        }),
      },
    };
  },
};

const isCovered = ({ status }: Market) => status === ServiceProviderStatus.covered;

type Level = 'provinceId' | 'cityId' | 'regionId';

/**
 * A Set keeps the order of first appearance, so the groups follow the order of the markets. Each
 * id comes from a market, so every group has at least one.
 */
const groupBy = (markets: Market[], level: Level) =>
  [...new Set(markets.map(({ operator }) => operator.location[level]))].map((id) =>
    markets.filter(({ operator }) => operator.location[level] === id),
  );

/** The operators in a region, and those of them that fit the filters for status and name. */
function search(call: Call) {
  // Empty text means no filter. It is compared with '' and not tested for truth, because 0 is a
  // status of its own and must still filter.
  const { status = '', name = '' } = call.body;
  // The body is passed whole, as marketsIn takes the level and the id of the region from it.
  const inside = marketsIn(marketsOf(call.state, supplierOf(call).id), call.body);
  const found = inside.filter(
    (market) =>
      (status === '' || market.status === Number(status)) &&
      market.operator.sellerName.includes(name),
  );
  return { inside, found };
}

/**
 * The figures cover just the operators given, for the supplier of the call, so a row for one
 * operator and a row for a region are made the same way.
 */
function terminalsOf(call: Call, some: Operator[]) {
  const ids = some.map(({ sellerId }) => sellerId);
  const { all, byType } = coverageOf(call.state, supplierOf(call).id, ids);
  return {
    count: all.coverageCompleted,
    totalCount: all.coverageTotal,
    statisticDetailInfoList: byType.map((type) => ({
      channelName: type.storeType,
      count: type.coverageCompleted,
      totalCount: type.coverageTotal,
    })),
  };
}

/** Makes a region's row: its figures are those of the operators found, its status that of all. */
function regionRowMaker(call: Call, all: Market[]) {
  return (type: number, found: Market[]): CoverageStatisticRow => {
    // The place is read from the first operator, so the operators found must share the province or
    // city that the row is for.
    const [first] = found;
    const { provinceId, province, cityId, city } = first?.operator.location ?? {};
    // The type picks the id and name of the row. The country has no id, and an unknown type falls
    // back to no id and an empty name.
    const [statisticId, statisticName = ''] = {
      [statisticType.country]: [undefined, '全国'] as const,
      [statisticType.province]: [provinceId, province] as const,
      [statisticType.region]: [cityId, city] as const,
    }[type] ?? [undefined, ''];
    // The status is worked out again from all operators of this place, while the terminal figures
    // below come only from those found.
    return {
      statisticName,
      statisticType: type,
      statisticId,
      status: statusOfRegion(marketsIn(all, { statisticType: type, statisticId })),
      ...terminalsOf(
        call,
        found.map(({ operator }) => operator),
      ),
    };
  };
}

/**
 * An operator without a partnership still gets a row, with isRel false and no vendorPartnershipId.
 */
const providerRow = (
  call: Call,
  { operator, status, partnership }: Market,
): CoverageStatisticRow => ({
  statisticName: operator.sellerName,
  statisticType: statisticType.provider,
  statisticId: operator.sellerId,
  status,
  isRel: Boolean(partnership?.isAssociated),
  regionName: salesAreaOf(operator),
  vendorPartnershipId: partnership?.id,
  ...terminalsOf(call, [operator]),
});
