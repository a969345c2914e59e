import type { MallGoodsItem } from '@/domain/goods/types';
import { mayRecommend, rowsOf, withBlock } from './rows';

const goods = (...ids: number[]) =>
  ids.map((id): MallGoodsItem => ({ id, name: `货${id}`, operatorId: 1 }));
const block = (dataType: 'PlatformSelection' | 'CuratedCombos', size = 1) => ({
  dataType,
  data: goods(91, 92, 93).slice(0, size),
  id: `${dataType}${size}`,
});

test('goods that come on two pages show once', () => {
  expect(rowsOf(goods(1, 2, 2, 3), {}).map(({ id }) => id)).toEqual([1, 2, 3]);
});

test('a block stands behind its goods; another takes its place, an empty one takes it away', () => {
  const one = withBlock({}, 2, block('PlatformSelection'));
  const other = withBlock(one, 2, block('CuratedCombos', 2));
  const idsOf = (blocks: typeof one) => rowsOf(goods(1, 2, 3), blocks).map(({ id }) => id);
  expect(idsOf(one)).toEqual([1, 2, 'PlatformSelection1', 3]);
  expect(idsOf(other)).toEqual([1, 2, 'CuratedCombos2', 3]);
  expect(idsOf(withBlock(other, 2, block('PlatformSelection', 0)))).toEqual([1, 2, 3]);
});

test.each([
  ['the goods before it', 2, 'PlatformSelection', false],
  ['its own goods, of the same kind', 3, 'PlatformSelection', false],
  ['its own goods, of another kind', 3, 'CuratedCombos', true],
  ['the goods behind it', 4, 'PlatformSelection', false],
  ['the next ones', 5, 'PlatformSelection', true],
  ['goods that are gone', 9, 'PlatformSelection', false],
] as const)('next to a block, for %s', (_, id, kind, may) => {
  const rows = rowsOf(goods(1, 2, 3, 4, 5), withBlock({}, 3, block('PlatformSelection')));
  expect(mayRecommend(rows, id, kind)).toBe(may);
});
