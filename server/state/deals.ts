import { type Deal, seedDeals } from '../data/deals';

/** A team of a group buy. `rules/deals/teams.ts` finds its members. */
export type Team = {
  id: number;
  dealId: number;
  skuId: number;
  /** The shop that started the team. */
  shopName: string;
  endsAt: number;
  /** How many members have no order in the seeds. */
  others?: number;
  /** Enough shops have paid in time. */
  isFormed?: boolean;
};

export type DealsState = {
  /** The start of the platform, to which the times of deals, coupons and the wheel are relative. */
  startedAt: number;
  /** All deals. Only `rules/deals/deals.ts` reads them, but others may add some. */
  deals: Deal[];
  /** Times that a test has changed, or that began when the first visitor came (`waitsForVisitor`). */
  movedDeals: Map<number, { startAt: number; endAt: number }>;
  teams: Team[];
};

export const createDeals = (now: number): DealsState => ({
  startedAt: now,
  deals: seedDeals.map((deal) => ({ ...deal })),
  movedDeals: new Map(),
  teams: [],
});
