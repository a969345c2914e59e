/*
 * Shows several short rankings of the same sales, with bars for areas, a ring for categories and
 * folding tables for the others. The filter comes from outside and is passed down with the scope,
 * so a change of period or area reaches all of them together. Figures are loaded per ranking
 * through `useFigures`, drawn by `FiguresPlace` and wrapped in a `Section`, whose link opens the
 * full ranking with the same filter.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { BarChart, RingChart } from '@/components/chart/charts';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { type SalesGroupRow, SalesGroupType } from '@/domain/supplier/supplierApi';
import { NavigationService } from '@/kernel/navigation';
import { ChoiceBar } from './ChoiceBar';
import { FiguresPlace, NothingSold } from './FiguresPlace';
import { AreaPill, PeriodBar } from './FilterBar';
import { Panel, PanelTitle } from './Panel';
import {
  AREA_LEVELS,
  type AreaLevel,
  areaGroupTypes,
  type RankingRoute,
  rankings,
} from './rankings';
import { SalesTable, SalesTableHead, SalesTableRow } from './SalesTable';
import { HelpButton } from './SupplierMetricHelpSheet';
import { type Figures, useFigures } from './useFigures';
import type { SalesFilter, SalesScope } from './useSalesFilter';

/**
 * What the sections need to load and to link: the scope and the filter. The parts below pass it on
 * whole by spreading.
 */
type Sales = SalesScope & { filter: SalesFilter };
type Props = Sales & {
  /** Has no filter of its own, but uses that of the card above; starts with districts, not cities. */
  isFollowing?: boolean;
};

/** The ten best by region, provider, kind of store, brand, category and goods. */
export function SupplierGmvRankingCard({ isFollowing = false, ...sales }: Props) {
  // Only the starting level; afterwards the bar below sets it, and each level maps to its own
  // group type for loading.
  const [level, setLevel] = useState<AreaLevel>(isFollowing ? 2 : 1);
  const byArea = useFigures(areaGroupTypes[level], sales.filter, sales);
  // Loaded here and not inside its table, because the test for emptiness needs it too. A record
  // still loading or failed has no value, so it doesn't count as empty, and its place can show
  // that state.
  const byProvider = useFigures(rankings.SupplierSalesRankService.groupType, sales.filter, sales);
  // Without sales, all rankings are empty. The one by area may be empty alone, as the platform doesn't
  // know every level of areas.
  const isEmpty = [byArea, byProvider].every(({ value }) => value?.rows.length === 0);
  // When empty, the sections are hidden by style and stay mounted. Their chosen level and loaded
  // records survive, and they can reappear once another filter brings sales. For a single item,
  // the rankings by brand, category and goods aren't mounted at all and so load nothing.
  return (
    <Panel>
      {isFollowing ? (
        <PanelTitle title={TITLE}>
          <HelpButton type={10} />
        </PanelTitle>
      ) : (
        <RankingHead filter={sales.filter} />
      )}
      {isEmpty ? <NothingSold /> : null}
      <View style={isEmpty && styles.hidden}>
        <Section {...sales} route="SupplierSalesRankArea" level={level}>
          <ChoiceBar
            labels={AREA_LEVELS}
            chosen={level}
            onChoose={setLevel}
            style={styles.levels}
          />
          <FiguresPlace figures={byArea} height={200}>
            {(rows) => <Bars rows={rows} />}
          </FiguresPlace>
        </Section>
        <Table {...sales} route="SupplierSalesRankService" figures={byProvider} />
        <LoadedTable {...sales} route="SupplierSalesRankStore" />
        {sales.itemId ? null : (
          <>
            <LoadedTable {...sales} route="SupplierSalesRankBrand" />
            <ByCategory {...sales} />
            <LoadedTable {...sales} route="SupplierSalesRankGoods" />
          </>
        )}
      </View>
    </Panel>
  );
}

const TITLE = 'GMV排行榜 TOP10';

/** The ranking's title and filter. The dashboard pins a second one to its top for long rankings. */
export const RankingHead = ({ filter }: { filter: SalesFilter }) => (
  <>
    <PanelTitle title={TITLE}>
      <HelpButton type={10} />
      <View style={styles.space} />
      <AreaPill filter={filter} />
    </PanelTitle>
    <PeriodBar filter={filter} style={styles.periods} />
  </>
);

/**
 * `level` is given only by the ranking by area, the one with a bar of levels.
 */
type SectionProps = Sales & { route: RankingRoute; level?: AreaLevel; children: ReactNode };

