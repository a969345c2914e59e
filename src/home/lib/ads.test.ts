import { pairGoods } from './ads';

test('a card stands for its own goods, also behind some that are off the shelves', () => {
  const goods = (id: number) => ({ id, name: `货${id}`, operatorId: 1001 });
  const ids = (answer: unknown) => pairGoods('1, 2,3,', answer).map(({ id }) => id);
  expect(ids([goods(1), goods(3)])).toEqual(['1', '3']);
  // If the answer has other ids, the goods are matched by their place.
  expect(ids([goods(71), goods(72)])).toEqual(['1', '2']);
  expect(ids({ empty: true })).toEqual([]);
  expect(pairGoods(undefined, [goods(1)])).toEqual([]);
});
