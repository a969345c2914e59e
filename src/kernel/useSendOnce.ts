import { useRef } from 'react';
import { retellFailure, untellFailure } from './notify';
import { isAnswer, quietly } from './request';

/**
 * After a call without an answer: whether it has arrived all the same. Its failure is told only if it
 * has not: who read of it meanwhile would do it again.
 */
export async function hasArrivedAnyway(
  failure: unknown,
  hasArrived: () => Promise<boolean>,
): Promise<boolean> {
  untellFailure(failure);
  const isThere = await quietly(hasArrived).catch(() => false);
  if (!isThere) retellFailure(failure);
  return isThere;
}

/**
 * Sends something, and hands on the answer. Where none came, `hasArrived` asks the platform whether
 * it has it: that is true, then.
 */
export async function sendAndAsk(
  send: () => Promise<unknown>,
  hasArrived: () => Promise<boolean>,
): Promise<unknown> {
  try {
    return await send();
  } catch (failure) {
    if (isAnswer(failure) || !(await hasArrivedAnyway(failure, hasArrived))) throw failure;
    return true;
  }
}

/**
 * The same for what the platform must not get twice: it is asked before the next try too, as a slow
 * call may have arrived since. `hasArrived` gets what stands behind `send`.
 */
export function useSendOnce<Sent extends unknown[]>(
  hasArrived: (...sent: Sent) => Promise<boolean>,
) {
  const isUnsure = useRef(false);
  return async (send: () => Promise<unknown>, ...sent: Sent) => {
    if (isUnsure.current && (await hasArrived(...sent))) return;
    isUnsure.current = true;
    await sendAndAsk(send, () => hasArrived(...sent)).catch((failure) => {
      if (isAnswer(failure)) isUnsure.current = false;
      throw failure;
    });
  };
}
