/*
 * Lays five figures over a stretched background picture: two on the left, the covered shops in the
 * middle, two on the right. Four of them come from the sales totals and one from the coverage,
 * which load separately, so one source can already show numbers while the other still shows
 * dashes. The picture is rendered first and therefore lies beneath the figures.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow, TerminalCoverage } from '@/domain/supplier/supplierApi';
import { formatShowPric } from '@/kernel/money';
import type { Loaded } from '@/kernel/useRecord';
import { hubPictures } from '../pictures';

type Props = { totals: Loaded<Partial<SalesGroupRow>>; coverage: Loaded<TerminalCoverage> };

/** What a supplier has sold since the platform began, and the shops that he reaches. */
export function HubFigures({ totals, coverage }: Props) {
  // Shows a dash after a failure, even if an older value is there, and during the first load.
  // While a known value is being loaded again, it stays visible instead of flickering to a dash.
  // The record is passed besides the number because the number alone can't tell a missing field
  // from one that is still loading.
  const figure = (
    { failure, loading, value: known }: Pick<Loaded<object>, 'failure' | 'loading' | 'value'>,
    value: number | undefined,
  ) => (failure || (loading && !known) ? '-' : formatShowPric(value));
  // Before the totals arrive, all four are undefined, and figure decides what to show.
  const { salesAmount, orderCount, orderAvgAmount, buyerCount } = totals.value ?? {};
  return (
    <>
      <CachedImage source={hubPictures.data} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <View style={styles.row}>
        <View style={styles.side}>
          <Figure label="GMV" value={figure(totals, salesAmount)} />
          <Figure label="订单量" value={figure(totals, orderCount)} />
        </View>
        <View style={styles.middle}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.reached}>
            {figure(coverage, coverage.value?.coverageCompleted)}
          </Text>
          <Text style={styles.label}>终端覆盖</Text>
        </View>
        <View style={styles.side}>
          <Figure label="客单价" value={figure(totals, orderAvgAmount)} />
          <Figure label="下单门店数" value={figure(totals, buyerCount)} />
        </View>
      </View>
    </>
  );
}

/**
 * The value shrinks to stay on one line, so a long amount doesn't push the figures below it down.
 */
const Figure = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.figure}>
    <Text style={styles.label}>{label}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * The middle is fixed at 118 and the sides share the rest equally: a row 360 wide leaves 121 for
 * each. So the middle stays centred however long the numbers are.
 */
const styles = createStyle({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingTop: 20 },
  side: { flex: 1, rowGap: 16 },
  figure: { alignItems: 'center', paddingHorizontal: 4 },
  label: { fontSize: 12, lineHeight: 17, color: '#B9D2FF' },
  value: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: '$white' },
  middle: { width: 118, alignItems: 'center', paddingHorizontal: 8 },
  reached: { fontSize: 26, lineHeight: 34, fontWeight: 'bold', color: '$white' },
});
