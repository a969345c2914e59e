/** One set of a gift order, and who may claim it. */
export type GiftPortion = {
  id: number;
  orderId: number;
  mobile: string;
  /** What the buyer tells his receivers about its use. */
  remark: string;
  /** Until then it can be claimed; its money goes back after that. */
  availableAt: number;
  updatedAt: number;
  claimedAt?: number;
  cancelledAt?: number;
};

export type GiftsState = { giftPortions: GiftPortion[] };

export const createGifts = (): GiftsState => ({ giftPortions: [] });
