/*
 * Shows a supplier the operators of each province with his own sales there, and lets him apply to
 * several of them at once. Both routes answer through provincesFor, which combines his sales, his
 * partnerships and the scale of each operator. An application is written to the state first, and
 * the province is then drawn again from it.
 */
import type { OperatorSalesEntry, ProvinceOperators } from '@/coverage/api';
import { type Call, Refusal, type Routes } from '../call';
import { providers, salesAreaOf } from '../data/operators';
import type { Operator } from '../data/types';
import { applyTo, partnershipOf } from '../rules/suppliers/partnerships';
import { scaleOfProviders } from '../rules/suppliers/providers';
import { figuresOf, groupSales, sales } from '../rules/suppliers/sales';
import type { PartnershipStatus } from '../state/partnerships';
import { supplierOf } from './supplierHub';

/** The provinces where a supplier can sell, and his sales there. */
export const openRegionRoutes: Routes = {
  'GET /api/trade/order/vendor/dashboard/operatorsByProvinceMap': (call): ProvinceOperators[] => {
    const ids = new Set(providers.map(({ location }) => location.provinceId));
    return provincesFor(call, [...ids]);
  },

  'POST /api/item/advert/application': (call) => {
    const { id, mobile } = supplierOf(call);
    const { provinceId, vendorAppList } = call.body;
    // All operators are looked up before the first application is made, so one wrong id refuses
    // the whole request and changes nothing. A body without a list counts as an empty one.
    const wanted: Operator[] = (Array.isArray(vendorAppList) ? vendorAppList : []).map((each) => {
      const found = providers.find(({ sellerId }) => sellerId === Number(each?.operatorId));
      // This also covers an id that matched nobody, because undefined never equals a number.
      if (found?.location.provinceId === Number(provinceId)) return found;
      throw new Refusal('该区域没有这家服务商');
    });
    for (const { sellerId } of wanted) applyTo(call.state, id, sellerId, { phone: mobile });
    // Drawn after the applications, so the answer already has the new statuses.
    const [result] = provincesFor(call, [Number(provinceId)]);
    return { result };
  },
};

/** This page's status codes; refused and ended partnerships have none, as one can apply again. */
const statusCodes: Partial<Record<PartnershipStatus, number>> = {
  covered: 1,
  settling: 2,
  applied: 2,
};

function provincesFor(call: Call, provinceIds: number[]): ProvinceOperators[] {
  const { state } = call;
  const vendor = supplierOf(call);
  // Grouped once for all provinces, and narrowed to this supplier's sales, so the amounts below
  // are his and not the operator's.
  const own = groupSales(
    sales(state).filter(({ vendorId }) => vendorId === vendor.id),
    ({ provider }) => provider,
  );
  const scaleOf = scaleOfProviders(state);
  const entryOf = (operator: Operator): OperatorSalesEntry => {
    // An operator with whom he has sold nothing has no group and gets the figures of an empty
    // list.
    const sold = figuresOf(own.get(operator) ?? []);
    const status = partnershipOf(state, vendor.id, operator.sellerId)?.status;
    // Status 3 stands for no partnership as well as for one without a code.
    return {
      operatorId: operator.sellerId,
      operatorName: operator.sellerName,
      status: (status && statusCodes[status]) ?? 3,
      orderAmount: sold.salesAmount,
      orderAvgAmount: sold.orderAvgAmount,
      orderCount: sold.orderCount,
      ...scaleOf(operator),
      salesAreaCount: 1,
      salesAreaName: salesAreaOf(operator),
    };
  };
  return provinceIds.map((provinceId) => {
    const inside = providers.filter(({ location }) => location.provinceId === provinceId);
    const operatorSalesList = inside.map(entryOf);
    // Applications still under way count as open too: statuses 1, 2 and 3 make two open operators.
    const open = operatorSalesList.filter(({ status }) => status !== 1);
    return {
      provinceId,
      provinceName: inside[0]?.location.province ?? '',
      operatorSalesList,
      noBindOperatorCount: open.length,
      noBindOperatorStoreCount: open.reduce((sum, { storeNum }) => sum + storeNum, 0),
    };
  });
}
