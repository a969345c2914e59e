import { GoodsWordPage } from '@/domain/search/GoodsWordPage';
import type { ScreenProps } from '@/kernel/routes';
import { lookUp } from '../lib/lookUp';

/** Where a salesman types which goods to look up; their prices show on the page he came from. */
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
