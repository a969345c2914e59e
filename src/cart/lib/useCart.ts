import { createContext, use, useSyncExternalStore } from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { CartState } from './cartState';
import { type Cart, createCart } from './cartStore';

export const CartContext = carryIntoLayers(createContext<Cart>(createCart()));

/** What one can do with the cart of the page. */
export const useCartActions = (): Cart => use(CartContext);

/**
 * Reads from the cart of the page, and draws again only when that has changed: the selector returns
 * what is in the cart, not a new record of it.
 */
export function useCart<Value>(selector: (state: CartState) => Value): Value {
  const { subscribe, getState } = use(CartContext);
  return useSyncExternalStore(subscribe, () => selector(getState()));
}
