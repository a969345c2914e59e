/*
 * Loads the same filter and scope twice: as one total for the four boxes, and in steps of time for
 * the chart. The rows of the chart carry all four figures, so tapping a box only changes which
 * field is drawn and loads nothing. The scope decides the title and whether the help button is
 * there. Totals that belong to a former filter are drawn at half opacity.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { LineChart } from '@/components/chart/charts';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle } from '@/components/theme';
import { type SalesGroupRow, SalesGroupType } from '@/domain/supplier/supplierApi';
import { formatShowPric } from '@/kernel/money';
import { FiguresPlace } from './FiguresPlace';
import { AreaPill, PeriodBar } from './FilterBar';
import { Panel, PanelPlace, PanelTitle } from './Panel';
import { stepOf } from './periods';
import { HelpButton } from './SupplierMetricHelpSheet';
import { useFigures } from './useFigures';
import type { SalesFilter, SalesScope } from './useSalesFilter';

/**
 * `figure` names a field of a row, and the same name with `Mon` appended names its change in
 * percent, so a further metric needs both fields. The first entry is the one chosen at the start.
 */
const METRICS = [
  { key: 'GMV', figure: 'salesAmount', unit: '元' },
  { key: '客单价', figure: 'orderAvgAmount', unit: '元' },
  { key: '订单量', figure: 'orderCount', unit: '个' },
  { key: '下单门店数', figure: 'buyerCount', unit: '个' },
] as const;
/**
 * A union of the four literal entries, which lets TypeScript check `row[metric.figure]` and the
 * `Mon` fields against the row's type.
 */
type Metric = (typeof METRICS)[number];

type Props = SalesScope & { filter: SalesFilter };

/** Four figures of a period, compared with the period before, and a line chart of the chosen one. */
export function SupplierTrendCard({ filter, ...scope }: Props) {
  const totals = useFigures(SalesGroupType.total, filter, scope);
  // The step follows from the period: preset 0 is drawn by hours, presets 1 and 2 by days, and a
  // custom period by what was chosen in the sheet.
  const series = useFigures(stepOf(filter.period), filter, scope);

  // For another period, the first figure is chosen again.
  const { period } = filter;
  // The choice is stored with the period object it was made in, and is compared by identity. A new
  // period object therefore drops it in the very same render, without an effect that resets it,
  // while a change of areas keeps it.
  const [chosen, setChosen] = useState<{ metric: Metric; period: object }>();
  const metric = chosen?.period === period ? chosen.metric : METRICS[0];

  // A period without sales has no `lastTime`: the former time stays.
  const lastTime = totals.value?.rows[0]?.lastTime;
  // Empty until a first time arrives. Until then the card prints a single space, so that the line
  // keeps its height and the parts below don't jump.
  const [updatedAt, setUpdatedAt] = useState('');
  useEffect(() => {
    // Copied into state only when there is a time, because a value read straight from `totals`
    // would vanish with the next period without sales.
    if (lastTime) setUpdatedAt(lastTime);
  }, [lastTime]);

  // True only when the figures are limited neither to a provider nor to an item; either one
  // switches the title and removes the help button.
  const isOfAll = !scope.operatorId && !scope.itemId;
  return (
    <Panel>
      <PanelTitle title={isOfAll ? '经营概览' : '走势分析'}>
        {isOfAll ? <HelpButton type={2} /> : null}
        <View style={styles.space} />
        <AreaPill filter={filter} />
      </PanelTitle>
      <Text style={styles.updated}>{updatedAt ? `更新时间 ${updatedAt}` : ' '}</Text>
      <PeriodBar filter={filter} showMore style={styles.bar} />
      <View style={styles.strip}>
        <PanelPlace record={totals} height={90}>
          {({ rows: [total] }) => (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              accessibilityRole="tablist"
              style={totals.isOutdated && styles.pale}
              contentContainerStyle={styles.metrics}
            >
              {METRICS.map((each) => (
                <MetricBox
                  key={each.key}
                  metric={each}
                  total={total}
                  isChosen={each === metric}
                  onPress={() => setChosen({ metric: each, period })}
                />
              ))}
            </ScrollView>
          )}
        </PanelPlace>
      </View>
      <FiguresPlace figures={series} height={235}>
        {(rows) => <Trend rows={rows} metric={metric} />}
      </FiguresPlace>
    </Panel>
  );
}

/**
 * Draws the points in the order of the rows. A row without `groupName` still gets its point, with
 * an empty label.
 */
function Trend({ rows, metric }: { rows: SalesGroupRow[]; metric: Metric }) {
  const points = rows.map((row) => ({ label: row.groupName ?? '', value: row[metric.figure] }));
  return <LineChart rows={points} name={metric.key} unit={metric.unit} />;
}

type BoxProps = {
  metric: Metric;
  /** A period without sales has none. */
  total?: SalesGroupRow;
  isChosen: boolean;
  onPress: () => void;
};

/**
 * Red stands for a rise and green for a fall, as is usual in Chinese figures, so the colours must
 * not be swapped to the Western habit.
 */
const UP = { name: '上升', color: '#E7402F', icon: 'caret-up' };
const DOWN = { name: '下降', color: '#22A472', icon: 'caret-down' };
/**
 * Without an icon, the box draws a small dash in the same grey instead.
 */
const LEVEL = { name: '持平', color: '#86909C', icon: undefined };

function MetricBox({ metric: { key, figure }, total, isChosen, onPress }: BoxProps) {
  // A missing total or a missing change counts as 0, so the box reads "0%" and is shown as level.
  const change = total?.[`${figure}Mon`] ?? 0;
  const { name, color, icon } = change > 0 ? UP : change < 0 ? DOWN : LEVEL;
  // The sign is dropped here, since the arrow, the colour and the spoken name carry it: a change
  // of −12.5 is shown as "12.5%" with `DOWN`.
  const rate = `${Math.abs(change)}%`;
  const value = formatShowPric(total?.[figure]);
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isChosen}
      accessibilityLabel={`${key} ${value}，${name} ${rate}`}
      onPress={onPress}
      style={[styles.metric, isChosen && styles.chosen]}
    >
      <Text style={styles.key}>{key}</Text>
      <Text style={styles.value}>{value}</Text>
      <View style={styles.change}>
        <Text style={[styles.rate, { color }]}>{rate}</Text>
        {icon ? <KitIcon type={icon} size={12} color={color} /> : <View style={styles.level} />}
      </View>
    </Pressable>
  );
}

const styles = createStyle({
  space: { flex: 1 },
  updated: { marginTop: 2, fontSize: 11, lineHeight: 16, color: '$inkFaint' },
  bar: { marginTop: 10 },
  strip: { marginVertical: 12, marginHorizontal: -12 },
  pale: { opacity: 0.5 },
  metrics: { columnGap: 8, paddingHorizontal: 12 },
  metric: {
    minWidth: 104,
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  chosen: { borderColor: '$brand_color', backgroundColor: '$colorBackground' },
  key: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  value: { marginVertical: 4, fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '$ink' },
  change: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  rate: { fontSize: 12, lineHeight: 16 },
  level: { width: 8, height: 2, borderRadius: 1, backgroundColor: LEVEL.color },
});
