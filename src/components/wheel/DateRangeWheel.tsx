/*
 * Edits a pair of days with a single wheel: two tabs choose which side is being edited, and a turn
 * replaces that side's text. The range belongs to the caller and comes back through onChange as a
 * new pair; the one thing kept here is which tab is active. Nothing here compares the two days, so
 * the start may pass the end until the caller checks, as DateRangePickerSheet does on confirming.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { DateWheel, type DateWheelProps } from './DateWheel';

/** The first and the last day as texts, "2024-02-29"; with `mode` "month" as "2024-02". */
export type DateRange = readonly [start: string, end: string];

/**
 * The bounds hold for both sides alike; neither side limits the other.
 */
type Props = Pick<DateWheelProps, 'mode' | 'minDate' | 'maxDate' | 'itemHeight'> & {
  range: DateRange;
  onChange: (range: DateRange) => void;
};

/** A start and an end over one wheel, which turns the one that was tapped last. */
export function DateRangeWheel({ range: [start, end], onChange, mode, ...wheel }: Props) {
  // Also the wheel's key, so a change drops the turn that DateWheel remembers. With both sides on
  // the 5th and the start turned to the 8th, a shared wheel would take the end's 5th for the value
  // it was turned from, and show the 8th.
  const [isEnd, setIsEnd] = useState(false);
  const turn = (date: Date) => {
    const text = formatDate(date, '', mode === 'month' ? 'yyyy-MM' : 'yyyy-MM-dd');
    // With the end active, ["2024-03-08", "2024-03-20"] turned to the 7th gives ["2024-03-08",
    // "2024-03-07"].
    onChange(isEnd ? [start, text] : [text, end]);
  };
  return (
    <View>
      <View accessibilityRole="tablist" style={styles.sides}>
        <Side name="开始" text={start} isTurned={!isEnd} onPress={() => setIsEnd(false)} />
        <Text style={styles.to}>至</Text>
        <Side name="结束" text={end} isTurned={isEnd} onPress={() => setIsEnd(true)} />
      </View>
      <DateWheel
        {...wheel}
        // Each side has a wheel of its own, which begins at its own day.
        key={String(isEnd)}
        mode={mode}
        value={isEnd ? end : start}
        onChange={turn}
        indicatorStyle={styles.indicator}
      />
    </View>
  );
}

type SideProps = { name: string; text: string; isTurned: boolean; onPress: () => void };

/**
 * The label joins name and day, as in "结束 2024-03-20", so a screen reader tells the sides apart;
 * the visible text is the day alone.
 */
const Side = ({ name, text, isTurned, onPress }: SideProps) => (
  <Pressable
    accessibilityRole="tab"
    accessibilityLabel={`${name} ${text}`}
    aria-selected={isTurned}
    style={[styles.side, isTurned && styles.turnedSide]}
    onPress={onPress}
  >
    <Text style={[styles.day, isTurned && styles.turnedDay]}>{text}</Text>
  </Pressable>
);

const styles = createStyle({
  sides: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    paddingHorizontal: 24,
    paddingBottom: 8,
  },
  side: {
    flex: 1,
    height: 44,
    justifyContent: 'center',
    borderBottomWidth: 1.5,
    borderColor: '#D8D8D8',
  },
  turnedSide: { borderColor: '$brand_color' },
  day: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: '$darkGray' },
  turnedDay: { color: '$brand_color' },
  to: { fontSize: 16, color: '$darkGray' },
  indicator: { borderColor: 'transparent', backgroundColor: '#EBEDF0' },
});
