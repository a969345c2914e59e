/*
 * Shows one row of the coverage statistics: a name, a badge or an arrow, the overall count and the
 * count of each channel. A row for a region can also unfold its providers, which are loaded by
 * `loadProviders` when `ProviderRows` mounts and drawn with the same `Terminals` and
 * `CoverButton`. The filter comes from the parent and goes down unchanged: its state helps to
 * choose the badges, its province decides about the dot, and the whole of it goes into the request
 * for providers. The only state kept here is whether the providers are unfolded.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle, themes } from '@/components/theme';
import { formatCount } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';
import { type CoverageStatisticRow, statisticType } from '../api';
import { badgeOf, type CoverageFilter, loadProviders } from '../lib/coverage';
import { CoverButton } from './CoverButton';

type Props = {
  row: CoverageStatisticRow;
  /**
   * Used for the badges of this row and its providers, for the dot, and for loading the providers.
   */
  filter: CoverageFilter;
  /** The first row is the total. */
  isFirst: boolean;
  /** Opens the regions below this one. */
  onOpen?: () => void;
};

/** How many shops the supplier reaches in a region, and through whom. */
export function CoverageRow({ row, filter, isFirst, onOpen }: Props) {
  // A badge takes the place of the arrow, but the card keeps its `onOpen`, so a row with a badge
  // can still lead further down.
  const badge = badgeOf(row, filter.state);
  const isRegion = row.statisticType === statisticType.region;
  // A region has a dot in any case. Other rows have one only while no province is chosen, and the
  // country row never has one: with a `provinceId` set, a city row goes without, while the regions
  // keep theirs.
  const hasDot = isRegion || (!filter.provinceId && row.statisticType !== statisticType.country);
  return (
    <PressCard onPress={onOpen} style={[styles.row, isFirst && styles.first]}>
      <View style={styles.head}>
        {hasDot ? <View style={styles.dot} /> : null}
        <CardTitle name={row.statisticName} role="button" style={styles.title}>
          <Text numberOfLines={2} style={styles.name}>
            {row.statisticName}
          </Text>
        </CardTitle>
        {badge ? <CoverButton row={row} badge={badge} /> : null}
        {!badge && onOpen ? (
          <Icon type="item-right-go-arrow" size={14} color={themes.$brand_color} />
        ) : null}
      </View>
      <Terminals row={row} />
      {isRegion ? <Providers region={row} filter={filter} /> : null}
    </PressCard>
  );
}

/**
 * Used both for a row and for each provider inside it, since both have the same type. Without a
 * channel list only the overall count remains. Channels are keyed by name, so a name may occur
 * only once in a row; at half the width each, they stand in two columns.
 */
function Terminals({ row }: { row: CoverageStatisticRow }) {
  const channels = row.statisticDetailInfoList ?? [];
  return (
    <>
      <View style={styles.total}>
        <Text style={styles.label}>整体覆盖情况</Text>
        <Counts of={row} />
      </View>
      <View style={styles.channels}>
        {channels.map((channel) => (
          <View key={channel.channelName} style={styles.channel}>
            <Text numberOfLines={1} style={styles.label}>
              {channel.channelName}
            </Text>
            <Counts of={channel} />
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * Asks for no more than the two counts, so that a whole row and a single channel both fit.
 */
const Counts = ({ of }: { of: Pick<CoverageStatisticRow, 'count' | 'totalCount'> }) => (
  <Text style={styles.counts}>
    <Text style={styles.covered}>{formatCount(of.count)}</Text>
    {`/${formatCount(of.totalCount)}`}
  </Text>
);

/**
 * Shared by `Providers` and `ProviderRows`, which lets the first pass its props on as they are.
 */
type ProvidersProps = { region: CoverageStatisticRow; filter: CoverageFilter };

/** The providers of a region, folded away at first. */
function Providers(props: ProvidersProps) {
  // `ProviderRows` is mounted only while this is true. A folded region therefore requests no
  // providers, and a long list of regions doesn't start a request for each. Folding unmounts the
  // rows and drops the state of their hook.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {isOpen ? <ProviderRows {...props} /> : null}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${isOpen ? '收起' : '展开'}${props.region.statisticName}服务商`}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
      >
        <Text style={styles.toggleText}>{isOpen ? '收起服务商' : '展开服务商'}</Text>
        <Icon type={isOpen ? 'arrow_up' : 'arrow_down'} size={12} color={themes.$brand_color} />
      </Pressable>
    </>
  );
}

function ProviderRows({ region, filter }: ProvidersProps) {
  const providers = useRecord(() => loadProviders(region, filter), [], { reloadOnShow: true });
  // The failure is looked at before the value, so a failed load shows the retry line even if a
  // value is present.
  if (providers.failure) return <RetryLine onReload={providers.reload} />;
  // Only a missing value means waiting. An empty list is truthy, so it passes this check and
  // simply draws no providers.
  if (!providers.value)
    return (
      <View style={styles.waiting}>
        <LoadingOverlay loading />
      </View>
    );
  return providers.value.map((row) => {
    // Each provider gets its own badge from the same filter state, independent of the badge of its
    // region.
    const badge = badgeOf(row, filter.state);
    // The key joins type and id, so rows of different types may share an id without clashing.
    return (
      <View key={`${row.statisticType} ${row.statisticId}`} style={styles.provider}>
        <View style={styles.head}>
          <Text numberOfLines={2} style={[styles.title, styles.name]}>
            {row.statisticName}
          </Text>
          {badge ? <CoverButton row={row} badge={badge} /> : null}
        </View>
        <Text style={styles.label}>{'服务区域 '}</Text>
        <Text style={styles.area}>{row.regionName}</Text>
        <View style={styles.rule} />
        <Terminals row={row} />
      </View>
    );
  });
}

/**
 * The negative bottom margin of `toggle` cancels the padding of `row`, both 10, so the toggle
 * reaches the lower edge of the card. `waiting` has a height of its own to give the loading
 * overlay room before there are any rows.
 */
const styles = createStyle({
  row: {
    marginHorizontal: 8,
    marginBottom: 8,
    padding: 10,
    borderRadius: 8,
    backgroundColor: '$colorBackground',
  },
  first: { backgroundColor: '#F2F8FF' },
  pressed: { opacity: 0.6 },
  head: { minHeight: 24, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '$brand_color' },
  title: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 8,
  },
  label: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  counts: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  covered: { fontSize: 14, fontWeight: '600', color: '$ink' },
  channels: { flexDirection: 'row', flexWrap: 'wrap' },
  channel: { width: '50%', marginTop: 8, paddingRight: 4 },
  toggle: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    marginBottom: -10,
  },
  toggleText: { fontSize: 12, lineHeight: 16, color: '$brand_color' },
  waiting: { height: 120 },
  provider: { marginTop: 8, padding: 8, borderRadius: 6, backgroundColor: '$white' },
  area: { fontSize: 12, lineHeight: 18, color: '$ink' },
  rule: { height: 0.5, marginTop: 8, backgroundColor: '$line' },
});
