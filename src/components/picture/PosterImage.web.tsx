/*
 * Draws posters' pictures in browsers through `CachedImage`, passing `onLoad` the event's `source`
 * alone.
 */
import { CachedImage } from './CachedImage';
import type { PosterImageProps } from './posterImageProps';

export const PosterImage = ({ resizeMode = 'stretch', onLoad, ...rest }: PosterImageProps) => (
  <CachedImage {...rest} resizeMode={resizeMode} onLoad={({ source }) => onLoad?.(source)} />
);
