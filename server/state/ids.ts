import { randomInt } from 'node:crypto';

export const nextId = (state: { lastId: number }) => ++state.lastId;

/** A random id for records that strangers can open by it, so that they can't guess others. */
export const openId = () => randomInt(100_000_000_000, 1_000_000_000_000);

const KEPT = 200;

/** Adds an entry and deletes the oldest one if there are too many, as the platform may run for days. */
export function keepNewest<T>(map: Map<string, T>, key: string, value: T) {
  map.set(key, value);
  const [oldest = key] = map.keys();
  if (map.size > KEPT) map.delete(oldest);
}
