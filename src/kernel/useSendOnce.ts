import { useRef } from 'react';
import { untellFailure } from './notify';
import { quietly, Refusal } from './request';

/**
 * Sends something that the platform must not get twice. Where no answer came, `hasArrived` asks it,
 * also before the next try: a slow call may have arrived since.
 */
export function useSendOnce(hasArrived: () => Promise<boolean>) {
  const isUnsure = useRef(false);
  return async (send: () => Promise<unknown>) => {
    if (isUnsure.current && (await hasArrived())) return;
    isUnsure.current = true;
    try {
      await send();
    } catch (failure) {
      if (failure instanceof Refusal) isUnsure.current = false;
      else if (await quietly(hasArrived).catch(() => false)) return untellFailure(failure);
      throw failure;
    }
  };
}
