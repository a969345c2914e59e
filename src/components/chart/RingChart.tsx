/*
 * Draws rows as slices of a ring with labels in a column on each side, and shows the value of a
 * touched slice. The measured width and the given height set the radius, from which the slices,
 * the labels and the test for a hit all follow. Slices, edges and label heights are reckoned from
 * the ring's centre, so touches and plain views have to be shifted by half the width and height.
 */
import { arc, type PieArcDatum, pie } from 'd3-shape';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { G, Path, Svg } from '@/components/picture/svg';
import { createStyle } from '@/components/theme';
import { formatShowPric } from '@/kernel/money';
import { FingerArea } from './FingerArea';
import { percentOf } from './figures';
import { Tip } from './Tip';
import type { ChartRow, Drawn, RingChartProps } from './types';

type Slice = PieArcDatum<ChartRow>;

const LABEL_HEIGHT = 28;
/** From the ring to the labels, which stand in a column on each side. */
const GAP = 18;
/** Room for five characters of a name; its share stands below. */
const LABEL_WIDTH = 60;

/** A ring of slices, each a share of the whole. A touch shows the slice's value. */
export function RingChart({ rows, colors, height }: Drawn<RingChartProps>) {
  const [width, setWidth] = useState(0);
  const [touched, setTouched] = useState<{ row: ChartRow; isLeft: boolean }>();
  // The touched slice may be gone with new data.
  const shown = rows.find((row) => row === touched?.row);
  // May be 0: the shares are then 0% each, while the slices still fill the ring.
  const total = rows.reduce((sum, { value }) => sum + value, 0);
  const share = ({ value }: ChartRow) => `${percentOf(value, total)}%`;
  // Colours start again when there are more slices than colours.
  const colorOf = ({ index }: Slice) => colors[index % colors.length];

  // The last limit keeps room for the labels: at 320 by 275 the radius is 78, and 78 + 18 + 4 + 60
  // is just half the width. Before the first layout that limit is negative, hence the 0.
  const radius = Math.max(
    0,
    Math.min(width * 0.3, height * 0.3, width / 2 - GAP - 4 - LABEL_WIDTH),
  );
  // Without `sort(null)` the slices would be ordered by size, and their indexes, which choose the
  // colours, would no longer follow the rows.
  const slices = pie<ChartRow>()
    .sort(null)
    // Without any sales all slices are alike.
    .value(({ value }) => (total ? value : 1))([...rows]);
  const outline = arc<Slice>()
    .innerRadius(radius * 0.67)
    .outerRadius(radius);
  const labels = [true, false].flatMap((isLeft) => placeLabels(slices, isLeft, radius, height));

  const beside = width / 2 + radius + GAP + 4;

  const touch = (x: number, y: number) => {
    const [right, down] = [x - width / 2, y - height / 2];
    // Counts clockwise from the top, as the slices' angles do. `atan2` gives negative angles on
    // the left half, so a full turn is added: a touch straight to the left becomes 3π/2 instead of
    // -π/2.
    const angle = (Math.atan2(right, -down) + 2 * Math.PI) % (2 * Math.PI);
    const slice = slices.find(
      ({ startAngle, endAngle }) => startAngle <= angle && angle < endAngle,
    );
    const distance = Math.hypot(right, down) / radius;
    // Reaches beyond the drawn ring, from 0.67 to 1, to forgive an inexact finger. With a radius
    // of 0 nothing is hit.
    const isHit = slice && distance > 0.5 && distance < 1.2;
    // The side comes from the finger, not from the slice, as a large slice may lie on both sides.
    // The tip then stands on the other one.
    setTouched(isHit ? { row: slice.data, isLeft: right < 0 } : undefined);
  };

  return (
    <FingerArea
      accessibilityLabel={rows.map((row) => `${row.label} ${share(row)}`).join('，')}
      onTouch={touch}
      onLeave={() => setTouched(undefined)}
      style={{ height }}
    >
      <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <Svg width={width} height={height}>
          <G transform={`translate(${width / 2} ${height / 2})`}>
            {slices.map((slice) => (
              <Path
                key={slice.index}
                d={outline(slice) ?? ''}
                fill={colorOf(slice)}
                opacity={shown && shown !== slice.data ? 0.4 : 1}
              />
            ))}
            {labels.map(({ slice, line }) => (
              <Path key={slice.index} d={line} fill="none" stroke={colorOf(slice)} />
            ))}
          </G>
        </Svg>
        {labels.map(({ slice, isLeft, y }) => (
          <View
            key={slice.index}
            style={[
              styles.label,
              { top: height / 2 + y - LABEL_HEIGHT / 2 },
              isLeft ? { left: 0, right: beside } : { left: beside, right: 0 },
            ]}
          >
            <Text numberOfLines={1} style={[styles.text, isLeft && styles.leftText]}>
              {slice.data.label}
            </Text>
            <Text style={[styles.text, isLeft && styles.leftText]}>{share(slice.data)}</Text>
          </View>
        ))}
        {shown ? (
          // Beside the finger, not below it.
          <View style={[styles.tip, touched?.isLeft ? styles.tipOnRight : styles.tipOnLeft]}>
            <Tip title={`${shown.label}: ${formatShowPric(shown.value)}`} text={share(shown)} />
          </View>
        ) : null}
      </View>
    </FingerArea>
  );
}

