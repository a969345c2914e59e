import { Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { OrderList } from '../components/OrderList';

/** The orders that a word or a bar code finds. */
export default function SearchOrders({ route }: ScreenProps<'SearchOrders'>) {
  const { tab = 'all', keyword = '', categoryIdx = 0 } = route.params;
  return (
    <SafePage>
      <Header title="订单搜索结果" headerStyle={styles.header} />
      <Pressable
        accessibilityRole="search"
        accessibilityLabel={`搜索：${keyword}`}
        style={styles.search}
        onPress={() => NavigationService.navigate('ManageSearchPop', { activeTab: tab })}
      >
        <Icon type="ic-zorva-search" size={14} color="#999" />
        <Text numberOfLines={1} style={styles.keyword}>
          {keyword}
        </Text>
      </Pressable>
      <OrderList tab={tab} search={categoryIdx === 1 ? { barcode: keyword } : { keyword }} />
    </SafePage>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  search: {
    height: 34,
    margin: 12,
    marginBottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '$white',
  },
  keyword: { flexShrink: 1, fontSize: 14, color: '#999' },
});
