import { customerParams } from '@/domain/session/customer';
import { id, needed, number, text } from '@/kernel/param';

/** What marketing links bring: a deal and its kind. */
const activity = { id, type: number };

export const promotionParams = {
  PromotionActivityWithGoods: { ...activity, id: needed(id) },
  PromotionActivityWithSku: {
    ...activity,
    id: needed(id),
    /** "proxyOrder": the exchange is for the cart of the customer below. */
    cartSourceType: text,
    ...customerParams,
    /** The customer's shop, as the cart calls it. */
    customerAuthId: id,
  },
  PromotionActivityWithTime: activity,
  /** `value` is the place of the sale period that is shown first. */
  FlashSales: { ...activity, value: number, operatorId: id },
  GroupActivity: activity,

  GiftList: activity,
  GiftDetails: { giftOrderId: needed(id) },
  SendGifts: { giftOrderId: needed(id) },
  GiftRecord: { giftOrderId: needed(id) },
  /** Whom the mini program has logged in. */
  Live: { token: text },
};

type PromotionParams = typeof promotionParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PromotionParams {}
}
