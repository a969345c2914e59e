import { useEffect, useState, useSyncExternalStore } from 'react';
import { useOnShow } from '@/kernel/page';
import { createPager, type PagerState, type PageSource, type RowOf } from './pager';
import type { Page } from './requestPage';

export interface PagedListOptions<Answer extends Page<unknown>> {
  load: PageSource<Answer>['load'];
  /** The list starts again whenever one of these changes; compared one by one, by identity. */
  query?: readonly unknown[];
  /** True shows the rows of the last query until those of the new one are there. */
  keepRows?: boolean;
  /** False holds the first page back, for a tab that was not opened yet. */
  enabled?: boolean;
  /** True loads the rows again, where they stand, whenever the screen is shown again. */
  reloadOnShow?: boolean;
  /** Whether more pages follow; by default while `total` exceeds the rows held. */
  hasMore?: PageSource<Answer>['hasMore'];
  /** False tells a failed first page by a toast; by default `PagedList` shows it in place of the rows. */
  showsFailure?: boolean;
}

/** The operations stay the same functions for as long as the list lives. */
export interface Paging<Answer extends Page<unknown> = Page<unknown>>
  extends Omit<PagerState<Answer>, 'activity'> {
  loading: boolean;
  /** True while the rows held are loaded again. */
  refreshing: boolean;
  /** The last page could not be loaded; `loadMore` asks for it again. */
  failed: boolean;
  /** All rows are there: what stands below them may show. */
  ended: boolean;
  loadMore: () => void;
  /** Begins with the first page again, unless it is on its way; the rows stay until it is there. */
  refresh: () => Promise<void>;
  /** Loads all pages held again, for instance after an action; the list stays where it stands. */
  reload: () => Promise<void>;
  /** Changes the rows held one by one; one for which nothing is returned is taken out. */
  changeRows: (change: (row: RowOf<Answer>) => RowOf<Answer> | undefined) => void;
  /** With which page a row came, where rows are records. */
  pageOf: (row: RowOf<Answer>) => number | undefined;
}

/** The rows of a paged call, page after page: the state under every list that grows. */
export function usePagedList<Answer extends Page<unknown>>({
  load,
  query = [],
  keepRows = false,
  enabled = true,
  reloadOnShow = false,
  hasMore = isTotalAhead,
  showsFailure = true,
}: PagedListOptions<Answer>): Paging<Answer> {
  const [pager] = useState(() => createPager<Answer>(enabled));
  const { activity, ...held } = useSyncExternalStore(pager.subscribe, pager.getState);

  useEffect(() => pager.setSource({ load, hasMore, showsFailure }));

  useEffect(() => {
    if (!enabled) return;
    pager.restart({ keepRows });
    return pager.stop;
  }, [pager, enabled, ...query]);

  useOnShow(reloadOnShow ? pager.show : nothing);

  return {
    ...held,
    loading: activity === 'loading' || activity === 'refreshing',
    refreshing: activity === 'refreshing',
    failed: activity === 'failed',
    ended: held.version > 0 && !held.hasMore && activity !== 'loading' && activity !== 'failed',
    loadMore: pager.loadMore,
    refresh: pager.refresh,
    reload: pager.reload,
    changeRows: pager.changeRows,
    pageOf: pager.pageOf,
  };
}

const nothing = () => {};

function isTotalAhead({ total = 0 }: Page<unknown>, rows: unknown[]) {
  return total > rows.length;
}
