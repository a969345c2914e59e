import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { deviceEvents } from '@/kernel/events';

// Several calls about a cart may be on their way at the same time, also from two pages that show the same one,
// and their answers come in any order. So each call gets a number as it leaves.

let last = 0;
/** The number of this phone's last change to a cart. */
let lastChange = 0;

function numberChange(): number {
  lastChange = ++last;
  return last;
}
deviceEvents.addListener(REFRESH_CART_PAGE, numberChange);

/** A cart that was read longer ago, in milliseconds, may have been changed on another phone. */
const FRESH = 30_000;

/** Tells which answers about one cart still count, and whether the shown cart is up to date. */
export function createCalls() {
  /** The call whose answer is shown, or awaited: answers to earlier calls are dropped. */
  let newest = 0;
  let readAt = 0;
  /** Whether the shown cart, or the awaited answer, has all changes of this phone. */
  const isComplete = () => newest >= lastChange;
  return {
    isComplete,
    isOld: () => Date.now() - readAt >= FRESH,
    /** Numbers a load as it leaves. */
    load: () => ++last,
    /** Numbers a change as it leaves. Answers to earlier calls don't contain it, and are dropped. */
    change() {
      newest = numberChange();
      return newest;
    },
    /** Whether the answer to a call still counts. If so, it becomes the shown cart. */
    accept(call: number): boolean {
      if (call < newest) return false;
      newest = call;
      readAt = Date.now();
      return true;
    },
    /** Drops the answers to loads that are on their way, unless the cart misses something without them. */
    dropLoads() {
      if (isComplete()) newest = ++last;
    },
  };
}
