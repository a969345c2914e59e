/*
 * Draws the lists and, in many tests, calls the handlers of the drawn `FlashList` by hand with
 * made-up sizes and offsets, in place of a real screen. Covered are how few rows are drawn, how a
 * browser's list regains its place, when further rows are requested, what state a row keeps, and
 * how pages are joined and failures shown. The distance to the end follows from the numbers in
 * each test.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type ReactElement, useState } from 'react';
import { Text, View } from 'react-native';
import { MasonryList } from './MasonryList';
import { MomentumFlatList } from './MomentumFlatList';
import { PagedList } from './PagedList';
import type { PageRequest } from './pager';
import { RecyclingList } from './RecyclingList.web';
import { RowCell } from './RowCell';
import type { Page } from './requestPage';
import { usePagedList } from './usePagedList';

const GOODS = Array.from({ length: 5000 }, (_, place) => `商品${place}`);
/**
 * A scroll event for a screen of 800: with the default height of 2000 the end is at 2000 - 800 =
 * 1200.
 */
const scrolledTo = (y: number, height = 2000) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { width: 375, height },
    layoutMeasurement: { width: 375, height: 800 },
  },
});

/** Draws a list and lets it measure its first rows. */
async function show(list: ReactElement) {
  render(list);
  // Waits in real time inside `act`, so that work set off by the first draw can settle.
  await act(() => new Promise((done) => setTimeout(done, 50)));
}

test('a list of 5000 goods draws only what is near the screen', async () => {
  await show(<MomentumFlatList data={GOODS} renderItem={({ item }) => <Text>{item}</Text>} />);
  expect(screen.getByText('商品0')).toBeTruthy();
  expect(screen.getAllByText(/商品/).length).toBeLessThan(60);
});

test('the size of a row that has gone by then does no harm', async () => {
  const list = (count: number) => (
    <MomentumFlatList data={GOODS.slice(0, count)} renderItem={({ item }) => <Text>{item}</Text>} />
  );
  await show(list(5));
  const cell = screen.UNSAFE_getAllByType(RowCell).find(({ props }) => props.index === 4);
  // Taken while row 4 still exists and called after the list has shrunk to 3 rows, as a late
  // report would be: 4 < 3 fails in `RowCell`, which drops it.
  const { onLayout } = cell?.findByType(View).props ?? {};
  screen.rerender(list(3));
  const layout = { x: 0, y: 0, width: 375, height: 99 };
  act(() => onLayout({ nativeEvent: { layout } }));
  expect(screen.getAllByText(/商品/)).toHaveLength(3);
});

test.each([
  [['list', 800] as const, ['rows', 2000] as const],
  [['rows', 2000] as const, ['list', 800] as const],
])(
  'a list in a browser comes back to its place when it learns of its %s, then its %s',
  async (...sizes) => {
    const ref = createRef<FlashListRef<string>>();
    await show(
      <RecyclingList ref={ref} data={GOODS} renderItem={({ item }) => <Text>{item}</Text>} />,
    );
    const scrollTo = jest.spyOn(ref.current as FlashListRef<string>, 'scrollToOffset');
    const { onScroll, onLayout, onContentSizeChange } = screen.UNSAFE_getByType(FlashList).props;
    const resize = ([what, height]: readonly ['list' | 'rows', number]) =>
      what === 'rows'
        ? onContentSizeChange(375, height)
        : onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 375, height } } });
    // Stored as the place to return to: this event has a height of 800, whereas the next one has 0
    // and so can't replace 900 by 0.
    onScroll(scrolledTo(900));
    resize(['rows', 0]);
    // Browsers report the top, to which a hidden list falls back.
    onScroll({ nativeEvent: { ...scrolledTo(0).nativeEvent, layoutMeasurement: { height: 0 } } });
    resize(['list', 0]);
    // The first size alone moves nothing: it takes both a height above 0 and rows that reach
    // beyond 900.
    for (const size of sizes) resize(size);
    expect(scrollTo).toHaveBeenCalledWith({ offset: 900, animated: false });
  },
);

