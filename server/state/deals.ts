/** When the deals of the seeds begin: their times count from here. */
export type DealsState = {
  startedAt: number;
  /** When somebody first opened goods whose deal waits for that. */
  firstOpened: Map<number, number>;
  /** Deals whose start was set by hand. */
  dealStarts: Map<number, number>;
};

export const createDeals = (now: number): DealsState => ({
  startedAt: now,
  firstOpened: new Map(),
  dealStarts: new Map(),
});
