import type { Page } from '@/components/list/pager';
import { request } from '@/kernel/request';

export type BrandWallEntry = { id: number; name: string; logo?: string | null };

/** The brands of the mall, page by page. */
export const getBrandsWall = (pageNo: number) =>
  request<Page<BrandWallEntry>>('/api/item/mall/brandsWall', { data: { pageSize: 20, pageNo } });
