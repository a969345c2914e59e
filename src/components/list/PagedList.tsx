import { type ReactElement, type ReactNode, useEffect, useImperativeHandle, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Empty } from '@/components/page/Empty';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '../theme';
import { type FooterTexts, ListFooter } from './ListFooter';
import {
  MomentumFlatList,
  type MomentumFlatListProps,
  type MomentumFlatListRef,
} from './MomentumFlatList';
import type { Page, RowOf } from './pager';
import type { Paging } from './usePagedList';

export interface PagedListProps<Answer extends Page<unknown>>
  extends Omit<
    MomentumFlatListProps<RowOf<Answer>>,
    'data' | 'onEndReached' | 'refreshing' | 'onRefresh' | 'ListEmptyComponent'
  > {
  /** What `usePagedList` gave. */
  paging: Paging<Answer>;
  /** Shown when the query has no rows. */
  empty?: ReactElement;
  /** Shown while the first page loads. */
  skeleton?: ReactElement;
  footerTexts?: Partial<FooterTexts>;
  /** False leaves out pulling down to load the list again. */
  refreshable?: boolean;
}

/** A list that loads its rows as the user scrolls, and says so when there are none or it failed. */
export function PagedList<Answer extends Page<unknown>>({
  paging,
  empty,
  skeleton,
  footerTexts,
  refreshable = true,
  ListFooterComponent,
  onContentSizeChange,
  onLayout,
  ref,
  ...rest
}: PagedListProps<Answer>) {
  const { rows, loading, refreshing, failed, version } = paging;
  const list = useRef<MomentumFlatListRef<RowOf<Answer>>>(null);
  useImperativeHandle(ref, () => list.current as MomentumFlatListRef<RowOf<Answer>>);
  const heights = useRef({ view: 0, content: 0 });

  useEffect(() => {
    if (version > 1) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [version]);

  // Rows that don't fill the screen can't be scrolled to their end.
  const fill = (height: { view: number } | { content: number }) => {
    const { view, content } = Object.assign(heights.current, height);
    if (view > 0 && rows.length > 0 && content <= view && paging.hasMore && !failed)
      paging.loadMore();
  };

  const place = (): ReactNode => {
    if (loading) return skeleton ?? <LoadingOverlay loading />;
    if (failed) return <LoadFailure onRetry={paging.loadMore} />;
    return empty ?? <Empty emptyLabel="暂无数据" />;
  };

  return (
    <MomentumFlatList
      onEndReachedThreshold={0.2}
      {...rest}
      ref={list}
      data={rows}
      onEndReached={paging.loadMore}
      refreshing={refreshing}
      onRefresh={refreshable ? paging.refresh : undefined}
      onLayout={(event) => {
        fill({ view: event.nativeEvent.layout.height });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        fill({ content: height });
        onContentSizeChange?.(width, height);
      }}
      ListEmptyComponent={<View style={styles.place}>{place()}</View>}
      ListFooterComponent={
        ListFooterComponent ??
        (rows.length > 0 ? <ListFooter paging={paging} texts={footerTexts} /> : null)
      }
    />
  );
}

/** In the place of rows that could not be loaded. */
function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <Empty
      imgOpt={{ imgEle: <Picture name="no_network" style={styles.picture} /> }}
      emptyLabel="加载失败"
      render={() => (
        <Pressable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
          <Text style={styles.retryText}>重新加载</Text>
        </Pressable>
      )}
    />
  );
}

const styles = createStyle({
  picture: { width: 120, height: 120 },
  place: { minHeight: 320 },
  retry: {
    marginTop: 16,
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: '$primaryColor',
    borderRadius: 18,
  },
  retryText: { fontSize: 14, color: '$primaryColor' },
});
