/*
 * Checks how a wanted selection is fitted to a small tree of regions and turned into a record, and
 * how often remembered children are loaded.
 */
import { rememberChildren, selectRegions, toAddressRecord } from './regions';

const TREE: Record<number, number[]> = { 1: [10, 20], 10: [101, 102], 101: [1011], 20: [201] };
const childrenOf = async (pid: number) =>
  (TREE[pid] ?? []).map((id) => ({ id, pid, name: `区${id}` }));

// With 10, 999, 1011 the 999 is no child of 10, so 101 takes its place. At three levels 1011
// returns as the first child of 101; at two it is dropped.
test.each([
  ['keeps what the tree has', [10, 101, 1011], 3, [10, 101, 1011]],
  ['fills up with first entries', [10], 3, [10, 101, 1011]],
  ['leaves a stale region', [10, 999, 1011], 3, [10, 101, 1011]],
  ['leaves a stale province', [30], 2, [10, 101]],
  ['ends where the tree ends', [20, 201, 5], 4, [20, 201]],
  ['keeps levels below the wheels', [10, 101, 1011], 2, [10, 101, 1011]],
  ['drops them when one above has changed', [10, 999, 1011], 2, [10, 101]],
])('a selection %s', async (_, wanted, level, ids) => {
  const selection = await selectRegions(wanted, level, childrenOf);
  expect(selection.ids).toEqual(ids);
  expect(toAddressRecord(selection)).toMatchObject({ provinceId: ids[0], city: `区${ids[1]}` });
});

test('known children are asked for once, missing ones again', async () => {
  const load = jest.fn(childrenOf);
  const remembered = rememberChildren(load);
  await Promise.all([remembered(1), remembered(1)]);
  await remembered(1);
  expect(load).toHaveBeenCalledTimes(1);
  await remembered(999);
  await remembered(999);
  // One call for 1, and two for 999, whose empty list isn't kept.
  expect(load).toHaveBeenCalledTimes(3);
});
