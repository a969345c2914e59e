import { isAndroid } from '@/kernel/platform';
import type { CachedImageProps } from './CachedImage';
import { thumbUrl } from './imageUrl';
import { SafeImage } from './SafeImage';

type Props = Omit<CachedImageProps, 'source'> & {
  src?: string | null;
  width?: number;
  height?: number;
  /** Asks for one common size, so that cards of different sizes share a copy. */
  useResize?: boolean;
  resizeWidth?: number;
  resizeHeight?: number;
};

/** The thumbnail of goods. */
export function ProductImage({
  src,
  width = 96,
  height = 96,
  style,
  useResize = false,
  resizeWidth = 96,
  resizeHeight = 96,
  ...rest
}: Props) {
  const size =
    useResize && isAndroid ? { width: resizeWidth, height: resizeHeight } : { width, height };
  return (
    <SafeImage
      source={thumbUrl({ src, ...size })}
      style={[{ width, height }, style]}
      resizeMode="cover"
      {...rest}
    />
  );
}
