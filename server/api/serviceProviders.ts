/*
 * Lists the partnerships of a supplier with regional operators, each with its status, shops,
 * categories, SKUs and contract period. The route picks the supplier's partnerships and lets
 * serviceRowMaker turn them into rows, then filters by status and cuts out the page.
 */
import type { VendorPartnership } from '@/supplier/api';
import type { Call, Routes } from '../call';
import { categories, shelfOf } from '../data/goods';
import { providers, salesAreaOf } from '../data/operators';
import { listingOf } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { codeOf } from '../rules/suppliers/markets';
import { isIn } from '../rules/suppliers/sales';
import { terminals } from '../rules/suppliers/terminals';
import type { Partnership } from '../state/partnerships';
import { timeText } from '../time';
import { supplierOf } from './supplierHub';

/** A supplier's regional operators, and those that he can apply to. */
export const serviceProviderRoutes: Routes = {
  'POST /api/trade/order/vendor/cockpit/operator/page': (call): VendorPartnership[] => {
    const { status, areas = [] } = call.body;
    // Only the first area counts; the default covers an empty list.
    const [{ provinceId, cityId, regionId } = {} as Record<string, unknown>] = areas;
    // The narrowest area given wins.
    const area = regionId ?? cityId ?? provinceId;
    // Made once for the request, so shops and goods aren't collected again for each partnership.
    const toRow = serviceRowMaker(call);
    const rows = call.state.partnerships
      .filter(({ vendorId }) => vendorId === supplierOf(call).id)
      .flatMap((partnership) => toRow(partnership, area && [area]))
      .filter((row) => status === null || row.status === Number(status));
    return pageOf(rows, call.body, 10);
  },
};

/**
 * Returns a function that gives one row or none, as an array, so that callers can drop
 * partnerships with flatMap.
 */
export function serviceRowMaker(call: Call) {
  const shops = terminals(call.state);
  const own = [...call.state.goods.values()].filter(
    ({ vendorId }) => vendorId === supplierOf(call).id,
  );
  return (partnership: Partnership, areaIds?: unknown): VendorPartnership[] => {
    const { id, operatorId, contract } = partnership;
    const status = codeOf(partnership);
    const operator = providers.find(({ sellerId }) => sellerId === operatorId);
    if (status === undefined || !operator || !isIn(operator, areaIds)) return [];
    // Goods count as listed if the operator lists at least one of their SKUs. The SKU count below
    // checks each one again: goods with three SKUs, one of them listed, add 1.
    const listed = own.filter(({ skus }) => skus.some((sku) => listingOf(sku, operatorId)));
    // Several goods can share a shelf. The names below follow the order of categories, each
    // appearing once.
    const shelves = new Set(listed.map(({ categoryId }) => shelfOf(categoryId)));
    return [
      {
        vendorPartnershipId: id,
        operatorId,
        name: operator.sellerName,
        status,
        salesAreaName: salesAreaOf(operator),
        storeNum: shops.filter(({ sellerId }) => sellerId === operatorId).length,
        categoryNames: categories.filter((each) => shelves.has(each.id)).map(({ name }) => name),
        skuCount: listed.flatMap(({ skus }) => skus).filter((sku) => listingOf(sku, operatorId))
          .length,
        contractPeriodAt:
          contract &&
          [contract.from, contract.until].map((at) => timeText(at).slice(0, 10)).join(' 至 '),
      },
    ];
  };
}
