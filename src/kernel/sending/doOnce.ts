import { retellFailure, untellFailure } from '../notify';
import { isAnswer, quietly, type RequestError } from '../request';
import { store } from '../store';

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

/** Of whom and for what no answer came, and the count before. */
let unsure: { name: string; before: number } | undefined;

/**
 * The same where nothing but a count tells: it is done once that has grown. When `what` is sent again
 * as no answer came, it is refused if the first call was late: so the count before the first one holds.
 */
export async function gainOnce<Answer>(
  what: string,
  send: () => Promise<Answer>,
  count: () => Promise<number>,
) {
  const name = `${store.get('user')?.id} ${what}`;
  const before =
    unsure?.name === name
      ? unsure.before
      : await quietly(count).catch(() => Number.POSITIVE_INFINITY);
  unsure = undefined;
  return doOnce(send, async () => (await count()) > before).catch((failure) => {
    if (!isAnswer(failure)) unsure = { name, before };
    throw failure;
  });
}
