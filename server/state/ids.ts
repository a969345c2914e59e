import { randomInt } from 'node:crypto';

export const nextId = (state: { lastId: number }) => ++state.lastId;

/** For what strangers open by its number alone: the next one can't be counted out. */
export const openId = () => randomInt(100_000_000_000, 1_000_000_000_000);

const KEPT = 200;

/** Adds to what nobody clears away; the oldest makes room, for the platform may run for days. */
export function keepNewest<T>(map: Map<string, T>, key: string, value: T) {
  map.set(key, value);
  const [oldest = key] = map.keys();
  if (map.size > KEPT) map.delete(oldest);
}
