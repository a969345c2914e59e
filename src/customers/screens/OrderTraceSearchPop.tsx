/*
 * Takes a keyword and a kind of search, and opens the results with both as route parameters.
 * Nothing is loaded here: choosing a kind only changes the hint and what the next submit will ask
 * for.
 */
import { useState } from 'react';
import { SearchField } from '@/components/form/SearchField';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { isValidObject } from '@/kernel/utils';

/**
 * In the same order as the names of the kinds below and as selectCategoryIdx on the page of
 * results: 0 for orders, 1 for shops.
 */
const HINTS = ['订单编号/商品名称', '请输入门店名称'];

/** The page on which a salesman types a search for his customers' orders. */
export default function OrderTraceSearchPop() {
  const [kind, setKind] = useState<0 | 1>(0);
  // A keyword that isValidObject rejects leaves the page as it is.
  function search(keyword: string) {
    if (isValidObject(keyword))
      NavigationService.push('OrderTraceSearch', { keyword, selectCategoryIdx: kind });
  }
  return (
    <SafePage style={styles.page}>
      <Header title="查询订单" />
      <SearchField
        autoFocus
        hasButton
        placeholder={HINTS[kind]}
        kinds={{
          names: ['搜订单', '搜门店'],
          chosen: kind,
          onChoose: setKind,
        }}
        onSubmit={search}
        style={styles.bar}
      />
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  bar: { marginTop: 8, marginHorizontal: 12 },
});
