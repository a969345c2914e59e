/*
 * Turns rows of values into a curve with a shaded area, axes and labels, and marks the row nearest
 * to a finger. The width is measured on layout; from it and the rows `fieldOf` derives one set of
 * scales, which the drawing, the pointer and the lookup of a touched place share, so that finger,
 * mark and line agree. A touch becomes an index, kept in state with the rows it was made on, and
 * is drawn as a layer over the curve.
 */
import { area, curveMonotoneX, line } from 'd3-shape';
import { useId, useState } from 'react';
import { Text, View } from 'react-native';
import {
  Circle,
  G,
  Line,
  LinearGradient,
  Path,
  Stop,
  Svg,
  SvgText,
} from '@/components/picture/svg';
import { createStyle } from '@/components/theme';
import { formatShowPric } from '@/kernel/money';
import { $ThemeColor } from '@/kernel/supplierConstants';
import { FingerArea } from './FingerArea';
import { axisText, highestOf, marksFor } from './figures';
import { Tip } from './Tip';
import type { ChartRow, Drawn, LineChartProps } from './types';

/** Margins around the drawing: values stand on the left, the rows' labels below, the unit above. */
const [LEFT, RIGHT, TOP, BOTTOM] = [46, 16, 34, 22];

/** A line chart. A touch shows the value at its place. */
export function LineChart({ rows, name, unit, height }: Drawn<LineChartProps>) {
  // Stays 0 until the first layout; the curve is left out until then, as it has no room to be
  // scaled to.
  const [width, setWidth] = useState(0);
  // The array is compared by identity, so a caller that builds a new one for each render loses the
  // mark with each render.
  const [touched, setTouched] = useState<{ rows: readonly ChartRow[]; at: number }>();
  const field = fieldOf(rows, width, height);
  // A place that was touched on the former line doesn't count for this one.
  const at = touched?.rows === rows ? touched.at : -1;
  // Without a valid touch `at` is -1, which finds no row, and no pointer is drawn.
  const row = rows[at];

  return (
    <FingerArea
      accessibilityLabel={describe(rows, name, unit)}
      onTouch={(x) => setTouched({ rows, at: field.placeAt(x) })}
      onLeave={() => setTouched(undefined)}
      style={{ height }}
    >
      <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width ? <Drawing rows={rows} field={field} unit={unit} /> : null}
        {row ? (
          <Pointer row={row} name={name} x={field.x(at)} y={field.y(row.value)} field={field} />
        ) : null}
      </View>
    </FingerArea>
  );
}

type Field = ReturnType<typeof fieldOf>;

/**
 * `placeAt` is the reverse of `x`: it rounds to the nearest row and stops at the first and the
 * last. With a width of 320 and three rows, a touch at 180 gives 1.04 and so row 1; one at 319
 * gives 2.12 and is held at row 2.
 */
function fieldOf(rows: readonly ChartRow[], width: number, height: number) {
  const marks = marksFor(highestOf(rows));
  // The axis ends at the highest mark, not at the highest value: at 20000 for 17300. As `marksFor`
  // ends at 1 or more, `y` doesn't divide by 0 when all values are 0.
  const top = marks.at(-1) ?? 1;
  const right = width - RIGHT;
  const bottom = height - BOTTOM;
  // For no rows this is -1, and `placeAt` then returns -1 as well, which finds no row.
  const last = rows.length - 1;
  return {
    width,
    height,
    right,
    bottom,
    marks,
    // A single row stands in the middle, as it has no distance to share out. Three rows in a width
    // of 320 stand at 46, 175 and 304.
    x: (at: number) => LEFT + (right - LEFT) * (last ? at / last : 0.5),
    // Heights grow downwards on the screen: 0 lies on the lower axis, the top mark at `TOP`.
    y: (value: number) => bottom - (bottom - TOP) * (value / top),
    placeAt: (x: number) =>
      Math.min(last, Math.max(0, Math.round(((x - LEFT) / (right - LEFT)) * last))),
  };
}

