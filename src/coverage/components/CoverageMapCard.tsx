/*
 * Draws a card with a coloured map of the provinces and, below it, covered and total counts for
 * three levels, with a button that calls the service number. `CoverageMapCard` gives the loaded
 * record to `PanelPlace`, which hands the value to `Coverage` for drawing. One list, `SHARES`,
 * supplies the colours of the map, its legend and the spoken description, so the three agree.
 */
import { Pressable, Text, View } from 'react-native';
import { ChinaMap } from '@/components/chart/charts';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { Panel, PanelPlace, PanelTitle } from '@/domain/figures/Panel';
import { HelpButton } from '@/domain/figures/SupplierMetricHelpSheet';
import { call } from '@/domain/service/call';
import { settings } from '@/kernel/settings';
import type { Loaded } from '@/kernel/useRecord';
import type { ProvinceCoverageMap } from '../api';

/** The height of the card, with the margin above it. */
export const MAP_CARD = 382;

/**
 * The position in this list is the `bindType` of a province: 0 takes the first entry, 2 the last.
 * Changing the order would therefore recolour the map. The colours must also differ from one
 * another, because the spoken description finds the provinces of a share by colour.
 */
const SHARES = [
  { label: '可覆盖', color: '#CFE3FF' },
  { label: '部分覆盖', color: '#8FBCFF' },
  { label: '已覆盖', color: '#3173E8' },
];

/** A map of how far each province is covered, and the number of covered places. */
export const CoverageMapCard = ({ map }: { map: Loaded<ProvinceCoverageMap> }) => (
  <View style={styles.card}>
    <Panel>
      <PanelTitle title="全国区域分布" />
      <PanelPlace record={map} height={318}>
        {(value) => <Coverage map={value} />}
      </PanelPlace>
    </Panel>
  </View>
);

function Coverage({ map }: { map: ProvinceCoverageMap }) {
  // A `bindType` outside the list finds no share, and `flatMap` then drops the province: 3 gives
  // an empty array, 2 gives one region in '#3173E8'. Without a list from the server the map has no
  // coloured regions.
  const regions = (map.operatorBindInfo ?? []).flatMap(({ provinceName, bindType }) => {
    const share = SHARES[bindType];
    return share ? [{ name: provinceName, color: share.color }] : [];
  });
  // Each entry holds the label, the covered count, the total and the number of the help text. The
  // label is also the React key, so it must stay unique.
  const counts = [
    ['省级 ', map.provinceBindOperatorCount, map.provinceOperatorCount, 7],
    ['市级 ', map.cityBindOperatorCount, map.cityOperatorCount, 8],
    ['区县级 ', map.regionBindOperatorCount, map.regionOperatorCount, 9],
  ] as const;
  // The accessibility label repeats in words what the colours show: for each share its name, then
  // its provinces. Missing counts appear as 0, so a level without data reads "0/0".
  return (
    <>
      <ChinaMap
        regions={regions}
        legend={SHARES}
        accessibilityLabel={`全国区域分布：${SHARES.map(
          ({ label, color }) =>
            `${label}${regions
              .filter((region) => region.color === color)
              .map(({ name }) => name)
              .join('、')}`,
        ).join('；')}`}
      />
      <View style={styles.counts}>
        {counts.map(([label, covered, all, type]) => (
          <View key={label} style={styles.level}>
            <View style={styles.label}>
              <Text style={styles.text}>{label}</Text>
              <HelpButton type={type} />
            </View>
            <Text style={styles.text}>
              <Text style={styles.covered}>{covered ?? 0}</Text>
              {`/${all ?? 0}`}
            </Text>
          </View>
        ))}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="客服电话"
          hitSlop={8}
          onPress={() => call(settings.servicePhone)}
          style={({ pressed }) => [styles.phone, pressed && styles.pressed]}
        >
          <Icon type="phone-icon" size={20} color="#3173E8" />
        </Pressable>
      </View>
    </>
  );
}

/**
 * The outer height is fixed, so the card takes the same room whether the record is loading, failed
 * or shown.
 */
const styles = createStyle({
  card: { height: MAP_CARD },
  counts: { flexDirection: 'row', alignItems: 'center', marginTop: 12, columnGap: 8 },
  level: { flex: 1, alignItems: 'center', rowGap: 4 },
  label: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 13, lineHeight: 20, color: '$inkFaint' },
  covered: { fontSize: 18, fontWeight: 'bold', color: '$ink' },
  phone: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E8F3FF',
  },
  pressed: { opacity: 0.6 },
});
