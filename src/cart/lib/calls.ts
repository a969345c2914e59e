import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { deviceEvents } from '@/kernel/events';

// A load and a change of a cart may be on their way at the same time, and two pages may show the same cart.
// So the calls about carts get numbers as they leave: they tell which answer is the newer one, and whether it
// knows of what was done since on another page.

let newest = 0;
let newestChange = 0;

export const numberLoad = (): number => ++newest;

/** Whoever was answered before doesn't know of it. */
export function numberChange(): number {
  newest++;
  newestChange = newest;
  return newest;
}

/** Whether the answer to a call knows of all that this phone has put into carts. */
export const knowsChanges = (call: number): boolean => call >= newestChange;

deviceEvents.addListener(REFRESH_CART_PAGE, numberChange);
