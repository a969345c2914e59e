import { createContext, use, useSyncExternalStore } from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { CartState } from './cartState';
import { type Cart, createCart } from './cartStore';

export const CartContext = carryIntoLayers(createContext<Cart>(createCart()));

/** What one can do with the cart of the page. */
export const useCartActions = (): Cart => use(CartContext);

/**
 * Reads a value from the page's cart, and draws again when it changes. The selector returns something that
 * the state holds: a new object each time would draw without end.
 */
export function useCart<Value>(selector: (state: CartState) => Value): Value {
  const { subscribe, getState } = use(CartContext);
  return useSyncExternalStore(subscribe, () => selector(getState()));
}
