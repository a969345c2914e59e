import type { CartPromotion } from '@/domain/buying/types';
import type { Id } from '@/kernel/id';

/** The promotion whose gifts are chosen, with the goods that it counts and whose cart they are in. */
export type GiftCommonData = {
  promotion: CartPromotion;
  cartLineIds: number[];
  userId?: Id;
  customerAuthId?: Id;
};

/** Whether an easy order joins the checkout: the cart of the tab and the one above it share that. */
export type EasyOrderChoice = { orderId: Id; isJoined: boolean };

declare module '@/kernel/storeItems' {
  interface CommonItems {
    giftCommonData: GiftCommonData;
    easyOrderChoice: EasyOrderChoice;
  }
}
