/*
 * Checks how relations are grouped into shops, comparing only the authIds in each group.
 */
import type { OperatorRelation } from '@/domain/session/api';
import { groupRelationsByShop } from './groupRelationsByShop';

/**
 * Counts up so that no two rows share an id.
 */
let id = 0;
/**
 * The default seller isn't the platform; passing 1 makes a row that can be dropped.
 */
const row = (authId: number | undefined, sellerId = 1001): OperatorRelation => ({
  id: ++id,
  authId,
  sellerId,
  appId: 'a',
  source: 'BUYER',
  sourceType: 'BUYER',
});

// Grouping follows neighbours only: 1, 1, 2, 1 gives three shops, because the last 1 isn't next to
// the others.
test.each([
  ['a shop with two operators, and others', [row(1), row(1), row(2), row(1)], [[1, 1], [2], [1]]],
  ['the platform alone', [row(1, 1)], []],
  ['the platform twice', [row(1, 1), row(2, 1)], [[2]]],
  ['the platform between a shop and the next', [row(1), row(1, 1), row(2)], [[1], [2]]],
  ['shops that were never sent in', [row(undefined), row(undefined)], [[undefined], [undefined]]],
])('%s', (_, relations, shops) => {
  expect(
    groupRelationsByShop(relations).map(({ list }) => list.map(({ authId }) => authId)),
  ).toEqual(shops);
});
