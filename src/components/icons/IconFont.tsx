/*
 * Draws an icon as text, looking its letter up in a table that the whole module shares and that
 * stays empty until `reloadResource` fills it.
 */
import type { ColorValue, StyleProp, TextStyle } from 'react-native';
import { Text } from 'react-native';
import { DEFAULT_ICON_SIZE, type IconSize, sizeInPoints } from './IconSvg';

type Props = {
  type: string | undefined;
  color?: ColorValue;
  size?: IconSize;
  style?: StyleProp<TextStyle>;
};

let glyphs: Record<string, string> = {};

/** An icon as a letter of the font "iconfont"; `reloadResource` says which letter is which. */
export const IconFont = ({ type = '', color = '#666', size, style }: Props) => (
  <Text
    style={[
      {
        color,
        fontSize: sizeInPoints(size) ?? DEFAULT_ICON_SIZE,
        fontFamily: 'iconfont',
        fontWeight: 'normal',
        fontStyle: 'normal',
        textAlign: 'center',
      },
      style,
    ]}
  >
    {glyphs[type]}
  </Text>
);

// Replaces the whole table, where `IconSvg.reloadResource` adds to one, and starts no render:
// icons already shown keep their letters until they render again.
IconFont.reloadResource = (table: Record<string, string>) => {
  glyphs = table;
};
