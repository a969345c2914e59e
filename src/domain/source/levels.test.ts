/*
 * Walks through a small menu of two lists, a category with two others beneath it, and a category
 * with none. The cases follow the order of places, the chips offered and the place with which a
 * level opens.
 */
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import { chipsAt, codeOf, enterLevel, type Level, type Place, placeAfter, toLevel } from './levels';

const node = (id: number, name: string, ...childrenList: OperatorCategoryNode[]) => ({
  operatorCategoryInfo: { id, name },
  childrenList,
});

const levels: Level[] = [
  { id: 'FEATURED_DEAL', title: '今日特惠' },
  { id: 'MY_LIST', title: '我的清单' },
  toLevel(
    node(1, '水饮', node(11, '饮用水', node(111, '矿泉水'), node(112, '苏打水')), node(12, '茶')),
  ),
  toLevel(node(2, '玩具')),
];

test('a reader comes through all goods once, from list to list and category to category', () => {
  const seen: string[] = [];
  // The loop ends only when `placeAfter` gives undefined.
  for (let place: Place | undefined = { level: 'FEATURED_DEAL' }; place; ) {
    seen.push(codeOf(place));
    place = placeAfter(levels, place);
  }
  // '1' is missing because that level opens with its first category, '11'; '2' has none beneath it
  // and stands for itself.
  expect(seen).toEqual(['FEATURED_DEAL', 'MY_LIST', '11', '12', '2']);
});

test('from a narrowed category he goes on with the next kind', () => {
  const narrowed = { level: '1', category: '11', chip: '111' };
  const next = placeAfter(levels, narrowed);
  expect(next).toEqual({ ...narrowed, chip: '112' });
  // 112 is the last chip, so the walk leaves category 11 and the new place has no chip.
  expect(next && placeAfter(levels, next)).toEqual({ level: '1', category: '12' });
});

test.each([
  [{ level: 'MY_LIST' }, []],
  [{ level: '1', category: '11' }, ['11 全部', '111 矿泉水', '112 苏打水']],
  [{ level: '1', category: '12' }, ['12 全部']],
  [{ level: '2' }, ['2 全部']],
])('%j can be narrowed to %j', (place, chips) => {
  expect(chipsAt(levels, place).map(({ id, name }) => `${id} ${name}`)).toEqual(chips);
});

test('a category opens with the first one beneath it, or with itself', () => {
  expect(levels.map((level) => codeOf(enterLevel(level)))).toEqual([
    'FEATURED_DEAL',
    'MY_LIST',
    '11',
    '2',
  ]);
});
