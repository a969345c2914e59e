import { type CartRenderQuery, getCartRenderData } from '@/domain/buying/api';
import { linesOf } from '@/domain/buying/readLines';
import type { CartRenderData } from '@/domain/buying/types';
import { quietly, type RequestError } from '@/kernel/request';
import { within } from '@/kernel/utils';
import { queryEasyOrderList } from '../api';

/** Milliseconds. */
const PATIENCE = 2_000;

/**
 * Reads a cart. Guests are answered with an empty one, and so is whose login has run out: where that would be
 * news, a call that asks for a login finds out, and leads there.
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
