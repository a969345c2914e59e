/*
 * Holds the controls that change a `SalesFilter`: a bar for the period and two looks of a control
 * for the areas. They keep no copy of the filter: they read it from their props, open a sheet
 * where a choice needs one, and write back through `setPeriod` or `setAreas`. The sheet's confirm
 * callback does the writing, so leaving a sheet without confirming leaves the filter alone.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle, themes } from '@/components/theme';
import { AreaSelector } from '@/domain/supplier/AreaSelector';
import { wholeCountry } from '@/domain/supplier/selectedAreas';
import { ChoiceBar } from './ChoiceBar';
import { DashboardDateRangePicker } from './DashboardDateRangePicker';
import { CUSTOM, labelOf, PRESETS, type Preset } from './periods';
import type { SalesFilter } from './useSalesFilter';

type PeriodProps = {
  filter: SalesFilter;
  /** Names what the usual ranges are compared with. */
  showMore?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Chooses the period of the figures. The last button shows the days of a custom period. */
export function PeriodBar({ filter: { period, setPeriod }, showMore, style }: PeriodProps) {
  const { showBottom } = useModal();
  // `choice` is the custom period last confirmed. It may be present while another preset is in
  // use.
  const { preset, choice } = period;
  // A copy, as the custom label is written into it below; writing into `PRESETS` itself would
  // change the shared list for other users.
  const labels: string[] = [...PRESETS];
  if (preset === CUSTOM && choice) labels[CUSTOM] = labelOf(choice);

  const choose = (index: Preset) => {
    // A usual period applies at once. `choice` is passed along so that the picker still opens with
    // the former custom period later.
    if (index !== CUSTOM) return setPeriod({ preset: index, choice });
    // The custom button opens the picker even if it is already the chosen one, which is how its
    // days are changed. The preset moves to `CUSTOM` only on confirming.
    showBottom({
      scrollEnable: false,
      content: (
        <DashboardDateRangePicker
          defaultConf={choice}
          showMore={showMore}
          onConfirm={(next) => setPeriod({ preset: CUSTOM, choice: next })}
        />
      ),
    });
  };
  return <ChoiceBar labels={labels} chosen={preset} onChoose={choose} style={style} />;
}

/**
 * Shared by both area controls. The sheet starts from the areas as they were at the last render,
 * and `setAreas` receives the selector's result directly.
 */
function useAreaSheet({ areas, setAreas }: SalesFilter) {
  const { showBottom } = useModal();
  return () =>
    showBottom({
      scrollEnable: false,
      content: <AreaSelector areaIdListOut={areas} onConfirm={setAreas} />,
    });
}

/**
 * Looks at the first area only, so the whole country must stand first to count. An empty list
 * doesn't count as the country and gets the colours of a custom choice.
 */
const isCountry = ({ areas }: SalesFilter) => areas[0]?.id === wholeCountry.id;

/** Chooses the areas of the figures. */
export function AreaPill({ filter }: { filter: SalesFilter }) {
  const choose = useAreaSheet(filter);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      onPress={choose}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Pill filter={filter} text={isCountry(filter) ? wholeCountry.selectedAreaName : OWN_AREAS}>
        <Icon type="brand_location" size={14} color={colorFor(filter)} />
      </Pill>
    </Pressable>
  );
}

/** Chooses the areas, too, but as wide as the page, and names the region if only one is chosen. */
export function AreaRow({ filter }: { filter: SalesFilter }) {
  const choose = useAreaSheet(filter);
  // Two entries are enough to tell the cases apart: a second one means the general label, a single
  // one shows its own name, and none gives an empty text.
  const [first, second] = filter.areas;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={choose}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon type="brand_location" size={18} color={themes.$inkSoft} />
      <Pill filter={filter} text={second ? OWN_AREAS : (first?.selectedAreaName ?? '')} />
      <View style={styles.space} />
      <Icon type="item-right-go-arrow" size={14} color={themes.$inkFaint} />
    </Pressable>
  );
}

const OWN_AREAS = '自定义区域';
const colorFor = (filter: SalesFilter) =>
  isCountry(filter) ? themes.$inkSoft : themes.$brand_color;

type PillProps = { filter: SalesFilter; text: string; children?: ReactNode };

/**
 * Takes its colours from the filter, not from `text`, so both area controls highlight a choice by
 * the same test.
 */
const Pill = ({ filter, text, children }: PillProps) => (
  <View style={[styles.pill, !isCountry(filter) && styles.chosenPill]}>
    <Text numberOfLines={1} style={[styles.text, { color: colorFor(filter) }]}>
      {text}
    </Text>
    {children}
  </View>
);

/**
 * `flexShrink` on the pill and its text lets a long region name be cut to one line instead of
 * pushing its neighbours out of the row.
 */
const styles = createStyle({
  pill: {
    flexShrink: 1,
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: '$colorBackground',
  },
  chosenPill: { backgroundColor: '#E8F3FF' },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  row: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  space: { flex: 1 },
  pressed: { opacity: 0.7 },
});
