/*
 * Draws one coupon as a card, with its worth and condition on the left and its name, description
 * and period on the right. The worth is chosen in order: an amount of money if there is one, then
 * the word for a voucher if the kind is fixed, and otherwise a percentage. The component keeps no
 * state and takes no taps; claiming is left to whatever surrounds it.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { couponAnalytics } from '@/domain/promotion/coupon';
import { ACTIVITY_KEY_TYPE } from '@/domain/promotion/promotionCodes';
import { formatDate, formatPercent, formatPrice } from '@/kernel/format';

type Props = {
  data: UserCoupon;
  /** The text for a coupon without a condition. */
  withoutCondition?: string;
  /** The coupon's own times, shown in place of its activity's. */
  startAtProp?: number;
  /**
   * Each end falls back by itself: if only this one is given, the start still comes from the
   * activity. A time of 0 counts as given.
   */
  expiredAtProp?: number;
};

/** Amounts from ¥100 on are shown in whole yuan. */
const decimalsOf = (fee: unknown) => (Number(fee) >= 10_000 ? 0 : 2);
const dayOf = (time: number | undefined) => formatDate(time, '', 'yyyy.MM.dd');

/** A coupon that can be claimed together with others. */
export function OfferedCoupon({ data, withoutCondition = '', startAtProp, expiredAtProp }: Props) {
  // Without `display` all details are undefined, and the card ends up in the percentage branch
  // with 0.
  const { activity, display, type } = data;
  const { discount, percent, fee, quantity } = display?.details ?? {};
  // Any empty result gives way to `withoutCondition`, which is why `||` is used and not `??`. A
  // fee of 5000 is written with two decimals and one of 10000 with none; a missing fee also gets
  // two.
  const ask = (conditionQuantity?: number) =>
    couponAnalytics({ conditionFee: fee, conditionQuantity }, type, decimalsOf(fee)) ||
    withoutCondition;
  // Tests for undefined and null, not for truth, so a discount of 0 is still shown as an amount.
  const isAmount = discount !== undefined && discount !== null;
  // The quantity enters the condition only if the coupon has no amount; with an amount, just the
  // fee is passed on.
  return (
    <View style={styles.card}>
      <View style={styles.face}>
        {isAmount ? (
          <Text style={styles.figure}>
            <Text style={styles.sign}>￥</Text>
            {formatPrice(discount)}
          </Text>
        ) : display?.key === ACTIVITY_KEY_TYPE.fixed ? (
          <Text style={styles.voucher}>抵扣券</Text>
        ) : (
          <Text style={styles.figure}>
            {formatPercent(percent ?? 0)}
            <Text style={styles.sign}>折</Text>
          </Text>
        )}
        <Text numberOfLines={1} style={styles.rule}>
          {ask(isAmount ? undefined : quantity)}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {activity.name}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          {activity.desc}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          有效期：{dayOf(startAtProp ?? activity.startAt)}-
          {dayOf(expiredAtProp ?? activity.expiredAt)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The face has a fixed width, so the dashed edges of cards below one another line up. The texts
 * take the rest, each cut to one line to stay within the 82 of the card.
 */
const styles = createStyle({
  card: {
    height: 82,
    marginHorizontal: 15,
    marginBottom: 10,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '$white',
  },
  face: {
    width: 92,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderStyle: 'dashed',
    borderColor: '$colorTextDisabled',
  },
  figure: { fontSize: 26, lineHeight: 32, fontWeight: '600', color: '$primaryColor' },
  sign: { fontSize: 14 },
  voucher: { fontSize: 19, lineHeight: 30, fontWeight: '600', color: '$primaryColor' },
  rule: { fontSize: 11, lineHeight: 16, color: '$primaryColor' },
  texts: { flex: 1, paddingHorizontal: 10, rowGap: 4 },
  name: { fontSize: 15, fontWeight: '500', color: '$darkGray' },
  small: { fontSize: 11, color: '$lightGray' },
});
