import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { createEStyle } from '@/components/theme';
import type { IconDrawing } from './draw';
import { DEFAULT_ICON_SIZE, type IconSize, sizeInPoints } from './IconSvg';
import { PathDrawing } from './PathDrawing';
import { addDrawings, iconPathTable, iconViewBoxes, kitGlyphMap, useDrawing } from './tables';

type Props = {
  type?: string;
  /** Wins over `type`. */
  name?: string;
  size?: IconSize;
  /** Draws from the table of `Icon` in place of the kit's own glyphs. */
  svg?: boolean;
  /** By default "#666", with `svg` the drawing's own. */
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** The kit's own marks: ticks, closing crosses, arrows. */
export function KitIcon({ type, name = type ?? '', size, svg = false, color, style }: Props) {
  const drawing = useDrawing(svg ? iconPathTable : kitGlyphMap, name);
  const points = sizeInPoints(size) ?? DEFAULT_ICON_SIZE;
  return (
    <PathDrawing
      drawing={drawing}
      viewBox={svg ? iconViewBoxes[name] : undefined}
      width={points}
      height={points}
      color={color ?? (svg ? undefined : '#666')}
      style={style}
    />
  );
}

/** The two sets of drawings; a set can be laid over with more. */
export const kitIconRegistry = {
  svg: iconPathTable,
  iconfont: kitGlyphMap,
  get: (set: 'svg' | 'iconfont') => kitIconRegistry[set],
  load: (set: 'svg' | 'iconfont', drawings: Record<string, IconDrawing>) =>
    addDrawings(kitIconRegistry[set], drawings),
};
KitIcon.get = kitIconRegistry.get;
KitIcon.load = kitIconRegistry.load;

/** A row of an icon and its label. */
export const kitRowStyle = createEStyle({
  wrapper: { flexDirection: 'row', alignItems: 'center' },
  disabledWrapper: { opacity: '$opacity_disabled' },
});
