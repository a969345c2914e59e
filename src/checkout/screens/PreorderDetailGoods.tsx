/*
 * Route parameters both identify the paged list and go out with every page request; the lines of
 * each answer are drawn as cards.
 */
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { getOrderGoodsList } from '../api';
import { OrderGoodsCard } from '../components/OrderGoodsCard';

/** All goods of one row of the order that is being confirmed. */
export default function PreorderDetailGoods({ route }: ScreenProps<'PreorderDetailGoods'>) {
  // Callers may leave out the index and the gift flag; both then count as 0 in the list's key and
  // in the request.
  const { warehouseName, cacheKey, warehouseCode, arrayIndex = 0, isGift = 0 } = route.params;
  const paging = usePagedList({
    query: [cacheKey, warehouseCode, arrayIndex, isGift],
    load: async ({ pageNo }) => {
      const query = { cacheKey, warehouseCode, arrayIndex, isGift };
      const answer = await getOrderGoodsList(pageNo, query);
      // With a `pageCount` of 3, pages 1 and 2 promise more and page 3 ends the list. A missing
      // answer counts as an empty last page.
      return { data: answer?.orderLineList ?? [], hasNext: (answer?.pageCount ?? 0) > pageNo };
    },
    hasMore: ({ hasNext }) => hasNext,
  });
  return (
    <SafePage>
      {warehouseName ? (
        <Header title={warehouseName} titleStyle={styles.warehouse} />
      ) : (
        <Header title="商品信息" />
      )}
      <PagedList paging={paging} renderItem={({ item }) => <OrderGoodsCard line={item} />} />
    </SafePage>
  );
}

const styles = createStyle({
  // Long names take two lines.
  warehouse: { fontSize: 15, lineHeight: 18 },
});
