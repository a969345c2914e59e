import { Image } from 'react-native';
import { mediaAddress } from '@/kernel/url';
import { nameOf } from './CachedImage';
import type { PosterImageProps } from './posterImageProps';

/**
 * A picture for views that are captured. Capturing draws them in software, which can't read the bitmaps
 * of the phones' other pictures: those live in the memory of the graphics chip.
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
    // Without a fade, as the view may be captured as soon as the picture is there.
    fadeDuration={0}
    onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)}
  />
);
