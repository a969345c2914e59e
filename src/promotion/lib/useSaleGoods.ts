import { useRef } from 'react';
import { usePagedList } from '@/components/list/usePagedList';
import type { StampedPeriod } from '@/domain/promotion/salePeriods';
import { useOnShow } from '@/kernel/page';
import { type FlashSaleGoods, getGoodsListPage } from '../api';

const PAGE = 10;

export type SaleGoods = FlashSaleGoods & { periodId: number };

/** The goods of a sale period. Goods whose page was opened load again when the user comes back. */
export function useSaleGoods(period: StampedPeriod | undefined) {
  const load = async (page: { pageNo: number; itemId?: number }): Promise<SaleGoods[]> => {
    if (!period) return [];
    const { id, operatorId } = period;
    const rows = await getGoodsListPage({ ...page, pageSize: PAGE, id, operatorId });
    return (rows ?? []).map((row) => ({ ...row, periodId: id }));
  };
  const paging = usePagedList({
    load: async ({ pageNo }) => ({ data: await load({ pageNo }) }),
    query: [period?.id],
    enabled: Boolean(period),
    // Only the first row has the number of all goods.
    hasMore: (_, [first, ...others]) => (first?.totalPageCount ?? 0) > 1 + others.length,
  });

  const visited = useRef<number>(undefined);
  useOnShow(async () => {
    const itemId = visited.current;
    visited.current = undefined;
    if (!itemId || !period) return;
    const answer = await load({ pageNo: 1, itemId }).catch(() => undefined);
    if (!answer) return;
    const newest = answer.find((row) => row.itemId === itemId);
    paging.changeRows((row) => {
      if (row.itemId !== itemId || row.periodId !== period.id) return row;
      // Goods that are missing in the answer are no longer in the sale.
      return newest
        ? { ...newest, totalPageCount: row.totalPageCount }
        : { ...row, inventoryCount: 0 };
    });
  });
  const visit = (itemId: number) => {
    visited.current = itemId;
  };
  return { paging, visit };
}
