/*
 * Runs the two paging hooks against servers in memory and checks the rows, the flags and the
 * requests made. Where a server holds its answers back, a test settles them by their place in the
 * order of asking, counted from 0, so that an answer can come late, out of order or not at all.
 * Answers held back are settled inside an async `act`, which lets the promise steps and the
 * renders after them finish before the next check.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PageRequest } from './pager';
import type { Page } from './requestPage';
import { usePagedList } from './usePagedList';
import { usePaginationData } from './usePaginationData';

type Query = { pageNo: number; word?: string; pageSize: number };
type Row = string;

/** A server that answers when the test says so. */
function manualServer() {
  // A request is added as soon as `getData` is called, so its place is known long before it is
  // answered.
  const calls: { query: Query; answer: (page: Page<Row>) => void; fail: () => void }[] = [];
  const getData = (query: Query) =>
    new Promise<Page<Row>>((answer, fail) => {
      calls.push({ query, answer, fail: () => fail(new Error('响应异常')) });
    });
  // Throws for a request that was never made, so a test that expects too many stops here with the
  // place it looked for.
  const call = (place: number) => {
    const found = calls[place];
    if (!found) throw new Error(`no call ${place}`);
    return found;
  };
  return { calls, call, getData };
}

/** 12 rows, 5 on a page. */
const page = ({ pageNo, word = '货' }: Query): Page<Row> => ({
  total: 12,
  data: Array.from({ length: 12 }, (_, row) => `${word}${row + 1}`).slice(
    (pageNo - 1) * 5,
    pageNo * 5,
  ),
});

/**
 * One object for all renders: `usePaginationData` compares `args` by identity, so a literal
 * written inside the render callback would restart the list at each render.
 */
const args = { pageSize: 5 };

function start(initial: { word?: string; pageSize: number } = args) {
  const server = manualServer();
  const hook = renderHook(
    (props: typeof initial) => usePaginationData({ getData: server.getData, args: props }),
    { initialProps: initial },
  );
  // The page is made from that request's own query, so answers given out of order still carry the
  // rows that were asked for.
  const answer = (place: number) =>
    act(async () => server.call(place).answer(page(server.call(place).query)));
  const fail = (place: number) => act(async () => server.call(place).fail());
  const more = () => act(async () => hook.result.current.loadMore());
  // The footer is drawn apart from the hook and taken down again: `getByText` throws on two
  // matches, so a footer left standing would break the next call.
  const footer = () => {
    const view = render(hook.result.current.footerComp);
    const text = screen.getByText(/./).props.children;
    view.unmount();
    return text;
  };
  return {
    ...server,
    ...hook,
    answer,
    fail,
    more,
    footer,
    // A function, since `result.current` is replaced with each render and a value read here would
    // stay that of the first.
    rows: () => hook.result.current.result.data,
  };
}

test('pages are appended until all rows are there', async () => {
  const list = start();
  expect(list.footer()).toBe('正在加载中...');
  // Page 1 is still on its way, so `loadMore` asks for nothing. The same holds for the second of
  // the two calls in a row below.
  await list.more();
  expect(list.calls).toHaveLength(1);

  await list.answer(0);
  expect(list.footer()).toBe('上拉加载更多');
  await list.more();
  await list.more();
  await list.answer(1);
  await list.more();
  await list.answer(2);
  expect(list.rows()).toHaveLength(12);
  expect(list.footer()).toBe('没有更多啦！');
  // With 12 rows of 12 held, `hasMore` is false and no fourth request follows.
  await list.more();
  expect(list.calls.map(({ query }) => query)).toEqual([
    { pageSize: 5, pageNo: 1 },
    { pageSize: 5, pageNo: 2 },
    { pageSize: 5, pageNo: 3 },
  ]);
});

test('a page that failed is asked for again', async () => {
  const list = start();
  await list.fail(0);
  expect(list.result.current).toMatchObject({ loading: false, result: { data: [] } });
  // No page has arrived yet, so `loadMore` asks for `pages + 1`, which is 1 again. After page 1
  // has arrived and page 2 has failed, the same sum gives 2 twice, hence 1, 1, 2, 2.
  await list.more();
  await list.answer(1);
  await list.more();
  await list.fail(2);
  expect(list.rows()).toHaveLength(5);
  await list.more();
  await list.answer(3);
  expect(list.calls.map(({ query }) => query.pageNo)).toEqual([1, 1, 2, 2]);
  expect(list.rows()).toHaveLength(10);
});

test('answers of an earlier query are dropped', async () => {
  const list = start({ word: '米', pageSize: 5 });
  await list.answer(0);
  await list.more();
  list.rerender({ word: '油', pageSize: 5 });
  // Request 1 is page 2 of 米 and request 2 is page 1 of 油. The older one is answered last, when
  // its run number is no longer the newest, so its rows are not appended.
  await list.answer(2);
  await list.answer(1);
  expect(list.rows()).toEqual(['油1', '油2', '油3', '油4', '油5']);
  await list.more();
  expect(list.calls.at(-1)?.query).toMatchObject({ word: '油', pageNo: 2 });
});

test('an answer without rows leaves the list as it was', async () => {
  const list = start();
  await list.answer(0);
  await list.more();
  // `readPage` turns null into an empty page without a `total`. The hook then counts 0 ahead of
  // the 5 rows held, so the list also takes itself to be complete.
  await act(async () => list.call(1).answer(null as never));
  expect(list.rows()).toHaveLength(5);
});

