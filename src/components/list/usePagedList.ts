import { useEffect, useRef, useState } from 'react';

/** What a paged call answers: one page of rows and the number of rows in all pages together. */
export interface Page<Row> {
  data: Row[];
  total?: number;
}

/** The page to ask for. Calls that go by offset or by the last row find them in `rows`. */
export interface PageRequest<Row> {
  /** From 1. */
  pageNo: number;
  /** The rows before this page; none for the first one. */
  rows: Row[];
}

export interface PagedListOptions<Row, Answer extends Page<Row>> {
  load: (request: PageRequest<Row>) => Promise<Answer>;
  /** The list starts again whenever one of these changes; compared one by one, by identity. */
  query?: readonly unknown[];
  /** False empties the list at once when the query changes, true waits for its first page. */
  keepRows?: boolean;
  /** False holds the first page back, for a tab that was not opened yet. */
  enabled?: boolean;
  /** Whether more pages follow; by default while `total` exceeds the rows held. */
  hasMore?: (answer: Answer, rows: Row[]) => boolean;
}

export interface Paging<Row, Answer extends Page<Row> = Page<Row>> {
  rows: Row[];
  /** The last answer, for what it carries besides its rows. */
  answer?: Answer;
  total: number;
  loading: boolean;
  /** True while `refresh` loads the first page again. */
  refreshing: boolean;
  /** The last page could not be loaded; `loadMore` asks for it again. */
  failed: boolean;
  hasMore: boolean;
  /** Goes up with each query whose first page has arrived: the list starts at its top again. */
  version: number;
  loadMore: () => void;
  /** Loads the first page again; the rows stay until it arrives. */
  refresh: () => void;
  /** Changes the rows held, for instance after one was deleted; `total` follows. */
  setRows: (change: (rows: Row[]) => Row[]) => void;
}

interface State<Row, Answer> {
  rows: Row[];
  answer?: Answer;
  total: number;
  hasMore: boolean;
  version: number;
  activity: 'loading' | 'refreshing' | 'failed' | 'idle';
}

const EMPTY = { rows: [], total: 0, hasMore: false };

/** The rows of a paged call, page after page: the state under every list that grows. */
export function usePagedList<Row, Answer extends Page<Row> = Page<Row>>({
  load,
  query = [],
  keepRows = true,
  enabled = true,
  hasMore = ({ total = 0 }, rows) => total > rows.length,
}: PagedListOptions<Row, Answer>): Paging<Row, Answer> {
  const [state, setState] = useState<State<Row, Answer>>({
    ...EMPTY,
    version: 0,
    activity: enabled ? 'loading' : 'idle',
  });
  // Changes at once, where `state` waits for the next drawing: two calls in a row ask only once.
  const current = useRef({ state, nextPage: 1, run: 0 });

  const update = (changes: Partial<State<Row, Answer>>) => {
    current.current.state = { ...current.current.state, ...changes };
    setState(current.current.state);
  };

  const ask = async (pageNo: number, activity: 'loading' | 'refreshing') => {
    const run = ++current.current.run;
    current.current.nextPage = pageNo;
    update({ activity });
    let answer: Answer | undefined;
    try {
      answer = await load({ pageNo, rows: pageNo === 1 ? [] : current.current.state.rows });
    } catch {
      // The request client has told the user.
    }
    // A newer query or reload has taken over.
    if (run !== current.current.run) return;
    if (!answer || !Array.isArray(answer.data)) return update({ activity: 'failed' });
    current.current.nextPage = pageNo + 1;
    const rows = pageNo === 1 ? answer.data : [...current.current.state.rows, ...answer.data];
    update({
      rows,
      answer,
      total: answer.total ?? rows.length,
      hasMore: hasMore(answer, rows),
      version: current.current.state.version + (pageNo === 1 && activity === 'loading' ? 1 : 0),
      activity: 'idle',
    });
  };

  useEffect(() => {
    if (!enabled) return;
    if (!keepRows) update(EMPTY);
    ask(1, 'loading');
    return () => {
      current.current.run++;
    };
  }, [enabled, ...query]);

  const { activity, ...shown } = state;
  return {
    ...shown,
    loading: activity === 'loading' || activity === 'refreshing',
    refreshing: activity === 'refreshing',
    failed: activity === 'failed',
    loadMore: () => {
      const { state, nextPage } = current.current;
      if (state.activity === 'failed' || (state.activity === 'idle' && state.hasMore))
        ask(nextPage, 'loading');
    },
    refresh: () => void ask(1, 'refreshing'),
    setRows: (change) => {
      const { rows, total } = current.current.state;
      const next = change(rows);
      update({ rows: next, total: total + next.length - rows.length });
    },
  };
}
