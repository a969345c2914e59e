/*
 * Offers three ways to pick a period: a list of usual ranges, wheels for days and wheels for
 * months. Tab, chosen range and wheel dates are local state, filled once from `defaultConf` and
 * dropped when the sheet closes without confirming. Confirming turns whichever tab is open into a
 * start and an end day, checks their order, hides the sheet and only then hands the choice to the
 * caller.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { type DateRange, DateRangeWheel } from '@/components/wheel/DateRangeWheel';
import { toDate } from '@/components/wheel/dates';
import { useOnceAtRest } from '@/components/wheel/turning';
import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import { BottomSheet } from './BottomSheet';
import { ChoiceBar } from './ChoiceBar';
import { type DashboardRangeChoice, getTimeWithType, quickRanges } from './periods';

type Props = {
  /** What is chosen when the sheet opens. */
  defaultConf?: DashboardRangeChoice;
  /** Names beside the usual ranges what they are compared with. */
  showMore?: boolean;
  /**
   * Gets whole days in `curDate`, even if months were picked, along with the tab and list index
   * needed to open the sheet again in the same state.
   */
  onConfirm: (choice: DashboardRangeChoice) => unknown;
};

/**
 * The order matters: the position is stored as `curTabIndex`, and the code below tests `tab` for
 * zero to tell the list from the wheels.
 */
const TABS = ['常用数据', '按天', '按月'];
const BY_MONTH = 2;
/** The height of the free space above the sheet, its title, its tabs and its button. */
const BESIDE = 244;

/** Lets a supplier choose a period of his own: the content of `showBottom`, with its scrolling off. */
export function DashboardDateRangePicker({ defaultConf, showMore = false, onConfirm }: Props) {
  const { hide } = useModal();
  const { height } = useWindowDimensions();
  // Today by `serverNow`, not by the phone's own clock. It is the default for both ends and the
  // last day the wheels offer.
  const today = formatDate(serverNow(), 'day');
  const [tab, setTab] = useState(defaultConf?.curTabIndex ?? 0);
  // An index into `quickRanges`; -1 means that none is chosen.
  const [quick, setQuick] = useState(defaultConf?.timeFirstIndex ?? -1);
  const [range, setRange] = useState(() => shown(defaultConf?.curDate ?? [today, today], tab));

  // A tap on the open tab returns early and so keeps what was picked. Another tab starts afresh
  // from today, cut to the form its wheels use: on 2024-05-17 the month tab gets 2024-05 for both
  // ends.
  function changeTab(next: number) {
    if (next === tab) return;
    setTab(next);
    setQuick(-1);
    setRange(shown([today, today], next));
  }

  const confirm = useOnceAtRest(() => {
    if (!tab && quick < 0) return toast.info('请选择自定义时间');
    // The list's dates are worked out on confirming, from the index alone; `range` counts only for
    // the two tabs with wheels.
    const curDate = tab ? daysOf(range) : getTimeWithType(quick).date;
    // The dates are compared as text, which agrees with the calendar only while both are
    // zero-padded and ordered year, month, day. Equal days pass, as a period of one day.
    if (curDate[0] > curDate[1]) return toast.info('开始时间不能大于截止时间');
    hide();
    onConfirm({ curTabIndex: tab, timeFirstIndex: quick, curDate });
  });

  return (
    <BottomSheet title="自定义时间" button="确定" onPress={confirm}>
      <ChoiceBar labels={TABS} chosen={tab} onChoose={changeTab} style={styles.tabs} />
      <View style={[styles.content, { height: Math.min(340, height - BESIDE) }]}>
        {tab ? (
          <DateRangeWheel
            key={tab}
            range={range}
            onChange={setRange}
            mode={tab === BY_MONTH ? 'month' : 'date'}
            minDate="1990-1-1"
            maxDate={today}
            itemHeight={50}
          />
        ) : (
          <ScrollView accessibilityRole="radiogroup">
            {quickRanges.map(({ title, suffix }, at) => (
              <Pressable
                key={title}
                accessibilityRole="radio"
                aria-checked={at === quick}
                onPress={() => setQuick(at)}
                style={styles.row}
              >
                <View style={styles.texts}>
                  <Text style={styles.title}>{showMore ? title + suffix : title}</Text>
                  <Text style={styles.days}>{getTimeWithType(at).label}</Text>
                </View>
                <KitIcon
                  type={at === quick ? 'checked-circle' : 'no-checked-circle'}
                  size={21}
                  color={at === quick ? themes.$brand_color : themes.$inkOff}
                />
              </Pressable>
            ))}
          </ScrollView>
        )}
      </View>
    </BottomSheet>
  );
}

/** The range for the wheels: months have no day. */
const shown = ([start, end]: DateRange, tab: number): DateRange => {
  // Seven characters keep the year and month, ten the whole date: 2024-05-17 becomes 2024-05 for
  // months and stays as it is otherwise.
  const length = tab === BY_MONTH ? 7 : 10;
  return [start.slice(0, length), end.slice(0, length)];
};

/** Months count from the first day of the first one to the last day of the last one. */
function daysOf([start, end]: DateRange): DateRange {
  // The length tells the two forms apart, so a range of days passes through unchanged.
  if (start.length > 7) return [start, end];
  const last = toDate(end);
  // Day 0 of the following month is the last day of this one, which spares a table of month
  // lengths: 2024-01 to 2024-02 becomes 2024-01-01 to 2024-02-29. For December, month 12 rolls
  // over into the next year.
  return [`${start}-01`, formatDate(new Date(last.getFullYear(), last.getMonth() + 1, 0), 'day')];
}

const styles = createStyle({
  tabs: { paddingHorizontal: 16 },
  content: { paddingTop: 8 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
  },
  texts: { flex: 1, rowGap: 2 },
  title: { fontSize: 15, lineHeight: 20, color: '$ink' },
  days: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
});
