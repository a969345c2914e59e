import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Empty } from '@/components/page/Empty';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { Picture } from '@/components/picture/Picture';
import { LoaderSearchResult } from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';
import { useSearch } from './SearchProvider';

type Props = {
  /** Stand above the goods. They also show if nothing was found, as another filter may find goods. */
  bars: ReactNode;
  /** The goods, with what is told above them. */
  children: ReactNode;
};

/** What a search has found, or in its place that it is running, that it failed or found nothing. */
export function SearchResults({ bars, children }: Props) {
  const { paging, rows } = useSearch();
  const isNew = paging.outdated || rows.length === 0;
  const isSearching = paging.loading && isNew;
  if (isSearching && paging.version === 0) return <LoaderSearchResult />;
  const hasFailed = paging.failed && isNew;
  return (
    <View style={styles.body}>
      {bars}
      {hasFailed ? (
        <LoadFailure reason={paging.failure} onReload={paging.loadMore} />
      ) : (
        // The key makes the goods of a new search start at the top.
        <View key={paging.version} style={styles.goods}>
          {rows.length ? children : isSearching ? null : <NothingFound />}
          <LoadingOverlay loading={isSearching} />
        </View>
      )}
    </View>
  );
}

const NothingFound = () => (
  <Empty
    style={styles.nothing}
    imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.picture} /> }}
    emptyLabel={'搜索不到您要的结果\n换个关键词试试哦'}
  />
);

const styles = createStyle({
  body: { flex: 1, backgroundColor: '$colorBackground' },
  goods: { flex: 1 },
  nothing: { justifyContent: 'flex-start', marginTop: 150 },
  picture: { width: 200, height: 160 },
});
