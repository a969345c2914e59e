/*
 * Requests pages of the goods a user has viewed or marked as favourites, and deletes one record or
 * all of them. Both lists go through `getRecords`, which turns the server's answer into the page
 * shape of the paged lists. The single deletions take different ids: `targetId` for the history,
 * `itemId` for the favourites.
 */
import type { Page } from '@/components/list/requestPage';
import { readGoods, type SentGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import { request } from '@/kernel/request';

/** Goods in a user's history or among his favourites. */
export type GoodsRecord = MallGoodsItem & {
  itemId: number;
  /** The id that `deleteOneHistory` takes. */
  targetId?: number;
  visitAt?: number;
  extra?: { status?: number; inStock?: number | boolean } | null;
};

/**
 * The records as sent, before `readGoods` has converted them. Each of the fields may be absent.
 */
export type SentRecords = {
  data?: SentGoods<GoodsRecord>[] | null;
  total?: number;
  empty?: boolean;
};

const PAGE_SIZE = 10;

async function getRecords(path: string, query: object): Promise<Page<GoodsRecord>> {
  const page = await request<SentRecords | null>(path, {
    data: { pageSize: PAGE_SIZE, ...query },
  });
  // A null answer or null `data` gives an empty page with a total of 0. A failed request isn't
  // caught here.
  return { data: (page?.data ?? []).map(readGoods), total: page?.total ?? 0 };
}

export const getHistory = (pageNo: number) => getRecords('/api/item/footprint/paging', { pageNo });

export const deleteOneHistory = (targetId: number) =>
  request<unknown>('/api/item/footprint', { method: 'DELETE', data: { itemIdList: [targetId] } });

export const deleteHistory = () =>
  request<boolean>('/api/item/footprint/empty', { method: 'DELETE' });

export const getUserCollection = (pageNo: number) =>
  getRecords('/api/item/favorites/item/paging', { pageNo, targetType: 1 });

export const deleteOneCollection = (itemId: number) =>
  request<unknown>(`/api/item/favorites/item?itemId=${itemId}`, { method: 'PUT' });

export const deleteCollection = () =>
  request<boolean>('/api/item/favorites/item/cancel/empty?targetType=1', { method: 'PUT' });
