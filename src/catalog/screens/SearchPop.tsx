import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { GoodsWordPage } from '../components/GoodsWordPage';
import { useCommonWords } from '../lib/useCommonWords';

/** Where a search for goods begins; its results take the place of this page. */
export default function SearchPop({ route }: ScreenProps<'SearchPop'>) {
  const { keyword, specialId, brandIds } = route.params;
  const { defaultWord } = useCommonWords();
  return (
    <GoodsWordPage
      keyword={keyword}
      defaultWord={defaultWord}
      historyKey="searchHistory"
      onSearch={(word) =>
        NavigationService.replace('Search', { specialId, keyword: word, brandIds })
      }
    />
  );
}
