/*
 * Runs `readCustomer` over pairs of link parameters and users, checking who may order for a
 * customer and that ids given as text come out as numbers.
 */
import { readCustomer } from './customer';

const salesman = { id: 20006, sourceType: 'SalesMan' } as const;
const link = { buyerId: '20001', authId: '7', shopName: '惠民便利店', customerChannelId: '3' };
const customer = { buyerId: 20001, authId: 7, shopName: '惠民便利店', customerChannelId: 3 };

// In the last case `authId` and the channel are still valid, but without a usable `buyerId` there
// is no customer.
test.each([
  ['a salesman orders for the customer of the link', link, salesman, customer],
  ['a buyer orders for himself', link, { id: 20002, sourceType: 'BUYER' }, undefined],
  ['a guest orders for nobody', link, {}, undefined],
  ['nobody is known yet', link, undefined, undefined],
  ['a salesman without a customer', { shopName: '店' }, salesman, undefined],
  ['nonsense is no customer', { ...link, buyerId: '1 or 1' }, salesman, undefined],
] as const)('%s', (_, params, user, expected) => {
  expect(readCustomer(params, user)).toEqual(expected);
});
