import { type IconProps, SvgPathIcon } from './IconSvg';

type Props = Omit<IconProps, 'type'> & {
  type?: string;
  /** Wins over `type`. */
  name?: string;
  /** Draws from the table of `Icon` in place of the kit's own glyphs. */
  svg?: boolean;
};

/** The kit's own glyphs: check marks, closing crosses, arrows. */
export function KitIcon({ type, name, svg = false, color, ...rest }: Props) {
  return (
    <SvgPathIcon {...rest} type={name ?? type ?? ''} color={color ?? (svg ? undefined : '#666')} />
  );
}
