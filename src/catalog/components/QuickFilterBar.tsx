/*
 * Shows a row of quick filters over the search results, with a panel of options that unfolds
 * beneath it. Taps in a panel change a draft: brands in the parent's `selectedBrandIds`, attribute
 * values in `unfolded` itself. The search changes when the draft is confirmed through `setArgs`;
 * the stock chip has no panel and changes it at once. `unfolded` belongs to the parent because the
 * sort menu shares it, so one value decides which of them is open. The last button folds the panel
 * up and opens the full drawer.
 */
import type { Dispatch, SetStateAction } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { aboveDropDown, DropDownPanel } from '@/components/overlay/DropDownPanel';
import { createStyle, themes } from '@/components/theme';
import type { FilterOption, SearchResult } from '@/domain/goods/types';
import { SEARCH_CONFIG } from '@/domain/search/constants';
import { useSearch } from '@/domain/search/SearchProvider';
import { attributesOf, heldKeys, isNarrowed, toggled } from '@/domain/search/searchArgs';
import { OptionChip } from '@/domain/source/OptionChip';
import { ResetConfirmButtons } from '@/domain/source/ResetConfirmButtons';
import { useAfterPause } from '@/kernel/useAfterPause';

/**
 * `group` in it is the heading of the attribute; it serves as chip label, React key and key in the
 * `attributes` argument alike.
 */
type AttributeGroup = NonNullable<SearchResult['attributes']>[number];
/**
 * `chosen` is the draft of an attribute panel. It lives inside the panel's own state, so folding
 * up without confirming drops it, and the next opening starts from the search arguments again.
 */
type Panel = { kind: 'brands' } | { kind: 'attribute'; group: AttributeGroup; chosen: string[] };
/** What is unfolded over the goods: the choice of a sort order, or a panel of this bar. */
export type Unfolded = 'orders' | Panel | undefined;

type Props = {
  unfolded: Unfolded;
  setUnfolded: Dispatch<SetStateAction<Unfolded>>;
  setDrawerVisible: (isVisible: boolean) => void;
  allBrands: FilterOption[];
  /**
   * The draft of the brand panel, as string keys. It is held by the parent and not in `unfolded`,
   * and reaches the search in `confirm`.
   */
  selectedBrandIds: string[];
  setSelectedBrandIds: (keys: string[]) => void;
  /** The search is limited to this brand. */
  brandIds?: string;
};

/** What people filter by most, one tap away; "筛选" opens the rest. */
export function QuickFilterBar({
  unfolded,
  setUnfolded,
  setDrawerVisible,
  allBrands,
  selectedBrandIds,
  setSelectedBrandIds,
  brandIds,
}: Props) {
  const { args, firstArgs, setArgs, result } = useSearch();
  // Three options to a row.
  const option = [styles.option, { width: (useWindowDimensions().width - 48) / 3 }];
  const isNarrow = isNarrowed(args, firstArgs);
  // Undefined while the sort menu is open, so the bar then acts as if nothing of its own were
  // unfolded.
  const panel = panelOf(unfolded);
  const afterTaps = useAfterPause(300);
  const afterClosing = useAfterPause(100);
  const close = () => setUnfolded(undefined);

  // The updater form reads what is unfolded when it runs, which may be later than the tap because
  // the call goes through `afterTaps`. An open panel of either kind folds up; with none open, or
  // with the sort menu open, the group's panel unfolds with the values that the search holds now.
  const pressGroup = (group: AttributeGroup) =>
    setUnfolded((open) =>
      panelOf(open)
        ? undefined
        : { kind: 'attribute', group, chosen: attributesOf(args)[group.group] ?? [] },
    );

  // `panel` is a constant of this render, so it can still be read after `close()`. A brand fixed
  // by the link wins over the draft; otherwise `['12', '34']` is sent as `12_34`, and an empty
  // draft as an empty string. For an attribute the other groups are spread in first, as `setArgs`
  // gets the whole `attributes` object and they would be lost from it.
  function confirm() {
    close();
    if (panel?.kind === 'brands') setArgs({ brandIds: brandIds ?? selectedBrandIds.join('_') });
    if (panel?.kind === 'attribute')
      setArgs({ attributes: { ...attributesOf(args), [panel.group.group]: panel.chosen } });
  }
  // Empties the draft and leaves the panel open; the search stays as it is until `confirm`. With a
  // brand fixed by the link the brand draft is left alone.
  function reset() {
    if (panel?.kind === 'attribute') setUnfolded({ ...panel, chosen: [] });
    else if (!brandIds) setSelectedBrandIds([]);
  }

  // Before the first answer there are no groups, and the bar shows just the stock and brand chips.
  // The groups left out by the limit get no chip here.
  const groups = (result?.attributes ?? []).slice(0, SEARCH_CONFIG.filterQuickOptionNum - 1);
  return (
    <>
      <View style={styles.bar}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          <Chip
            label="仅看有货"
            isLit={Boolean(args.inStock)}
            onPress={() => setArgs({ inStock: args.inStock ? '' : 1 })}
          />
          <Chip
            label="品牌"
            isLit={brandIds === undefined && heldKeys(args.brandIds).length > 0}
            isOpen={panel?.kind === 'brands'}
            onPress={() => setUnfolded(panel ? undefined : { kind: 'brands' })}
          />
          {groups.map((group) => (
            <Chip
              key={group.group}
              label={group.group}
              isLit={Boolean(attributesOf(args)[group.group]?.length)}
              isOpen={
                group.nameAndCounts.length > 0
                  ? panel?.kind === 'attribute' && panel.group.group === group.group
                  : undefined
              }
              onPress={() => afterTaps(() => pressGroup(group))}
            />
          ))}
        </ScrollView>
        <Pressable
          accessibilityRole="button"
          style={styles.filter}
          onPress={() => {
            // The panel is folded up first and the drawer is asked for through `afterClosing`, so
            // the two are not opened and closed in the same step.
            close();
            afterClosing(() => setDrawerVisible(true));
          }}
        >
          <Text style={[styles.text, isNarrow && styles.litText]}>筛选</Text>
          <Icon
            type="ic-zorva-filter"
            size={14}
            color={isNarrow ? themes.$primaryColor : '#1D2129'}
          />
        </Pressable>
      </View>
      <DropDownPanel visible={panel !== undefined} closeFunc={close} contentStyle={styles.panel}>
        <ScrollView contentContainerStyle={styles.options}>
          {panel?.kind === 'brands' &&
            allBrands.map(({ key, name }) => (
              <OptionChip
                key={key}
                label={name}
                isChosen={selectedBrandIds.includes(String(key))}
                disabled={brandIds !== undefined}
                style={option}
                onPress={() => setSelectedBrandIds(toggled(selectedBrandIds, String(key)))}
              />
            ))}
          {panel?.kind === 'attribute' &&
            panel.group.nameAndCounts.map(({ name }) => (
              <OptionChip
                key={name}
                label={name}
                isChosen={panel.chosen.includes(name)}
                style={option}
                onPress={() => setUnfolded({ ...panel, chosen: toggled(panel.chosen, name) })}
              />
            ))}
        </ScrollView>
        <ResetConfirmButtons onCancel={reset} onSubmit={confirm} />
      </DropDownPanel>
    </>
  );
}

