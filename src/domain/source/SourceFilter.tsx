/*
 * Provides two drop-down panels of option chips in a shared frame with a title and a close button.
 * One picks a single kind and reports it at the press; the other collects several brands in a
 * draft and reports them together on confirming. Neither closes itself after a choice: the parent
 * does that by no longer rendering it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { DropDownPanel } from '@/components/overlay/DropDownPanel';
import { createStyle } from '@/components/theme';
import type { FilterOption } from '@/domain/goods/types';
import type { Chip } from './ChipRow';
import { OptionChip } from './OptionChip';
import { ResetConfirmButtons } from './ResetConfirmButtons';

type PanelProps = { title: string; onClose: () => void; children: React.ReactNode };

/**
 * The panel is `visible` for as long as it is mounted, so mounting opens it and unmounting closes
 * it. Both the close button and the drop-down's own `closeFunc` end in `onClose`.
 */
const FilterPanel = ({ title, onClose, children }: PanelProps) => (
  <DropDownPanel visible closeFunc={onClose} wrapStyle={styles.above} contentStyle={styles.panel}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        onPress={onClose}
      >
        <Icon type="ic-zorva-guanbi" size={16} color="#86909C" />
      </Pressable>
    </View>
    {children}
  </DropDownPanel>
);

type ChipsProps = {
  chips: readonly Chip[];
  chosen: string;
  onChoose: (id: string) => void;
  onClose: () => void;
};

/** All kinds that a category has, of which one is chosen. */
export const ChipFilter = ({ chips, chosen, onChoose, onClose }: ChipsProps) => (
  <FilterPanel title="请选择" onClose={onClose}>
    <ScrollView contentContainerStyle={styles.options}>
      {chips.map(({ id, name }) => (
        <OptionChip
          key={id}
          label={name}
          isChosen={id === chosen}
          style={styles.option}
          onPress={() => onChoose(id)}
        />
      ))}
    </ScrollView>
  </FilterPanel>
);

/**
 * `chosen` and `onConfirm` deal in strings, also where the key of an option is not one. An empty
 * list means all brands.
 */
type BrandsProps = {
  brands: readonly FilterOption[];
  chosen: readonly string[];
  onConfirm: (keys: string[]) => void;
  onClose: () => void;
};

/** The brands of a category. A choice takes effect only when it is confirmed. */
export function BrandFilter({ brands, chosen, onConfirm, onClose }: BrandsProps) {
  // A draft, copied from `chosen` when the panel mounts. Closing without confirming drops it, and
  // a later change of `chosen` doesn't reach a panel that is already open.
  const [keys, setKeys] = useState([...chosen]);
  // Removes a key that is there and appends one that isn't: with ['3', '5'], pressing '5' gives
  // ['3'], and pressing '8' after that gives ['3', '8']. Keys have to be converted with `String`
  // first, as `includes` would not find the number 5 among strings.
  const toggle = (key: string) =>
    setKeys(keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key]);
  return (
    <FilterPanel title="请选择品牌" onClose={onClose}>
      <ScrollView contentContainerStyle={styles.options}>
        {brands.length > 0 && (
          <OptionChip
            label="全部品牌"
            isChosen={!keys.length}
            style={styles.option}
            onPress={() => setKeys([])}
          />
        )}
        {brands.map(({ key, name }) => (
          <OptionChip
            key={key}
            label={name}
            isChosen={keys.includes(String(key))}
            style={styles.option}
            onPress={() => toggle(String(key))}
          />
        ))}
      </ScrollView>
      <ResetConfirmButtons onCancel={() => setKeys([])} onSubmit={() => onConfirm(keys)} />
    </FilterPanel>
  );
}

const styles = createStyle({
  above: { zIndex: 3 },
  panel: { marginTop: 0, maxHeight: 365, backgroundColor: '$white' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingTop: 12,
  },
  title: { fontSize: 14, fontWeight: '600', color: '$ink' },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  option: { minWidth: 76, maxWidth: '100%' },
});
