import type { ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export type ChartRow = { label: string; value: number };

export type LineChartProps = {
  rows: readonly ChartRow[];
  /** What the values are: "销售额". */
  name: string;
  /** "元" */
  unit: string;
};

export type BarChartProps = { rows: readonly ChartRow[]; name: string };

export type RingChartProps = {
  rows: readonly ChartRow[];
  /** Of the slices, in turn. */
  colors: readonly string[];
};

export type ChinaMapProps = {
  /** The provinces that have a colour; "浙江" and "浙江省" are the same one. The others stay white. */
  regions: readonly { name: string; color: ColorValue }[];
  /** Called with the name of the region that was touched; without it the map takes no taps. */
  onPress?: (name: string) => void;
  /** The name of the province that stands out. */
  chosen?: string;
  legend?: readonly { label: string; color: ColorValue }[];
  /** What the map shows, for those who can't see it. */
  accessibilityLabel: string;
};

/** A chart as it is drawn: its height is known. */
export type Drawn<Props> = Props & { height: number };

export type FingerAreaProps = {
  /** Called with the place in the area, in points from its upper left corner. */
  onTouch: (x: number, y: number) => void;
  /** Called when anything else on the screen is touched. */
  onLeave: () => void;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export type OutlinedProps = { stroke: string; strokeWidth: number; children: ReactNode };