function Drawing({ rows, field, unit }: { rows: readonly ChartRow[]; field: Field; unit: string }) {
  const { width, height, right, bottom, marks } = field;
  // A gradient needs an id of its own: browsers look for it in the whole page, also in hidden screens.
  const shade = useId();
  const x = (_: ChartRow, at: number) => field.x(at);
  const y = ({ value }: ChartRow) => field.y(value);
  // A monotone curve doesn't swing beyond neighbouring values, so it shows no peak that the rows
  // don't have. No rows give null, hence the empty path; one row gives a path without length, so a
  // circle is drawn for it instead.
  const stroke = line<ChartRow>(x, y).curve(curveMonotoneX)(rows) ?? '';
  // Needs the same curve as the line, or the shade would part from it between two rows.
  const below = area<ChartRow>(x, bottom, y).curve(curveMonotoneX)(rows) ?? '';
  return (
    <Svg width={width} height={height}>
      <LinearGradient id={shade} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#165DFF" stopOpacity={0.25} />
        <Stop offset="1" stopColor="#165DFF" stopOpacity={0} />
      </LinearGradient>
      <Path d={below} fill={`url(#${shade})`} />
      <Path
        d={stroke}
        fill="none"
        stroke={$ThemeColor}
        strokeWidth={rows.length > 90 ? 1 : 2}
        strokeLinejoin="round"
      />
      {rows.length === 1 && rows[0] ? (
        <Circle cx={field.x(0)} cy={y(rows[0])} r={3} fill={$ThemeColor} />
      ) : null}
      <G stroke="#B4B4B4">
        <Line x1={LEFT} y1={TOP - 8} x2={LEFT} y2={bottom} />
        <Line x1={LEFT} y1={bottom} x2={right} y2={bottom} />
      </G>
      <G fontSize={10} fill="#86909C">
        <SvgText x={4} y={14}>{`单位（${unit}）`}</SvgText>
        {marks.map((mark) => (
          <SvgText key={mark} x={LEFT - 6} y={field.y(mark) + 4} textAnchor="end">
            {axisText(mark)}
          </SvgText>
        ))}
        {namedPlaces(rows, right - LEFT).map((at) => {
          // The last label ends at the drawing's edge: centred on its row, only 16 from that edge,
          // a longer one would be cut off. A single row keeps its label centred.
          const isAtEnd = at > 0 && at === rows.length - 1;
          return (
            <SvgText
              key={at}
              x={isAtEnd ? width : field.x(at)}
              y={height - 6}
              textAnchor={isAtEnd ? 'end' : 'middle'}
            >
              {rows[at]?.label}
            </SvgText>
          );
        })}
      </G>
    </Svg>
  );
}

/** The indexes of the rows whose labels have room below the chart, at even distances from the first. */
function namedPlaces(rows: readonly ChartRow[], width: number): number[] {
  const last = rows.length - 1;
  const room = 18 + 6 * rows.reduce((most, { label }) => Math.max(most, label.length), 0);
  // The longest label decides for all. "01日" takes 36, so a width of 258 has room for 7; 30 rows
  // then get a step of 5, with labels at 0, 5, 10, 15, 20 and 25.
  const step = Math.max(1, Math.ceil(last / Math.max(1, Math.floor(width / room))));
  return rows.flatMap((_, at) => (at % step ? [] : [at]));
}

type PointerProps = { row: ChartRow; name: string; x: number; y: number; field: Field };

/** A component of its own: the line isn't drawn again while a finger moves along it. */
function Pointer({ row, name, x, y, field: { width, bottom } }: PointerProps) {
  // The tip opens towards the wider half, so that it stays inside and leaves the touched place
  // free.
  const side = x < width / 2 ? { left: x + 12 } : { right: width - x + 12 };
  // The label's box is 80 wide and centred on `x`, but held inside on the right: at 304 of 320 it
  // begins at 240 and ends at 320.
  return (
    <View style={styles.pointer}>
      <View style={[styles.upright, { left: x, top: TOP - 8, height: bottom - TOP + 8 }]} />
      <View style={[styles.dot, { left: x - 4, top: y - 4 }]} />
      <View style={[styles.place, { left: Math.min(x, width - 40) - 40, top: bottom + 2 }]}>
        <Text style={styles.label}>{row.label}</Text>
      </View>
      <Tip
        title={row.label}
        text={`${name}: ${formatShowPric(row.value)}`}
        style={[styles.tip, side]}
      />
    </View>
  );
}

/** The line in words, for screen readers. */
function describe(rows: readonly ChartRow[], name: string, unit: string) {
  const [first, last] = [rows[0], rows.at(-1)];
  if (!first || !last) return name;
  // Of equal values the first one is named.
  const highest = rows.reduce((most, row) => (row.value > most.value ? row : most));
  const of = ({ label, value }: ChartRow) => `${label} ${formatShowPric(value)}${unit}`;
  return `${name}走势：${of(first)}，${of(last)}，最高 ${of(highest)}`;
}

const styles = createStyle({
  fill: { flex: 1 },
  pointer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  upright: { position: 'absolute', width: 1, backgroundColor: '$brand_color' },
  dot: {
    position: 'absolute',
    width: 9,
    height: 9,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: '$white',
    backgroundColor: '$brand_color',
  },
  place: { position: 'absolute', width: 80, alignItems: 'center' },
  label: {
    paddingHorizontal: 6,
    borderRadius: 2,
    fontSize: 10,
    lineHeight: 16,
    color: '$white',
    backgroundColor: '$brand_color',
  },
  tip: { position: 'absolute', top: 30 },
});
