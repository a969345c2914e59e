/*
 * Turns searches, sort orders, statuses and categories into partial changes that the parent merges
 * into its filters. The filters themselves live in the parent; kept here are just which panel is
 * open, which head was pressed last, and where the panels begin. Every choice goes through one
 * function that closes the panel and passes the change on.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { DropDownMenu, MenuHead } from '@/components/overlay/DropDownMenu';
import { aboveDropDown } from '@/components/overlay/DropDownPanel';
import { createStyle, themes } from '@/components/theme';
import { CategoryPanel } from '@/domain/supplier/CategoryPanel';
import type { BackCategory } from '@/domain/supplier/goodsApi';

type Option = { label: string; value: string };

const sortOptions: readonly Option[] = [
  { label: 'GMV从高到低', value: '1' },
  { label: 'GMV从低到高', value: '2' },
  { label: '订单量从高到低', value: '3' },
  { label: '订单量从低到高', value: '4' },
  { label: '销售件数从高到低', value: '5' },
  { label: '销售件数从低到高', value: '6' },
];
const statusOptions: readonly Option[] = [
  { label: '全部状态', value: '' },
  { label: '正常', value: '-1' },
  { label: '停止销售', value: '-2' },
];

export type Filters = {
  name: string;
  sort: string;
  status: string;
  /** None for goods of all categories. */
  category?: BackCategory;
};

type Props = { filters: Filters; onChange: (change: Partial<Filters>) => void };
type Panel = 'sort' | 'status' | 'category';

/** Searches, sorts and filters a supplier's goods. The panels unfold over the parent view. */
export function GoodsFilters({ filters, onChange }: Props) {
  // One value for all three panels, so opening one closes the others.
  const [open, setOpen] = useState<Panel>();
  // Unlike open, this stays set after a panel closes, so one head remains marked as the last one
  // used.
  const [last, setLast] = useState<Panel>('sort');
  // The lower edge of the bar, measured on layout: a bar at y 50 with a height of 90 gives 140.
  // The panels start there, so they follow if the bar moves or grows.
  const [top, setTop] = useState(0);
  const close = () => setOpen(undefined);
  // Passes on just the changed field. The parent has to merge it, or the other filters would be
  // lost.
  function choose(change: Partial<Filters>) {
    close();
    onChange(change);
  }

  const head = (panel: Panel, label = '') => (
    <MenuHead
      label={label}
      isOpen={open === panel}
      isLast={last === panel}
      color={themes.$brand_color}
      onPress={() => {
        // A second tap on the head of an open panel closes it.
        setOpen(open === panel ? undefined : panel);
        setLast(panel);
      }}
    />
  );
  // The panel names double as keys of Filters: the same word finds the current value and names the
  // field to change. Renaming one side requires renaming the other.
  const menu = (panel: 'sort' | 'status', options: readonly Option[]) => (
    <DropDownMenu
      visible={open === panel}
      top={top}
      options={options}
      value={filters[panel]}
      color={themes.$brand_color}
      onChoose={(value) => choose({ [panel]: value })}
      onClose={close}
    />
  );

  // A confirmed category arrives as a path, and its last entry becomes the filter. Without a path
  // the change still has the key category, set to undefined, so merging it removes the former
  // category.
  return (
    <>
      <View
        style={styles.bar}
        onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y + nativeEvent.layout.height)}
      >
        <SearchField
          placeholder="请输入商品名称"
          defaultValue={filters.name}
          onSubmit={(text) => choose({ name: text.trim() })}
          onClear={() => choose({ name: '' })}
          style={styles.search}
        />
        <View style={styles.heads}>
          {head('sort', labelOf(sortOptions, filters.sort))}
          {head('status', labelOf(statusOptions, filters.status))}
          {head('category', filters.category?.name ?? '全部类目')}
        </View>
      </View>
      {menu('sort', sortOptions)}
      {menu('status', statusOptions)}
      <CategoryPanel
        isBlue
        visible={open === 'category'}
        top={top}
        onClose={close}
        onConfirm={(path) => choose({ category: path?.at(-1) })}
      />
    </>
  );
}

/**
 * Gives undefined for a value that isn't among the options; the head then shows an empty label.
 */
const labelOf = (options: readonly Option[], value: string) =>
  options.find((option) => option.value === value)?.label;

const styles = createStyle({
  bar: { ...aboveDropDown, backgroundColor: '$white' },
  search: { marginTop: 8, marginHorizontal: 12 },
  heads: { flexDirection: 'row' },
});
