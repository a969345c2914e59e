import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { SvgXml } from '@/components/picture/svg';
import { hasAllDrawings, svgIconTable, useDrawing } from './tables';

type Props = {
  icon: string;
  /** Width and height; by default those written in the document. */
  size?: number | `${number}`;
  /** Takes the place of every fill but white and none. */
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

const recolored = (xml: string, color: ColorValue) =>
  xml.replace(/\b(fill|stroke)="#(?!F{6}")[0-9A-F]{6}"/gi, `$1="${String(color)}"`);

/** An icon in several colours. A name without a drawing is a mistake and raises an error. */
export function SvgIcon({ icon, size, color, style }: Props) {
  const xml = useDrawing(svgIconTable, icon);
  if (xml === undefined) {
    if (hasAllDrawings()) {
      throw new Error(
        `没有"${icon}"这个icon，请下载最新的icomoo并 更新 src/components/icons/documents.ts`,
      );
    }
    return <View style={[{ width: Number(size ?? 22), height: Number(size ?? 22) }, style]} />;
  }
  return (
    <SvgXml
      xml={color ? recolored(xml, color) : xml}
      {...(size !== undefined && { width: size, height: size })}
      style={style}
    />
  );
}
