import type { Id } from '@/domain/area/positionApi';
import type { CartPromotion } from '@/domain/buying/cart';

/** The promotion whose gifts are chosen, with the goods that it counts and whose cart they are in. */
export type GiftCommonData = {
  promotion: CartPromotion;
  cartLineIds: number[];
  userId?: Id;
  customerAuthId?: Id;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    giftCommonData: GiftCommonData;
  }
}
