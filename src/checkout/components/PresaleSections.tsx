/*
 * Adds two cards to the confirmation of a presale order, and neither shows for other orders. The
 * first lists deposit and balance and colours the one whose stage is current. The second belongs
 * to the deposit stage only: it gives the deadline of the balance and the number to be notified,
 * and a press on that row opens the page for changing it.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { PreOrderData } from '@/domain/checkout/api';
import { formatDate, formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { Row } from './Row';

type Props = { preOrderData: PreOrderData };

/** The two payments of a presale; the one that is due now stands out. */
export function PresaleStageSection({ preOrderData: { isPreSale, preSale } }: Props) {
  if (!isPreSale) return null;
  // Without presale data both amounts read 0 and neither stage is highlighted.
  const { stage, deposit = 0, balanceDue = 0 } = preSale ?? {};
  return (
    <View style={styles.card}>
      <Row label="阶段一">
        <Text style={styles.text}>
          <Text style={stage === 1 && styles.due}>{`商品定金¥${formatPrice(deposit)}`}</Text>
          (定金不退)
        </Text>
      </Row>
      <Row label="阶段二">
        <Text style={[styles.text, stage === 2 && styles.due]}>
          {`商品尾款¥${formatPrice(balanceDue)}`}
        </Text>
      </Row>
    </View>
  );
}

/** When the rest is due, and who is told. */
export function PresaleMobileSection({
  preOrderData: { isPreSale, preSale },
  presaleMobile,
}: Props & { presaleMobile: string | null | undefined }) {
  if (!isPreSale || preSale?.stage !== 1) return null;
  // A time made of digits becomes a number before it is formatted. Any other text turns into NaN
  // and is passed on as it is, and a missing time ends as an empty string.
  const { balanceDueEndDate } = preSale;
  // Some servers write the time as a text.
  const deadline = formatDate(Number(balanceDueEndDate) || balanceDueEndDate || '');
  return (
    <View style={styles.card}>
      <Text style={styles.tip}>
        {`${deadline}前支付尾款，优惠、运费等均在支付尾款时支付。尾款支付前会下发通知至尾款通知号码，请您知晓。`}
      </Text>
      <Row label="尾款通知号码" onPress={() => NavigationService.navigate('ChangeMobile')}>
        {presaleMobile}
      </Row>
    </View>
  );
}

const styles = createStyle({
  card: { marginHorizontal: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: '$white' },
  text: { fontSize: 14, color: '$colorTextNote' },
  due: { color: '$primaryColor' },
  tip: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 12,
    lineHeight: 18,
    color: '$colorText',
    backgroundColor: '#ffeaac',
  },
});
