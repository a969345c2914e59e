import type { IconDrawing } from './draw';
import { firstGlyphs } from './firstGlyphs';
import { firstIcons } from './firstIcons';
import { restOfGlyphs, restOfIcons } from './rest';
import { DrawingTable } from './table';

/** The drawings of `Icon`. */
export const iconPathTable = new DrawingTable<IconDrawing>(firstIcons, restOfIcons);

/** The kit's own glyphs, drawn by `KitIcon`. */
export const kitGlyphTable = new DrawingTable<IconDrawing>(firstGlyphs, restOfGlyphs);

/** The canvas of the drawings that don't lie on "0 0 1024 1024". */
export const iconViewBoxes: Record<string, string> = {
  'ic-zorva-shoucang1': '0 0 1085 1024',
  'ic-zorva-rightx': '0 0 1035 1024',
  'ic-zorva-zhuxiaojinggao': '0 0 1092 1024',
};
