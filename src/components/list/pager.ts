import { quietly } from '@/kernel/request';
import { isRecord, type Page, readPage } from './requestPage';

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
  /** Whether the list itself shows that its first page could not be loaded. */
  showsFailure: boolean;
}

export interface PagerState<Answer extends Page<unknown>> {
  rows: RowOf<Answer>[];
  /** The last answer, for what it carries besides its rows. */
  answer?: Answer;
  total: number;
  hasMore: boolean;
  /** Goes up with each query whose first page has arrived: the list starts at its top again. */
  version: number;
  /** The rows still belong to the last query. */
  outdated: boolean;
  activity: 'loading' | 'refreshing' | 'failed' | 'idle';
  /** Why the last page could not be loaded. */
  failure?: unknown;
}

const NOTHING = { rows: [], answer: undefined, total: 0, hasMore: false };

/** Asks for page after page and holds their rows. */
export function createPager<Answer extends Page<unknown>>(startsAtOnce: boolean) {
  let state: PagerState<Answer> = {
    ...NOTHING,
    version: 0,
    outdated: false,
    activity: startsAtOnce ? 'loading' : 'idle',
  };
  let source: PageSource<Answer>;
  /** How many pages the rows come from, and the length of the first. */
  let pages = 0;
  let pageLength = 0;
  /** A row was taken out: on the server, later rows have moved up to earlier pages. */
  let hasShifted = false;
  let asked = { first: 1, last: 1 };
  /** With which page each row came. */
  const pageOf = new WeakMap<object, number>();
  let run = 0;
  /** The newest run when the list went out of sight. */
  let runAtHide = 0;
  let showState = () => {};

  const update = (changes: Partial<PagerState<Answer>>) => {
    state = { ...state, ...changes };
    showState();
  };

  const isBusy = () => state.activity === 'loading' || state.activity === 'refreshing';

  const askFor = async (pageNo: number, offset: number) => {
    const answer = readPage(await source.load({ pageNo, offset }));
    for (const row of answer.data) if (isRecord(row)) pageOf.set(row, pageNo);
    return answer;
  };

  /** Loads the pages from `first` to `last` side by side; the first one replaces all rows. */
  const ask = async (first: number, last: number, activity: 'loading' | 'refreshing') => {
    const ownRun = ++run;
    asked = { first, last };
    update({ activity, failure: undefined });
    const start = first === 1 ? 0 : state.rows.length;
    const load = () =>
      Promise.all(
        Array.from({ length: last - first + 1 }, (_, place) =>
          askFor(first + place, start + place * pageLength),
        ),
      );
    try {
      // The list itself shows a failed page. When a refresh fails, its rows stay, and a toast tells it.
      const isTold = activity === 'loading' && (pages > 0 || source.showsFailure);
      const answers = await (isTold ? quietly(load) : load());
      // A newer query or reload has taken over.
      if (ownRun !== run) return;
      const answer = answers.at(-1) as Answer;
      const rows = answers.flatMap(({ data }) => data);
      if (first > 1) rows.unshift(...state.rows);
      else {
        pageLength = answers[0]?.data.length ?? 0;
        hasShifted = false;
      }
      pages = last;
      update({
        rows,
        answer,
        total: answer.total ?? rows.length,
        hasMore: source.hasMore(answer, rows),
        outdated: false,
        version: state.version + (last === 1 && activity === 'loading' ? 1 : 0),
        activity: 'idle',
      });
    } catch (failure) {
      if (ownRun !== run) return;
      // A list that could not be refreshed goes on where it was.
      update(activity === 'refreshing' ? { activity: 'idle' } : { activity: 'failed', failure });
    }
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
      pages = 0;
      update(keepRows ? { outdated: true } : NOTHING);
      ask(1, 1, 'loading');
    },
    /** Drops the answer that is on its way. */
    stop() {
      run++;
    },
    loadMore() {
      if (state.activity === 'failed' || (state.activity === 'idle' && state.hasMore))
        ask(hasShifted ? 1 : pages + 1, pages + 1, 'loading');
    },
    async refresh() {
      if (pages > 0) await ask(1, 1, 'refreshing');
      else if (state.activity !== 'loading') await ask(1, 1, 'loading');
    },
    async reload() {
      if (pages > 0) await ask(1, pages, 'refreshing');
      else await ask(1, 1, 'loading');
    },
    /**
     * To be called when the list comes into sight: loads its rows again, as they may be older than what
     * was done meanwhile. Returns what to call when it goes out of sight.
     */
    show() {
      const isOld = isBusy() && run === runAtHide;
      if (pages > 0 && (isOld || !isBusy())) ask(1, isOld ? asked.last : pages, 'refreshing');
      else if (isOld || state.activity === 'failed') ask(1, 1, 'loading');
      return () => {
        runAtHide = run;
      };
    },
    pageOf: (row: RowOf<Answer>) => (isRecord(row) ? pageOf.get(row) : undefined),
    changeRows(change: (row: RowOf<Answer>) => RowOf<Answer> | undefined) {
      const rows = state.rows
        .map((row) => {
          const changed = change(row);
          const page = isRecord(row) && pageOf.get(row);
          if (isRecord(changed) && page) pageOf.set(changed, page);
          return changed;
        })
        .filter((row) => row !== undefined);
      const missing = state.rows.length - rows.length;
      if (missing > 0) hasShifted = true;
      update({ rows, total: state.total - missing });
      // An answer that is on its way may be older than the change.
      if (isBusy() && (missing > 0 || asked.first === 1))
        ask(1, asked.last, state.activity as 'loading' | 'refreshing');
      else if (rows.length === 0 && state.hasMore) ask(1, 1, 'loading');
    },
  };
}
