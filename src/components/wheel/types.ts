import type { StyleProp, TextStyle } from 'react-native';

export interface WheelProps {
  labels: readonly string[];
  /** The row that the wheel stands at; when it changes, the wheel turns there. */
  index: number;
  /** Called when the wheel has come to rest on another row. */
  onRest: (index: number) => void;
  itemHeight: number;
  height: number;
  itemStyle?: StyleProp<TextStyle>;
  /** Long labels are drawn smaller, since there is little room beside the other wheels. */
  isNarrow?: boolean;
  /** What a screen reader calls the wheel. */
  name?: string;
}

export const rowAt = (offset: number, itemHeight: number, count: number) =>
  Math.min(Math.max(Math.round(offset / itemHeight), 0), Math.max(count - 1, 0));
