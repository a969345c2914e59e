import { useDeferredValue } from 'react';
import { SearchLinkHeader } from '@/components/form/SearchLink';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { OrderList } from '../components/OrderList';
import { ORDER_TABS } from '../constants';

/** The buyer's orders. The tab is a parameter of the route, so that links to an open page can change it. */
export default function Orders({ navigation, route }: ScreenProps<'Orders'>) {
  const { tab = 'all', orderId, canComment } = route.params;
  // The tapped tab is drawn at once, its orders with the next frame.
  const listed = useDeferredValue(tab);
  return (
    <SafePage bottomColor={themes.$white}>
      <SearchLinkHeader
        text="订单编号/商品/商家名称/条码"
        label="搜索订单"
        onPress={() => NavigationService.navigate('ManageSearchPop', { activeTab: tab })}
      />
      <UnderlineTabs
        tabs={ORDER_TABS}
        page={tab}
        animated={false}
        useOnPan={false}
        tabBarBackgroundColor={themes.$white}
        tabBarActiveTextColor={themes.$primaryColor}
        tabBarInactiveTextColor="#666"
        tabStyle={styles.tab}
        tabTextActiveStyle={styles.active}
        goToPage={(_, { key }) => navigation.setParams({ tab: key })}
      />
      <OrderList tab={listed} orderId={orderId} canComment={canComment} />
    </SafePage>
  );
}

const styles = createStyle({
  tab: { height: 48, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  active: { fontWeight: 'bold' },
});
