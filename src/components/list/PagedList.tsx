import {
  type ReactElement,
  type ReactNode,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { createStyle } from '../theme';
import { type FooterTexts, ListFooter } from './ListFooter';
import {
  MomentumFlatList,
  type MomentumFlatListProps,
  type MomentumFlatListRef,
} from './MomentumFlatList';
import type { RowOf } from './pager';
import type { Page } from './requestPage';
import type { Paging } from './usePagedList';

export interface PagedListProps<Answer extends Page<unknown>>
  extends Omit<
    MomentumFlatListProps<RowOf<Answer>>,
    'data' | 'keyExtractor' | 'refreshing' | 'onRefresh' | 'refreshControl' | 'ListEmptyComponent'
  > {
  /** What `usePagedList` gave. */
  paging: Paging<Answer>;
  /**
   * The id of a record, so that one that has moved to the next page while the list was read doesn't show
   * twice. Left out where the platform gives the rows none.
   */
  idOf?: (row: RowOf<Answer>) => string | number | null | undefined;
  /** Shown when the query has no rows. */
  empty?: ReactElement;
  /** Shown while the first page loads. */
  skeleton?: ReactElement;
  footerTexts?: Partial<FooterTexts>;
  /** Stands below the rows once all of them are there, and below `empty`. */
  below?: ReactElement;
  /** Called at the end of `below`, to load more of it. */
  onEndReached?: () => void;
  /** Called when the list is pulled down, besides its own refresh; null leaves out pulling. */
  onRefresh?: (() => unknown) | null;
}

/** A list that loads its rows as the user scrolls, and says so when there are none or it failed. */
export function PagedList<Answer extends Page<unknown>>({
  paging,
  idOf,
  empty,
  skeleton,
  footerTexts,
  below,
  onEndReached,
  onRefresh,
  ListFooterComponent,
  contentContainerStyle,
  onContentSizeChange,
  onLayout,
  onScroll,
  ref,
  ...rest
}: PagedListProps<Answer>) {
  const { loading, failed, ended, version } = paging;
  // Rows of the last query must not stay when those of the new one couldn't be loaded.
  const { rows, keys } = withoutRepeats(
    failed && paging.outdated ? [] : paging.rows,
    idOf,
    paging.pageOf,
  );
  const list = useRef<MomentumFlatListRef<RowOf<Answer>>>(null);
  useImperativeHandle(ref, () => list.current as MomentumFlatListRef<RowOf<Answer>>);
  const hasHeader = Boolean(rest.ListHeaderComponent);
  const [viewHeight, setViewHeight] = useState(0);
  const heights = useRef({ list: 0, rows: 0 });
  /** The number of rows that were measured and don't fill the list; 0 if they do. */
  const [shortWith, setShortWith] = useState(0);

  useEffect(() => {
    const { current } = list;
    if (version < 2 || !current) return;
    // A header that scrolls along stays in sight: the user may just have changed a filter in it.
    const offset = hasHeader
      ? Math.min(current.getAbsoluteLastScrollOffset(), current.getFirstItemOffset())
      : 0;
    current.scrollToOffset({ offset, animated: false });
  }, [version]);

  // When rows are added above, the list keeps those in sight that it knows. A user at its top wants to
  // see the new ones, such as what he has just ordered: there all rows get new keys.
  const first = idOf && keys[0];
  const [isAtTop, setIsAtTop] = useState(true);
  const [top, setTop] = useState({ first, times: 0 });
  if (first !== top.first) setTop({ first, times: top.times + (isAtTop && top.first ? 1 : 0) });

  const measure = (change: { list: number } | { rows: number }) => {
    const now = Object.assign(heights.current, change);
    setShortWith(now.rows > 0 && now.rows <= now.list ? rows.length : 0);
  };
  // Rows that don't fill the screen can't be scrolled to their end: more are loaded at once.
  const isShort = shortWith > 0 && shortWith === rows.length;
  const isUnfilled = isShort && paging.hasMore && !loading && !failed;
  useEffect(() => {
    if (!isUnfilled) return;
    // Waits, as a browser's list measures its rows anew when it comes back into sight.
    const timer = setTimeout(paging.loadMore, 200);
    return () => clearTimeout(timer);
  }, [isUnfilled, shortWith, paging.loadMore]);

  const place = (): ReactNode => {
    if (loading) return skeleton ?? <LoadingOverlay loading />;
    if (failed) return <LoadFailure reason={paging.failure} onReload={paging.loadMore} />;
    return empty ?? <EmptyInterface />;
  };
  const isEmpty = rows.length === 0;

  return (
    <MomentumFlatList
      onEndReachedThreshold={0.2}
      {...rest}
      // Each query gives its rows new keys: the list would look for the places of those it knows.
      keyExtractor={(_, at) => `${version} ${top.times} ${keys[at]}`}
      ref={list}
      data={rows}
      onEndReached={() => (ended ? onEndReached?.() : paging.loadMore())}
      refreshControl={
        onRefresh === null ? undefined : (
          <PullToRefresh onRefresh={() => Promise.all([paging.refresh(), onRefresh?.()])} />
        )
      }
      onScroll={(event) => {
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        // In browsers a list that goes out of sight scrolls to its top, without any size.
        if (layoutMeasurement.height > 0) setIsAtTop(contentOffset.y <= 0);
        onScroll?.(event);
      }}
      onLayout={(event) => {
        const { height } = event.nativeEvent.layout;
        setViewHeight(height);
        measure({ list: height });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        measure({ rows: height });
        onContentSizeChange?.(width, height);
      }}
      contentContainerStyle={[isEmpty && styles.full, contentContainerStyle]}
      ListEmptyComponent={
        // While loading it is as high as the list, so that a scrolled header stays where it is.
        <View
          style={[
            styles.place,
            (!below || failed) && styles.grown,
            loading && { minHeight: viewHeight },
          ]}
        >
          {place()}
        </View>
      }
      ListFooterComponent={
        ListFooterComponent ?? (
          <>
            {isEmpty ? null : (
              <ListFooter paging={paging} texts={footerTexts} style={styles.footer} />
            )}
            {ended ? below : null}
          </>
        )
      }
    />
  );
}

type Id = string | number | null | undefined;

/**
 * The rows without those that a later page brings again, and a key for each. Rows of one page are
 * different records, whatever their ids say; one without an id has the key of its place.
 */
function withoutRepeats<Row>(
  all: Row[],
  idOf: ((row: Row) => Id) | undefined,
  pageOf: (row: Row) => number | undefined,
) {
  const known = new Map<Id, { page?: number; times: number }>();
  const rows: Row[] = [];
  const keys: string[] = [];
  for (const row of all) {
    const id = idOf?.(row) ?? undefined;
    const page = pageOf(row);
    const former = id === undefined ? undefined : known.get(id);
    if (former && former.page !== page) continue;
    const times = (former?.times ?? 0) + 1;
    known.set(id, { page, times });
    keys.push(id === undefined ? `at ${rows.length}` : times > 1 ? `${id} (${times})` : `${id}`);
    rows.push(row);
  }
  return { rows, keys };
}

const styles = createStyle({
  full: { flexGrow: 1 },
  footer: { paddingTop: 12 },
  place: { minHeight: 320 },
  grown: { flexGrow: 1 },
});
