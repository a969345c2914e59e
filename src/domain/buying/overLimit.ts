import { getMaxBuyCount } from './api';

/** A goods group may be bought only so many times. `isCartNum`: 0 adds to the cart, 1 buys now. */
export async function isOverLimit(
  itemId: number,
  quantity: number,
  isCartNum: 0 | 1,
): Promise<boolean> {
  const answers = await getMaxBuyCount({ itemIdAndNum: { [itemId]: quantity }, isCartNum });
  return (answers ?? []).some((answer) => String(answer.itemId) === String(itemId) && answer.over);
}
