/*
 * Checks which relations `selectableRelations` leaves for the user to choose from, by comparing
 * their ids in the order given.
 */
import { selectableRelations } from './relations';

/**
 * The cast lets a row pass `sellerId` as text, which the type forbids.
 */
const relation = (id: number, sellerId: number | string, appId = 'riredeve') => ({
  id,
  sellerId: sellerId as number,
  appId,
});

test.each([
  ['a single one leaves no choice', [relation(1, 1, 'other')], []],
  ['the fallback operator is passed over', [relation(1, 1), relation(2, 7)], [2]],
  ['but only once', [relation(1, 1), relation(2, 7), relation(3, 1)], [2, 3]],
  ['other apps do not count', [relation(1, 5, 'other'), relation(2, 7, 'other')], []],
  ['an id as text is another operator', [relation(1, '1'), relation(2, 7)], [1, 2]],
])('%s', (_, relations, ids) => {
  expect(selectableRelations(relations).map(({ id }) => id)).toEqual(ids);
});
