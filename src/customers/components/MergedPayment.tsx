/*
 * Draws one line with the number it was given, and adds the paid amount once the request for it
 * has brought one.
 */
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { yuan } from '@/domain/order/texts';
import { requestFriendPayInfo } from '@/domain/payment/api';
import { useRecord } from '@/kernel/useRecord';

type Props = { purchaseOrderId: number; style?: StyleProp<TextStyle> };

/** The total of all orders that are paid together with this one. */
export function MergedPayment({ purchaseOrderId, style }: Props) {
  // Another purchaseOrderId asks again. Until there is a value, or when the amount is 0, the
  // number stands alone.
  const { value } = useRecord(() => requestFriendPayInfo(purchaseOrderId), [purchaseOrderId], {
    reloadOnShow: true,
  });
  return (
    <Text style={[styles.text, style]}>
      {`合并支付单号：${purchaseOrderId}`}
      {value?.paidAmount ? `，共${yuan(value.paidAmount)}` : ''}
    </Text>
  );
}

const styles = createStyle({ text: { fontSize: 12, lineHeight: 18, color: '$gray' } });
