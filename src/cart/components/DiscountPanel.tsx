/*
 * Lists how the cart's total comes about, in a panel at the bottom of a dimmed area. The amounts
 * are read from `cartSummary`, and the final total and the fee of an order being joined come from
 * selectors; the rows are not added up here. Which rows appear depends on the member state and on
 * which discounts are above 0. `Line` lays out a label with its value, and `Amount` formats a
 * price, struck through where another one replaces it.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SheetHead } from '@/components/overlay/SheetHead';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { FoldableDiscounts } from '@/domain/promotion/FoldableDiscounts';
import { MembershipOffer } from '@/domain/promotion/MembershipOffer';
import { memberDiscountIcon } from '@/domain/promotion/pictures';
import { formatPrice } from '@/kernel/format';
import { joiningOrder, payableOf } from '../lib/settling';
import { useCart } from '../lib/useCart';

const GOLD = '#D2843C';

/** Breaks the cart's total down; opens above the checkout bar. */
export function DiscountPanel({ onClose }: { onClose: () => void }) {
  const summary = useCart(({ data }) => data?.cartSummary);
  // Comes from `payableOf`, so a change to the rows above doesn't alter the total at the bottom.
  const total = useCart(payableOf);
  // Undefined means that no order is being joined. The row tests for exactly that, so a fee of 0
  // is still shown.
  const easyOrderFee = useCart((state) => joiningOrder(state)?.order.paidFee);
  // Has to come after the hooks: React needs the same hooks in the same order at each render, also
  // while there is no summary.
  if (!summary) return null;
  const { summaryOriginalPrice, isMemberPrice, memberDiscountPrice, memberAmountPrice } = summary;
  const { summaryItemDiscountPrice, skuDiscount, shipmentCost, shipmentCostFree } = summary;
  const { summaryShopDiscountPrice, fullReductionDiscount } = summary;
  // The value has more than two cases. 1 strikes the original price and adds the member total and
  // delivery rows; 2 shows the membership offer if its saving is above 0; any value but 0 or a
  // missing one switches the first label to the non-member wording.
  const isMember = isMemberPrice === 1;
  // For a member with an original price of 200 and a member price of 180, the first row shows 200
  // struck through and the member row shows 180 with a note of 20 saved. Delivery works alike: a
  // `shipmentCostFree` of 8 is shown as a struck 8 with a note, while at 0 the plain
  // `shipmentCost` appears.
  return (
    <View style={styles.veil}>
      <View style={styles.panel}>
        <SheetHead title="优惠明细" onClose={onClose} />
        <ScrollView style={styles.rows}>
          <Text style={styles.note}>优惠券等更多优惠，请以提交订单页为准</Text>
          <Line label={isMemberPrice ? '非会员总价' : '商品总价'}>
            <Amount value={summaryOriginalPrice} isStruck={isMember} />
          </Line>
          {easyOrderFee === undefined ? null : (
            <Line label="待补单订单">
              <Amount value={easyOrderFee} color="#FF7D00" />
            </Line>
          )}
          {isMember ? (
            <>
              <Line
                isMember
                label="会员总价"
                note={`(已优惠${formatPrice(summaryOriginalPrice - memberAmountPrice)}元)`}
              >
                <Amount value={Math.abs(memberAmountPrice)} color={GOLD} />
              </Line>
              <Line isMember label="配送费" note={shipmentCostFree > 0 ? '(限时减免)' : ''}>
                <Amount
                  value={shipmentCostFree > 0 ? shipmentCostFree : shipmentCost}
                  isStruck={shipmentCostFree > 0}
                />
              </Line>
            </>
          ) : null}
          {isMemberPrice === 2 && memberDiscountPrice > 0 ? (
            <Line isMember label="会员优惠">
              <MembershipOffer saving={memberDiscountPrice} />
            </Line>
          ) : null}
          {summaryItemDiscountPrice > 0 ? (
            <FoldableDiscounts
              label="优惠"
              total={summaryItemDiscountPrice}
              discounts={skuDiscount ?? []}
            />
          ) : null}
          {summaryShopDiscountPrice > 0 ? (
            <FoldableDiscounts
              label="立减"
              total={summaryShopDiscountPrice}
              discounts={fullReductionDiscount ?? []}
            />
          ) : null}
        </ScrollView>
        <View style={styles.total}>
          <Text style={styles.label}>合计：</Text>
          <Amount value={total} color={themes.$price_color} />
        </View>
      </View>
    </View>
  );
}

type LineProps = { label: string; note?: string; isMember?: boolean; children: ReactNode };

/**
 * The note sits inside the label's text, so the two wrap together as one paragraph; without a note
 * nothing is added. The label takes the free width, which pushes the value to the right edge.
 */
const Line = ({ label, note, isMember = false, children }: LineProps) => (
  <View style={styles.line}>
    {isMember ? <CachedImage source={memberDiscountIcon} style={styles.icon} /> : null}
    <Text style={[styles.label, styles.fill]}>
      {label}
      <Text style={styles.red}>{note}</Text>
    </Text>
    {children}
  </View>
);

type AmountProps = { value: number; color?: string; isStruck?: boolean };

/**
 * A struck price takes its grey from the style, so a `color` passed along with `isStruck` has no
 * effect.
 */
const Amount = ({ value, color = '#1D2129', isStruck = false }: AmountProps) => (
  <Text style={[styles.amount, isStruck ? styles.struck : { color }]}>¥{formatPrice(value)}</Text>
);

/**
 * The panel may take up to 85% of the height. `rows` can shrink but doesn't grow, so a short list
 * keeps the panel low, and a long one scrolls while the heading and the total stay in view.
 */
const styles = createStyle({
  veil: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  rows: { flexGrow: 0, flexShrink: 1, paddingHorizontal: 16 },
  panel: {
    maxHeight: '85%',
    paddingBottom: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  note: { marginBottom: 4, fontSize: 12, lineHeight: 18, color: '$primaryColor' },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 18, height: 18, marginRight: 6 },
  label: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  fill: { flex: 1 },
  red: { fontSize: 12, color: '$price_color' },
  amount: { fontSize: 16, lineHeight: 22 },
  struck: { color: '$inkFaint', textDecorationLine: 'line-through' },
  total: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
  },
});