/**
 * Maps the sort menu's `'orders'` to undefined and passes panels through. `pressGroup` needs it as
 * well as the render, since it looks at a newer state than the one rendered.
 */
const panelOf = (unfolded: Unfolded) => (unfolded === 'orders' ? undefined : unfolded);

type ChipProps = {
  label: string;
  /** Some option of this filter is chosen. */
  isLit: boolean;
  /** Whether its panel of options is unfolded; missing if it has none. */
  isOpen?: boolean;
  onPress: () => void;
};

/**
 * `isOpen` has three states: true and false draw an arrow up or down, undefined draws none. A chip
 * turns red when a value is chosen or its panel is open, but `selected` for screen readers follows
 * the chosen value alone.
 */
function Chip({ label, isLit, isOpen, onPress }: ChipProps) {
  const isRed = isLit || isOpen;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: isLit, expanded: isOpen }}
      hitSlop={{ top: 7, bottom: 7 }}
      style={[styles.chip, isRed && styles.lit]}
      onPress={onPress}
    >
      <Text style={[styles.text, isRed && styles.litText]} numberOfLines={1}>
        {label}
      </Text>
      {isOpen !== undefined && (
        <Icon
          type={isOpen ? 'ic-zorva-shang1' : 'ic-zorva-xia1'}
          size={8}
          color={isRed ? themes.$primaryColor : '#86909C'}
        />
      )}
    </Pressable>
  );
}

/**
 * Exported because the search screen adds it to the height of the sort bar to place the sort menu.
 * A chip is 28 high, and its `hitSlop` of 7 above and below makes the full 42 tappable; change
 * these together.
 */
export const FILTER_BAR_HEIGHT = 42;

/**
 * `aboveDropDown` is spread first in `bar`, so the bar's own keys win where both set the same one.
 */
const styles = createStyle({
  bar: {
    ...aboveDropDown,
    flexDirection: 'row',
    alignItems: 'center',
    height: FILTER_BAR_HEIGHT,
    backgroundColor: '$white',
  },
  chips: { alignItems: 'center', paddingHorizontal: 12, columnGap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 90,
    maxWidth: 140,
    height: 28,
    paddingHorizontal: 12,
    columnGap: 4,
    borderWidth: 1,
    borderColor: '$fill',
    borderRadius: 14,
    backgroundColor: '$fill',
  },
  lit: { borderColor: '$primaryColor', backgroundColor: '#FFECE8' },
  text: { flexShrink: 1, fontSize: 12, color: '$ink' },
  litText: { color: '$primaryColor' },
  filter: {
    // The filters scroll away beneath this button.
    boxShadow: '-10px 0 6px -6px #fff',
    backgroundColor: '$white',
    flexDirection: 'row',
    alignItems: 'center',
    height: '100%',
    paddingHorizontal: 12,
    columnGap: 4,
  },
  panel: { maxHeight: 325, marginTop: 82, backgroundColor: '$white' },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 12,
    gap: 12,
  },
  option: { height: 28, borderRadius: 14 },
});
