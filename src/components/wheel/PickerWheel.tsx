import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { Wheel } from './Wheel';

export interface WheelItem<Value = string | number> {
  label: string | number;
  value: Value;
}

export interface PickerWheelProps<Value> {
  /** One list of items for each column, or a single flat list. */
  data: readonly WheelItem<Value>[] | readonly (readonly WheelItem<Value>[])[];
  /** The chosen value of each column, compared as texts; an unknown one shows the first row. */
  value?: readonly (Value | string | number | undefined | null)[] | null;
  cols?: number;
  /** Called with the chosen values, as they stand in `data`, and the column that was turned. */
  onChange?: (values: Value[], column: number) => void;
  /** What a screen reader calls the columns. */
  names?: readonly string[];
  itemStyle?: StyleProp<TextStyle>;
  itemHeight?: number;
  /** Laid over the band that marks the chosen row. */
  indicatorStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Columns never depend on each other here; accepted for callers that say so. */
  cascade?: false;
}

const VISIBLE_ROWS = 5;

/** Wheels side by side, turned by touch, by mouse or by a tap on a row. */
export function PickerWheel<Value extends string | number = string | number>({
  data,
  value,
  cols,
  onChange,
  names,
  itemStyle,
  itemHeight = 36,
  indicatorStyle,
  style,
}: PickerWheelProps<Value>) {
  const columns = toColumns(data).slice(0, cols);
  const chosen = columns.map((items, column) => indexOf(items, value?.[column]));
  const height = itemHeight * VISIBLE_ROWS;

  const turn = (column: number, row: number) =>
    onChange?.(
      columns.flatMap((items, place) => {
        const item = items[place === column ? row : (chosen[place] ?? 0)];
        return item ? [item.value] : [];
      }),
      column,
    );

  return (
    <View style={[styles.wheels, { height }, style]}>
      <View
        pointerEvents="none"
        style={[
          styles.indicator,
          { top: (height - itemHeight) / 2, height: itemHeight },
          indicatorStyle,
        ]}
      />
      {columns.map((items, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place.
        <View key={column} style={styles.column}>
          <Wheel
            labels={items.map((item) => String(item.label))}
            index={chosen[column] ?? 0}
            onRest={(row) => turn(column, row)}
            itemHeight={itemHeight}
            height={height}
            itemStyle={itemStyle}
            isNarrow={columns.length > 2}
            name={names?.[column]}
          />
        </View>
      ))}
      <Fade at="top" height={(height - itemHeight) / 2} />
      <Fade at="bottom" height={(height - itemHeight) / 2} />
    </View>
  );
}

/** Lets the rows above and below the chosen one pale. */
function Fade({ at, height }: { at: 'top' | 'bottom'; height: number }) {
  const [outer, inner] = ['rgba(255,255,255,0.85)', 'rgba(255,255,255,0.35)'];
  return (
    <View pointerEvents="none" style={[styles.fade, { [at]: 0, height }]}>
      <GradientView
        isVertical
        start={at === 'top' ? outer : inner}
        end={at === 'top' ? inner : outer}
        style={styles.fill}
      />
    </View>
  );
}

function toColumns<Value>(data: PickerWheelProps<Value>['data']) {
  return (Array.isArray(data[0]) ? data : [data]) as (readonly WheelItem<Value>[])[];
}

function indexOf(items: readonly WheelItem<unknown>[], value: unknown) {
  return Math.max(
    items.findIndex((item) => String(item.value) === String(value)),
    0,
  );
}

const styles = createStyle({
  wheels: { flexDirection: 'row' },
  column: { flex: 1 },
  fade: { position: 'absolute', left: 0, right: 0 },
  fill: { flex: 1 },
  indicator: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: '$border_width_sm',
    borderBottomWidth: '$border_width_sm',
    borderColor: '$border_color_base',
  },
});
