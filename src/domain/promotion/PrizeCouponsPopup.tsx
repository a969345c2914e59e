/*
 * Lists coupons in a prize frame on a dimmed modal layer. The frame's button leads to the user's
 * coupons, and the link of each row to a search for the goods of that coupon's activity. Both
 * close the popup on the way, while the round button and the dismissal of the layer just close it.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { LayerPortal } from '@/components/overlay/layers';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { UserCoupon } from './coupon';
import { PrizeCouponRow } from './PrizeCouponRow';
import { PrizeFrame } from './PrizeFrame';

type Props = { coupons?: readonly UserCoupon[]; onClose?: () => void };

/**
 * Formats one end of the validity as a day with dots and no time of day; two of them joined by a
 * hyphen make the text for a row.
 */
const dayOf = (time: number | undefined) => formatDate(time, '', 'yyyy.MM.dd');

/** Tells a buyer of the coupons that he has been given. */
export default function PrizeCouponsPopup({ coupons = [], onClose }: Props) {
  // Returns a handler and runs nothing itself, so it can be called while rendering. The handler
  // reports the closing first and opens the page second, so the owner is told before the
  // navigation starts.
  const leave = (open: () => void) => () => {
    onClose?.();
    open();
  };
  // No open state is kept here: the owner has to stop rendering the popup when onClose is called.
  // An empty list still shows the frame, with its title and button but no rows.
  return (
    <LayerPortal kind="modal" onDismiss={onClose}>
      <View role="dialog" aria-modal accessibilityViewIsModal style={styles.layer}>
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
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={10}
          onPress={onClose}
          style={styles.close}
        >
          <Icon type="circl-close" size={32} color="#fff" />
        </Pressable>
      </View>
    </LayerPortal>
  );
}

const styles = createStyle({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  close: { marginTop: 20 },
});
