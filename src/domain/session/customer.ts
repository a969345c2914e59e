import { hidden, id, type ParamsGiven, passed, readParams, text } from '@/kernel/param';
import { whoOf } from './role';
import type { User } from './user';

/** Routes on which a salesman can order for a customer take these. */
export const customerParams = {
  /** The customer's user id. */
  buyerId: id,
  /** The certification of the customer's shop. */
  authId: id,
  /** See `useShopName`: a link could give the customer the name of another. */
  shopName: hidden(text),
  customerChannelId: id,
  /** The same from a page that serves him: partners do so, too, whom no link may lead there. */
  customer: passed<Customer>(),
};

export type Customer = {
  buyerId: number;
  authId?: number;
  shopName?: string;
  customerChannelId?: number;
  /** Once more, for the pages that a partner opens next. */
  customer?: Customer;
};

/** Whose prices a salesman reads; without an owner he only looks up those of a shop, or a channel. */
export type PricedFor = Partial<Customer>;

/** A link can name anybody, so only what a logged-in salesman names counts, or what a page hands on. */
export function readPricedFor(
  params: ParamsGiven<typeof customerParams> | undefined,
  user: User | undefined,
): PricedFor | undefined {
  const customer = params?.customer;
  if (whoOf(user, undefined).role !== 'salesman') return customer && { ...customer, customer };
  const named = readParams(customerParams, params);
  return named.buyerId || named.authId || named.customerChannelId ? named : undefined;
}

/**
 * The customer for whom a screen orders; nothing when the user orders for himself.
 */
export function readCustomer(
  params: ParamsGiven<typeof customerParams> | undefined,
  user: User | undefined,
): Customer | undefined {
  const { buyerId, ...more } = readPricedFor(params, user) ?? {};
  return buyerId ? { buyerId, ...more } : undefined;
}
