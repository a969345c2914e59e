/*
 * Shows what a customer's cart comes to and leads to that cart. The loader first saves the shop's
 * delivery address and then asks for the cart's summary for this owner, shop and operator. A
 * change of one of these three loads again, and so do a return to the page and the cart event. The
 * render then chooses between a text for trying again, a placeholder and the sums.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { saveDeliverAddress } from '@/domain/area/saveDeliverAddress';
import { getCartRenderData, getCommonParams } from '@/domain/buying/api';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import type { Customer } from '@/domain/session/customer';
import { formatPrice } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';

type Props = { customer: Customer; operatorId: number | string };

/** A bar with the sum of a customer's cart, which opens the cart. It loads again after each added line. */
export function CustomerCartBar({ customer, operatorId }: Props) {
  const { buyerId: userId, authId: customerAuthId } = customer;
  const { value, loading, failure, reload } = useRecord(
    async () => {
      // The sum depends on the customer's delivery area.
      await saveDeliverAddress({ authId: customerAuthId, force: true });
      // These three are spread last in the request, so they win over fields of the same name in
      // the common parameters.
      const owner = { userId, customerAuthId, operatorId };
      // Without an answer the value stays undefined although the load has succeeded. The bar then
      // counts as known and shows a sum of zero and 0 items.
      return (await getCartRenderData({ ...(await getCommonParams()), ...owner }))?.cartSummary;
    },
    [userId, customerAuthId, operatorId],
    { reloadOnShow: true },
  );
  useReloadOn(REFRESH_CART_PAGE, reload);

  // Until it has loaded, the bar must not look like an empty cart.
  const isKnown = value !== undefined || !(loading || failure);
  // An amount that the summary leaves out is written as zero.
  const yuan = (amount = 0) => `¥${formatPrice(amount)}`;
  // With zero as the default, the lines for discounts are left out both before the first load and
  // when there is no discount.
  const { summaryItemDiscountPrice = 0, summaryShopDiscountPrice = 0 } = value ?? {};
  return (
    <View style={styles.bar}>
      {failure ? (
        <Pressable accessibilityRole="button" hitSlop={12} onPress={reload} style={styles.texts}>
          <Text style={styles.note}>购物车加载失败，点击重试</Text>
        </Pressable>
      ) : (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.total}>
            合计：
            <Text style={styles.amount}>{isKnown ? yuan(value?.summaryRealPrice) : '--'}</Text>
          </Text>
          {summaryItemDiscountPrice > 0 && (
            <Text numberOfLines={1} style={styles.note}>
              {`优惠：${yuan(summaryItemDiscountPrice)}`}
            </Text>
          )}
          {summaryShopDiscountPrice > 0 && (
            <Text numberOfLines={1} style={styles.note}>
              {`总额：${yuan(value?.summaryOriginalPrice)} 立减${yuan(summaryShopDiscountPrice)}`}
            </Text>
          )}
        </View>
      )}
      <Pressable accessibilityRole="button" onPress={() => openCustomerCart(customer)}>
        <GradientView style={styles.button}>
          <Text style={styles.buttonText}>
            {isKnown ? `去购物车(${value?.checkedItems ?? 0})` : '去购物车'}
          </Text>
        </GradientView>
      </Pressable>
    </View>
  );
}

/**
 * The height of the bar is a minimum, as the texts can outgrow it: with both notes they take 20 +
 * 16 + 16 and two gaps of 2, which is 56, and the padding adds 12 to make 68.
 */
const styles = createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingHorizontal: 12,
    paddingVertical: 6,
    columnGap: 12,
    borderTopWidth: 0.5,
    borderTopColor: '$colorBorder',
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 2 },
  total: { fontSize: 14, lineHeight: 20, color: '$ink' },
  amount: { fontSize: 16, fontWeight: '600', color: '$price_color' },
  note: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  button: {
    height: 40,
    minWidth: 128,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 20,
  },
  buttonText: { fontSize: 15, fontWeight: '600', color: '$white' },
});
