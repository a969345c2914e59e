import type { Quote } from '../rules/money/quote';
import type { OrderAsk } from '../rules/orders/placeOrder';

/** An order as the confirmation has shown it. The order that is placed uses these prices and parcels. */
export type RenderedOrder = {
  /** The user who has opened the confirmation: the buyer, or his salesman. */
  readerId: number;
  ask: OrderAsk;
  priced: Quote;
};

/** The rendered orders by `cacheKey`, which the confirmation sends back. */
export type CheckoutsState = { renderedOrders: Map<string, RenderedOrder> };

export const createCheckouts = (): CheckoutsState => ({ renderedOrders: new Map() });
