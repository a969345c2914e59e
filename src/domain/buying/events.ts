/** Device events by which goods, cards and the cart tell each other what was added. */

/** After each add, with true: the home may award points for it. */
export const ADD_CART_SUCCEED_GET_INTEGRAL = 'add_cart_succeed_get_integral';

/** The cart has changed: pages that show it load it again. */
export const REFRESH_CART_PAGE = 'refresh_cart_page';

/** Goods of a cart were ordered: pages that show the cart must not offer them again. */
export const CART_ORDERED = 'cart_ordered';

/** Opens the quick buy for the goods that come with it: see `quickBuy`. */
export const QUICK_BUY_EVENT = 'mvisible';

/** The middle part of the names that `addedEvent` makes. */
export const EVENT_DESIGN_ADD_CART = 'event_design_add_cart';

type Opener = { id?: number; itemId?: number; emitTime?: number; emitSource?: string };

/** The name of the event that tells a card how many pieces its quick buy has added. */
export const addedEvent = ({ id, itemId, emitTime, emitSource }: Opener): string =>
  `${itemId ?? id}${EVENT_DESIGN_ADD_CART}${emitTime ?? emitSource ?? ''}`;