test('more rows are asked for once for each fling', async () => {
  const onEndReached = jest.fn();
  await show(
    <MomentumFlatList
      data={GOODS}
      renderItem={({ item }) => <Text>{item}</Text>}
      onEndReached={onEndReached}
    />,
  );
  const list = screen.UNSAFE_getByType(FlashList);
  const reachEnd = () => act(() => list.props.onEndReached());
  const fling = (y: number) => act(() => list.props.onMomentumScrollBegin(scrolledTo(y)));

  // No fling has begun yet, so this report must not be passed on.
  reachEnd();
  expect(onEndReached).not.toHaveBeenCalled();
  fling(0);
  reachEnd();
  reachEnd();
  expect(onEndReached).toHaveBeenCalledTimes(1);
  // At the end already, where the list reports nothing new.
  fling(1200);
  expect(onEndReached).toHaveBeenCalledTimes(2);
  // It comes there by a fling from further up.
  fling(0);
  act(() => list.props.onScroll(scrolledTo(1200)));
  expect(onEndReached).toHaveBeenCalledTimes(3);
});

test('whoever waits at the end gets further rows until it is out of reach', async () => {
  const onEndReached = jest.fn();
  const draw = (rows: number) => (
    <MomentumFlatList
      data={GOODS.slice(0, rows)}
      renderItem={({ item }) => <Text>{item}</Text>}
      onEndReached={onEndReached}
    />
  );
  await show(draw(10));
  // Looked up anew each time, because a redraw may give the list new handlers.
  const list = () => screen.UNSAFE_getByType(FlashList);
  const grow = (height: number) => act(() => list().props.onContentSizeChange(375, height));
  act(() => list().props.onScroll(scrolledTo(1200)));
  act(() => list().props.onMomentumScrollBegin(scrolledTo(1200)));
  expect(onEndReached).toHaveBeenCalledTimes(1);
  // A row that changes its height is no new row.
  grow(2010);
  // The end is just 2010 - 800 - 1200 = 10 away, but there are still 10 rows.
  expect(onEndReached).toHaveBeenCalledTimes(1);
  screen.rerender(draw(12));
  grow(2300);
  // With two more rows, 2300 - 2000 = 300 lie below the screen, still near enough to ask again.
  expect(onEndReached).toHaveBeenCalledTimes(2);
  screen.rerender(draw(40));
  grow(6000);
  // Now 6000 - 2000 = 4000 lie below the screen, so the waiting is over.
  expect(onEndReached).toHaveBeenCalledTimes(2);
  // The same fling runs on to the end of the new rows.
  act(() => list().props.onScroll(scrolledTo(5200, 6000)));
  act(() => list().props.onScroll(scrolledTo(5250, 6000)));
  // 5200 + 800 is the very end; 5250 lies beyond it and must not count as a second arrival.
  expect(onEndReached).toHaveBeenCalledTimes(3);
});

/** Keeps what it was first drawn with, as a countdown or a counter does. */
const First = ({ name }: { name: string }) => <Text>{useState(name)[0]}</Text>;

test.each([
  [
    'list',
    (name: string) => (
      <MomentumFlatList
        data={[name]}
        keyExtractor={String}
        renderItem={({ item }) => <First name={item} />}
      />
    ),
  ],
  [
    'masonry list',
    (name: string) => (
      <MasonryList
        data={[name]}
        keyExtractor={String}
        renderItem={({ item }) => <First name={item} />}
      />
    ),
  ],
])('a row of a %s never gets the state of another one', async (_, list) => {
  // `First` would go on showing 苹果 if its state were handed on to 牛奶, so the new name proves a
  // fresh start.
  await show(list('苹果'));
  screen.rerender(list('牛奶'));
  expect(await screen.findByText('牛奶')).toBeTruthy();
});

test('a masonry list deals its items into columns', () => {
  render(
    <MasonryList
      scrollEnabled={false}
      data={[0, 1, 2, 3, 4]}
      renderItem={({ item, i }) => <Text>{`第${item}件 ${i}`}</Text>}
    />,
  );
  const texts = screen.getAllByText(/件/).map((text) => text.props.children);
  // The texts come column by column: even items in the first, odd ones in the second. `i` is the
  // place in the data, not in the column.
  expect(texts).toEqual(['第0件 0', '第2件 2', '第4件 4', '第1件 1', '第3件 3']);
});

