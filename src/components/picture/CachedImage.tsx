import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';

/** An address, or a picture of the app's own. */
type Source = string | number | { uri?: string } | null | undefined;

export type CachedImageProps = Omit<ImageProps, 'source' | 'contentFit' | 'placeholder'> & {
  source: Source;
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /** Shown while the picture loads, and in its place when there is none or it can't be loaded. */
  defaultSource?: Source;
};

const FIT = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

const addressOf = (source: Source) =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : source;

/** A remote picture that stays in the phone's cache. */
export function CachedImage({
  source,
  resizeMode = 'cover',
  defaultSource,
  onError,
  ...rest
}: CachedImageProps) {
  const [broken, setBroken] = useState<Source>();
  const address = addressOf(source);
  const isMissing = !address || address === broken;
  const shown = isMissing ? addressOf(defaultSource) : address;
  return (
    <Image
      alt=""
      {...rest}
      source={shown || null}
      // Without it a recycled row shows the picture of its former goods until the next has come.
      recyclingKey={String(shown)}
      contentFit={FIT[resizeMode]}
      placeholder={isMissing ? null : addressOf(defaultSource) || null}
      placeholderContentFit={FIT[resizeMode]}
      onError={(event) => {
        setBroken(address);
        onError?.(event);
      }}
    />
  );
}
