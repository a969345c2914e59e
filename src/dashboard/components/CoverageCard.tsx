/*
 * Shows how many shops are covered out of those that could be, first as a total and then in a grid
 * by store type. The total reads `coverage.value` itself and stands outside `PanelPlace`, so that
 * its row and the button to `SupplierAreaManager` are drawn whatever state the record is in. The
 * grid gets the loaded value from `PanelPlace`, and appears only for two store types or more: one
 * type, an empty list or a missing one gives null. Each `storeType` serves as a key, so it must
 * occur once in the list.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { Panel, PanelPlace, PanelTitle } from '@/domain/figures/Panel';
import { HelpButton } from '@/domain/figures/SupplierMetricHelpSheet';
import type { TerminalCoverage } from '@/domain/supplier/supplierApi';
import { formatCount } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { $ThemeColor } from '@/kernel/supplierConstants';
import type { Loaded } from '@/kernel/useRecord';

/** The shops that a supplier reaches, and those that he could: all, and by the kind of store. */
export const CoverageCard = ({ coverage }: { coverage: Loaded<TerminalCoverage> }) => (
  <Panel>
    <PanelTitle title="终端覆盖">
      <HelpButton type={1} />
      <Text style={styles.hint}>已覆盖数 / 可覆盖数</Text>
    </PanelTitle>
    <View style={styles.total}>
      <Total coverage={coverage.value} />
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={() => NavigationService.navigate('SupplierAreaManager')}
        style={({ pressed }) => [styles.cover, pressed && styles.pressed]}
      >
        <Text style={styles.coverText}>一键覆盖</Text>
        <Icon type="item-right-go-with-circle" size={14} color={$ThemeColor} />
      </Pressable>
    </View>
    <PanelPlace record={coverage} height={204}>
      {({ storeTypeCoverages }) =>
        storeTypeCoverages?.length > 1 ? (
          <View style={styles.grid}>
            {storeTypeCoverages.map((each) => (
              <View key={each.storeType} style={styles.cell}>
                <Text style={styles.type}>{each.storeType}</Text>
                <Text style={styles.typeCounts}>
                  <Text style={styles.typeCovered}>{formatCount(each.coverageCompleted)}</Text>
                  {` / ${formatCount(each.coverageTotal)}`}
                </Text>
              </View>
            ))}
          </View>
        ) : null
      }
    </PanelPlace>
  </Panel>
);

/**
 * Without a value both expressions are undefined and the text stays empty, while `minHeight` of
 * the row around it holds the place. The check is on the object and not on the number, so a count
 * of 0 is still formatted and shown.
 */
const Total = ({ coverage }: { coverage?: TerminalCoverage }) => (
  <Text style={styles.counts}>
    <Text style={styles.covered}>{coverage && formatCount(coverage.coverageCompleted)}</Text>
    {coverage && ` / ${formatCount(coverage.coverageTotal)}`}
  </Text>
);

/**
 * Two cells fit in a row: 45% twice leaves a tenth of the width for the gap of 8, whereas 50%
 * twice plus the gap would wrap to one cell per row. `flexGrow` then fills the rest, so the last
 * of an odd number of cells takes a whole row.
 */
const styles = createStyle({
  hint: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  total: {
    // Keeps their room while the figures load.
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 4,
  },
  counts: { fontSize: 14, lineHeight: 36, color: '$inkFaint' },
  covered: { fontSize: 28, fontWeight: 'bold', color: '$brand_color' },
  cover: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: '#E8F3FF',
  },
  coverText: { fontSize: 13, lineHeight: 18, color: '$brand_color' },
  pressed: { opacity: 0.7 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8, gap: 8 },
  cell: {
    flexBasis: '45%',
    flexGrow: 1,
    padding: 10,
    borderRadius: 6,
    backgroundColor: '$colorBackground',
  },
  type: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  typeCounts: { marginTop: 4, fontSize: 12, lineHeight: 20, color: '$inkFaint' },
  typeCovered: { fontSize: 16, fontWeight: '600', color: '$ink' },
});
