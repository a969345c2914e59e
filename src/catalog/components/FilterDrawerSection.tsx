/*
 * Draws one titled group of filter chips for the drawer and reports presses to its owner. Which
 * keys are chosen comes in through props, and a press sends the next list out through `onChange`;
 * the component itself holds just whether the group is unfolded. The header names the chosen
 * options, so a choice hidden by folding can still be read. The width hook is exported because the
 * drawer around the group must be measured by the same rule as the chips in it.
 */
import { useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import type { FilterOption } from '@/domain/goods/types';
import { SEARCH_CONFIG } from '@/domain/search/constants';
import { toggled } from '@/domain/search/searchArgs';
import { OptionChip } from '@/domain/source/OptionChip';

const { drawerWidthScale, drawerItemNumInOneRow, drawerItemMaxInField } = SEARCH_CONFIG;

/** How wide the drawer and the options in it are. */
export function useDrawerWidths() {
  const drawer = useWindowDimensions().width * drawerWidthScale;
  // With three options to a row they take `drawer - 60`, and two gaps of 12 bring the row to
  // `drawer - 36`. The 8 taken off each option pays for the gaps, so a change to `gap` in
  // `styles.options` needs a change here; a fourth option in the row would exceed `drawer - 36`.
  return { drawer, option: (drawer - 36) / drawerItemNumInOneRow - 8 };
}

type Props = {
  title: string;
  options?: FilterOption[];
  chosen: string[];
  onChange: (keys: string[]) => void;
  /** One choice only. */
  isRadioSelect?: boolean;
  disabled?: boolean;
};

/** One group of filter options. Of many options only the first show until the section is unfolded. */
export function FilterDrawerSection({
  title,
  options = [],
  chosen,
  onChange,
  isRadioSelect = false,
  disabled = false,
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const { option: width } = useDrawerWidths();
  // This return has to stay below the hooks: options may arrive after the first render, and React
  // needs the same hooks in each one.
  if (!options.length) return null;
  const isChosen = ({ key }: FilterOption) => chosen.includes(String(key));
  // Names follow the order of the options, not that of the taps, and a chosen key without an
  // option adds no name.
  const names = options.filter(isChosen).map(({ name }) => name);

  // In a radio group with `['a']` chosen, a press on `b` gives `['b']`. A press on `a` itself goes
  // to `toggled`, as in a group of many choices.
  const press = (key: string) =>
    onChange(isRadioSelect && !chosen.includes(key) ? [key] : toggled(chosen, key));
  return (
    <View>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.chosen} numberOfLines={1}>
          {names.join('、')}
        </Text>
        {options.length > drawerItemMaxInField && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`更多${title}`}
            aria-expanded={isOpen}
            hitSlop={10}
            style={styles.more}
            onPress={() => setOpen(!isOpen)}
          >
            <Text style={styles.moreText}>更多</Text>
            <Icon type={isOpen ? 'arrow_up' : 'arrow_down'} size={12} color="#86909C" />
          </Pressable>
        )}
      </View>
      <View style={styles.options}>
        {options.slice(0, isOpen ? undefined : drawerItemMaxInField).map((option) => (
          <OptionChip
            key={option.key}
            label={option.name}
            isChosen={isChosen(option)}
            disabled={disabled}
            style={{ width }}
            onPress={() => press(String(option.key))}
          />
        ))}
      </View>
    </View>
  );
}

const styles = createStyle({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 12, columnGap: 8 },
  title: { fontSize: 14, fontWeight: 'bold', color: '$ink' },
  chosen: { flex: 1, fontSize: 12, textAlign: 'right', color: '$primaryColor' },
  more: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  moreText: { fontSize: 12, color: '$inkFaint' },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
