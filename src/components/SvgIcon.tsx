import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { svgIconTable } from './icons/documents';

type Props = {
  icon: string;
  /** Width and height; by default those written in the drawing. */
  size?: number | `${number}`;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** An icon in several colours. A name without a drawing is a mistake and raises an error. */
export function SvgIcon({ icon, size, color, style }: Props) {
  const xml = svgIconTable[icon];
  if (!xml) throw new Error(`没有"${icon}"这个icon`);
  const given = {
    ...(size !== undefined && { width: size, height: size }),
    ...(color && { color }),
  };
  return <SvgXml xml={xml} {...given} style={style} />;
}
