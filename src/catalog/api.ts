import { requestPage } from '@/components/list/requestPage';

export type BrandWallEntry = { id: number; name: string; logo?: string | null };

/** The brands of the mall, page by page. */
export const getBrandsWall = (pageNo: number) =>
  requestPage<BrandWallEntry>('/api/item/mall/brandsWall', { data: { pageSize: 20, pageNo } });
