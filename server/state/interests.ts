import { goods } from '../data/goods';

/** Goods that a user has marked, or looked at. */
export type Interest = { userId: number; itemId: number; operatorId: number; at: number };

export type InterestsState = { favourites: Interest[]; footprints: Interest[] };

const HOUR = 3_600_000;

export function createInterests(now: number): InterestsState {
  const known = goods.filter(({ id, status }) => id < 200000 && status === 1);
  const pick = (count: number, step: number, every: number) =>
    Array.from({ length: count }, (_, at) => ({
      userId: 20001,
      itemId: known[(at * step) % known.length]?.id ?? 0,
      operatorId: 1001,
      at: now - at * every,
    }));
  return {
    favourites: pick(25, 7, 20 * HOUR),
    // Thirty-five over four days.
    footprints: pick(35, 3, 2.7 * HOUR),
  };
}
