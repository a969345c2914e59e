/*
 * Takes a text from the search field or from the words used before, remembers it and opens the
 * results as a new page. Both ways end in `search`, so they follow the same rules. The tab from
 * the route is handed on as it came, and the chosen kind of search sets the hint as well as the
 * way the results page reads the keyword.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { LastWords } from '@/components/form/SearchWords';
import { useWordHistory } from '@/components/form/useWordHistory';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { isValidObject } from '@/kernel/utils';
import { ORDER_SEARCH_KEY } from '../constants';

/**
 * In the order of the kinds below: `category` is the index into both.
 */
const HINTS = ['订单编号/商品/商家名称', '请输入商品条形码'];

/** Searches the buyer's orders by a text, or by the bar code of goods. */
export default function ManageSearchPop({ route }: ScreenProps<'ManageSearchPop'>) {
  const { activeTab } = route.params;
  const [category, setCategory] = useState<0 | 1>(0);
  const history = useWordHistory(ORDER_SEARCH_KEY);

  function search(keyword: string) {
    // A text that fails this check is neither remembered nor searched for.
    if (!isValidObject(keyword)) return;
    history.addWord(keyword);
    // The history keeps words without their kind, so an old word is searched by the kind chosen
    // now.
    NavigationService.push('SearchOrders', { tab: activeTab, keyword, categoryIdx: category });
  }

  return (
    <SafePage style={styles.page}>
      <Header title="查询订单" />
      <SearchField
        autoFocus
        hasButton
        onSubmit={search}
        placeholder={HINTS[category]}
        style={styles.bar}
        kinds={{
          names: ['搜订单', '搜条码'],
          chosen: category,
          onChoose: setCategory,
        }}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        <LastWords history={history} onPress={search} />
      </ScrollView>
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  bar: { marginTop: 8, marginHorizontal: 12 },
});
