/*
 * Shows one wallet entry in full: the other account's name, the signed amount, the balances before
 * and after it, and a list of labelled details. Everything comes from the route parameter, with no
 * request, and the amount's sign and the income or expense wording come from the shared statement
 * helpers. Without a usable entry a notice asks the user to open it again from the statement.
 */
import { ScrollView, Text, View } from 'react-native';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { LabelledRow } from '../components/LabelledRow';
import { figureSize, isIncome, signedAmount } from '../lib/statement';

/** One entry of the statement, which hands it over as a parameter. */
export default function YLQBDetailInfo({ route }: ScreenProps<'YLQBDetailInfo'>) {
  // The parameter can be absent, so the code below reads the entry's fields only after checking
  // its `ordernumber`. That is also the field by which the statement identifies its rows.
  const { param: row } = route.params;
  // Labels double as React keys in both lists, so they have to stay distinct within a list.
  // `figureSize` picks the font size from the balance itself, and a missing balance is formatted
  // as 0.
  return (
    <SafePage style={styles.page}>
      <Header title="详情" />
      {row?.ordernumber ? (
        <ScrollView>
          <View style={styles.head}>
            <Text style={styles.light}>{row.raccountname}</Text>
            <Text style={[styles.light, styles.amount]}>{signedAmount(row)}</Text>
            <View style={styles.figures}>
              {[
                { label: '期初余额(元)', value: row.lastbalance },
                { label: '期末余额(元)', value: row.curbalance },
              ].map(({ label, value }) => (
                <View key={label} style={styles.figure}>
                  <Text style={[styles.light, { fontSize: figureSize(value) }]}>
                    {formatPrice(value ?? 0)}
                  </Text>
                  <Text style={[styles.light, styles.small]}>{label}</Text>
                </View>
              ))}
            </View>
          </View>
          {[
            ['订单号', row.ordernumber],
            ['流水号', row.waternum],
            ['账号', row.walletnum],
            ['摘要', row.summary],
            ['收支类型', isIncome(row) ? '收入' : '支出'],
            ['流水类型编号', row.watertype],
            ['流水类型', row.watertypename],
            ['交易时间', row.businesstime],
          ].map(([label = '', text]) => (
            <LabelledRow key={label} label={label} text={text} />
          ))}
        </ScrollView>
      ) : (
        // The entry is lost after a reload, as browser addresses don't hold the wallet's numbers.
        <NothingThere label="请从收支明细重新打开" />
      )}
    </SafePage>
  );
}

/**
 * `light` is white text meant for the coloured head. Its `maxWidth` keeps a long name or amount
 * within the width of its parent. `figure` has `flex: 1`, so the two balances share the row
 * equally, whatever their length.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  head: { padding: 24, alignItems: 'center', backgroundColor: '$primaryColor' },
  light: { maxWidth: '100%', fontSize: 15, color: '$white' },
  amount: { marginTop: 8, fontSize: 32, lineHeight: 40, fontWeight: '600' },
  figures: { alignSelf: 'stretch', flexDirection: 'row', marginTop: 20 },
  figure: { flex: 1, alignItems: 'center' },
  small: { marginTop: 4, fontSize: 12 },
});
