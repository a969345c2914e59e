/**
 * Fixed strings that classify a cart, its nested groups, unavailable goods and gifts, and its
 * submission; `as const` keeps their literal types for checking.
 */
export const CART_TYPE = { online: 'cart.ovane.normal' } as const;
/** `groupType` of the nested groups of a cart. */
export const CART_GROUP_TYPE = {
  valid: 'VALID',
  invalid: 'INVALID',
  shop: 'WAREHOUSE',
  activity: 'ACTIVITY',
  line: 'LINE',
} as const;
export const CART_INVALID_TYPE = { soldOut: 'SOLD_OUT', lockStock: 'INVENTORY_LACKING' } as const;
export const CART_GIFT_INVALID_TYPE = { lockStock: 'shortage' } as const;
export const CART_SUBMIT_TYPE = { normal: 'normal' } as const;
