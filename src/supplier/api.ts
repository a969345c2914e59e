import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** A regional operator who serves the supplier's goods, or is about to. */
export type VendorPartnership = {
  vendorPartnershipId: number;
  operatorId: number;
  name: string;
  status: number;
  /** Where he delivers. */
  salesAreaName?: string;
  /** Shops that he serves. */
  storeNum?: number;
  categoryNames?: string[] | null;
  skuCount?: number;
  contractPeriodAt?: string | null;
};

type ServiceQuery = {
  pageNo: number;
  /** One of `ServiceProviderStatus`. */
  status: number | null;
  /** One region, named by all levels down to it; none for the whole country. */
  areas?: { provinceId?: Id; cityId?: Id; regionId?: Id }[];
};

/** Ten rows a page. */
export const SERVICE_PAGE = 10;

export const getSupplierService = (query: ServiceQuery) =>
  request<VendorPartnership[] | null>('/api/trade/order/vendor/cockpit/operator/page', {
    method: 'POST',
    data: { ...query, pageSize: SERVICE_PAGE },
  });
