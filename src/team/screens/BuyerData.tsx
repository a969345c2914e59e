/*
 * Shows a salesman's customers as a paged list under three tabs. The index of the chosen tab is
 * the one piece of state here: it picks a group, whose key goes to the server as the type and also
 * forms the query of the paging. The numbers in the tab titles come from a separate request, so
 * the list does not wait for them.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { type CustomerSales, getBuyerCountApi, getCustomsApi } from '../api';
import { ChannelPill } from '../components/ChannelPill';
import { yuan } from '../lib/yuan';

/**
 * The key is what the list request sends as its type, and count names the field of the counter's
 * answer that belongs to the same group. The literal types let that name index the answer
 * directly.
 */
const GROUPS = [
  { key: '0', name: '全部', count: 'all' },
  { key: '1', name: '活跃客户', count: 'active' },
  { key: '2', name: '本月新增', count: 'newCount' },
] as const;

/** A salesman's customers, with what each has bought. */
export default function BuyerData() {
  const [at, setAt] = useState(0);
  // An index outside the groups falls back to the first one, which asks for all customers.
  const { key } = GROUPS[at] ?? GROUPS[0];
  const counts = useRecord(getBuyerCountApi, []);
  const paging = usePagedList({
    // A missing answer becomes undefined here instead of throwing on its data.
    load: async ({ pageNo }) => (await getCustomsApi({ type: key, pageNo, pageSize: 10 }))?.data,
    query: [key],
  });
  // Refreshing reloads the counts too, or the titles could disagree with the new rows. Until the
  // counts arrive a title is the bare name; after that a missing count reads as 0, as in "活跃客户
  // (0)".
  return (
    <ListPage
      title="客户数据"
      paging={paging}
      onRefresh={counts.reload}
      renderItem={({ item }) => <CustomerCard {...item} />}
      footerTexts={{ end: '没有更多了' }}
    >
      <UnderlineTabs
        tabs={GROUPS.map(({ name, count }) => ({
          title: counts.value ? `${name} (${counts.value.data?.[count] ?? 0})` : name,
        }))}
        page={at}
        tabBarBackgroundColor="#fff"
        scrollViewStyle={styles.tabs}
        tabStyle={styles.tab}
        goToPage={setAt}
      />
    </ListPage>
  );
}

/**
 * Absent names and times show as "--", while an absent number of orders shows as 0.
 */
const CustomerCard = ({
  shopName,
  channelName,
  money,
  orderCount,
  lastOrdertime,
}: CustomerSales) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <View style={styles.mark}>
        <Icon type="ic-zorva-shop" size={16} color={themes.$primaryColor} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {shopName || '--'}
      </Text>
      <ChannelPill name={channelName || '--'} />
    </View>
    <View style={styles.figures}>
      <Figure label="金额" value={`￥${yuan(money)}`} />
      <Figure label="笔数" value={orderCount ?? 0} />
    </View>
    <Text style={styles.text}>{`最新下单时间 ${lastOrdertime || '--'}`}</Text>
  </View>
);

const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <View style={styles.figure}>
    <Text style={styles.text}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/**
 * With a minimum of 45% each, two figures take 90% of the row plus the gap of 8, so short ones
 * share a line and grow to fill it.
 */
const styles = createStyle({
  tabs: { flexGrow: 1, justifyContent: 'space-around' },
  tab: { height: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  card: { ...whiteCard, padding: 12, rowGap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  mark: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: '#FFF2F3',
  },
  name: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  // Two long figures that don't fit side by side are drawn below each other.
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  figure: {
    flexGrow: 1,
    minWidth: '45%',
    flexDirection: 'row',
    alignItems: 'baseline',
    columnGap: 8,
  },
  text: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  value: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$price_color' },
});
