/*
 * Draws the filter controls that a statistics list declares, and reports each choice to its owner.
 * The chosen values live with the owner: they come in as `filters`, and each control sends back
 * only its own key through `onChange`. The category control merely calls `onCategory`, and its
 * open state comes in as a prop. The one state held here is whether the sheet for the days is
 * open.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle, themes } from '@/components/theme';
import { DateRangePickerSheet } from '@/components/wheel/DateRangePickerSheet';
import { AddressPicker } from '@/domain/area/AddressPicker';
import type { Filters, StatisticsList } from '../lib/statistics';

type Props = {
  list: StatisticsList;
  filters: Filters;
  /**
   * Gets only what has changed, such as `{ word: '核桃' }`, so the owner must merge it into the
   * other filters and not replace them.
   */
  onChange: (changes: Partial<Filters>) => void;
  isCategoryOpen: boolean;
  onCategory: () => void;
};

/** The filters of a list. The search field has a row of its own if days can be chosen, too. */
export function StatisticsBar({ list, filters, onChange, isCategoryOpen, onCategory }: Props) {
  const { hasDates, place, hasCategories, search } = list;
  // The word is passed on when it is submitted, not at each keystroke. It is trimmed, so that
  // spaces alone count as no word; clearing the field reports the empty word at once.
  const field = search ? (
    <SearchField
      placeholder={search}
      onSubmit={(text) => onChange({ word: text.trim() })}
      onClear={() => onChange({ word: '' })}
      style={styles.search}
    />
  ) : null;
  // With days, the search field goes into the upper row and the days take its place in the lower
  // one; without days, the field itself stands beside the pills. A pill shows the chosen place at
  // the level of the list, or the deepest chosen category, and its general label before a choice.
  return (
    <View style={styles.bar}>
      {hasDates && field ? <View style={styles.row}>{field}</View> : null}
      <View style={styles.row}>
        {hasDates ? <Days days={filters.days} onChange={(days) => onChange({ days })} /> : field}
        {place ? (
          <AddressPicker
            level={place.level === 'city' ? 2 : 3}
            handleOk={(address) => onChange({ place: address })}
          >
            <Pill text={filters.place?.[place.level] ?? place.label} />
          </AddressPicker>
        ) : null}
        {hasCategories ? (
          <Pressable accessibilityRole="button" aria-expanded={isCategoryOpen} onPress={onCategory}>
            <Pill text={filters.category?.at(-1)?.name ?? '全部类目'} isOpen={isCategoryOpen} />
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

function Days({
  days,
  onChange,
}: {
  days: Filters['days'];
  onChange: (days: Filters['days']) => void;
}) {
  const { showBottom } = useModal();
  const [isOpen, setOpen] = useState(false);
  // Only turns the pill's arrow back; it doesn't dismiss the sheet. It is handed to both the sheet
  // and `showBottom`, and may run more than once, as setting false again changes nothing.
  const close = () => setOpen(false);
  const [start, end] = days;
  const choose = () => {
    setOpen(true);
    showBottom(
      {
        scrollEnable: false,
        content: (
          <DateRangePickerSheet
            startTime={start}
            endTime={end}
            onClose={close}
            onConfirm={(...chosen) => {
              close();
              // The sheet gives the two days as separate arguments; the rest parameter gathers
              // them into the pair that `Filters` holds.
              onChange(chosen);
            }}
          />
        ),
      },
      close,
    );
  };
  return (
    <Pressable accessibilityRole="button" onPress={choose} style={styles.days}>
      <Pill isWide text={`${start}至${end}`} isOpen={isOpen}>
        <Icon type="calendar-icon" size={14} color={themes.$inkSoft} />
      </Pill>
    </Pressable>
  );
}

type PillProps = { text: string; isOpen?: boolean; isWide?: boolean; children?: ReactNode };

/**
 * Not pressable itself: what wraps it handles the press. Unless it is wide, it stays between 96
 * and 118, and a longer text is cut to one line.
 */
const Pill = ({ text, isOpen = false, isWide = false, children }: PillProps) => (
  <View style={[styles.pill, !isWide && styles.narrow]}>
    {children}
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <Icon type={isOpen ? 'fiflter-up' : 'fiflter-pull'} size={12} color={themes.$inkSoft} />
  </View>
);

const styles = createStyle({
  bar: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: '$white' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 6 },
  search: { flex: 1 },
  // So wide that the days get a row of their own on the narrowest phones.
  days: { flexGrow: 1, flexBasis: 196 },
  pill: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    paddingHorizontal: 8,
    borderRadius: 17,
    backgroundColor: '$fill',
  },
  narrow: { minWidth: 96, maxWidth: 118 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '$ink' },
});
