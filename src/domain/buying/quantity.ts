/** How many of something can be bought at once. */
export type QuantityRules = {
  min: number;
  /** Quantities are multiples of it. */
  step: number;
  /** 0 when there is nothing left to buy. */
  max: number;
};

/** The most pieces that can be put into the cart at once. */
export const CART_MAX_QUANTITY = 9999;

type Bounds = {
  /** The smallest order; absent or 0 it is 1. */
  min?: number | null;
  /** Only multiples of `min` can be ordered. */
  isMultiple?: boolean;
  stock: number | null | undefined;
  /** Whatever else limits an order; 0 or absent is no limit. */
  limits?: readonly (number | null | undefined)[];
  /** Replaces `CART_MAX_QUANTITY`: a line of the cart may hold more than can be added at once. */
  most?: number;
};

/** Every bound counts: the lowest one caps, rounded down to whole steps. */
export function quantityRules({
  min,
  isMultiple,
  stock,
  limits = [],
  most = CART_MAX_QUANTITY,
}: Bounds): QuantityRules {
  const least = Math.max(1, Math.floor(min || 1));
  const step = isMultiple ? least : 1;
  const caps = limits.filter((limit): limit is number => Number(limit) > 0);
  const cap = Math.max(0, Math.min(stock ?? 0, most, ...caps));
  return { min: least, step, max: cap - (cap % step) };
}

/** False when even the smallest order can't be had: there is nothing to choose then. */
export const canBeHad = ({ min, max }: QuantityRules) => max >= min;

export type FittedQuantity = { quantity: number; problem?: 'tooFew' | 'tooMany' };

/** The quantity nearest to the wanted one that can be ordered, and what was wrong with that one. */
export function fitQuantity(
  wanted: number | string | null | undefined,
  rules: QuantityRules,
): FittedQuantity {
  const { min, step, max } = rules;
  // An empty field stands for the smallest order.
  const asked = Math.floor(Number(wanted || min));
  if (!canBeHad(rules) || !(asked >= min)) return { quantity: min, problem: 'tooFew' };
  if (asked > max) return { quantity: max, problem: 'tooMany' };
  return { quantity: asked - (asked % step) };
}

type PurchaseLimits = {
  /** 0 or absent: none. */
  purchaseNumLimit?: number | null;
  /** 1 the limit belongs to a promotion, 2 to each order. */
  limitType?: number | null;
  purchaseLimitPerOrder?: number | null;
  /** "1": pieces beyond the promotion's limit are sold at the normal price. */
  buyOriginalPrice?: number | null;
};

/** The most pieces that the goods' own limits allow; undefined without a limit. */
export function purchaseLimit(limits: PurchaseLimits): number | undefined {
  const { purchaseNumLimit, purchaseLimitPerOrder, buyOriginalPrice } = limits;
  const cap = buyOriginalPrice === 1 ? purchaseLimitPerOrder : purchaseNumLimit;
  return Number(cap) > 0 ? Number(cap) : undefined;
}
