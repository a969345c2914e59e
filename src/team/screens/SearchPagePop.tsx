import { GoodsWordPage } from '@/domain/search/GoodsWordPage';
import type { ScreenProps } from '@/kernel/routes';
import { lookUp } from '../lib/lookUp';

/** The page on which a salesman types which goods to look up. The result shows on the page before. */
export default function SearchPagePop({ navigation }: ScreenProps<'SearchPagePop'>) {
  return (
    <GoodsWordPage
      placeholder="搜索"
      historyKey="searchHistory_goodsData"
      hasCancel
      onSearch={(keyword) => lookUp(navigation, { keyword })}
    />
  );
}
