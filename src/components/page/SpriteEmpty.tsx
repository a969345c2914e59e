/*
 * Shows an `Empty` whose picture is one window of a sheet shared by several, picked by `of`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { CropImage, type CropWindow } from '@/components/picture/CropImage';
import { pictures } from '@/images';
import { Empty } from './Empty';

/**
 * Windows in the units of the sheet's drawn size, 371 by 319: `orders` starts at 321 and ends at
 * 371, the right edge. Changing that size means changing these numbers too.
 */
const CELLS = {
  claims: { top: 0, left: 161, width: 88, height: 88 },
  addresses: { top: 0, left: 321, width: 72, height: 64 },
  orders: { top: 64, left: 321, width: 50, height: 58 },
  invoices: { top: 208, left: 144, width: 72, height: 44 },
} as const satisfies Record<string, CropWindow>;

/**
 * `of` takes its names from `CELLS`, so a window added there can be used at once.
 */
type Props = { of: keyof typeof CELLS; label: string; style?: StyleProp<ViewStyle> };

/** A list without rows, with its small picture from the shared sheet. */
export const SpriteEmpty = ({ of, label, style }: Props) => (
  <Empty
    style={style}
    emptyLabel={label}
    imgOpt={{
      imgEle: <CropImage source={pictures.sprite} width={371} height={319} crop={CELLS[of]} />,
    }}
  />
);
