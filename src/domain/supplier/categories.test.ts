/*
 * Runs the category columns and the goods calls against the test platform. The first test follows
 * taps through the hook's three columns, the second feeds category ids from one level into the
 * next and compares the numbers of goods found.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { initSupplierNetWork } from '@/kernel/requestSetup';
import { startPlatform } from '../../../tests/support/startPlatform';
import { getCategory, getGoodsInfo } from './goodsApi';
import { useCategoryColumns } from './useCategoryColumns';

beforeEach(async () => {
  await startPlatform('supplier');
  await initSupplierNetWork();
});

test('a choice empties the deeper columns, and the newest tap counts', async () => {
  const { result } = renderHook(useCategoryColumns);
  const names = () => result.current.columns.map(({ value }) => value?.map(({ name }) => name));
  // Reads `result.current` anew at the tap, since the lists are replaced as answers arrive. The
  // caller must first wait for the column it taps.
  const choose = (place: number, at: number) =>
    act(() => result.current.choose(place, result.current.columns[place]?.value?.[at]));
  await waitFor(() => expect(names()[0]).toHaveLength(12));

  choose(0, 0);
  await waitFor(() => expect(names()[1]).toContain('汽水'));
  choose(1, 1);
  await waitFor(() => expect(names()[2]).toEqual(['汽水类']));
  choose(2, 0);
  expect(result.current.path.map(({ name }) => name)).toEqual(['水饮', '汽水', '汽水类']);

  // Two taps without waiting between them: the columns below must be empty at once, and the
  // children that finally appear must belong to the second tap.
  choose(0, 1);
  choose(0, 3);
  expect(names().slice(1)).toEqual([undefined, undefined]);
  await waitFor(() => expect(names()[1]).toContain('坚果'));
  expect(result.current.path.map(({ name }) => name)).toEqual(['休闲零食']);

  // No category means the first row of the column, which clears the path from that level on.
  act(() => result.current.choose(0));
  expect(result.current.path).toEqual([]);
  expect(names()[1]).toBeUndefined();
});

test('a supplier finds his own goods by each level of their categories, ten a page', async () => {
  const pages = await Promise.all([1, 2, 3].map((pageNo) => getGoodsInfo({ pageNo })));
  expect(pages.map(({ data }) => data.length)).toEqual([10, 10, 5]);
  expect(pages[0]).toMatchObject({ total: 25, empty: false });

  // 0 asks for the first level; after that, the id found in one round is the parent in the next.
  let pid = 0;
  const totals: number[] = [];
  for (const wanted of ['水饮', '汽水', '汽水类']) {
    pid = (await getCategory(pid)).find(({ name }) => name === wanted)?.id ?? 0;
    totals.push((await getGoodsInfo({ pageNo: 1, categoryId: pid })).total ?? 0);
  }
  expect(totals[0]).toBeGreaterThan(totals[1] ?? 0);
  // Equal because in the test data the third level takes no goods away from the second.
  expect(totals[1]).toBe(totals[2]);
  expect(totals[2]).toBeGreaterThan(0);
  expect(await getGoodsInfo({ pageNo: 1, name: '没有' })).toMatchObject({ total: 0, empty: true });
});
