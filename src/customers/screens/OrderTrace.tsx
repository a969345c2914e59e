/*
 * Lists orders under tabs of their states, for the salesman's customers or as the history of one
 * shop. The tab is a route parameter and not local state: pressing a tab writes it with setParams,
 * the new route gives a new query, and the list loads by that. So whoever opens the screen can
 * name the tab to start with. The cards share one run and get the list's reload for their actions.
 */
import { SearchLinkHeader } from '@/components/form/SearchLink';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { getOrdersByState } from '../api';
import { CustomerOrder } from '../components/CustomerOrder';
import { TABS_OF_ALL } from '../constants';

/** The orders of a salesman's customers, or all that one of their shops has ever placed. */
export default function OrderTrace({ navigation, route }: ScreenProps<'OrderTrace'>) {
  const { tab = '', isQueryHistoryOrder, authId } = route.params;
  // A shop's id counts only together with isQueryHistoryOrder. With an authId alone historyOf
  // stays undefined, and the request names no shop.
  const historyOf = isQueryHistoryOrder ? authId : undefined;
  const { isBusy, run } = useBusy();
  const paging = usePagedList({
    load: ({ pageNo }) => getOrdersByState({ orderSts: tab, pageNo, pageSize: 10, historyOf }),
    query: [tab, historyOf],
    reloadOnShow: true,
  });
  return (
    <ListPage
      header={
        <SearchLinkHeader
          text="订单编号/商品/门店名称"
          label="搜索订单"
          onPress={() => NavigationService.navigate('OrderTraceSearchPop')}
        />
      }
      busy={isBusy}
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => (
        <CustomerOrder
          order={item}
          isQueryHistoryOrder={isQueryHistoryOrder}
          handling={{ run, refreshData: paging.reload }}
        />
      )}
    >
      <UnderlineTabs
        tabs={TABS_OF_ALL}
        page={tab}
        tabBarBackgroundColor="#fff"
        tabStyle={styles.tab}
        goToPage={(_, { key }) => navigation.setParams({ tab: key })}
      />
    </ListPage>
  );
}

// Narrow enough for all tabs to show on most phones.
const styles = createStyle({
  tab: { height: 44, paddingHorizontal: 7, alignItems: 'center', justifyContent: 'center' },
});
