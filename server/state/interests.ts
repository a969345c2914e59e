import { goods } from '../data/goods';

/** Goods among a user's favourites, or in his history. */
export type Interest = { userId: number; itemId: number; operatorId: number; at: number };

/** The categories of goods that a shop has chosen as its own, in their order. */
export type BoundCategories = { userId: number; operatorId: number; categoryIds: number[] };

export type InterestsState = {
  favourites: Interest[];
  footprints: Interest[];
  boundCategories: BoundCategories[];
};

const HOUR = 3_600_000;

export function createInterests(now: number): InterestsState {
  const known = goods
    .filter(({ id, status, skus }) => id < 200000 && status === 1 && skus[0]?.listings[1001])
    .map(({ id }) => id);
  const pick = (count: number, step: number) =>
    Array.from({ length: count }, (_, at) => known[(at * step) % known.length] ?? 0);
  const since = (every: number) => (itemId: number, at: number) => ({
    userId: 20001,
    itemId,
    operatorId: 1001,
    at: now - at * every,
  });
  const delisted = Array.from({ length: 10 }, (_, at) => 200031 + at);
  const seen = pick(24, 3);
  return {
    // They include goods with several SKUs, a presale and sold-out goods.
    favourites: [...pick(3, 7), 200001, 200005, 200018, ...pick(22, 7).slice(3)].map(
      since(20 * HOUR),
    ),
    // The history of four days. The first goods were opened on two of them.
    footprints: [...seen.slice(0, 12), ...seen.slice(0, 1), ...delisted, ...seen.slice(12)].map(
      since(2.7 * HOUR),
    ),
    boundCategories: [],
  };
}
