/*
 * Shows an offer of a coupon for points: its face, name, dates and price, with the exchange
 * control on the right. That control is a stamp for a closed offer and otherwise a button, enabled
 * when the user's points cover the price. Nothing is exchanged here: a press calls `onExchange`,
 * and the new points or status arrive with the next `data`.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { CouponFace } from '@/domain/promotion/CouponCard';
import { formatDate } from '@/kernel/format';
import { type IntegralExchangeItem, OFFER_CLOSED } from '../api';

type Props = { data: IntegralExchangeItem; onExchange: () => unknown };

/**
 * Compared with `remainingRedeemableTimes`, so that -2 is never printed as a number of times.
 */
const NO_LIMIT = -2;

/** A coupon that can be had for points. */
export function CouponItem({ data, onExchange }: Props) {
  const day = (time?: number) => formatDate(time, 'day');
  return (
    <View style={styles.card}>
      <CouponFace data={data} />
      <View style={styles.middle}>
        <Text numberOfLines={2} style={styles.name}>
          {data.activity?.name}
        </Text>
        <View style={styles.dates}>
          <Text style={styles.date}>{`${day(data.startAt)} - `}</Text>
          <Text style={styles.date}>{day(data.expiredAt)}</Text>
        </View>
        <Text style={styles.unit}>
          <Text style={styles.price}>{data.exchangeIntegral}</Text> 积分兑换
        </Text>
      </View>
      <View style={styles.right}>
        <IntegralExchangeButton data={data} onExchange={onExchange} />
      </View>
    </View>
  );
}

/**
 * Picture name and spoken label for a closed status. The keys come from `OFFER_CLOSED`, so a
 * status added there needs an entry here too, or its offer would still get a button.
 */
const STAMPS = {
  [OFFER_CLOSED.gone]: ['fully_redeemed', '已兑完'],
  [OFFER_CLOSED.expired]: ['expired_icon', '已过期'],
  [OFFER_CLOSED.invalid]: ['lose_efficacy_icon', '已失效'],
} as const;

/**
 * `in` turns the number into a property name, so 3 finds the key of the expired stamp. The type
 * predicate then lets `STAMPS[status]` be indexed without a cast. An undefined status counts as
 * open.
 */
const isClosed = (status: number | undefined): status is keyof typeof STAMPS =>
  status !== undefined && status in STAMPS;

/**
 * Checks the status before the points: a closed offer shows its stamp even to a user who could
 * pay.
 */
function IntegralExchangeButton({ data, onExchange }: Props) {
  const { status, exchangeIntegral, remainingIntegral = 0, remainingRedeemableTimes } = data;
  if (isClosed(status)) {
    const [picture, text] = STAMPS[status];
    return <Picture name={`points/${picture}`} accessibilityLabel={text} style={styles.stamp} />;
  }
  // Used in the label when the points fall short: a price of 500 with 320 points gives 180, shown
  // as "还差180积分".
  const missing = Math.trunc(exchangeIntegral - remainingIntegral);
  // Having exactly the price is enough. Missing points count as 0, so an offer with a price above
  // 0 stays disabled.
  const canPay = remainingIntegral >= exchangeIntegral;
  // The limit line appears for a known, limited number, 0 included, and doesn't affect whether the
  // button can be pressed.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={canPay ? `立即兑换${data.name}` : undefined}
        aria-disabled={!canPay}
        disabled={!canPay}
        hitSlop={8}
        onPress={onExchange}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <GradientView
          start={canPay ? '#FF6A4D' : '#FFC48A'}
          end={canPay ? '#F51E1D' : '#FFAE66'}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{canPay ? '立即兑换' : `还差${missing}积分`}</Text>
        </GradientView>
      </Pressable>
      {remainingRedeemableTimes === undefined || remainingRedeemableTimes === NO_LIMIT ? null : (
        <Text style={styles.times}>{`限兑 ${remainingRedeemableTimes} 次`}</Text>
      )}
    </>
  );
}

const styles = createStyle({
  card: {
    minHeight: 100,
    marginTop: 10,
    marginHorizontal: 12,
    borderRadius: 8,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  middle: {
    flex: 1,
    paddingVertical: 10,
    paddingLeft: 8,
    justifyContent: 'space-between',
    backgroundColor: '$white',
  },
  name: { fontSize: 14, lineHeight: 18, fontWeight: 'bold', color: '$ink' },
  // The line may break between the two dates only.
  dates: { flexDirection: 'row', flexWrap: 'wrap' },
  date: { fontSize: 11, lineHeight: 15, color: '$gray' },
  unit: { fontSize: 12, color: '$colorTextAssist' },
  price: { fontSize: 18, fontWeight: 'bold', color: '$primaryColor' },
  right: {
    paddingLeft: 4,
    paddingRight: 8,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 6,
    backgroundColor: '$white',
  },
  button: {
    minWidth: 72,
    height: 28,
    paddingHorizontal: 6,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 12, color: '$white' },
  pressed: { opacity: 0.7 },
  times: { fontSize: 11, color: '$gray' },
  stamp: { width: 55, height: 55 },
});
