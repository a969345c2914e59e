import { CART_INVALID_TYPE } from '@/domain/buying/cartCodes';
import { type QuantityRules, quantityRules } from '@/domain/buying/quantity';
import type { CartBuyLimit, CartLine, ShopPromotion } from '@/domain/buying/types';
import type { QuantityChange } from '../api';

/** `limitType` of a line. */
export const LIMIT = { activity: 1, order: 2 } as const;

/** How many of a line can be ordered. */
export function rulesOf(buyLimit: CartBuyLimit | undefined): QuantityRules {
  const { min = 1, skuMinimumQuantity, max, inventoryMaxQuantity } = buyLimit ?? {};
  const { supportOverlay = true, allowLimit, limitType, purchaseLimitPerOrder } = buyLimit ?? {};
  // With `allowLimit`, pieces beyond the promotion's limit can be bought at the normal price.
  const isOpen = allowLimit && limitType === LIMIT.activity;
  const rules = quantityRules({
    min: skuMinimumQuantity,
    isMultiple: supportOverlay,
    stock: inventoryMaxQuantity,
    limits: [isOpen ? undefined : max, purchaseLimitPerOrder],
    most: Number.POSITIVE_INFINITY,
  });
  const least = Math.max(min, rules.min);
  return { ...rules, min: Math.ceil(least / rules.step) * rules.step };
}

/** The shop's promotion that applies to a line, out of those that it can join. */
export const promotionInForce = (
  promotions: readonly ShopPromotion[] | null | undefined,
): ShopPromotion | undefined => promotions?.find(({ extra }) => extra?.status === 'CHECKED');

const INVALID_REASONS: Record<string, string> = {
  [CART_INVALID_TYPE.soldOut]: '已售罄',
  [CART_INVALID_TYPE.lockStock]: '库存不足',
};

/** Why a line can't be ordered any more, where the platform tells. */
export const whyInvalid = ({ extra }: CartLine): string | undefined =>
  INVALID_REASONS[extra?.invalidType ?? ''];

/** Lines with less stock than was wanted, but enough to order some. */
export const shrunkLines = (invalidLines: readonly CartLine[]): CartLine[] =>
  invalidLines.filter(
    ({ extra, buyLimit }) =>
      extra?.invalidType === CART_INVALID_TYPE.lockStock &&
      buyLimit &&
      buyLimit.inventoryMaxQuantity >= buyLimit.min,
  );

/** The quantity that can still be ordered of a line with too little stock. */
export function sellableOf({ cartLineId, buyLimit }: CartLine): QuantityChange {
  const { inventoryMaxQuantity: stock = 0, min = 1, supportOverlay } = buyLimit ?? {};
  return { cartLineId, quantity: supportOverlay ? stock - (stock % (min || 1)) : stock };
}
