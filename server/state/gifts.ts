/** One set of a gift order, with its receiver. */
export type GiftPortion = {
  id: number;
  orderId: number;
  mobile: string;
  /** The buyer's note for his receivers. */
  remark: string;
  /** The end of the time in which it can be claimed. After that the buyer gets its price back. */
  availableAt: number;
  updatedAt: number;
  claimedAt?: number;
  cancelledAt?: number;
};

export type GiftsState = { giftPortions: GiftPortion[] };

export const createGifts = (): GiftsState => ({ giftPortions: [] });
