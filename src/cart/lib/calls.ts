import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { deviceEvents } from '@/kernel/events';

// Several calls about a cart may be on their way at the same time, also from two pages that show the same one,
// and their answers come in any order. So each call gets a number as it leaves.

let last = 0;
/** The last one that put something into a cart of this phone, or took it out. */
let lastChange = 0;

function numberChange(): number {
  lastChange = ++last;
  return last;
}
deviceEvents.addListener(REFRESH_CART_PAGE, numberChange);

/** What was read longer ago may have been changed on another phone. */
const FRESH = 30_000;

/** Tells which answers about one cart still count, and how new the cart is that shows. */
export function createCalls() {
  /** The call whose answer shows, or will: answers to earlier ones come too late. */
  let newest = 0;
  let readAt = 0;
  /** Whether the cart has all that this phone has put into it, or will have with the answer to come. */
  const isComplete = () => newest >= lastChange;
  return {
    isComplete,
    isOld: () => Date.now() - readAt >= FRESH,
    /** Numbers a load as it leaves. */
    load: () => ++last,
    /** Numbers a change as it leaves. Nothing that was asked for before knows of it: that comes too late. */
    change() {
      newest = numberChange();
      return newest;
    },
    /** Whether the answer to a call counts: then it is the one that shows. */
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
