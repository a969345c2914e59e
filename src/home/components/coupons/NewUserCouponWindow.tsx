import { Popup } from '@/components/overlay/Popup';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { PrizeFrame } from '@/domain/promotion/PrizeFrame';
import { OfferedCoupon } from './OfferedCoupon';

type Props = {
  coupons: readonly UserCoupon[];
  onClaim: () => void;
  /** Called by the back key. The offer comes again later. */
  onClose: () => void;
};

/** Welcomes a new user with coupons, all of which he claims with one tap. */
export const NewUserCouponWindow = ({ coupons, onClaim, onClose }: Props) => (
  <Popup ring="none" onClose={onClose}>
    <PrizeFrame title="新人专享优惠券" button="一键领取" onPress={onClaim}>
      {coupons.map((coupon) => (
        <OfferedCoupon key={coupon.activity.id} data={coupon} withoutCondition="新人专享优惠券" />
      ))}
    </PrizeFrame>
  </Popup>
);
