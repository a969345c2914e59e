/*
 * Shows three amounts for one month: all valid orders in large figures, and below them the parts
 * sent and received. The month comes from the parent, and a single request brings all three.
 * Pulling down reloads the same record, so the amounts change together.
 */
import { ScrollView, Text, View } from 'react-native';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { getSaleOrderStatisticsData } from '../api';
import { yuan } from '../lib/yuan';

/** The sum of a salesman's orders in a month, and how much of it was sent and received. */
export function SalesSummary({ month }: { month: string }) {
  // An answer without a result becomes an empty object, because the card below takes the amounts
  // out of it. Each amount is then undefined, and yuan shows it as 0. A new month loads the record
  // again.
  const summary = useRecord(
    async () => (await getSaleOrderStatisticsData(month))?.result ?? {},
    [month],
    { reloadOnShow: true },
  );
  return (
    <RecordPlace record={summary}>
      {({ validOrderAmount, deliveryOrderAmount, receiveOrderAmount }) => (
        <ScrollView
          // Lets the arrow keys of browsers scroll it, though it contains no control.
          tabIndex={0}
          refreshControl={<PullToRefresh onRefresh={summary.reload} />}
        >
          <View style={styles.card}>
            <Text style={styles.whole}>{yuan(validOrderAmount)}</Text>
            <Text style={styles.caption}>有效订单金额汇总(元)</Text>
            <View style={styles.halves}>
              <Half amount={deliveryOrderAmount} caption="发货订单金额汇总(元)" />
              <View style={styles.rule} />
              <Half amount={receiveOrderAmount} caption="签收订单金额汇总(元)" />
            </View>
          </View>
        </ScrollView>
      )}
    </RecordPlace>
  );
}

/**
 * Both halves take equal shares of the width, so the rule between them stays in the middle however
 * long the amounts are.
 */
const Half = ({ amount, caption }: { amount?: number | null; caption: string }) => (
  <View style={styles.half}>
    <Text style={styles.part}>{yuan(amount)}</Text>
    <Text style={styles.caption}>{caption}</Text>
  </View>
);

/**
 * The rule has no height of its own: a row stretches its children, so it grows with the halves,
 * less 8 at either end.
 */
const styles = createStyle({
  card: {
    margin: 12,
    paddingVertical: 24,
    paddingHorizontal: 8,
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: '$white',
  },
  whole: { fontSize: 32, lineHeight: 40, fontWeight: '600', color: '$price_color' },
  part: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '$ink' },
  caption: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: '$inkFaint' },
  halves: { flexDirection: 'row', marginTop: 24, columnGap: 4 },
  half: { flex: 1, alignItems: 'center', rowGap: 4 },
  rule: { width: 1, marginVertical: 8, backgroundColor: '$line' },
});
