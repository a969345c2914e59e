import { type CartRenderQuery, getCartRenderData } from '@/domain/buying/api';
import { linesOf } from '@/domain/buying/readLines';
import type { CartRenderData } from '@/domain/buying/types';
import { quietly, type RequestError } from '@/kernel/request';
import { within } from '@/kernel/utils';
import { queryEasyOrderList } from '../api';

/** How long an empty cart waits to know whether the login has run out, in milliseconds. */
const PATIENCE = 2_000;

/**
 * Reads a cart. The platform answers with an empty one to guests, but also when the login has run out. Where
 * an empty cart `wouldBeNews`, a call that needs a login tells which it is, and leads to the login.
 */
export async function readCart(
  query: CartRenderQuery,
  wouldBeNews: boolean,
): Promise<CartRenderData> {
  const cart = await getCartRenderData(query);
  if (wouldBeNews && !linesOf(cart.cartGroup).length)
    await within(PATIENCE, quietly(queryEasyOrderList)).catch((failure: RequestError) => {
      if (failure.status === 401) throw failure;
    });
  return cart;
}
