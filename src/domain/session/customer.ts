import { hidden, id, type ParamsGiven, passed, readParams, text } from '@/kernel/param';
import { whoOf } from './role';
import type { User } from './user';

/** Routes on which a salesman can order for a customer take these. */
export const customerParams = {
  /** The customer's user id. */
  buyerId: id,
  /** The certification of the customer's shop. */
  authId: id,
  /** Links can't bring it, as they could name another shop: see `useShopName`. */
  shopName: hidden(text),
  customerChannelId: id,
  /** The customer, as a page passes him. Partners have customers only like this, never by a link. */
  customer: passed<Customer>(),
};

export type Customer = {
  buyerId: number;
  authId?: number;
  shopName?: string;
  customerChannelId?: number;
  /** The same customer once more: a partner's next pages need him as their parameter `customer`. */
  customer?: Customer;
};

/** Whose prices a salesman sees. Without a `buyerId` he only looks up those of a shop or a channel. */
export type PricedFor = Partial<Customer>;

/** A link could name any customer: it counts for salesmen only, for others what a page has passed. */
export function readPricedFor(
  params: ParamsGiven<typeof customerParams> | undefined,
  user: User | undefined,
): PricedFor | undefined {
  const customer = params?.customer;
  if (whoOf(user, undefined).role !== 'salesman') return customer && { ...customer, customer };
  const named = readParams(customerParams, params);
  return named.buyerId || named.authId || named.customerChannelId ? named : undefined;
}

/** The customer for whom a screen orders; undefined when the user orders for himself. */
export function readCustomer(
  params: ParamsGiven<typeof customerParams> | undefined,
  user: User | undefined,
): Customer | undefined {
  const { buyerId, ...more } = readPricedFor(params, user) ?? {};
  return buyerId ? { buyerId, ...more } : undefined;
}
