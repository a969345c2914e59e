import { requestPage } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

export type BrandWallEntry = { id: number; name: string; logo?: string | null };

/** The brands of the mall, page by page. */
export const getBrandsWall = (pageNo: number) =>
  requestPage<BrandWallEntry>('/api/item/mall/brandsWall', { data: { pageSize: 20, pageNo } });

/** The minimum amount of an order from a vendor. */
export const getSearchVendorMinAmount = (vendorId: Id) =>
  request<{ result?: { minAmount?: number } | null }>(
    '/api/item/vendor/partnership/searchVendorMinAmount',
    { data: { vendorId } },
  );
