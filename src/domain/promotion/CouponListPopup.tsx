/*
 * Draws the inside of a sheet: a title bar with a close button, and below it a scrolling list with
 * one `CouponCard` for each coupon. The claiming itself is left to the cards, which get the buyer
 * data and the vendor flag passed through unchanged. The parent owns the visibility: the close
 * button calls `onHide`, and the cards get the same function as `onLeave`.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';
import { CouponCard } from './CouponCard';
import type { CouponBuyer, UserCoupon } from './coupon';

type Props = {
  /**
   * The keys of the cards come from `activity.id`, so an activity should occur once in the list.
   * An empty list leaves just the title bar.
   */
  coupons: readonly UserCoupon[];
  onHide: () => void;
  /** A supplier looks at his own goods: nothing can be claimed. */
  isFromVendor?: boolean;
  buyerDatas?: CouponBuyer;
};

/** What a sheet with claimable coupons shows. A tap anywhere on a card claims it. */
export function CouponListPopup({ coupons, onHide, isFromVendor, buyerDatas }: Props) {
  // Both limits follow the window, also after a rotation. At a height of 800 the sheet may take
  // 550 and the list 500, so the header of 48 still fits above it and stays in place while the
  // cards scroll.
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, { maxHeight: height - 250 }]}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          优惠券
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          onPress={onHide}
          style={styles.close}
        >
          <Icon type="close" size="xs" color={themes.$lightGray} />
        </Pressable>
      </View>
      <ScrollView
        bounces={false}
        style={{ flexGrow: 0, flexShrink: 1, maxHeight: height - 300 }}
        contentContainerStyle={styles.list}
      >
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
      </ScrollView>
    </View>
  );
}

const styles = createStyle({
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#F7F7F7',
  },
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, color: '$darkGray' },
  close: { position: 'absolute', right: 12 },
  list: { paddingHorizontal: 12, paddingBottom: 16 + SafeBottomInset },
});
