import type { Quote } from '../rules/money/quote';
import type { OrderAsk } from '../rules/orders/placeOrder';

/** An order as its buyer has read it: what he then places is priced and packed from this. */
export type RenderedOrder = {
  /** Who read it: the buyer, or his salesman. */
  readerId: number;
  ask: OrderAsk;
  priced: Quote;
};

/** By the `cacheKey` that the buyer was told. */
export type CheckoutsState = { renderedOrders: Map<string, RenderedOrder> };

export const createCheckouts = (): CheckoutsState => ({ renderedOrders: new Map() });
