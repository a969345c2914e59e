import { queryCartCount } from '@/domain/goods/api';
import type { Customer } from '@/domain/session/customer';
import { isAnswer } from '@/kernel/request';
import { store } from '@/kernel/store';
import { hasArrivedAnyway } from '@/kernel/useSendOnce';

type Added = {
  /** The pieces that are in the cart then, where the answer tells. */
  quantity?: number;
  /** The answer was lost: the user may have read of a failure. */
  isLate?: boolean;
};

/** Each add waits for the one before it: so it knows what was in the cart. */
let last: Promise<unknown> = Promise.resolve();
export const addsDone = (): Promise<unknown> => last;

/** An add without an answer, and the pieces that were in the cart before it. */
let unsure: { goods: string; before: number } | undefined;

/**
 * Sends goods to a cart. Where the answer is lost they may be there all the same, and a second tap
 * would add them again: the pieces in the cart tell. `goods` names what is added. Resolves with false
 * where nothing was; the user has been told why.
 */
export function addOnce(
  goods: string,
  post: () => Promise<Added | false>,
  customer?: Customer,
): Promise<Added | false> {
  const name = `${goods} ${customer?.authId ?? ''}`;
  const adding = last.then(() => send(name, post, customer)).catch(() => false as const);
  last = adding;
  return adding;
}

async function send(
  goods: string,
  post: () => Promise<Added | false>,
  customer?: Customer,
): Promise<Added | false> {
  const count = async () =>
    (await queryCartCount(customer?.buyerId, customer?.authId))?.quantity ?? 0;
  const known = customer || unsure ? undefined : store.get('cartCount')?.quantity;
  const before = known ?? (await count());
  // Who was told of a failure and taps again wants the goods once.
  const hasArrived = unsure?.goods === goods && before > unsure.before;
  unsure = undefined;
  if (hasArrived) return { quantity: before, isLate: true };
  try {
    return await post();
  } catch (failure) {
    if (isAnswer(failure)) return false;
    let quantity = 0;
    const hasMore = async () => {
      quantity = await count();
      return quantity > before;
    };
    if (await hasArrivedAnyway(failure, hasMore)) return { quantity, isLate: true };
    unsure = { goods, before };
    return false;
  }
}
