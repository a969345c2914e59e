/*
 * Checks which part of a release is still open, from the three lists of operators and the listings
 * in shops. Each case names the operators by number only, so that the overlap between the lists is
 * easy to see.
 */
import { unreleasedPart } from './publication';

const at = (...ids: number[]) => ids.map((operatorId) => ({ operatorId })) as never[];
const listed = (...ids: number[]) => [
  { operatorName: '', onShelfCount: 1, areaSkuList: at(...ids) },
];

// In the last case the listing of operator 2 rules out 'goods', and operator 1, who still waits,
// isn't among the sellers, which rules out 'change'.
test.each([
  ['is not known yet', undefined, [], undefined],
  ['has nobody left', { unPushOperators: [], pushedOperators: at(1) }, listed(1), undefined],
  ['has gone to nobody', { unPushOperators: at(1) }, [], 'goods'],
  ['waits for one', { unPushOperators: at(1), auditingOperators: at(2) }, [], undefined],
  ['is sold by others', { unPushOperators: at(1), pushedOperators: at(2) }, listed(2), undefined],
  ['is sold as it was', { unPushOperators: at(1), pushedOperators: at(2) }, listed(1, 2), 'change'],
  ['was sold, and is listed by others', { unPushOperators: at(1) }, listed(2), undefined],
])('what %s', (_, lists, listings, part) => {
  expect(unreleasedPart(lists, listings)).toBe(part);
});
