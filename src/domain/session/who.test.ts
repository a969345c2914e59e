/*
 * Runs a table of users through the rules on who may do what. A row gives a raw user and an
 * authentication status, which `whoOf` turns into the `Who` that the rules read. Both the first
 * thing lacking for buying and the full list of granted rules are compared, so a rule that grants
 * too much fails as well.
 */
import {
  getsRecommendations,
  hidesPrices,
  lacksForBuying,
  maySeeMembership,
  mayVisitGoods,
  needsCertification,
  showsCartButton,
  showsCartButtonInRows,
  type Who,
  whoOf,
} from './who';

const user = (sourceType: 'BUYER' | 'SalesMan' | 'Partner') => ({ id: 1, sourceType });
const rules = {
  recommended: getsRecommendations,
  'no prices': hidesPrices,
  membership: maySeeMembership,
  visits: mayVisitGoods,
  'must certify': needsCertification,
  'cart on cards': showsCartButton,
  'cart in rows': showsCartButtonInRows,
};
/**
 * The names come out in the order of `rules`, and `toEqual` compares order, so the lists in the
 * table have to follow it. The `undefined` leaves `isServing` at its default, false.
 */
const may = (who: Who) =>
  Object.entries(rules).flatMap(([name, rule]) => (rule(who, undefined) ? [name] : []));

test.each([
  [
    'a guest',
    {},
    undefined,
    'login',
    ['recommended', 'membership', 'cart on cards', 'cart in rows'],
  ],
  ['a shop under review', user('BUYER'), '0', 'review', ['no prices', 'visits']],
  [
    'a certified shop',
    user('BUYER'),
    '1',
    undefined,
    ['recommended', 'membership', 'visits', 'cart on cards', 'cart in rows'],
  ],
  ['a refused shop', user('BUYER'), '2', 'review', ['no prices']],
  [
    'a shop that nobody certified',
    user('BUYER'),
    '3',
    'certification',
    ['recommended', 'must certify', 'cart on cards'],
  ],
  [
    'a shop whose certification has ended',
    user('BUYER'),
    '4',
    'certification',
    ['recommended', 'membership', 'must certify', 'cart on cards'],
  ],
  ['a salesman', user('SalesMan'), undefined, undefined, []],
] as const)('%s', (_name, who, authenticationStatus, lack, allowed) => {
  const there = whoOf(who, { authenticationStatus });
  expect(lacksForBuying(there)).toBe(lack);
  expect(may(there)).toEqual(allowed);
});

// The table's salesman gets an empty list because nobody is being served there; here `isServing`
// is true.
test('a salesman puts goods into the cart of a customer only', () => {
  const salesman = whoOf(user('SalesMan'), undefined);
  expect([showsCartButton(salesman, true), showsCartButtonInRows(salesman, true)]).toEqual([
    true,
    true,
  ]);
});
