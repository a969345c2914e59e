/** `key` of a shop promotion as the cart receives it; `promotionText.ts` has what is known of each. */
export const ACTIVITY_KEY_TYPE = {
  deduction: 'deduction',
  perDeduction: 'per.deduction',
  stepDeduction: 'step.deduction',
  discount: 'percent.discount',
  emitCoupon: 'emit.coupon',
  freeGift: 'emit.free.gift',
  perFreeGift: 'per.free.gift',
  fixed: 'fixed.price.best',
  fixedPrice: 'fixed.price',
  stepCombo: 'vurovSteps',
} as const;
export type ActivityKey = (typeof ACTIVITY_KEY_TYPE)[keyof typeof ACTIVITY_KEY_TYPE];
export const ACTIVITY_CODE = { emitFreeGift: 'emitFreeGift', freeGift: 'freeGift' } as const;
export const BENEFIT_TYPE = { card: 'SHOPPING_CARD', point: 'MEMBER_POINTS' } as const;
/** What the buyer changed before an order is worked out again. */
export const OPERATION_PROMOTION_TYPE = { coupon: 'coupon', card: 'card', point: 'point' } as const;
/** Sent in place of a coupon's activity when the buyer uses none. */
export const CANCEL_PLATFORM_ACTIVITY_ID = -2;
/** The same for coupons of the kind "area". */
export const CANCEL_AREA_ACTIVITY_ID = -1;
export const CARD_CODE_LEN = 16;
