/*
 * Shows a user's picture through `CachedImage`, cut to a circle by default, and falls back to the
 * user logo when `buildImageUrl` yields nothing.
 */
import { pictures } from '@/images';
import { CachedImage, type CachedImageProps } from './CachedImage';
import { buildImageUrl } from './imageUrl';

type Props = Omit<CachedImageProps, 'source'> & {
  shape?: 'circle' | 'square';
  src?: string | null;
  width?: number;
  height?: number;
};

export function AvatarImage({
  shape = 'circle',
  src,
  width = 72,
  height = 72,
  style,
  ...rest
}: Props) {
  // Half the width rounds the corners: 72 gives 36. The caller's `style` comes later and can
  // replace it.
  const base = { width, height, ...(shape === 'circle' && { borderRadius: width / 2 }) };
  return (
    <CachedImage
      source={buildImageUrl({ src, width, height }) || pictures.userLogo}
      style={[base, style]}
      defaultSource={pictures.userLogo}
      resizeMode="contain"
      {...rest}
    />
  );
}
