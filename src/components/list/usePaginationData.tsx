import type { ReactElement } from 'react';
import { ListFooter } from './ListFooter';
import type { RowOf } from './pager';
import type { Page } from './requestPage';
import { usePagedList } from './usePagedList';

interface PaginationOptions<Args extends object, Answer extends Page<unknown>> {
  /** Called with `args` and `pageNo`. */
  getData: (query: Args & { pageNo: number }) => Promise<Answer>;
  /** The fixed part of the query: another record, or another `getData`, restarts the list. */
  args: Args;
}

interface Pagination<Answer extends Page<unknown>> {
  /** The last answer, with the rows of all pages in `data`. */
  result: Answer | { data: RowOf<Answer>[]; total: number; empty: true };
  loading: boolean;
  loadMore: () => void;
  footerComp: ReactElement;
}

/**
 * The rows of a call that takes `pageNo`, and the text to place under them, for lists of one's own
 * making. `usePagedList` with `PagedList` does the rest too.
 */
export function usePaginationData<Args extends object, Answer extends Page<unknown>>({
  getData,
  args,
}: PaginationOptions<Args, Answer>): Pagination<Answer> {
  const paging = usePagedList({
    load: ({ pageNo }) => getData({ ...args, pageNo }),
    query: [getData, args],
    keepRows: true,
    showsFailure: false,
  });
  const { answer, rows, loading, loadMore } = paging;
  return {
    result: answer ? { ...answer, data: rows } : { data: [], total: 0, empty: true },
    loading,
    loadMore,
    footerComp: <ListFooter paging={paging} />,
  };
}
