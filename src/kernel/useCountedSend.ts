import { useRef } from 'react';
import { Refusal } from './request';
import { hasArrivedAnyway } from './useSendOnce';

/**
 * Sends what can be done again and again, such as redeeming codes, yet each only once: `count` reads
 * the number that grows with it on the platform. Where no answer came it tells whether `what` has
 * arrived, and once more before the same is sent again, as a slow call may have arrived since.
 */
export function useCountedSend(count: () => Promise<number>) {
  const unsure = useRef<{ what: unknown; before: number }>(undefined);
  return async (what: unknown, send: () => Promise<unknown>): Promise<void> => {
    const before = await count();
    const tried = unsure.current;
    unsure.current = undefined;
    if (tried && tried.what === what && before > tried.before) return;
    try {
      await send();
    } catch (failure) {
      if (failure instanceof Refusal) throw failure;
      if (await hasArrivedAnyway(failure, async () => (await count()) > before)) return;
      unsure.current = { what, before };
      throw failure;
    }
  };
}
