/*
 * Lists the orders that match a keyword from the route, ten at a time and without tabs. The
 * keyword is typed on another page, to which the link at the top leads. The cards are given no
 * handling, neither a run nor a reload.
 */
import { SearchLink } from '@/components/form/SearchLink';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { getOrdersByState } from '../api';
import { CustomerOrder } from '../components/CustomerOrder';

/** The orders that a search finds, in any state. */
export default function OrderTraceSearch({ route }: ScreenProps<'OrderTraceSearch'>) {
  const { keyword = '', selectCategoryIdx = 0 } = route.params;
  // Category 1 looks for shops' names, 0 for numbers or goods: the same keyword goes out under
  // another parameter. The query below names keyword and category instead of this object, which is
  // a new one at each render.
  const filter = selectCategoryIdx ? { warehouseNameLike: keyword } : { keyword };
  const paging = usePagedList({
    load: ({ pageNo }) => getOrdersByState({ orderSts: '', pageNo, pageSize: 10, ...filter }),
    query: [keyword, selectCategoryIdx],
  });
  return (
    <ListPage
      title="订单搜索结果"
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => <CustomerOrder isShort order={item} />}
    >
      <SearchLink
        text={keyword}
        style={styles.search}
        onPress={() => NavigationService.navigate('OrderTraceSearchPop')}
      />
    </ListPage>
  );
}

const styles = createStyle({ search: { margin: 12, marginBottom: 0 } });
