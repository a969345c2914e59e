import { retellFailure, untellFailure } from '../notify';
import { quietly, type RequestError } from '../request';

/**
 * Sends what can happen once, such as cancelling, deleting or confirming. A second try may be refused
 * though the first has worked, so whatever fails: `findDone` reads the state, and as it was wanted,
 * it is done. The failure is told only if it is not: who read of it meanwhile would do it again.
 */
export async function doOnce<Answer, Found>(
  send: () => Promise<Answer>,
  findDone: () => Promise<Found>,
): Promise<Answer | Exclude<Found, false | null | undefined>> {
  try {
    return await send();
  } catch (failure) {
    // Without a login nothing can be read, either.
    if ((failure as RequestError).status === 401) throw failure;
    untellFailure(failure);
    const found = await quietly(findDone).catch(() => undefined);
    if (found) return found as Exclude<Found, false | null | undefined>;
    retellFailure(failure);
    throw failure;
  }
}

/** For `doOnce`, where nothing but a count tells: begins before the call, and is true once it has grown. */
export async function growth(count: () => Promise<number>) {
  const before = await quietly(count).catch(() => Number.POSITIVE_INFINITY);
  return async () => (await count()) > before;
}
