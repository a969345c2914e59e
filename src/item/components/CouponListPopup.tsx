import { CouponCard } from '@/domain/promotion/CouponCard';
import type { CouponBuyer, UserCoupon } from '@/domain/promotion/coupon';
import { PromotionSheet } from './PromotionSheet';

type Props = {
  coupons: readonly UserCoupon[];
  onHide: () => void;
  /** A supplier looks at his own goods: nothing can be claimed. */
  isFromVendor?: boolean;
  buyerDatas?: CouponBuyer;
};

/** What a sheet with claimable coupons shows. A tap anywhere on a card claims it. */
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
