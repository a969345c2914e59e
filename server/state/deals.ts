import { type Deal, seedDeals } from '../data/deals';

/** Shops that buy the same goods together; `rules/teams.ts` tells who they are. */
export type Team = {
  id: number;
  dealId: number;
  skuId: number;
  /** The shop that has begun it. */
  shopName: string;
  endsAt: number;
  /** Its shops whose orders are older than what the platform remembers. */
  others?: number;
  /** Enough shops have paid in time. */
  isFormed?: boolean;
};

export type DealsState = {
  /** The times of deals, coupons and the wheel count from here. */
  startedAt: number;
  /** All deals. Only `rules/deals.ts` reads them; who makes one adds it. */
  deals: Deal[];
  /** Times that were set since: by hand, or by a visitor for whom a deal has waited. */
  movedDeals: Map<number, { startAt: number; endAt: number }>;
  teams: Team[];
};

export const createDeals = (now: number): DealsState => ({
  startedAt: now,
  deals: seedDeals.map((deal) => ({ ...deal })),
  movedDeals: new Map(),
  teams: [],
});
