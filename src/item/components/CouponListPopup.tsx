import type { UserCoupon } from '@/domain/buying/userCoupon';
import { CouponCard } from '@/domain/promotion/CouponCard';
import type { CouponBuyer } from '@/domain/promotion/coupon';
import { PromotionSheet } from './PromotionSheet';

type Props = {
  coupons: readonly UserCoupon[];
  onHide: () => void;
  /** A supplier looks at his own goods, so he can't claim the coupons. */
  isFromVendor?: boolean;
  buyerDatas?: CouponBuyer;
};

/** The content of a sheet with coupons to claim. A tap anywhere on a card claims its coupon. */
export const CouponListPopup = ({ coupons, onHide, isFromVendor, buyerDatas }: Props) => (
  <PromotionSheet title="优惠券" onHide={onHide}>
    {coupons.map((coupon) => (
      <CouponCard
        key={coupon.activity.id}
        data={coupon}
        needReceive
        isTapClaiming
        startAtProp={coupon.activity.startAt}
        expiredAtProp={coupon.activity.expiredAt}
        isFromVendor={isFromVendor}
        buyerDatas={buyerDatas}
        onLeave={onHide}
      />
    ))}
  </PromotionSheet>
);