test('a list by offset empties itself for a new query and follows local changes', async () => {
  // Turns the offset back into a page number: 0 gives 1, and 5 gives 2.
  const load = jest.fn(async ({ offset }: PageRequest) =>
    page({ pageNo: offset / 5 + 1, pageSize: 5 }),
  );
  const { result, rerender } = renderHook(
    ({ tab }: { tab: number }) => usePagedList({ load, query: [tab] }),
    { initialProps: { tab: 0 } },
  );
  await waitFor(() => expect(result.current.rows).toHaveLength(5));
  await act(async () => result.current.loadMore());
  expect(result.current.rows).toHaveLength(10);

  act(() => result.current.changeRows((row) => (row === '货1' ? undefined : row)));
  // One row taken out of 10 lowers the total from 12 to 11; `hasMore` stays as the last answer set
  // it.
  expect(result.current).toMatchObject({ total: 11, hasMore: true });

  rerender({ tab: 1 });
  expect(result.current).toMatchObject({ rows: [], loading: true });
  await waitFor(() => expect(result.current.rows).toHaveLength(5));
});

test('a refresh replaces the rows; when it fails, the list goes on where it was', async () => {
  const { calls, call, getData } = manualServer();
  const { result } = renderHook(() =>
    usePagedList({ load: ({ pageNo }) => getData({ pageNo, pageSize: 5 }) }),
  );
  const answer = (place: number) => act(async () => call(place).answer(page(call(place).query)));
  // Taken once from the first render and used to the end, which works only because the operations
  // stay the same functions.
  const { refresh, loadMore } = result.current;

  // The first page is already on its way, so this refresh makes no request of its own.
  act(() => void refresh());
  expect(calls).toHaveLength(1);
  await answer(0);
  act(loadMore);
  await answer(1);

  act(() => void refresh());
  expect(result.current).toMatchObject({ refreshing: true, rows: { length: 10 } });
  await act(async () => call(2).fail());
  expect(result.current).toMatchObject({ failed: false, rows: { length: 10 } });
  // The failed refresh left the page count at 2, so page 3 comes next and brings the last 2 rows.
  // The refresh after it succeeds and sets the count back to 1, with 5 rows.
  act(loadMore);
  await answer(3);
  expect(result.current.rows).toHaveLength(12);

  act(() => void refresh());
  await answer(4);
  expect(result.current.rows).toHaveLength(5);
  expect(calls.map(({ query }) => query.pageNo)).toEqual([1, 2, 1, 3, 1]);
});

test('no row is lost or comes back when rows change while others are loaded', async () => {
  let onServer = Array.from({ length: 12 }, (_, place) => `货${place + 1}`);
  const answers: (() => void)[] = [];
  const load = ({ pageNo }: PageRequest) => {
    // The rows are cut when the request is made, not when it is answered, so an answer can be
    // older than a removal made in between.
    const answer = { total: onServer.length, data: onServer.slice((pageNo - 1) * 5, pageNo * 5) };
    return new Promise<Page<Row>>((done) => void answers.push(() => done(answer)));
  };
  const { result } = renderHook(() => usePagedList({ load, reloadOnShow: true }));
  expect(answers).toHaveLength(1);
  const answerAll = () =>
    act(async () => {
      // `splice` empties the queue first, so each answer is given once and requests made meanwhile
      // wait for the next round.
      for (const answer of answers.splice(0)) answer();
    });
  const remove = (gone: string) => {
    onServer = onServer.filter((row) => row !== gone);
    act(() => result.current.changeRows((row) => (row === gone ? undefined : row)));
  };
  await answerAll();
  act(() => result.current.loadMore());
  await answerAll();

  // The server's pages have moved up by one: the third alone would leave 货11 out.
  remove('货2');
  act(() => result.current.loadMore());
  await answerAll();
  expect(result.current).toMatchObject({ rows: onServer, ended: true });

  act(() => void result.current.reload());
  expect(answers).toHaveLength(3);
  // The three requests of the reload still hold 货3. Removing it while they are on their way asks
  // for pages 1 to 3 again, and the first three answers are dropped; otherwise 货3 would come back.
  remove('货3');
  await answerAll();
  expect(result.current).toMatchObject({ rows: onServer, total: 10, ended: true });

  // More rows follow the last one held.
  onServer = ['货13', ...onServer];
  act(() => void result.current.refresh());
  await answerAll();
  onServer = onServer.slice(5);
  // Takes out all 5 rows held while `hasMore` is true. No row is left to scroll to, so the pager
  // asks for page 1 by itself.
  act(() => result.current.changeRows(() => undefined));
  expect(result.current).toMatchObject({ rows: [], loading: true });
  await answerAll();
  expect(result.current.rows).toEqual(onServer.slice(0, 5));
});

test('what a list was loading when it left the screen is loaded again on its return', async () => {
  const answers: ((rows: Row[]) => void)[] = [];
  const load = () =>
    new Promise<Page<Row>>((done) => void answers.push((data) => done({ data, total: 1 })));
  // Keeps the last listener registered for each event name, so the test can fire `blur` and
  // `focus` by hand.
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (name: string, listener: () => void) => {
      listeners[name] = listener;
      return () => {};
    },
  };
  const { result } = renderHook(() => usePagedList({ load, reloadOnShow: true }), {
    wrapper: ({ children }) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
  });
  const comeBack = () =>
    act(() => {
      listeners.blur?.();
      listeners.focus?.();
    });
  comeBack();
  // Request 0 was on its way when the list left, so it counts as old and is asked for again.
  expect(answers).toHaveLength(2);
  await act(async () => answers[1]?.(['待审核']));
  comeBack();
  comeBack();
  // The first return reloads the row held, as request 2; the second finds that reload still open
  // from before the blur and replaces it with request 3. Request 2 is answered last and must not
  // bring 待审核 back.
  expect(answers).toHaveLength(4);
  await act(async () => answers[3]?.(['已退款']));
  await act(async () => answers[2]?.(['待审核']));
  expect(result.current).toMatchObject({ rows: ['已退款'], loading: false });
});
