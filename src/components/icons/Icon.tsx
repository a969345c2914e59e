import type { TextStyle } from 'react-native';
import { IconFont } from './IconFont';
import { type IconProps, IconSvg } from './IconSvg';

type Props = IconProps & {
  /** False draws a letter of the icon font. */
  useSvg?: boolean;
};

/** The app's icons by name: `<Icon type="ic-zorva-search" size="xs" color="#333" />`. */
export const Icon = ({ useSvg = true, ...props }: Props) =>
  useSvg ? <IconSvg {...props} /> : <IconFont {...props} style={props.style as TextStyle} />;
