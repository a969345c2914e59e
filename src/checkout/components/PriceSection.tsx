/*
 * Lists the parts that make up the price of an order: goods, membership, freight, promotions,
 * coupons, gift cards and points. The figures come from preOrderData; the sums added up here are
 * only for display. Rows appear depending on the order's visibility flags and on whether there is
 * something to show. Freight and coupon rows open a sheet held in local state, and a coupon choice
 * goes to the parent, which is expected to pass in the order that results. The gift card row
 * leaves through gotoCartSelect instead.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import type { Benefits, CouponKind, PreOrderData } from '@/domain/checkout/api';
import type { CouponChoice } from '@/domain/checkout/request';
import { FoldableDiscounts } from '@/domain/promotion/FoldableDiscounts';
import { MembershipOffer } from '@/domain/promotion/MembershipOffer';
import { memberDiscountIcon } from '@/domain/promotion/pictures';
import { formatPrice } from '@/kernel/format';
import { CouponSelectModal } from './CouponSelectModal';
import { PriceLine } from './PriceLine';
import { ShipFeeModal } from './ShipFeeModal';

type Props = {
  preOrderData: PreOrderData;
  /**
   * The kind tells the parent which of the two coupon sheets the choice was made in.
   */
  handleCouponChange: (kind: CouponKind, choice: CouponChoice) => unknown;
  /** Called after a buyer has redeemed a code for a coupon. Salesmen can't do that for him. */
  afterCouponExchange?: () => unknown;
  /** Opens the gift cards. Missing for the rest of a presale, which can't be paid with them. */
  gotoCartSelect?: () => unknown;
};

const DARK = themes.$darkGray;
const GOLD = '#D2843C';