/**
 * Puts the labels of one side below each other, as near to their slices as the other labels allow. Where
 * there is no room for all, the smallest slices have none.
 */
function placeLabels(slices: readonly Slice[], isLeft: boolean, radius: number, height: number) {
  // Sorted by size first to drop the smallest, then from top to bottom, the order in which the
  // blocks are built. A height of 275 has room for 9 labels on a side.
  const labels = slices
    .map((slice) => {
      const angle = (slice.startAngle + slice.endAngle) / 2;
      // The middle of the slice's outer edge, where its line begins.
      return { slice, x: Math.sin(angle) * radius, edge: -Math.cos(angle) * radius };
    })
    .filter(({ x }) => x < 0 === isLeft)
    .sort((one, other) => other.slice.value - one.slice.value)
    .slice(0, Math.floor(height / LABEL_HEIGHT))
    .sort((one, other) => one.edge - other.edge);

  /** Labels that touch each other: the best `y` for the first one, and the one that it gets. */
  type Block = { count: number; best: number; y: number };
  const blocks: Block[] = [];
  // The farthest that a label's middle may be from the centre, upwards or downwards.
  const lowest = (height - LABEL_HEIGHT) / 2;
  // Adds a block below the others. If it would overlap the one above, both become one block at the
  // mean of their wishes, which may in turn meet the next one above. Edges at 0 and 10 can't be 28
  // apart, so the block's best is (0 + 10 - 28) / 2 = -9 and the labels stand at -9 and 19, each 9
  // from its edge.
  const put = (count: number, best: number) => {
    const y = Math.max(-lowest, Math.min(best, lowest - (count - 1) * LABEL_HEIGHT));
    const above = blocks.at(-1);
    if (!above || above.y + above.count * LABEL_HEIGHT <= y) return blocks.push({ count, best, y });
    blocks.pop();
    const ofBoth = above.best * above.count + (best - above.count * LABEL_HEIGHT) * count;
    put(above.count + count, ofBoth / (above.count + count));
  };
  for (const { edge } of labels) put(1, edge);

  // Blocks hold the labels in order, so the places match them by index.
  const places = blocks.flatMap(({ count, y }) =>
    Array.from({ length: count }, (_, at) => y + at * LABEL_HEIGHT),
  );
  const side = isLeft ? -1 : 1;
  return labels.map(({ slice, x, edge }, at) => {
    const y = places[at] ?? 0;
    // Slants to half the gap, then runs level to the label's column.
    const line = `M${x} ${edge}L${side * (radius + GAP / 2)} ${y}H${side * (radius + GAP)}`;
    return { slice, isLeft, y, line };
  });
}

const styles = createStyle({
  fill: { flex: 1 },
  label: { position: 'absolute', height: LABEL_HEIGHT, justifyContent: 'center' },
  text: { fontSize: 11, lineHeight: 14, color: '$inkSoft' },
  leftText: { textAlign: 'right' },
  tip: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  tipOnRight: { right: 5 },
  tipOnLeft: { left: 5 },
});
