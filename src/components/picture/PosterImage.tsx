import { Image } from 'react-native';
import { mediaAddress } from '@/kernel/url';
import { nameOf } from './CachedImage';
import type { PosterImageProps } from './posterImageProps';

/**
 * A picture in a view that is captured. That is drawn in software, where the bitmaps of the phones'
 * other pictures can't be, as they live in the memory of the graphics chip.
 */
export const PosterImage = ({
  source,
  resizeMode = 'stretch',
  alt,
  onLoad,
  ...rest
}: PosterImageProps) => (
  <Image
    {...rest}
    {...nameOf(alt)}
    source={{ uri: mediaAddress(source) || undefined }}
    resizeMode={resizeMode}
    // It may be captured as soon as it is there.
    fadeDuration={0}
    onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)}
  />
);
