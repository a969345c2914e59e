import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { IconDrawing } from './draw';
import { PathDrawing } from './PathDrawing';
import { addDrawings, iconPathTable, iconViewBoxes, useDrawing } from './tables';

export const DEFAULT_ICON_SIZE = 22;

/** "big" is smaller than "lg". */
const SIZE_NAMES = { xxs: 15, xs: 18, sm: 21, md: 22, lg: 36, big: 28 } as const;

export type IconSize = keyof typeof SIZE_NAMES | number | `${number}`;

export type IconStyle = ViewStyle & { color?: ColorValue };

export type IconProps = {
  /** A name without a drawing leaves the area blank. */
  type: string | undefined;
  /** "xxs" 15, "xs" 18, "sm" 21, "md" 22, "big" 28, "lg" 36 or a number. */
  size?: IconSize;
  width?: number;
  height?: number;
  color?: ColorValue;
  style?: StyleProp<IconStyle>;
};

export const sizeInPoints = (size: IconSize | undefined): number | undefined =>
  size === undefined ? undefined : ((SIZE_NAMES as Record<string, number>)[size] ?? Number(size));

const asNumber = (length: unknown) => (typeof length === 'number' ? length : undefined);

/** An icon sized and coloured by its properties or, where they say nothing, by its style. */
export function IconSvg({ type = '', size, width, height, color, style }: IconProps) {
  const drawing = useDrawing(iconPathTable, type);
  const {
    width: styleWidth,
    height: styleHeight,
    color: styleColor,
    ...rest
  } = StyleSheet.flatten(style) ?? {};
  const points = sizeInPoints(size);
  return (
    <PathDrawing
      drawing={drawing}
      viewBox={iconViewBoxes[type]}
      width={width ?? points ?? asNumber(styleWidth) ?? DEFAULT_ICON_SIZE}
      height={height ?? width ?? points ?? asNumber(styleHeight) ?? DEFAULT_ICON_SIZE}
      color={color ?? styleColor}
      style={rest}
    />
  );
}

/** Lays further drawings over the table, for `Icon` and `KitIcon` alike. */
IconSvg.reloadResource = (icons: Record<string, IconDrawing>) => addDrawings(iconPathTable, icons);
