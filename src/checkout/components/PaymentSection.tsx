/*
 * Shows the payment types that the order offers as one group of radio buttons. It keeps no state:
 * the choice comes in as selectedPayment, and a press hands the whole payment object to
 * handlePaymentChange. The mark moves once the parent passes the new selection back.
 */
import { Text, View } from 'react-native';
import { KitRadio } from '@/components/form/KitRadio';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { PreOrderData } from '@/domain/checkout/api';
import type { PaymentType } from '@/domain/checkout/handOver';

type Props = {
  preOrderData: PreOrderData;
  selectedPayment: PaymentType | undefined;
  handlePaymentChange: (payment: PaymentType) => unknown;
};

/**
 * The keys are the display names that come with the order, not codes. A name that isn't listed
 * here still gets its radio button, just without a picture.
 */
const PICTURES: Record<string, PictureName> = {
  在线支付: 'checkout/online_payment',
  货到付款: 'checkout/until_payment',
  线下支付: 'checkout/offline_payment',
};

/** How the order will be paid. */
export function PaymentSection({ preOrderData, selectedPayment, handlePaymentChange }: Props) {
  const { payTypes } = preOrderData;
  // A missing list and an empty one both hide the whole card, title included.
  if (!payTypes?.length) return null;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="支付方式" style={styles.card}>
      <Text style={styles.title}>支付方式</Text>
      {payTypes.map((payment) => {
        // The code identifies a payment, both as the key and for the mark, so a selection taken
        // from an earlier order object still matches.
        const { code, name = '' } = payment;
        const picture = PICTURES[name];
        return (
          <KitRadio
            key={code}
            accessibilityLabel={name}
            value={payment}
            checked={code === selectedPayment?.code}
            onChange={handlePaymentChange}
            style={styles.row}
          >
            <View style={styles.label}>
              {picture ? <Picture name={picture} style={styles.picture} /> : null}
              <Text style={styles.name}>{name}</Text>
            </View>
          </KitRadio>
        );
      })}
    </View>
  );
}

const styles = createStyle({
  card: {
    marginHorizontal: 12,
    paddingBottom: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  title: {
    paddingTop: 12,
    paddingBottom: 4,
    paddingHorizontal: 12,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '500',
    color: '$colorText',
  },
  row: { minHeight: 48 },
  label: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 24, height: 24, marginRight: 8 },
  name: { fontSize: 14, fontWeight: '500', color: '$colorText' },
});
