import { useWindowDimensions } from 'react-native';
import { readSize } from '../nodeStyle';

export type Margins = { marginLeft?: string; marginRight?: string };

/** The width that a widget has between its margins. */
export const useWidthBetween = ({ marginLeft, marginRight }: Margins = {}) =>
  useWindowDimensions().width -
  Number(readSize(marginLeft) ?? 0) -
  Number(readSize(marginRight) ?? 0);
