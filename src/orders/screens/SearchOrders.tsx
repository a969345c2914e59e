/*
 * Passes the text of a search to the shared order list and shows it in a link, which opens the
 * search page again with the same tab.
 */
import { SearchLink } from '@/components/form/SearchLink';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { OrderList } from '../components/OrderList';

/** The orders that were found by a text or a bar code. */
export default function SearchOrders({ route }: ScreenProps<'SearchOrders'>) {
  // `categoryIdx` 1 makes the text a bar code. Other values, the default 0 included, make it a
  // keyword.
  const { tab = 'all', keyword = '', categoryIdx = 0 } = route.params;
  return (
    <SafePage>
      <Header title="订单搜索结果" />
      <SearchLink
        text={keyword}
        style={styles.search}
        onPress={() => NavigationService.navigate('ManageSearchPop', { activeTab: tab })}
      />
      <OrderList tab={tab} search={categoryIdx === 1 ? { barcode: keyword } : { keyword }} />
    </SafePage>
  );
}

const styles = createStyle({
  search: { margin: 12, marginBottom: 0 },
});
