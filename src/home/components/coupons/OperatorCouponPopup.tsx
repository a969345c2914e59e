/*
 * Shows two pop-up contents in the same prize frame, with a ring beneath it that hides the modal.
 * The first lists the offered coupons and hands the caller's `onSubmit` to `run`, whose `isBusy`
 * feeds the loading overlay beside the frame. The second confirms the claim and passes its button
 * straight to the caller. Neither content hides the modal after its button is pressed, so the
 * caller has to do that.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { CloseRing } from '@/components/overlay/Popup';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle } from '@/components/theme';
import { PrizeFrame } from '@/domain/promotion/PrizeFrame';
import { useBusy } from '@/kernel/useBusy';
import type { PopUpCouponActivity } from '../../couponApi';
import { OfferedCoupon } from './OfferedCoupon';

type Props = { data: PopUpCouponActivity; onSubmit: () => Promise<unknown> };

/** The operator's coupons, claimed with one tap: the content of `showMid`. */
export function OperatorCouponPopup({ data, onSubmit }: Props) {
  // `run` gets `onSubmit` itself, not its result, so the claim begins only on a press.
  const { isBusy, run } = useBusy();
  return (
    <View style={styles.column}>
      <View>
        <PrizeFrame title={data.title ?? ''} button="一键领取" onPress={() => run(onSubmit)}>
          {(data.activityInfos ?? []).map((coupon) => (
            <OfferedCoupon key={coupon.activity.id} data={coupon} />
          ))}
        </PrizeFrame>
        <LoadingOverlay loading={isBusy} />
      </View>
      <Close />
    </View>
  );
}

/** Tells that the coupons are claimed, with a button to where they can be used. */
export const CouponClaimedPopup = ({
  couponsData,
  onClick,
}: {
  couponsData: PopUpCouponActivity;
  onClick: () => void;
}) => (
  <View style={styles.column}>
    <PrizeFrame title={couponsData.title ?? ''} button="去使用" onPress={onClick}>
      <View style={styles.claimed}>
        <Icon type="success" size={64} color="#F51E1D" />
        <Text style={styles.text}>可立即前往专区使用优惠券</Text>
      </View>
    </PrizeFrame>
    <Close />
  </View>
);

/**
 * A component of its own, since `useModal` is a hook and has to run during a render below the
 * provider.
 */
const Close = () => <CloseRing onPress={useModal().hide} />;

const styles = createStyle({
  column: { alignItems: 'center', rowGap: 30 },
  claimed: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 20 },
  text: { fontSize: 14, color: '$gray' },
});
