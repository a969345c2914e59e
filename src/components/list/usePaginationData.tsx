import type { ReactElement } from 'react';
import { ListFooter } from './ListFooter';
import { type Page, usePagedList } from './usePagedList';

interface PaginationOptions<Row, Args extends object, Answer extends Page<Row>> {
  /** Called with `args` and `pageNo`. */
  getData: (query: Args & { pageNo: number }) => Promise<Answer>;
  /** The fixed part of the query: another record, or another `getData`, restarts the list. */
  args: Args;
}

interface Pagination<Row, Answer> {
  /** The last answer, with the rows of all pages in `data`. */
  result: Answer | { data: Row[]; total: number; empty: true };
  loading: boolean;
  loadMore: () => void;
  footerComp: ReactElement;
}

/** The rows of a call that takes `pageNo`, and the text to place under them. */
export function usePaginationData<Row, Args extends object, Answer extends Page<Row> = Page<Row>>({
  getData,
  args,
}: PaginationOptions<Row, Args, Answer>): Pagination<Row, Answer> {
  const paging = usePagedList<Row, Answer>({
    load: ({ pageNo }) => getData({ ...args, pageNo }),
    query: [getData, args],
  });
  const { answer, rows, loading, loadMore } = paging;
  return {
    result: answer ? { ...answer, data: rows } : { data: [], total: 0, empty: true },
    loading,
    loadMore,
    footerComp: <ListFooter paging={paging} />,
  };
}