/** How the sum to be paid comes about. */
export function PriceSection({
  preOrderData,
  handleCouponChange,
  afterCouponExchange,
  gotoCartSelect,
}: Props) {
  // One value for all sheets, so two can't be open at once; undefined means none. The coupon sheet
  // is mounted only while its kind is set and thus starts afresh each time, whereas the freight
  // sheet stays mounted and is switched by visible.
  const [sheet, setSheet] = useState<CouponKind | 'freight'>();
  // Three cases of isMemberPrice matter below. With 1 the ordinary total is struck through, and
  // the member total and delivery rows follow. With 2 the ordinary total stays in force, and an
  // offer shows what membership would save, provided that is above 0. With 0 there is just the
  // plain total.
  const { isMemberPrice = 0, memberDiscountPrice = 0, priceInfo, visibleInfo } = preOrderData;
  // A shipmentCostFree above 0 replaces logisticsCost in the member's delivery row and is struck
  // through as waived. Otherwise logisticsCost is shown as a normal amount.
  const { shipFee, shipmentCostFree = 0, logisticsCost = 0, couponInfo } = preOrderData;
  // The member's note shows the difference of these two: 34800 and 33000 give a saving of 1800,
  // which formatPrice then turns into text.
  const { skuOriginTotalFee = 0, memberOriginTotalFee = 0 } = priceInfo ?? {};
  const { platformBuyCouponInfo, zbBuyCouponInfo } = couponInfo ?? {};
  const cards = preOrderData.benefitInfo;
  // Compared with 1 exactly, because 2 is truthy as well and must not strike the total through.
  const isMember = isMemberPrice === 1;
  const close = () => setSheet(undefined);
  return (
    <View style={styles.card}>
      <PriceLine
        label={isMemberPrice ? '非会员总价' : '商品总价'}
        value={skuOriginTotalFee}
        color={isMember ? themes.$lightGray : DARK}
        isStruck={isMember}
      />
      {isMember ? (
        <>
          <PriceLine
            label={
              <MemberLabel
                text="会员总价"
                note={`(已优惠${formatPrice(skuOriginTotalFee - memberOriginTotalFee)}元)`}
              />
            }
            value={memberOriginTotalFee}
            color={GOLD}
          />
          <PriceLine
            label={<MemberLabel text="配送费" note={shipmentCostFree > 0 ? '(限时减免)' : ''} />}
            value={shipmentCostFree > 0 ? shipmentCostFree : logisticsCost}
            color={shipmentCostFree > 0 ? themes.$lightGray : GOLD}
            isStruck={shipmentCostFree > 0}
          />
        </>
      ) : null}
      {shipFee?.shipFeeTotal ? (
        <PriceLine
          label="运费"
          value={shipFee.shipFeeTotal}
          color={DARK}
          onPress={() => setSheet('freight')}
        />
      ) : null}
      {isMemberPrice === 2 && memberDiscountPrice > 0 ? (
        <PriceLine
          label={<MemberLabel text="会员优惠" />}
          value={<MembershipOffer saving={memberDiscountPrice} />}
        />
      ) : null}
      {visibleInfo?.nonCouponTotalVisible ? (
        <FoldableDiscounts
          label="活动优惠"
          total={
            (priceInfo?.totalSimpleDiscount ?? 0) + (priceInfo?.totalFullReductionDiscount ?? 0)
          }
          discounts={[
            ...(priceInfo?.skuDiscount ?? []),
            ...(priceInfo?.fullReductionDiscount ?? []),
          ]}
        />
      ) : null}
      {visibleInfo?.platformCouponInfoIsVisible && hasAny(platformBuyCouponInfo) ? (
        <PriceLine
          label="区域优惠券"
          value={priceInfo?.platformCouponTotal ?? 0}
          showMinus
          onPress={() => setSheet('area')}
        />
      ) : null}
      {visibleInfo?.zbCouponInfoIsVisible && hasAny(zbBuyCouponInfo) ? (
        <PriceLine
          label="平台优惠券"
          value={priceInfo?.zbCouponTotal ?? 0}
          showMinus
          onPress={() => setSheet('zb')}
        />
      ) : null}
      {gotoCartSelect && hasAny(cards) ? (
        <PriceLine label="礼品卡" value={usedOf(cards)} showMinus onPress={gotoCartSelect} />
      ) : null}
      {visibleInfo?.memberPointsIsVisible ? (
        <PriceLine label="积分抵扣" value={priceInfo?.memberPointDeductTotal ?? 0} showMinus />
      ) : null}

      <ShipFeeModal visible={sheet === 'freight'} data={shipFee} handleClose={close} />
      {sheet === 'area' || sheet === 'zb' ? (
        <CouponSelectModal
          couponData={sheet === 'zb' ? zbBuyCouponInfo : platformBuyCouponInfo}
          couponType={sheet}
          hdSync={Boolean(preOrderData.hdSync)}
          handleClose={close}
          handleOk={(choice) => handleCouponChange(sheet, choice)}
          afterCouponExchange={afterCouponExchange}
        />
      ) : null}
    </View>
  );
}

/**
 * Coupons or cards that can't be used count too, so their row still appears and can be opened.
 * Missing data and two empty lists both hide it.
 */
const hasAny = (benefits: Benefits<unknown> | null | undefined) =>
  Boolean(benefits?.availableList?.length || benefits?.unavailableList?.length);

/**
 * Adds up the checked cards only. The usage info is spread last, so its currentUse replaces the
 * card's own: 500 on the card and 300 in the usage info count as 300. A card with neither adds 0.
 */
const usedOf = (cards: PreOrderData['benefitInfo']) =>
  (cards?.availableList ?? [])
    .filter(({ activity }) => activity.checked)
    .reduce((sum, card) => sum + ({ ...card, ...card.benefitUsageInfo }.currentUse ?? 0), 0);

/**
 * Returns a fragment, so the icon and the text become direct children of whatever PriceLine wraps
 * around its label.
 */
const MemberLabel = ({ text, note }: { text: string; note?: string }) => (
  <>
    <CachedImage source={memberDiscountIcon} style={styles.memberIcon} />
    <Text style={styles.memberText}>
      {text}
      <Text style={styles.memberNote}>{note}</Text>
    </Text>
  </>
);

const styles = createStyle({
  card: {
    marginHorizontal: 12,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  memberIcon: { width: 18, height: 18, marginRight: 6 },
  memberText: { fontSize: 14, color: '$darkGray' },
  memberNote: { fontSize: 12, color: '$price_color' },
});
