import type { CartPromotion } from '@/domain/buying/types';
import type { Id } from '@/kernel/id';

/** For the page that chooses gifts: their promotion, the lines that it counts, and the cart's owner. */
export type GiftCommonData = {
  promotion: CartPromotion;
  cartLineIds: number[];
  userId?: Id;
  customerAuthId?: Id;
};

/** Whether the user lets an easy order join the checkout: shared by the cart's tab and page. */
export type EasyOrderChoice = { orderId: Id; isJoined: boolean };

declare module '@/kernel/storeItems' {
  interface CommonItems {
    giftCommonData: GiftCommonData;
    easyOrderChoice: EasyOrderChoice;
  }
}
