import { GoodsWordPage } from '@/domain/search/GoodsWordPage';
import { useCommonWords } from '@/domain/search/useCommonWords';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';

/** The page on which a word to search goods is typed. The results replace it. */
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
