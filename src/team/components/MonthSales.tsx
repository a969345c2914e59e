/*
 * Lists the rows of one sales statistic as cards. The tab picks a loader from SALES_TABS, which
 * returns texts ready to show, so this code knows nothing of the different row types. Tab, scope
 * and month together decide what is loaded.
 */
import { Text, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { NothingThere } from '@/components/page/Empty';
import { createStyle, whiteCard } from '@/components/theme';
import type { Scope } from '../api';
import { SALES_TABS, type SalesCard } from '../lib/salesTabs';

type Props = { tab: number; scope: Scope; month: string };

/** A month's sales by channel, category, brand, goods or salesman. */
export function MonthSales({ tab, scope, month }: Props) {
  const paging = usePagedList({
    // A tab without a loader, such as the first, or an index beyond the tabs gives an empty list
    // instead of an error. The loader gets no page number: its rows come as one list.
    load: async () => ({ data: (await SALES_TABS[tab]?.load?.(scope, month)) ?? [] }),
    query: [tab, scope, month],
    reloadOnShow: true,
  });
  return (
    <PagedList
      paging={paging}
      renderItem={({ item }) => <Card {...item} />}
      empty={<NothingThere label="暂无任何信息~" />}
      footerTexts={{ end: '' }}
    />
  );
}

/**
 * Labels serve as keys and also select the widths, so they must be unique within a card and match
 * the wording in SALES_TABS. Later styles win: in a ranking the cells share the row as 4, 13 and
 * 9, which gives the name half of it.
 */
const Card = ({ title, figures }: SalesCard) => (
  <View style={styles.card}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <View style={styles.row}>
      {figures.map(({ label, value, isName }) => (
        <View
          key={label}
          style={[
            styles.cell,
            isName && styles.name,
            label === '销售金额' && styles.money,
            label === '销售环比' && styles.chain,
          ]}
        >
          <Text style={styles.label}>{label}</Text>
          <Text numberOfLines={2} style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 10, borderWidth: 1, borderColor: '$line' },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  row: { flexDirection: 'row', columnGap: 8 },
  // On the narrowest phones labels fit on one line, and so do amounts of seven digits with decimals.
  cell: { flex: 4, rowGap: 4 },
  money: { flex: 9 },
  chain: { flex: 5.5 },
  name: { flex: 13 },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: '$ink' },
  value: { fontSize: 14, lineHeight: 20, color: '$price_color' },
});
