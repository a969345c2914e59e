import { hidden, id, type ParamsGiven, readParams, text } from '@/kernel/param';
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
};

export type Customer = {
  buyerId: number;
  authId?: number;
  shopName?: string;
  customerChannelId?: number;
};

/**
 * The customer for whom a screen orders; nothing when the user orders for himself. A link can
 * name anybody, so only a logged-in salesman's counts.
 */
export function readCustomer(
  params: ParamsGiven<typeof customerParams> | undefined,
  user: User | undefined,
): Customer | undefined {
  if (whoOf(user, undefined).role !== 'salesman') return undefined;
  const { buyerId, ...more } = readParams(customerParams, params);
  return buyerId ? { buyerId, ...more } : undefined;
}
