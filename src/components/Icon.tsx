import { type IconProps, IconSvg } from './IconSvg';

/** The app's icons by name: `<Icon type="ic-zorva-search" size="xs" color="#333" />`. */
export function Icon(props: IconProps) {
  return <IconSvg {...props} />;
}
