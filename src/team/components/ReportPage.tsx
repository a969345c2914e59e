/*
 * Shows a report in two stages: ReportPage asks for permission, and Report then loads the totals
 * for the coloured band and the rows for the paged list. Callers describe each figure by a label
 * and a function that reads it from a record, so one layout serves different reports. Totals and
 * rows load independently, and refreshing the list reloads the totals as well.
 */
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import type { Page } from '@/components/list/requestPage';
import { usePagedList } from '@/components/list/usePagedList';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, useScale, whiteCard } from '@/components/theme';
import { getAppReportPermissonPhones } from '@/domain/service/salesmen';
import { useRecord } from '@/kernel/useRecord';
import { yuan } from '../lib/yuan';

/**
 * Labels double as React keys, so they must differ within a row of totals and within the lines of
 * a card.
 */
type Figure<Record> = {
  label: string;
  of: (record: Record) => number | string | null | undefined;
  /** An amount in fen, which is shown in yuan. */
  isMoney?: boolean;
};

type Props<Row, Totals> = {
  title: string;
  loadTotals: () => Promise<{ data?: Totals | null } | null>;
  load: (paging: { pageNo: number; pageSize: number }) => Promise<{ data: Page<Row> }>;
  /** The most important total, shown above the others in large figures. */
  count: Figure<Totals>;
  /** The other totals, in rows. */
  totals: readonly (readonly Figure<Totals>[])[];
  /**
   * The figures on the card of each row, from top to bottom.
   */
  lines: readonly Figure<Row>[];
};

/**
 * A report with the phone numbers of all members or customers. Links can open it, too, so the platform is
 * asked first whether this user may read it.
 */
export function ReportPage<Row, Totals extends object>(props: Props<Row, Totals>) {
  // Any falsy answer becomes null, which leaves the record without a value.
  const permission = useRecord(async () => (await getAppReportPermissonPhones()) || null, []);
  // Report is a component of its own so that its loading hooks run only after permission is there.
  // Until then neither totals nor phone numbers are requested.
  if (permission.value) return <Report {...props} />;
  return (
    <RecordPage title={props.title} record={permission} absent="您没有查看该报表的权限">
      {() => null}
    </RecordPage>
  );
}

function Report<Row, Totals extends object>({
  title,
  load,
  loadTotals,
  count,
  totals,
  lines,
}: Props<Row, Totals>) {
  const scale = useScale();
  const paging = usePagedList({
    // Only the page number is taken from the list; the page size is fixed at 20 here.
    load: async ({ pageNo }) => (await load({ pageNo, pageSize: 20 }))?.data,
    reloadOnShow: true,
  });
  // The totals may fail to load: the rows show without them.
  const totalsLoaded = useRecord(async () => (await loadTotals())?.data ?? ({} as Totals), [], {
    reloadOnShow: true,
    showsFailure: false,
  });
  const sums = totalsLoaded.value;
  // A dash means that the totals aren't there yet or failed to load. An answer without data counts
  // as an empty object instead, so its figures show as zero.
  const textOf = ({ of, isMoney }: Figure<Totals>) => {
    if (!sums) return '-';
    return isMoney ? yuan(of(sums)) : of(sums) || '0';
  };
  return (
    <ListPage
      title={title}
      paging={paging}
      onRefresh={totalsLoaded.reload}
      renderItem={({ item }) => (
        <View style={styles.card}>
          {lines.map((line) => (
            <View key={line.label} style={styles.line}>
              <Text style={styles.label}>{line.label}</Text>
              <Text style={styles.value}>
                {line.isMoney ? `${yuan(line.of(item))} 元` : line.of(item) || '0'}
              </Text>
            </View>
          ))}
        </View>
      )}
    >
      <View style={styles.band}>
        <Text style={styles.caption}>{count.label}</Text>
        <Text style={styles.count}>{textOf(count)}</Text>
        {totals.map((row) => (
          <View key={row[0]?.label} style={styles.totals}>
            {row.map((total) => (
              <View key={total.label} style={styles.total}>
                <Text style={[styles.sum, { fontSize: sizeOf(sums && total.of(sums), scale) }]}>
                  {textOf(total)}
                </Text>
                <Text style={styles.caption}>{total.label}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </ListPage>
  );
}

/** Long figures get a smaller font, so that they fit side by side. On narrow phones all do. */
function sizeOf(value: number | string | null | undefined, scale: number) {
  // Counts the characters of the raw value, for money the digits in fen. Up to 7 characters keep
  // size 22, and each further one takes 2 off: 123456789 has 9, which gives 18.
  const size = 22 - 2 * Math.max(0, String(value ?? '').length - 7);
  // The scale can only shrink the font: 18 at a scale of 0.9 gives 16.2, rounded down to 16.
  // Nothing goes below 12, which 12 characters reach at full scale.
  return Math.max(12, Math.floor(size * Math.min(1, scale)));
}

const styles = createStyle({
  band: {
    paddingVertical: 16,
    paddingHorizontal: 8,
    rowGap: 8,
    alignItems: 'center',
    backgroundColor: '$primaryColor',
  },
  count: { fontSize: 34, lineHeight: 40, fontWeight: '600', color: '$white' },
  caption: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: '$white' },
  totals: { flexDirection: 'row', alignSelf: 'stretch' },
  total: { flex: 1, alignItems: 'center' },
  sum: { lineHeight: 28, fontWeight: '600', color: '$white' },
  card: { ...whiteCard, paddingVertical: 8, paddingHorizontal: 12 },
  line: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 12 },
  label: { flexShrink: 0, fontSize: 14, lineHeight: 28, color: '$inkFaint' },
  value: { flexShrink: 1, fontSize: 14, lineHeight: 28, color: '$ink' },
});
