import { windowWidth } from '@/components/theme';
import { readSize } from '../nodeStyle';

export type Margins = { marginLeft?: string; marginRight?: string };

/** The width that a widget has between its margins. */
export const widthBetween = ({ marginLeft, marginRight }: Margins = {}) =>
  windowWidth - Number(readSize(marginLeft) ?? 0) - Number(readSize(marginRight) ?? 0);
