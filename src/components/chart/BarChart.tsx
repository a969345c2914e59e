/*
 * Draws horizontal bars over a value axis, with a tip in the middle for the touched row. The marks
 * are worked out from the highest value, and the last of them is the full scale for bars and marks
 * alike. `FingerArea` reports a position, which is turned into a row by the row height; that row
 * is the only state.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { formatShowPric } from '@/kernel/money';
import { FingerArea } from './FingerArea';
import { axisText, highestOf, marksFor } from './figures';
import { Tip } from './Tip';
import type { BarChartProps, ChartRow, Drawn } from './types';

/**
 * Width of the label column. The axis and the marks start at the same offset, so that they share
 * the bars' zero point.
 */
const LEFT = 66;
/**
 * Kept free beside both rows and marks; if the two differed, the marks would no longer line up
 * with the bars.
 */
const RIGHT = 24;
/**
 * Height of the strip for the marks, which the rows have to leave free.
 */
const BOTTOM = 20;
/**
 * Counted in characters, not points.
 */
const TIP_LENGTH = 24;

/** Bars from left to right, the first row on top. A touch shows the value of its row. */
export function BarChart({ rows, name, height }: Drawn<BarChartProps>) {
  // Holds the row object and not its index, so fresh row objects clear the tip even if their
  // content is equal.
  const [touched, setTouched] = useState<ChartRow>();
  // The touched row may be gone with new data.
  const shown = rows.find((row) => row === touched);
  const marks = marksFor(highestOf(rows));
  // With a last mark of 200, a value of 50 fills 25% of the track. The 1 keeps the division valid
  // if there are no marks.
  const top = marks.at(-1) ?? 1;
  // A height of 220 with 4 rows gives (220 - 20) / 4 = 50, so a touch at y = 120 finds row 2. At y
  // = 205 the index is 4, which finds no row and clears the tip. `Math.max` avoids a division by
  // zero for an empty list.
  const rowHeight = (height - BOTTOM) / Math.max(rows.length, 1);
  return (
    <FingerArea
      accessibilityLabel={rows.map((row) => `${row.label} ${formatShowPric(row.value)}`).join('，')}
      onTouch={(_, y) => setTouched(rows[Math.floor(y / rowHeight)])}
      onLeave={() => setTouched(undefined)}
      style={{ height }}
    >
      {rows.map((row, at) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: districts of two cities may have one name
          key={`${at} ${row.label}`}
          style={[styles.row, { height: rowHeight }, row === shown && styles.shown]}
        >
          <Text numberOfLines={1} style={styles.label}>
            {row.label}
          </Text>
          <View style={styles.track}>
            <View style={[styles.bar, { width: `${(row.value / top) * 100}%` }]} />
          </View>
        </View>
      ))}
      <View style={styles.axis} />
      <View style={styles.marks}>
        {marks.map((mark) => (
          <View key={mark} style={[styles.mark, { left: `${(mark / top) * 100}%` }]}>
            <Text style={styles.markText}>{axisText(mark)}</Text>
          </View>
        ))}
      </View>
      {shown ? (
        <View style={styles.middle}>
          <Tip title={shorten(shown.label)} text={`${name}    ${formatShowPric(shown.value)}`} />
        </View>
      ) : null}
    </FingerArea>
  );
}

/**
 * A label of 24 characters stays whole; one of 25 loses its last and gets three dots.
 */
const shorten = (label: string) =>
  label.length > TIP_LENGTH ? `${label.slice(0, TIP_LENGTH)}...` : label;

/**
 * Each mark is 60 wide and pulled left by 30, which centres its text on its position. `middle`
 * ignores touches, so the tip doesn't come between the finger and the chart.
 */
const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: RIGHT },
  shown: { backgroundColor: '$fill' },
  label: { width: LEFT, paddingRight: 6, fontSize: 11, color: '$inkFaint', textAlign: 'right' },
  track: { flex: 1 },
  bar: {
    height: 10,
    borderTopRightRadius: 5,
    borderBottomRightRadius: 5,
    backgroundColor: '$brand_color',
  },
  axis: {
    position: 'absolute',
    left: LEFT,
    top: 0,
    bottom: BOTTOM,
    width: 1,
    backgroundColor: '#B4B4B4',
  },
  marks: { height: BOTTOM, marginLeft: LEFT, marginRight: RIGHT },
  mark: { position: 'absolute', bottom: 0, width: 60, marginLeft: -30, alignItems: 'center' },
  markText: { fontSize: 10, lineHeight: 14, color: '$inkFaint' },
  middle: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: BOTTOM,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
