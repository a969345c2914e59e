import { pictures } from '@/images';
import { CachedImage, type CachedImageProps } from './CachedImage';

export type SafeImageProps = CachedImageProps;

/** A remote picture with the "not found" picture in its place while there is none. */
export function SafeImage(props: SafeImageProps) {
  return <CachedImage defaultSource={pictures['not-found']} resizeMode="contain" {...props} />;
}
