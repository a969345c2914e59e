/** What a paged call answers: one page of rows and the number of rows in all pages together. */
export interface Page<Row> {
  data: Row[];
  total?: number;
}

export type RowOf<Answer extends Page<unknown>> = Answer['data'][number];

export interface PageRequest {
  /** From 1. */
  pageNo: number;
  /** How many rows came before, for calls that go by offset. */
  offset: number;
}

export interface PageSource<Answer extends Page<unknown>> {
  load: (request: PageRequest) => Promise<Answer>;
  hasMore: (answer: Answer, rows: RowOf<Answer>[]) => boolean;
}

export interface PagerState<Answer extends Page<unknown>> {
  rows: RowOf<Answer>[];
  /** The last answer, for what it carries besides its rows. */
  answer?: Answer;
  total: number;
  hasMore: boolean;
  /** Goes up with each query whose first page has arrived: the list starts at its top again. */
  version: number;
  activity: 'loading' | 'refreshing' | 'failed' | 'idle';
}

const NOTHING = { rows: [], answer: undefined, total: 0, hasMore: false };

/** Asks for page after page and holds their rows. */
export function createPager<Answer extends Page<unknown>>(startsAtOnce: boolean) {
  let state: PagerState<Answer> = {
    ...NOTHING,
    version: 0,
    activity: startsAtOnce ? 'loading' : 'idle',
  };
  let source: PageSource<Answer>;
  let nextPage = 1;
  let run = 0;
  let showState = () => {};

  const update = (changes: Partial<PagerState<Answer>>) => {
    state = { ...state, ...changes };
    showState();
  };

  const ask = async (pageNo: number, activity: 'loading' | 'refreshing') => {
    const ownRun = ++run;
    update({ activity });
    let answer: Answer | undefined;
    try {
      answer = await source.load({ pageNo, offset: pageNo === 1 ? 0 : state.rows.length });
    } catch {
      // The request client has told the user.
    }
    // A newer query or reload has taken over.
    if (ownRun !== run) return;
    if (!answer || !Array.isArray(answer.data))
      // A list that could not be refreshed goes on where it was.
      return update({ activity: activity === 'refreshing' ? 'idle' : 'failed' });
    nextPage = pageNo + 1;
    const rows = pageNo === 1 ? answer.data : [...state.rows, ...answer.data];
    update({
      rows,
      answer,
      total: answer.total ?? rows.length,
      hasMore: source.hasMore(answer, rows),
      version: state.version + (pageNo === 1 && activity === 'loading' ? 1 : 0),
      activity: 'idle',
    });
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      showState = listener;
      return () => {
        showState = () => {};
      };
    },
    setSource(newest: PageSource<Answer>) {
      source = newest;
    },
    /** Loads the first page of a new query. */
    restart({ keepRows }: { keepRows: boolean }) {
      nextPage = 1;
      if (!keepRows) update(NOTHING);
      ask(1, 'loading');
    },
    /** Drops the answer that is on its way. */
    stop() {
      run++;
    },
    loadMore() {
      if (state.activity === 'failed' || (state.activity === 'idle' && state.hasMore))
        ask(nextPage, 'loading');
    },
    refresh() {
      if (nextPage > 1) ask(1, 'refreshing');
      else if (state.activity !== 'loading') ask(1, 'loading');
    },
    setRows(change: (rows: RowOf<Answer>[]) => RowOf<Answer>[]) {
      const rows = change(state.rows);
      update({ rows, total: state.total + rows.length - state.rows.length });
    },
  };
}
