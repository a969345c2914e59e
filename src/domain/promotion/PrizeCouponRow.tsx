/*
 * Draws one coupon as a row: its worth and condition on the left, its name, dates and a link on
 * the right. The left side is worked out here from the display data, while the dates come in as
 * finished text. The link just calls onUse, so the caller decides where it leads.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { formatPercent, formatPrice } from '@/kernel/format';
import { couponAnalytics } from './coupon';
import { ACTIVITY_KEY_TYPE } from './promotionCodes';

type Props = {
  /**
   * Without a name, the label read aloud falls back to the bare words of the link instead of
   * ending in "undefined".
   */
  name?: string;
  /**
   * May be missing or null at both levels. The figure then stays blank, unless the key alone marks
   * the coupon as a voucher.
   */
  display?: {
    key?: string;
    details?: { discount?: number; percent?: number; fee?: number | string } | null;
  } | null;
  /** The dates between which the coupon is valid. */
  validity: string;
  onUse: () => void;
};

/** A coupon that the user was given, with a link to its goods. */
export function PrizeCouponRow({ name, display, validity, onUse }: Props) {
  // The empty object lets the fields be unpacked when there are no details; unpacking null would
  // throw.
  const { discount, percent, fee } = display?.details ?? {};
  // Used for amounts and vouchers. A missing fee or the number 0 leaves the text empty, so no
  // condition is shown.
  const threshold = fee ? `满${formatPrice(fee)}可用` : '';
  // Ranks second among the three kinds of worth: a discount wins over it, and it wins over a
  // percentage. A coupon with a discount of 1250 and a percent of 85 therefore shows the amount
  // and not the percentage. The condition follows the same choice: discounts and vouchers use the
  // threshold above, the others ask couponAnalytics, which is given the fee and nothing else.
  const isVoucher = display?.key === ACTIVITY_KEY_TYPE.fixed;
  return (
    <View style={styles.row}>
      <View style={styles.strip} />
      <View style={styles.value}>
        {discount ? (
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
            <Text style={styles.sign}>¥</Text>
            {formatPrice(discount)}
          </Text>
        ) : isVoucher ? (
          <Text style={styles.voucher}>抵扣券</Text>
        ) : percent ? (
          <Text style={styles.figure}>
            {formatPercent(percent)}
            <Text style={styles.sign}>折</Text>
          </Text>
        ) : null}
        <Text numberOfLines={1} style={styles.rule}>
          {discount || isVoucher ? threshold : couponAnalytics({ conditionFee: fee })}
        </Text>
      </View>
      <View style={styles.divider} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`去使用${name ?? ''}`}
            hitSlop={8}
            onPress={onUse}
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          >
            <Text style={styles.linkText}>去使用</Text>
          </Pressable>
        </View>
        <Text numberOfLines={1} style={styles.validity}>
          {validity}
        </Text>
      </View>
    </View>
  );
}

/**
 * The row has a fixed height and clips what sticks out, so the line limits on the texts matter.
 * Two lines of a name take 36 and the gap 6, which leaves 82 - 42 = 40 for the dates. The clipping
 * also rounds the corners of the coloured strip.
 */
const styles = createStyle({
  row: {
    height: 82,
    marginHorizontal: 24,
    marginBottom: 8,
    borderRadius: 8,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '$white',
  },
  strip: { alignSelf: 'stretch', width: 6, backgroundColor: '$primaryColor' },
  value: { width: 82, paddingHorizontal: 4, alignItems: 'center' },
  figure: { fontSize: 26, lineHeight: 32, fontWeight: 'bold', color: '$primaryColor' },
  sign: { fontSize: 13 },
  voucher: { fontSize: 18, lineHeight: 28, fontWeight: 'bold', color: '$primaryColor' },
  rule: { fontSize: 11, lineHeight: 16, color: '$primaryColor' },
  divider: {
    height: 54,
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#FFB8AE',
  },
  texts: { flex: 1, paddingHorizontal: 8, rowGap: 6 },
  nameRow: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  name: { flex: 1, fontSize: 13, lineHeight: 18, fontWeight: '600', color: '$darkGray' },
  link: {
    width: 52,
    height: 23,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: '$primaryColor',
    alignItems: 'center',
    justifyContent: 'center',
  },
  linkText: { fontSize: 11, color: '$primaryColor' },
  pressed: { opacity: 0.6 },
  validity: { fontSize: 10, color: '$lightGray' },
});
