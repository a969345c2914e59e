import { formatPercent, formatPrice } from '@/kernel/format';
import { ACTIVITY_KEY_TYPE, type ActivityKey } from './promotionCodes';

/** A promotion of the cart, of an order or of goods. Money is in fen. */
export type PromotionActivity = {
  display?: {
    /** One of `ACTIVITY_KEY_TYPE`. */
    key?: string;
    details?: {
      fee?: number | string | null;
      quantity?: number | null;
      discount?: number | null;
      /** What is still to pay, in hundredths: 85 is 8.5 折. */
      percent?: number | null;
    } | null;
  } | null;
};

export type GiftData = {
  pageType: 'cart' | 'preorder' | 'itemDetail';
  /** How many gifts are chosen, and how many may be. */
  selectedCount?: number;
  maxCount?: number;
};

/** What the texts of a promotion are made of; amounts are written out. */
type Facts = {
  isReached: boolean | undefined;
  /** The smallest sum for the promotion, and the amount that it takes off. */
  sum: string;
  off: string;
  /** The smallest order, in pieces if the promotion counts these, else the `sum`. */
  threshold: string;
  /** "活动商品购满" with the threshold; blank where there is none. */
  asked: string;
  done: string;
  percent: number | null | undefined;
  gifts: GiftData | undefined;
};

type PromotionKind = {
  /** Says whether the condition is fulfilled, and what the promotion gives. */
  text: (facts: Facts) => string;
  /** Takes an amount off: the search for more goods says how much the cart still lacks for it. */
  isReduction: boolean;
  /** The cart lets its buyer choose gifts. */
  hasGifts: boolean;
};

const reduction = { isReduction: true, hasGifts: false };
const gift = { isReduction: false, hasGifts: true };
const other = { isReduction: false, hasGifts: false };

const percentText = ({ isReached, asked, done, percent }: Facts) => {
  if (isReached) return done;
  return percent ? `${asked}, 即可享受${formatPercent(percent)}折优惠` : '';
};

/** All that pages know of a kind of promotion: a new one is a line here. */
const promotionKinds: Record<ActivityKey, PromotionKind> = {
  [ACTIVITY_KEY_TYPE.deduction]: {
    ...reduction,
    text: ({ isReached, asked, done }) =>
      isReached ? done : asked && `${asked}，即可享受满减优惠`,
  },
  [ACTIVITY_KEY_TYPE.perDeduction]: {
    ...reduction,
    text: ({ isReached, sum, off }) =>
      isReached ? `活动商品已购满${sum}（已减${off}）` : `活动商品每满${sum}减${off}`,
  },
  [ACTIVITY_KEY_TYPE.stepDeduction]: {
    ...reduction,
    text: ({ isReached, sum, off }) =>
      isReached ? `活动商品已购满${sum}（已减${off}）` : `活动商品购满${sum}，即可享受满减优惠`,
  },
  [ACTIVITY_KEY_TYPE.discount]: { ...other, text: percentText },
  [ACTIVITY_KEY_TYPE.stepCombo]: { ...other, text: percentText },
  [ACTIVITY_KEY_TYPE.emitCoupon]: {
    ...other,
    text: ({ isReached, sum }) =>
      isReached ? `活动商品已购满${sum}，订单完成后赠送优惠券` : `活动商品购满${sum}返优惠券`,
  },
  [ACTIVITY_KEY_TYPE.freeGift]: { ...gift, text: (facts) => giftText(facts, '满') },
  [ACTIVITY_KEY_TYPE.perFreeGift]: { ...gift, text: (facts) => giftText(facts, '每满') },
  [ACTIVITY_KEY_TYPE.fixedPrice]: { ...other, text: ({ off }) => `一口价${off}元` },
  // Needs no text: the price itself shows it.
  [ACTIVITY_KEY_TYPE.fixed]: { ...other, text: () => '' },
};

/** Nothing for a kind that the platform has and this client doesn't know: it shows without a text. */
export const promotionKind = (key = ''): PromotionKind | undefined =>
  Object.hasOwn(promotionKinds, key) ? promotionKinds[key as ActivityKey] : undefined;

/** Says whether a promotion's condition is fulfilled, and what the promotion gives. */
export function promotionText(
  { display }: PromotionActivity,
  isReached: boolean | undefined,
  gifts?: GiftData,
): string {
  const { fee, quantity, discount, percent } = display?.details ?? {};
  const sum = `¥${formatPrice(fee ?? 0)}`;
  const off = `¥${formatPrice(discount ?? 0)}`;
  const threshold = quantity ? `${quantity}pcs` : sum;
  const hasThreshold = (quantity ?? fee ?? undefined) !== undefined;
  const asked = hasThreshold ? `活动商品购满${threshold}` : '';
  const done = discount ? `${hasThreshold ? `活动商品已购满${threshold}` : ''}（已减${off}）` : '';
  const facts = { isReached, sum, off, threshold, asked, done, percent, gifts };
  return promotionKind(display?.key)?.text(facts) ?? '';
}

function giftText({ isReached, threshold, gifts }: Facts, reach: '满' | '每满'): string {
  const { pageType, selectedCount = 0, maxCount = 0 }: Partial<GiftData> = gifts ?? {};
  if (!isReached) return `活动商品购${reach}${threshold}，可领取赠品`;
  const reached = `活动商品已购满${threshold}，`;
  if (selectedCount > 0)
    return `${reached}您已领取赠品${selectedCount >= maxCount ? '' : '，还有赠品可领'}`;
  if (pageType === 'cart') return `${reached}可领取赠品`;
  return pageType ? `${reached}您可以返回购物车领取赠品` : '';
}
