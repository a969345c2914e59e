import { useEffect, useState, useSyncExternalStore } from 'react';
import { createPager, type Page, type PagerState, type PageSource, type RowOf } from './pager';

export interface PagedListOptions<Answer extends Page<unknown>> {
  load: PageSource<Answer>['load'];
  /** The list starts again whenever one of these changes; compared one by one, by identity. */
  query?: readonly unknown[];
  /** True shows the rows of the last query until those of the new one are there. */
  keepRows?: boolean;
  /** False holds the first page back, for a tab that was not opened yet. */
  enabled?: boolean;
  /** Whether more pages follow; by default while `total` exceeds the rows held. */
  hasMore?: PageSource<Answer>['hasMore'];
}

/** The operations stay the same functions for as long as the list lives. */
export interface Paging<Answer extends Page<unknown> = Page<unknown>>
  extends Omit<PagerState<Answer>, 'activity'> {
  loading: boolean;
  /** True while `refresh` loads the first page again. */
  refreshing: boolean;
  /** The last page could not be loaded; `loadMore` asks for it again. */
  failed: boolean;
  loadMore: () => void;
  /** Loads the first page again, unless it is on its way already; the rows stay until it arrives. */
  refresh: () => void;
  /** Changes the rows held, for instance after one was deleted; `total` follows. */
  setRows: (change: (rows: RowOf<Answer>[]) => RowOf<Answer>[]) => void;
}

/** The rows of a paged call, page after page: the state under every list that grows. */
export function usePagedList<Answer extends Page<unknown>>({
  load,
  query = [],
  keepRows = false,
  enabled = true,
  hasMore = isTotalAhead,
}: PagedListOptions<Answer>): Paging<Answer> {
  const [pager] = useState(() => createPager<Answer>(enabled));
  const { activity, ...held } = useSyncExternalStore(pager.subscribe, pager.getState);

  useEffect(() => pager.setSource({ load, hasMore }));

  useEffect(() => {
    if (!enabled) return;
    pager.restart({ keepRows });
    return pager.stop;
  }, [pager, enabled, ...query]);

  return {
    ...held,
    loading: activity === 'loading' || activity === 'refreshing',
    refreshing: activity === 'refreshing',
    failed: activity === 'failed',
    loadMore: pager.loadMore,
    refresh: pager.refresh,
    setRows: pager.setRows,
  };
}

function isTotalAhead({ total = 0 }: Page<unknown>, rows: unknown[]) {
  return total > rows.length;
}
