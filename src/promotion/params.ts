import { customerParams } from '@/domain/session/customer';
import { id, needed, number, text } from '@/kernel/param';

/** The id and kind of a deal, as marketing links name them. */
const activity = { id, type: number };

export const promotionParams = {
  PromotionActivityWithGoods: { ...activity, id: needed(id) },
  PromotionActivityWithSku: {
    ...activity,
    id: needed(id),
    /** "proxyOrder": the exchange is for the cart of the customer below. */
    cartSourceType: text,
    ...customerParams,
    /** The id of the customer's shop, under the name that the cart uses. */
    customerAuthId: id,
  },
  PromotionActivityWithTime: activity,
  /** `value` is the index of the sale period that is shown first. */
  FlashSales: { ...activity, value: number, operatorId: id },
  GroupActivity: activity,

  GiftList: activity,
  GiftDetails: { giftOrderId: needed(id) },
  SendGifts: { giftOrderId: needed(id) },
  GiftRecord: { giftOrderId: needed(id) },
  /** The login token that the mini program hands over. */
  Live: { token: text },
};

type PromotionParams = typeof promotionParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PromotionParams {}
}
