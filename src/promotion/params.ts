import type { CardParam } from '@/domain/order/handOver';
import { customerParams } from '@/domain/session/customer';
import { id, needed, number, passed, text } from '@/kernel/param';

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

  /** "userHub" shows the tasks too, on a tab of their own. */
  MyIntegral: { sourcePageType: text },
  /** The card. */
  ShoppingCardRecord: { id: needed(id) },
  /** Those that the order uses already. */
  SelectCard: { selectedCards: passed<CardParam[]>() },
};

type PromotionParams = typeof promotionParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PromotionParams {}
}
