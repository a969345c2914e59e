/*
 * Loads the cart and shows its total beside a button that opens it. The same answer is searched,
 * group by group, for the smallest sum still missing for a discount, which makes the hint under
 * the total. The bar loads again when the cart's refresh event arrives, so whatever changes the
 * cart has to send that event.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { getCartPartialRender, getCommonParams } from '@/domain/buying/api';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { linesOf } from '@/domain/buying/readLines';
import type { CartNode } from '@/domain/buying/types';
import { promotionKind } from '@/domain/promotion/promotionText';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';

/** The total of the cart, and what it lacks for the next discount; updated after each add. */
export function SearchCartBar() {
  const { value: cart, reload } = useRecord(
    async () => getCartPartialRender(await getCommonParams()),
    [],
    { reloadOnShow: true, keepValue: true },
  );
  useReloadOn(REFRESH_CART_PAGE, reload);
  // Until a cart has arrived there is no group, hence no hint, and the total reads as zero.
  const missing = missingIn(cart?.cartGroup);
  return (
    <View style={styles.bar}>
      <View style={styles.texts}>
        <Text style={styles.total}>
          总价：
          <Text style={styles.amount}>
            {`¥${formatPrice(cart?.cartSummary?.summaryRealPrice ?? 0)}`}
          </Text>
        </Text>
        {missing !== undefined && (
          <Text style={styles.hint} numberOfLines={1}>
            {`还差${formatPrice(missing)}元，即可享受每满减优惠`}
          </Text>
        )}
      </View>
      <KitButton
        type="primary"
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={() => NavigationService.navigate('Cart')}
      >
        查看购物车
      </KitButton>
    </View>
  );
}

/** The smallest amount that the cart still lacks for a promotion with a discount, in fen. */
function missingIn(group: CartNode | null | undefined): number | undefined {
  if (!group) return undefined;
  // Groups can be nested, so the children are asked first and each returns its own smallest amount
  // or undefined.
  const below = (group.childGroups ?? []).map(missingIn);
  const { display, satisfied } = group.promotion ?? {};
  // Counts just promotions that are shown, not yet satisfied and of a kind that reduces the price.
  const isAhead = display && !satisfied && promotionKind(display.key)?.isReduction;
  // With a fee of 10000 and ticked goods for 7500, this group lacks 2500; if a child lacks 1200,
  // the result is 1200. A missing fee counts as 0 and so can't give a positive amount.
  const own = isAhead ? Number(display.details.fee ?? 0) - tickedIn(group) : undefined;
  // Zero and negative amounts are dropped: the ticked goods may already reach the fee while the
  // promotion isn't marked as satisfied.
  const amounts = [own, ...below].filter((amount) => amount !== undefined && amount > 0);
  // `Math.min` of nothing is Infinity, so an empty list has to be caught first.
  return amounts.length ? Math.min(...(amounts as number[])) : undefined;
}

/** What the ticked goods of a group cost. */
const tickedIn = (group: CartNode) =>
  linesOf(group).reduce(
    (sum, { checked, price, quantity }) => sum + (checked ? price.unitRealPrice * quantity : 0),
    0,
  );

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 58,
    paddingHorizontal: 12,
    columnGap: 12,
    borderTopWidth: 0.5,
    borderTopColor: '$colorBorder',
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 2 },
  total: { fontSize: 14, color: '$darkGray' },
  amount: { fontSize: 16, fontWeight: '600', color: '$primaryColor' },
  hint: { fontSize: 12, color: '$lightGray' },
  button: { height: 40, paddingHorizontal: 18, borderRadius: 20 },
  buttonText: { fontSize: 15 },
});
