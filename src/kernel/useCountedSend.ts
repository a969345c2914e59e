import { useRef } from 'react';
import { retellFailure, untellFailure } from './notify';
import { quietly, Refusal } from './request';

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
      // Who read of a failure meanwhile would do it again.
      untellFailure(failure);
      const now = await quietly(count).catch(() => before);
      if (now > before) return;
      unsure.current = { what, before };
      retellFailure(failure);
      throw failure;
    }
  };
}
