/*
 * Draws the bar with the amount to pay and one button, whose text and action depend on the state
 * of the order. A presale changes the label before the amount and the button text according to its
 * stage. A given `onRetry` overrides both the submit action and the disabled state.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import type { PreOrderData } from '@/domain/checkout/api';
import { formatPrice } from '@/kernel/format';

/**
 * The parent decides when ordering is blocked; this component holds no state of its own.
 */
type Props = {
  preOrderData: PreOrderData;
  disabled: boolean;
  submitOrder: () => unknown;
  /** Given when the newest choice couldn't be worked out: the button then tries again instead of ordering. */
  onRetry?: () => unknown;
};

/** What is to be paid now, and the button that orders. */
export function FooterSection({ preOrderData, disabled, submitOrder, onRetry }: Props) {
  const { priceInfo, isPreSale, preSale } = preOrderData;
  // For a presale, stage 1 asks for the deposit and any other value, even a missing one, gives the
  // text for the final payment. `labelOf` tests stage 2 explicitly instead.
  const buttonText = isPreSale ? (preSale?.stage === 1 ? '支付定金' : '支付尾款') : '提交订单';
  // Retrying must stay possible while ordering is blocked: `disabled` true with `onRetry` given
  // yields false, so the button still reacts.
  const isOff = disabled && !onRetry;
  return (
    <View style={styles.bar}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {labelOf(preOrderData)}
        <Text style={styles.sign}>
          ¥<Text style={styles.amount}>{formatPrice(priceInfo?.totalFee ?? 0)}</Text>
        </Text>
      </Text>
      <Pressable
        accessibilityRole="button"
        aria-disabled={isOff}
        disabled={isOff}
        onPress={() => (onRetry ?? submitOrder)()}
        style={({ pressed }) => [styles.button, (isOff || pressed) && styles.faint]}
      >
        <GradientView isVertical start="#F55E4F" end={themes.$primaryColor} style={styles.fill}>
          <Text style={styles.buttonText}>{onRetry ? '重新加载' : buttonText}</Text>
        </GradientView>
      </Pressable>
    </View>
  );
}

/**
 * An ordinary order with `totalSkuNum` 12 reads "共12pcs，需付款：", and a missing number counts as 0.
 * Presales name the kind of payment instead of the number of pieces.
 */
function labelOf({ isPreSale, preSale, totalSkuNum = 0 }: PreOrderData) {
  if (!isPreSale) return `共${totalSkuNum}pcs，需付款：`;
  if (preSale?.stage === 1) return '实付定金：';
  // A presale in neither stage gets an empty label, so the amount stands alone.
  return preSale?.stage === 2 ? '实付尾款：' : '';
}

const styles = createStyle({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  text: { flexShrink: 1, marginRight: 12, fontSize: 12, lineHeight: 24, color: '$colorText' },
  sign: { fontSize: 14, fontWeight: 'bold', color: '#E7373B' },
  amount: { fontSize: 18 },
  button: { width: 100, height: 40, borderRadius: 20, overflow: 'hidden' },
  faint: { opacity: 0.5 },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 16, color: '$white' },
});
