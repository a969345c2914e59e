import { formatPercent, formatPrice } from '@/kernel/format';
import type { Id } from '@/kernel/id';
import { settings } from '@/kernel/settings';
import type { UserCoupon } from '../buying/userCoupon';
import { ACTIVITY_KEY_TYPE } from './promotionCodes';

export const CouponUsedStatus = {
  UNUSED: 0,
  USED: 1,
  INVALID: -1,
  EXPIRED: -2,
  CHIP_CARD: 4,
} as const;

/** The coupon that pays the freight. */
const FREIGHT = 20;

type CouponRule = {
  per?: number | string | null;
  conditionFee?: number | string | null;
  conditionQuantity?: number | string | null;
};

const isSet = (value: unknown) => Boolean(value);

/**
 * The condition of a coupon in words. `precision` is the number of decimals of a sum. As the smallest
 * sum, the text "0" means that any sum will do, but the number 0 means nothing.
 */
export function couponAnalytics(
  { per, conditionFee, conditionQuantity }: CouponRule,
  type?: number,
  precision = 0,
): string {
  if (isSet(per)) return `每满${formatPrice(per)}元可用`;
  if (isSet(conditionFee)) {
    const fee = Number(conditionFee);
    if (!fee) return type === FREIGHT ? '包邮' : '无金额门槛';
    // Rounded in whole fen: halves of yuan texts are not exact.
    const unit = 10 ** (2 - precision);
    return `满${formatPrice(Math.round(fee / unit) * unit, precision)}元可用`;
  }
  return isSet(conditionQuantity) ? `满${conditionQuantity}pcs可用` : '';
}

export type CouponValue = {
  /** In front of and behind the large figure. */
  sign?: string;
  figure: string;
  unit?: string;
  rule?: string;
};

/** What a coupon is worth, as its card shows it; nothing where its record doesn't tell. */
export function couponValue({
  display,
  type,
}: Pick<UserCoupon, 'type' | 'display'>): CouponValue | undefined {
  const { discount, percent, fee, quantity } = display?.details ?? {};
  if (discount !== undefined && discount !== null)
    return {
      sign: '￥',
      figure: formatPrice(discount),
      rule: couponAnalytics({ conditionFee: fee }, type, 2),
    };
  if (display?.key === ACTIVITY_KEY_TYPE.fixed) return { figure: '抵扣券' };
  if (!percent) return undefined;
  const rule = couponAnalytics({ conditionFee: fee, conditionQuantity: quantity }, undefined, 2);
  return { figure: formatPercent(percent), unit: '折', rule };
}

/** Where a coupon can be used. */
export const couponFit = ({ source, brandNames, extra }: UserCoupon): string => {
  if (source !== settings.brandCouponSource) return extra?.fitShop ?? '';
  return brandNames?.length ? `适用品牌：${brandNames.join(',')}` : '';
};

/** The customer for whom a salesman claims. */
export type CouponBuyer = { buyerId?: Id | null; authId?: Id | null };
