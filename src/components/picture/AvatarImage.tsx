/*
 * Shows a user's picture at a fixed size, with the app's own logo while it loads or when there is
 * none.
 */
import { pictures } from '@/images';
import { CachedImage, type CachedImageProps } from './CachedImage';
import { buildImageUrl } from './imageUrl';

type Props = Omit<CachedImageProps, 'source'> & {
  shape?: 'circle' | 'square';
  src?: string | null;
  width?: number;
  height?: number;
  borderRadius?: number;
};

export function AvatarImage({
  shape = 'circle',
  src,
  width = 72,
  height = 72,
  borderRadius,
  style,
  ...rest
}: Props) {
  // A circle of 72 gets a radius of 36. A given `borderRadius` wins over the shape, even 0.
  const defaultRadius = shape === 'circle' ? width / 2 : 0;
  return (
    <CachedImage
      source={buildImageUrl({ src, width, height }) || pictures.userLogo}
      style={[{ width, height, borderRadius: borderRadius ?? defaultRadius }, style]}
      defaultSource={pictures.userLogo}
      resizeMode="contain"
      {...rest}
    />
  );
}