function Section({ route, level, children, filter, operatorId, itemId }: SectionProps) {
  const { period, areas } = filter;
  // Hands over the filter as it is at the tap: the preset, the custom period if there is one, and
  // the areas. `defaultIndex` is undefined for rankings without levels.
  const openAll = () =>
    NavigationService.push(route, {
      defaultIndex: level,
      dateIndex: period.preset,
      defaultConf: period.choice,
      areaIdListOut: areas,
      operatorId,
      itemId,
    });
  // Also begins the link's accessibility label, since the visible text of the link is the same in
  // all sections.
  const title = `按${rankings[route].name}`;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={`${title}全部数据`}
          hitSlop={12}
          onPress={openAll}
          style={({ pressed }) => [styles.all, pressed && styles.pressed]}
        >
          <Text style={styles.allText}>全部数据</Text>
          <Icon type="item-right-go-with-circle" size={14} color={themes.$inkFaint} />
        </Pressable>
      </View>
      {children}
    </View>
  );
}

type Rows = { rows: SalesGroupRow[] };
/**
 * Charts take pairs of label and value. A missing name becomes an empty label, and the amount is
 * passed on unchanged in the order of the rows.
 */
const toChart = (rows: SalesGroupRow[]) =>
  rows.map(({ groupName = '', salesAmount }) => ({ label: groupName, value: salesAmount }));

const Bars = ({ rows }: Rows) => <BarChart rows={toChart(rows)} name="GMV" />;

/**
 * A component of its own because it calls a hook: the card can leave it out for a single item,
 * while a conditional hook call in the card itself would break React's order of hooks.
 */
function ByCategory(sales: Sales) {
  const figures = useFigures(SalesGroupType.category, sales.filter, sales);
  return (
    <Section {...sales} route="SupplierSalesRankCategory">
      <FiguresPlace figures={figures} height={275}>
        {(rows) => <Shares rows={rows} />}
      </FiguresPlace>
    </Section>
  );
}

const Shares = ({ rows }: Rows) => <RingChart rows={toChart(rows)} colors={COLORS} />;
/**
 * Kept outside the component, so that the chart gets the same array on each render.
 */
const COLORS = [
  '#73DDFF',
  '#73ACFF',
  '#FDD56A',
  '#FDB36A',
  '#FD866A',
  '#9E87FF',
  '#065DFF',
  '#9347F6',
  '#E852F4',
  '#7BF2EB',
  '#4B972A',
  '#2C6495',
  '#731893',
  '#2C0C93',
  '#958028',
  '#72972C',
];

/** How many rows a table shows before it is unfolded. */
const FOLDED = 6;

/**
 * Areas are excluded as they are drawn as bars, and their group type depends on the level and not
 * on the route alone.
 */
type TableProps = Sales & { route: Exclude<RankingRoute, 'SupplierSalesRankArea'> };

/**
 * Loads by the route's group type and then draws like the table by provider, whose figures come
 * from the card. Being a component, it can be left out together with its hook.
 */
const LoadedTable = (props: TableProps) => (
  <Table {...props} figures={useFigures(rankings[props.route].groupType, props.filter, props)} />
);

function Table({ route, figures, ...sales }: TableProps & { figures: Figures }) {
  // The ranking's entry also serves as the look of its table, so frame, head and rows get the same
  // object.
  const look = rankings[route];
  // The rows for which the table was unfolded: newly loaded rows are folded again.
  const [unfolded, setUnfolded] = useState<SalesGroupRow[]>();
  return (
    <Section {...sales} route={route}>
      <FiguresPlace figures={figures} height={348}>
        {(rows) => {
          // Compares the arrays by identity. At first nothing is stored, so ten rows show as six;
          // a tap stores this very array and all ten show. Another load brings a different array,
          // which no longer matches and is folded without any effect to reset the state.
          const isFolded = unfolded !== rows;
          // The slice starts at the first row, so `at` remains the true rank in both states. With
          // six rows or fewer there is nothing to unfold and the button is left out.
          return (
            <>
              <SalesTable look={look}>
                <SalesTableHead look={look} />
                {rows.slice(0, isFolded ? FOLDED : undefined).map((row, at) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: two shops of goods may have one name
                  <SalesTableRow key={`${at} ${row.groupName}`} row={row} at={at} look={look} />
                ))}
              </SalesTable>
              {rows.length > FOLDED ? (
                <Pressable
                  accessibilityRole="button"
                  aria-expanded={!isFolded}
                  onPress={() => setUnfolded(isFolded ? rows : undefined)}
                  style={styles.fold}
                >
                  <Text style={styles.allText}>{isFolded ? '展开' : '收起'}</Text>
                  <Icon
                    type={isFolded ? 'fiflter-pull' : 'fiflter-up'}
                    size={12}
                    color={themes.$inkFaint}
                  />
                </Pressable>
              ) : null}
            </>
          );
        }}
      </FiguresPlace>
    </Section>
  );
}

const styles = createStyle({
  hidden: { display: 'none' },
  space: { flex: 1 },
  periods: { marginTop: 10 },
  section: { marginTop: 16, paddingTop: 12, borderTopWidth: 0.5, borderColor: '$line' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
  },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  all: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  allText: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  pressed: { opacity: 0.6 },
  levels: { marginBottom: 12 },
  fold: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
});