test('a masonry list keeps quiet for a while after its end', async () => {
  const onEndReached = jest.fn();
  const onScroll = jest.fn();
  await show(
    <MasonryList
      data={GOODS}
      renderItem={({ item }) => <Text>{item}</Text>}
      onEndReached={onEndReached}
      onScollCallback={onScroll}
    />,
  );
  const list = screen.UNSAFE_getByType(FlashList);
  const scroll = (y: number) => act(() => list.props.onScroll(scrolledTo(y)));
  // The clock stands still until the test moves it, so the result doesn't depend on the speed of
  // the run.
  const now = jest.spyOn(performance, 'now').mockReturnValue(1000);
  // Leaves 2000 - 800 - 900 = 300 to the end, which is too far; 1000 leaves 200, which is near
  // enough.
  scroll(900);
  expect(onEndReached).not.toHaveBeenCalled();
  scroll(1000);
  scroll(1100);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  now.mockReturnValue(1300);
  scroll(1200);
  // 300 ms later the quiet time is over, while the scroll to 1100 came at the same instant as the
  // first call and was ignored.
  expect(onEndReached).toHaveBeenCalledTimes(2);
  expect(onScroll).toHaveBeenCalledTimes(4);
  now.mockRestore();
});

type Sold = { id?: number; name: string };

function Goods({ load }: { load: (request: PageRequest) => Promise<Page<Sold>> }) {
  const paging = usePagedList({ load });
  return (
    <PagedList
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => <Text>{item.name}</Text>}
      below={<Text>平台精选</Text>}
    />
  );
}

test('a row that comes twice shows once; what stands below waits for the last row', async () => {
  // 牛奶 has moved to the second page in the meantime. The platform gives 赠品 no ids, and two kinds
  // of 鸡蛋 the same one.
  const pages = [
    [{ name: '赠品' }, { name: '赠品' }, { id: 1, name: '鸡蛋' }, { id: 1, name: '鸡蛋' }],
    [{ id: 2, name: '牛奶' }],
    [{ id: 2, name: '牛奶' }, { name: '赠品' }, { id: 3, name: '大米' }],
  ];
  // 4 + 1 + 3 = 8, with the repeated 牛奶 counted, though 7 rows show in the end: the list must
  // still see that it is complete.
  const total = pages.flat().length;
  await show(<Goods load={async ({ pageNo }) => ({ data: pages[pageNo - 1] ?? [], total })} />);
  fireEvent.press(screen.getByText('上拉加载更多'));
  await screen.findByText('牛奶');
  expect(screen.queryByText('平台精选')).toBeNull();
  fireEvent.press(screen.getByText('上拉加载更多'));
  expect(await screen.findByText('大米')).toBeTruthy();
  expect(screen.getAllByText('牛奶')).toHaveLength(1);
  // Equal ids within one page are kept, unlike the 牛奶 that comes again on a later page.
  expect(screen.getAllByText('鸡蛋')).toHaveLength(2);
  expect(screen.getAllByText('赠品')).toHaveLength(3);
  expect(screen.getByText('平台精选')).toBeTruthy();
});

test('a list that lies under another screen of a browser asks for nothing', async () => {
  const load = jest.fn(async () => ({ data: [{ id: 1, name: '苹果' }], total: 40 }));
  await show(<Goods load={load} />);
  const list = () => screen.UNSAFE_getByType(FlashList).props;
  const lay = (height: number) =>
    act(() => list().onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 375, height } } }));
  const grow = (height: number) => act(() => list().onContentSizeChange(375, height));
  // Its rows are measured first.
  grow(2000);
  lay(800);
  // Forgets the requests of the first draw, so that the check below sees just the later ones.
  load.mockClear();
  grow(0);
  const none = { width: 0, height: 0 };
  const nativeEvent = { contentOffset: { x: 0, y: 0 }, contentSize: none, layoutMeasurement: none };
  act(() => list().onMomentumScrollBegin({ nativeEvent }));
  lay(0);
  // Back again, it measures its rows anew.
  lay(800);
  // 60 is less than the screen's 800, but it is a passing state of the measuring and must not
  // bring a request.
  grow(60);
  grow(2000);
  await act(() => new Promise((done) => setTimeout(done, 250)));
  expect(load).not.toHaveBeenCalled();
  // Rows that leave room get further ones.
  grow(300);
  // 300 of 800 are filled and 1 of 40 rows has come, so the second page is due.
  await waitFor(() => expect(load).toHaveBeenCalledWith(expect.objectContaining({ pageNo: 2 })));
});

test('a list that could not load says so and tries again', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('响应异常'))
    .mockResolvedValueOnce({ data: [], total: 0 });
  // The first answer fails and the second is an empty page, so the press must lead from the error
  // to the text for no data.
  render(<Goods load={load} />);
  fireEvent.press(await screen.findByText('重新加载'));
  expect(await screen.findByText('暂无数据')).toBeTruthy();
});
