import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { OrderList } from '../components/OrderList';
import { ORDER_TABS } from '../constants';

/** The buyer's orders. The tab stands in the route: whoever leads here chooses it. */
export default function Orders({ navigation, route }: ScreenProps<'Orders'>) {
  const { tab = 'all', orderId, canComment } = route.params;
  return (
    <SafePage bottomColor={themes.$white}>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="返回"
          hitSlop={12}
          onPress={() => NavigationService.goBack()}
        >
          <Icon type="lumo_back" size={28} color="#333" />
        </Pressable>
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索订单"
          style={styles.search}
          onPress={() => NavigationService.navigate('ManageSearchPop', { activeTab: tab })}
        >
          <Icon type="ic-zorva-search" size={14} color="#999" />
          <Text numberOfLines={1} style={styles.hint}>
            订单编号/商品/商家名称/条码
          </Text>
        </Pressable>
      </View>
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
      <OrderList tab={tab} orderId={orderId} canComment={canComment} />
    </SafePage>
  );
}

const styles = createStyle({
  header: {
    height: 48 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    backgroundColor: '$white',
  },
  search: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: '$fill',
  },
  hint: { flexShrink: 1, fontSize: 13, color: '#999' },
  tab: { height: 48, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  active: { fontWeight: 'bold' },
});
