/*
 * Draws a paged list of goods records that can be swiped to delete, with recommendations below it.
 * The caller owns the paging and says how records are compared, keyed, hidden and headed; the
 * component filters the loaded rows into `shown` and hands only those to the list. An effect
 * watches the number of loaded rows and asks for the next page when the last one added nothing
 * visible. Deleting goes through a confirmation and the page's `run`, and takes the row out of the
 * paging only after the platform has answered.
 */
import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import type { Page } from '@/components/list/requestPage';
import { SwipeRow } from '@/components/list/SwipeRow';
import type { Paging } from '@/components/list/usePagedList';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { createStyle, themes } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { RecommendList, type RecommendListHandle } from '@/domain/cards/RecommendList';
import type { Run } from '@/kernel/useBusy';
import type { GoodsRecord } from '../goodsApi';

type Props = {
  paging: Paging<Page<GoodsRecord>>;
  /** Deletes one record on the platform. */
  onDelete: (record: GoodsRecord) => Promise<unknown>;
  /**
   * Decides which rows leave the list after a deletion: each loaded row for which this is true
   * goes, so it must not match other records.
   */
  isSame: (one: GoodsRecord, other: GoodsRecord) => boolean;
  /**
   * Serves both as the row's id in the list and as its swipe key, so it must differ between shown
   * records.
   */
  keyOf: (record: GoodsRecord) => string;
  /** Whether a record is not shown. */
  isHidden?: (record: GoodsRecord) => boolean;
  /** The heading of a record. It is drawn above the first of those with the same heading. */
  headingOf?: (record: GoodsRecord) => string;
  empty: ReactElement;
  skeleton?: ReactElement;
  /** The page's own `run`, which does one thing at a time. */
  run: Run;
};

const FOOTER = { loading: '正在加载...', more: '上拉加载更多', end: '没有更多了...' };

/** The goods of a history or of favourites, with recommendations below them. */
export function GoodsRecords(props: Props) {
  const { paging, onDelete, isSame, keyOf, isHidden, headingOf, empty, skeleton, run } = props;
  const more = useRef<RecommendListHandle>(null);
  const shown = isHidden ? paging.rows.filter((row) => !isHidden(row)) : paging.rows;
  // The number of shown rows when the effect last ran. It is a ref because changing it must not
  // cause another render.
  const last = useRef(0);

  // If no record of a new page is shown, the list can't be scrolled to load the next one.
  useEffect(() => {
    // The count is compared before `last` is overwritten. Example: a first page of 20 rows shows
    // 5, and 5 <= 0 is false, so nothing happens and `last` becomes 5; a second page brings the
    // rows to 40 but still shows 5, and 5 <= 5 asks for a third. This repeats until a page shows
    // something, there are no more pages or a request has failed. A deletion also changes the row
    // count and lowers `shown`, so it too asks for the next page if there is one.
    const isFruitless = paging.rows.length > 0 && shown.length <= last.current;
    last.current = shown.length;
    if (isFruitless && paging.hasMore && !paging.failed) paging.loadMore();
  }, [paging.rows.length]);

  // The row is removed after `onDelete` has resolved. If it rejects, `changeRows` is not reached
  // and the record stays in the list.
  const remove = (record: GoodsRecord) =>
    showConfirmDialog('', '确定删除？', () =>
      run(async () => {
        await onDelete(record);
        paging.changeRows((row) => (isSame(row, record) ? undefined : row));
      }),
    );

  // Compares with the row before it in `shown`, not in `paging.rows`; otherwise a hidden record
  // could swallow the heading of its group. Headings A, A, B are drawn at positions 0 and 2.
  // Records with the same heading must be adjacent: A, B, A would draw A twice.
  const heading = (record: GoodsRecord, at: number): ReactNode => {
    const text = headingOf?.(record);
    const before = shown[at - 1];
    if (!text || (before && headingOf?.(before) === text)) return null;
    return (
      <Text accessibilityRole="header" style={styles.heading}>
        {text}
      </Text>
    );
  };

  // The spread keeps the paging's own functions and flags and replaces only the rows, so `index`
  // in `renderItem` counts shown rows, as `heading` expects. The end of the list is passed on to
  // the recommendations through the ref, and nothing happens while they aren't mounted.
  return (
    <PagedList
      paging={{ ...paging, rows: shown }}
      idOf={keyOf}
      contentContainerStyle={styles.list}
      footerTexts={FOOTER}
      skeleton={skeleton}
      empty={empty}
      onEndReached={() => more.current?.LoadMore()}
      renderItem={({ item, index }) => (
        <View style={styles.row}>
          {heading(item, index)}
          <SwipeRow
            swipeKey={keyOf(item)}
            actions={[{ text: '删除', color: themes.$primaryColor, onPress: () => remove(item) }]}
          >
            <HorizontalGoodsCard
              item={item}
              showActivityLabel
              showCoupon
              isSearch
              extraContent={<CartButton goods={item} />}
            />
          </SwipeRow>
        </View>
      )}
      below={
        <RecommendList
          ref={more}
          title="平台精选"
          pageType="profile"
          layoutMode="home-business"
          scrollEnabled={false}
        />
      }
    />
  );
}

const styles = createStyle({
  list: { paddingTop: 2 },
  row: { marginTop: 8, paddingHorizontal: 12 },
  heading: { paddingBottom: 8, fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
});
