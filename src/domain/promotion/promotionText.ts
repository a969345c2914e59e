import { formatPercent, formatPrice } from '@/kernel/format';
import { ACTIVITY_KEY_TYPE } from './promotionCodes';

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
  /** Gifts that are chosen, or in force, and the most that may be. */
  selectedCount?: number;
  maxCount?: number;
};

/** How far a promotion is reached, and what it brings. */
export function promotionText(
  { display }: PromotionActivity,
  satisfied: boolean | undefined,
  giftData?: GiftData,
): string {
  const { fee, quantity, discount, percent } = display?.details ?? {};
  const sum = `¥${formatPrice(fee ?? 0)}`;
  const off = `¥${formatPrice(discount ?? 0)}`;
  const threshold = quantity ? `${quantity}pcs` : sum;
  const hasThreshold = (quantity ?? fee ?? undefined) !== undefined;

  switch (display?.key) {
    case ACTIVITY_KEY_TYPE.deduction:
      if (satisfied) break;
      return hasThreshold ? `活动商品购满${threshold}，即可享受满减优惠` : '';
    case ACTIVITY_KEY_TYPE.discount:
    case ACTIVITY_KEY_TYPE.stepCombo:
      if (satisfied) break;
      if (!percent) return '';
      return `${hasThreshold ? `活动商品购满${threshold}` : ''}, 即可享受${formatPercent(percent)}折优惠`;
    case ACTIVITY_KEY_TYPE.perDeduction:
      return satisfied ? `活动商品已购满${sum}（已减${off}）` : `活动商品每满${sum}减${off}`;
    case ACTIVITY_KEY_TYPE.stepDeduction:
      return satisfied
        ? `活动商品已购满${sum}（已减${off}）`
        : `活动商品购满${sum}，即可享受满减优惠`;
    case ACTIVITY_KEY_TYPE.emitCoupon:
      return satisfied
        ? `活动商品已购满${sum}，订单完成后赠送优惠券`
        : `活动商品购满${sum}返优惠券`;
    case ACTIVITY_KEY_TYPE.freeGift:
      return giftText(satisfied, '满', threshold, giftData);
    case ACTIVITY_KEY_TYPE.perFreeGift:
      return giftText(satisfied, '每满', threshold, giftData);
    case ACTIVITY_KEY_TYPE.fixedPrice:
      return `一口价${off}元`;
    default:
      return '';
  }
  if (!discount) return '';
  return `${hasThreshold ? `活动商品已购满${threshold}` : ''}（已减${off}）`;
}

function giftText(
  satisfied: boolean | undefined,
  reach: '满' | '每满',
  threshold: string,
  { pageType, selectedCount = 0, maxCount = 0 }: Partial<GiftData> = {},
): string {
  if (!satisfied) return `活动商品购${reach}${threshold}，可领取赠品`;
  const reached = `活动商品已购满${threshold}，`;
  if (selectedCount > 0)
    return `${reached}您已领取赠品${selectedCount >= maxCount ? '' : '，还有赠品可领'}`;
  if (pageType === 'cart') return `${reached}可领取赠品`;
  return pageType ? `${reached}您可以返回购物车领取赠品` : '';
}
