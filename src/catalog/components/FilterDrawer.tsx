/*
 * Edits a draft of the search's filters while the search itself keeps running on the old ones. The
 * draft is copied from the search's arguments when the drawer mounts, the sections and price
 * fields write their parts into it through change, and confirm hands the whole draft to setArgs
 * and closes the drawer. A reset touches only the draft. The options on offer come from the
 * current search result, not from the draft.
 */
import { useState } from 'react';
import { ScrollView, Text, TextInput, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { SearchArgs } from '@/domain/goods/types';
import { useSearch } from '@/domain/search/SearchProvider';
import { attributesOf, heldKeys } from '@/domain/search/searchArgs';
import { OptionChip } from '@/domain/source/OptionChip';
import { ResetConfirmButtons } from '@/domain/source/ResetConfirmButtons';
import { SafeTopInset } from '@/kernel/constants';
import { FilterDrawerSection, useDrawerWidths } from './FilterDrawerSection';

type Filters = {
  brandIds: string[];
  frontCategoryId: string[];
  attributes: Record<string, string[]>;
  inStock: number | string | undefined;
  /** In fen. */
  lowPrice: number | string | undefined;
  highPrice: number | string | undefined;
};

const NOTHING: Filters = {
  brandIds: [],
  frontCategoryId: [],
  attributes: {},
  // Present though undefined, so that they clear the filters that the search had.
  inStock: undefined,
  lowPrice: undefined,
  highPrice: undefined,
};

/**
 * Brings the arguments into the draft's shape: brands and categories become lists of keys,
 * attributes a list of names per group.
 */
const filtersOf = (args: SearchArgs): Filters => ({
  brandIds: heldKeys(args.brandIds),
  frontCategoryId: heldKeys(args.frontCategoryId),
  attributes: attributesOf(args),
  inStock: args.inStock,
  lowPrice: args.lowPrice,
  highPrice: args.highPrice,
});

type Props = {
  setDrawerVisible: (isVisible: boolean) => void;
  /** The search is limited to this brand. */
  brandIds?: string;
};

/** All filters of a search. They take effect with "确定". */
export function FilterDrawer({ setDrawerVisible, brandIds }: Props) {
  const { args, setArgs, result } = useSearch();
  const { option: width } = useDrawerWidths();
  const [filters, setFilters] = useState(() => filtersOf(args));
  // Merges into the latest draft, so changes to two different filters before a redraw both
  // survive. A key that is present with undefined overwrites the old value.
  const change = (changes: Partial<Filters>) => setFilters((last) => ({ ...last, ...changes }));
  // Undefined leaves the brands open to choice; otherwise the brand section shows these keys and
  // is disabled.
  const locked = brandIds === undefined ? undefined : heldKeys(brandIds);

  // Keeps the category and, in a limited search, the brand; prices, stock and attributes are
  // emptied. It takes effect only after a confirm.
  const reset = () =>
    setFilters(({ frontCategoryId }) => ({
      ...NOTHING,
      frontCategoryId,
      brandIds: locked ?? [],
    }));
  function confirm() {
    // The limiting brand goes back as the string that came in and wins over the keys in the draft.
    setArgs({ ...filters, brandIds: brandIds ?? filters.brandIds });
    setDrawerVisible(false);
  }

  // The stock chip switches between 1 and '', and both '' and undefined draw it as not chosen.
  // Attribute options use their name as key, because the draft holds names.
  return (
    <View style={styles.drawer}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
        <View style={styles.section}>
          <Text style={styles.title}>价格区间</Text>
          <View style={styles.prices}>
            <PriceInput
              label="最低价"
              value={filters.lowPrice}
              onChange={(lowPrice) => change({ lowPrice })}
            />
            <View style={styles.dash} />
            <PriceInput
              label="最高价"
              value={filters.highPrice}
              onChange={(highPrice) => change({ highPrice })}
            />
          </View>
        </View>
        <View style={styles.section}>
          <Text style={styles.title}>库存</Text>
          <OptionChip
            label="仅看有货"
            isChosen={Boolean(filters.inStock)}
            style={{ width }}
            onPress={() => change({ inStock: filters.inStock ? '' : 1 })}
          />
        </View>
        <FilterDrawerSection
          title="品牌"
          options={result?.brands}
          chosen={locked ?? filters.brandIds}
          disabled={locked !== undefined}
          onChange={(keys) => change({ brandIds: keys })}
        />
        <FilterDrawerSection
          title="分类"
          options={result?.frontCategories}
          chosen={filters.frontCategoryId}
          isRadioSelect
          onChange={(keys) => change({ frontCategoryId: keys })}
        />
        {result?.attributes?.map(({ group, nameAndCounts }) => (
          <FilterDrawerSection
            key={group}
            title={group}
            options={nameAndCounts.map(({ name }) => ({ key: name, name }))}
            chosen={filters.attributes[group] ?? []}
            onChange={(names) => change({ attributes: { ...filters.attributes, [group]: names } })}
          />
        ))}
      </ScrollView>
      <ResetConfirmButtons onCancel={reset} onSubmit={confirm} />
    </View>
  );
}

type PriceProps = {
  label: string;
  value: number | string | undefined;
  /**
   * Gets undefined when the field is emptied, which removes the price from the draft.
   */
  onChange: (fen: number | undefined) => void;
};

/** Shows a price in whole yuan, and keeps it in fen. */
function PriceInput({ label, value, onChange }: PriceProps) {
  const yuan = Number(value) / 100;
  // The test for '' is needed because Number('') is 0 and would show as "0"; undefined gives NaN
  // and also an empty field. 1200 shows as "12".
  const shown = value === '' || Number.isNaN(yuan) ? '' : String(yuan);
  return (
    <TextInput
      accessibilityLabel={label}
      value={shown}
      placeholder={label}
      placeholderTextColor="#c7c7c7"
      keyboardType="number-pad"
      maxLength={7}
      underlineColorAndroid="transparent"
      style={styles.price}
      onChangeText={(text) => {
        // Text with anything but digits is dropped, and the controlled field keeps its old value.
        // "12" is passed on as 1200; seven digits give at most 999999900.
        if (/^\d*$/.test(text)) onChange(text ? Number(text) * 100 : undefined);
      }}
    />
  );
}

const styles = createStyle({
  drawer: { flex: 1, paddingTop: SafeTopInset },
  sections: { paddingVertical: 12, paddingHorizontal: 18, rowGap: 24 },
  section: { rowGap: 12 },
  title: { fontSize: 14, fontWeight: 'bold', color: '$ink' },
  prices: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  price: {
    flex: 1,
    minWidth: 0,
    height: 32,
    paddingVertical: 0,
    paddingHorizontal: 12,
    borderRadius: 16,
    fontSize: 14,
    textAlign: 'center',
    color: '$ink',
    backgroundColor: '$fill',
  },
  dash: { width: 12, height: 1, backgroundColor: '$inkOff' },
});
