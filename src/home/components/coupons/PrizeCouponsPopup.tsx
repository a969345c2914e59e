/*
 * Lists the coupons a buyer was given, each with its period and a way to the goods it applies to.
 * Every button that navigates goes through `leave`, which closes the pop-up before the next page
 * opens.
 */
import { Popup } from '@/components/overlay/Popup';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { PrizeCouponRow } from '@/domain/promotion/PrizeCouponRow';
import { PrizeFrame } from '@/domain/promotion/PrizeFrame';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';

type Props = { coupons?: readonly UserCoupon[]; onClose?: () => void };

/**
 * `time` may be undefined, while the hyphen between the two days of a validity is written in any
 * case.
 */
const dayOf = (time: number | undefined) => formatDate(time, '', 'yyyy.MM.dd');

/** Tells a buyer of the coupons that he has been given. */
export default function PrizeCouponsPopup({ coupons = [], onClose }: Props) {
  // Builds a press handler and does not navigate by itself: `leave(open)` returns a function that
  // first calls `onClose`, if there is one, and then `open`.
  const leave = (open: () => void) => () => {
    onClose?.();
    open();
  };
  return (
    <Popup onClose={onClose}>
      <PrizeFrame
        title="恭喜获得优惠卷"
        button="查看我的优惠券"
        notes={['已发放的优惠券可在【个人中心>优惠券】中查看']}
        onPress={leave(() => NavigationService.navigate('MyCoupon'))}
      >
        {coupons.map(({ activity, display, startAt, expiredAt }, at) => (
          <PrizeCouponRow
            // biome-ignore lint/suspicious/noArrayIndexKey: one coupon may be given twice
            key={at}
            name={activity.name}
            display={display}
            validity={`${dayOf(startAt)}-${dayOf(expiredAt)}`}
            onUse={leave(() =>
              NavigationService.push('Search', {
                activityId: activity.id,
                activityDesc: activity.desc,
                makeupType: 'coupon',
              }),
            )}
          />
        ))}
      </PrizeFrame>
    </Popup>
  );
}
