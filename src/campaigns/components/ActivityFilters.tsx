/*
 * Shows a search field with two menu heads below it and reports each choice to the parent as a
 * partial change. The filters and the typed text belong to the parent; the state here covers just
 * which menu is open, which was used last and where the menus begin. The bar is measured on
 * layout, because the menus are placed below it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { DropDownMenu, MenuHead } from '@/components/overlay/DropDownMenu';
import { aboveDropDown } from '@/components/overlay/DropDownPanel';
import { createStyle, themes } from '@/components/theme';
import type { CampaignStatus } from '../api';
import { statusOptions } from '../lib/status';

export type Filters = { name: string; toolId: string; status: CampaignStatus };

type Props = {
  filters: Filters;
  kinds: readonly { label: string; value: string }[];
  onChange: (change: Partial<Filters>) => void;
  /**
   * Follows every keystroke, whereas `filters.name` changes when the search is submitted or
   * cleared.
   */
  typed: string;
  onType: (text: string) => void;
};

/** Searches and filters a supplier's activities. The menus unfold over the parent view. */
export function ActivityFilters({ filters, kinds, onChange, typed, onType }: Props) {
  const [openMenu, setOpenMenu] = useState<'toolId' | 'status'>();
  // Unlike `openMenu`, this keeps its value when a menu closes.
  const [last, setLast] = useState<'toolId' | 'status'>('toolId');
  // The lower edge of the bar within its parent: a bar at y 10 with a height of 100 gives 110.
  const [top, setTop] = useState(0);
  const close = () => setOpenMenu(undefined);
  // Searching goes through here too, so it also closes a menu left open.
  function choose(change: Partial<Filters>) {
    close();
    onChange(change);
  }
  const options = { toolId: kinds, status: statusOptions };
  const head = (menu: 'toolId' | 'status') => (
    <MenuHead
      label={options[menu].find(({ value }) => value === filters[menu])?.label}
      isOpen={openMenu === menu}
      isLast={last === menu}
      color={themes.$brand_color}
      onPress={() => {
        // A press on the open menu closes it. A press on the other one switches over directly,
        // since one value stands for both.
        setOpenMenu(openMenu === menu ? undefined : menu);
        setLast(menu);
      }}
    />
  );
  const menu = { top, color: themes.$brand_color, onClose: close };
  return (
    <>
      <View
        style={styles.bar}
        onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y + nativeEvent.layout.height)}
      >
        <SearchField
          placeholder="请输入活动名称"
          value={typed}
          onChange={onType}
          onSubmit={(text) => choose({ name: text.trim() })}
          onClear={() => choose({ name: '' })}
          style={styles.search}
        />
        <View style={styles.heads}>
          {head('toolId')}
          {head('status')}
        </View>
      </View>
      <DropDownMenu
        {...menu}
        visible={openMenu === 'toolId'}
        options={kinds}
        value={filters.toolId}
        onChoose={(toolId) => choose({ toolId })}
      />
      <DropDownMenu
        {...menu}
        visible={openMenu === 'status'}
        options={statusOptions}
        value={filters.status}
        onChoose={(status) => choose({ status })}
      />
    </>
  );
}

const styles = createStyle({
  bar: { ...aboveDropDown, backgroundColor: '$white' },
  search: { marginTop: 8, marginHorizontal: 12 },
  heads: { flexDirection: 'row' },
});
