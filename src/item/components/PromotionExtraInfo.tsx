/*
 * Adds a card of price details for two kinds of promotion and renders nothing for the others. A
 * presale lists its price, the balance with its dates if it is paid in two steps, and the order of
 * payments. A price cut that has not begun shows the current price instead. Both cards share the
 * struck original price, which is prepared before the branch.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { isPaidInTwoSteps } from '@/domain/goods/shapeItem';
import { usePriceText } from '@/domain/goods/usePriceText';
import { formatDate } from '@/kernel/format';
import { useItemDetail } from '../lib/itemContext';
import { StruckAmount } from './Amount';
import { Card } from './Section';

/** The payments of a presale. Before a price cut begins: the price until then. */
export function PromotionExtraInfo() {
  const { singlePromotion, price, sku } = useItemDetail().dynamicData;
  const { formatPrice } = usePriceText();
  const { promotionType, isStart, activityPrice = 0, presellPay = 0, activity } = singlePromotion;
  const { originalPrice } = sku;
  // The original price is struck only if it is higher: 1200 against 1000 shows it, equal prices
  // don't. A missing current price counts as 0, and an undefined original price becomes NaN, which
  // fails the comparison.
  const isCheaper = Number(originalPrice) > Number(price ?? 0);
  const struck = isCheaper ? <StruckAmount fen={Number(originalPrice)} /> : null;

  if (promotionType === 'presell') {
    // Paying at once drops the balance row and shortens the flow to two steps. Otherwise the
    // balance is the activity price less the deposit: 10000 and 3000 leave 7000.
    const isPaidAtOnce = !isPaidInTwoSteps(singlePromotion);
    const { remainStartAt, remainEndAt } = activity?.extra ?? {};
    return (
      <Card style={styles.card}>
        <Row label="预售价">
          <Text style={styles.price}>{`¥${formatPrice(activityPrice)}`}</Text>
          {struck}
        </Row>
        {isPaidAtOnce ? null : (
          <Row label="尾款">
            <Text style={styles.price}>{`¥${formatPrice(activityPrice - presellPay)}`}</Text>
            <Text style={styles.dates}>{`${dayOf(remainStartAt)}~${dayOf(remainEndAt)}`}</Text>
          </Row>
        )}
        <Row label="流程">
          <Text style={styles.value}>
            {isPaidAtOnce ? '1.付全额定金 - 2.发货' : '1.付定金 - 2.付尾款 - 3.发货'}
          </Text>
        </Row>
      </Card>
    );
  }
  // The price is compared with undefined so that a price of 0 is still shown. Once the cut has
  // started, or while no SKU is chosen, there is no card.
  if (promotionType !== 'simple' || isStart || !sku.id || price === undefined) return null;
  return (
    <Card style={styles.card}>
      <Row label="当前售价">
        <Text style={styles.value}>{`¥${formatPrice(price)}`}</Text>
        {struck}
      </Row>
    </Card>
  );
}

/** The platform sends milliseconds as a text. */
const dayOf = (time: string | undefined) => formatDate(Number.parseFloat(time ?? ''), 'day');

/**
 * The values wrap, so a struck price or dates that don't fit move to the next line beside the
 * label.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.values}>{children}</View>
  </View>
);

/**
 * The label has a minimum width, not a fixed one: short labels line up, and a longer one can still
 * grow.
 */
const styles = createStyle({
  card: { padding: 12, rowGap: 10 },
  row: { flexDirection: 'row', columnGap: 12 },
  label: { minWidth: 44, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  values: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  value: { fontSize: 14, lineHeight: 20, color: '$ink' },
  price: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: '$primaryColor' },
  dates: { fontSize: 13, lineHeight: 20, color: '$inkSoft' },
});
