export const nextId = (state: { lastId: number }) => ++state.lastId;

const KEPT = 200;

/** Adds to what nobody clears away; the oldest makes room, for the platform may run for days. */
export function keepNewest<T>(map: Map<string, T>, key: string, value: T) {
  map.set(key, value);
  const [oldest = key] = map.keys();
  if (map.size > KEPT) map.delete(oldest);
}
