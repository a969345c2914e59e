/*
 * Turns an icon's name into SVG paths and settles its size and colour. `IconSvg` takes width,
 * height and colour out of the style, fills what is still open and hands the result to
 * `SvgPathIcon`, which draws the paths. `SvgPathIcon` can also be used directly, but then size and
 * colour are taken from the properties alone.
 */
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { iconPaths, iconPathTable, iconViewBox, type PathSet } from './icons/paths';

export const DEFAULT_ICON_SIZE = 22;

/** "big" is smaller than "lg". */
const ICON_SIZES = { xxs: 15, xs: 18, sm: 21, md: 22, lg: 36, big: 28 } as const;

export type IconStyle = ViewStyle & { color?: ColorValue };

export type IconProps = {
  type: string;
  /** A size name ("xxs" 15, "xs" 18, "sm" 21, "md" 22, "big" 28, "lg" 36) or a number. */
  size?: keyof typeof ICON_SIZES | number | `${number}`;
  width?: number;
  height?: number;
  color?: ColorValue;
  style?: StyleProp<IconStyle>;
};

/**
 * Names are looked up first, anything else is read as a number: "lg" gives 36, "40" gives 40.
 * Undefined stays undefined, so that callers can go on with `??`.
 */
export const sizeInPoints = (size: IconProps['size']): number | undefined =>
  size === undefined ? undefined : ((ICON_SIZES as Record<string, number>)[size] ?? Number(size));

export const getIconStyle = (style: StyleProp<IconStyle>): IconStyle =>
  StyleSheet.flatten(style) ?? {};

/** Lays further icons over the table, replacing those of the same name. */
export const reloadResource = (set: PathSet) => {
  // Changes the shared table in place, which by itself makes no mounted icon render again.
  Object.assign(iconPathTable, set);
};

export function SvgPathIcon({ type, size, width, height, color, style }: IconProps) {
  const points = sizeInPoints(size) ?? DEFAULT_ICON_SIZE;
  return (
    <Svg
      width={width ?? points}
      height={height ?? width ?? points}
      viewBox={iconViewBox(type)}
      style={style}
    >
      {iconPaths(type).map(({ d, fill, line }) => {
        // A given colour paints all paths alike; without it each path keeps its own fill.
        const paint = color ?? fill ?? '#333333';
        return line ? (
          <Path
            key={d}
            d={d}
            fill="none"
            stroke={paint}
            strokeWidth={line}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : (
          <Path key={d} d={d} fill={paint} />
        );
      })}
    </Svg>
  );
}

/**
 * A style may hold "50%" or "auto"; such a length becomes undefined, so the next fallback applies.
 */
const asNumber = (length: unknown) => (typeof length === 'number' ? length : undefined);

/** An icon sized and coloured by its properties or, where they say nothing, by its style. */
export function IconSvg({ type, size, width, height, color, style }: IconProps) {
  // Taken out of the style so that `rest` can't contradict the values worked out below.
  const {
    width: styleWidth,
    height: styleHeight,
    color: styleColor,
    ...rest
  } = getIconStyle(style);
  // Properties win over the style: size "lg" with a style width of 50 gives 36.
  const points = sizeInPoints(size);
  return (
    <SvgPathIcon
      type={type}
      width={width ?? points ?? asNumber(styleWidth) ?? DEFAULT_ICON_SIZE}
      height={height ?? width ?? points ?? asNumber(styleHeight) ?? DEFAULT_ICON_SIZE}
      color={color ?? styleColor}
      style={rest}
    />
  );
}

IconSvg.reloadResource = reloadResource;
