import { type Deal, seedDeals } from '../data/deals';

export type DealsState = {
  /** The times of deals, coupons and the wheel count from here. */
  startedAt: number;
  /** All deals. Only `rules/deals.ts` reads them; who makes one adds it. */
  deals: Deal[];
  /** Times that were set since: by hand, or by a visitor for whom a deal has waited. */
  movedDeals: Map<number, { startAt: number; endAt: number }>;
};

export const createDeals = (now: number): DealsState => ({
  startedAt: now,
  deals: seedDeals.map((deal) => ({ ...deal })),
  movedDeals: new Map(),
});
