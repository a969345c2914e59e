/*
 * Serves a whole family of list screens with one component: the route's name picks an entry of
 * `statistics`, which supplies the title, the loader and the switches for rank and categories. The
 * filters live here as one object. The bar and the category panel alter it through `change`, and
 * the paging loads with it. `Card` draws the loaded rows without knowing which list they come
 * from.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { aboveDropDown } from '@/components/overlay/DropDownPanel';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, whiteCard } from '@/components/theme';
import { getCurrentMonthFirst, getCurrentMonthLast } from '@/components/wheel/dates';
import { SupplierStatisticsEmptyView } from '@/domain/figures/SupplierStatisticsEmptyView';
import { CategoryPanel } from '@/domain/supplier/CategoryPanel';
import type { ScreenProps } from '@/kernel/routes';
import { StatisticsBar } from '../components/StatisticsBar';
import {
  type Filters,
  type StatisticsCard,
  type StatisticsList,
  type StatisticsRoute,
  statistics,
} from '../lib/statistics';

/** Eight lists of a supplier's sales, refunds and stock, each under a route of its own. */
export default function SupplierStatistics({ route }: ScreenProps<StatisticsRoute>) {
  const list: StatisticsList = statistics[route.name];
  // Worked out once, on mounting: a screen left open over the end of a month keeps the old month
  // until other days are chosen.
  const [filters, setFilters] = useState<Filters>(() => ({
    days: [getCurrentMonthFirst(), getCurrentMonthLast()],
    word: '',
  }));
  // Merges into the filters of the current render. Of two calls in one handler the second would
  // undo the first, so changes that belong together go into one call.
  const change = (changes: Partial<Filters>) => setFilters({ ...filters, ...changes });
  const [isCategoryOpen, setCategoryOpen] = useState(false);
  // Measured by the bar's `onLayout`, so that the category panel opens right below it; 0 before
  // the first layout.
  const [barHeight, setBarHeight] = useState(0);
  const paging = usePagedList({
    load: ({ pageNo }) => list.load(filters, pageNo),
    query: [filters],
  });
  return (
    <ListPage
      title={list.title}
      paging={paging}
      renderItem={({ item, index }) => (
        <Card card={item} rank={list.hasNoRank ? undefined : index + 1} />
      )}
      empty={<SupplierStatisticsEmptyView title={list.title} />}
      tabIndex={0}
    >
      <View
        style={aboveDropDown}
        onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
      >
        <StatisticsBar
          list={list}
          filters={filters}
          onChange={change}
          isCategoryOpen={isCategoryOpen}
          onCategory={() => setCategoryOpen(!isCategoryOpen)}
        />
      </View>
      {list.hasCategories ? (
        <CategoryPanel
          visible={isCategoryOpen}
          top={barHeight}
          onClose={() => setCategoryOpen(false)}
          onConfirm={(category) => {
            setCategoryOpen(false);
            change({ category });
          }}
        />
      ) : null}
    </ListPage>
  );
}

/**
 * Ranks start at 1, so a falsy `rank` means that the list has none, and the title loses its indent
 * too. The first figure is larger, and red if it starts with ¥: of '¥12' and '¥3', in this order,
 * just '¥12' is red. Labels are keys and must differ within a card.
 */
const Card = ({ card: { title, figures }, rank }: { card: StatisticsCard; rank?: number }) => (
  <View style={styles.card}>
    {rank ? (
      <GradientView start="#FFA940" end="#FF7D00" style={styles.rank}>
        <Text style={styles.rankText}>{rank}</Text>
      </GradientView>
    ) : null}
    <Text numberOfLines={2} style={[styles.title, Boolean(rank) && styles.besideRank]}>
      {title}
    </Text>
    <View style={styles.figures}>
      {figures.map(([label, text], at) => (
        <Text key={label} numberOfLines={2} style={styles.figure}>
          {`${label}：`}
          <Text
            style={[
              styles.value,
              !at && styles.first,
              text.startsWith('¥') && !at && styles.amount,
            ]}
          >
            {text}
          </Text>
        </Text>
      ))}
    </View>
  </View>
);

/**
 * A ranked title starts at 28 + 12 = 40, clear of the badge with its minimum width of 28; an
 * unranked one starts at 16. Figures are half as wide as their row, so two stand side by side.
 */
const styles = createStyle({
  card: { ...whiteCard, overflow: 'hidden' },
  rank: {
    position: 'absolute',
    top: 0,
    left: 0,
    minWidth: 28,
    height: 20,
    paddingHorizontal: 6,
    borderBottomRightRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rankText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: '$white' },
  title: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: 'bold',
    color: '$ink',
  },
  besideRank: { marginLeft: 28, paddingLeft: 12 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 16,
    rowGap: 8,
    borderTopWidth: 0.5,
    borderColor: '$line',
  },
  figure: { width: '50%', fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  value: { color: '$ink' },
  first: { fontSize: 15, fontWeight: '600' },
  amount: { color: '#DB3524' },
});
