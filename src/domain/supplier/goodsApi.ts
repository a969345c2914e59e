import { requestList, requestPage } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';

// The goods of a supplier, as he keeps them. Money is in fen where nothing else is said.

export type BackCategory = { id: number; name: string };

/** For suppliers −1 means on sale; in the buyers' calls it means taken off the shelves. */
export const ItemStatus = { InSales: -1, Freeze: -2 } as const;
export type ItemStatus = (typeof ItemStatus)[keyof typeof ItemStatus];

export type GoodsStatisticsQuery = {
  pageNo: number;
  /** "1" GMV, "3" orders, "5" pieces, highest first; the next number is the other way round. */
  sortField?: string;
  status?: string;
  name?: string;
  categoryId?: Id;
};

export type GoodsStatisticsRow = {
  id: number;
  name: string;
  mainImage?: string;
  /** False until it was released to an operator. */
  isPublish: boolean;
  status: ItemStatus;
  orderCount: number;
  /** Pieces sold. */
  quantity: number;
  /** In yuan. */
  totalAmount: number;
};

/** The categories directly below the category `pid`; 0 gives the first level. */
export const getCategory = (pid: number) =>
  requestList<BackCategory>('/api/seller/backCategories/children', { data: { pid } });

/** Ten goods a page, with what was sold of each. */
export const getGoodsInfo = (query: GoodsStatisticsQuery) =>
  requestPage<GoodsStatisticsRow>('/api/item/item/searchItemStatistics', {
    data: { ...query, pageSize: 10 },
  });
