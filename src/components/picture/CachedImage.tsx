import { useState } from 'react';
import { mediaAddress } from '@/kernel/url';
import { ImageView, type ImageViewProps } from './ImageView';

/** An address, or a picture of the app's own. */
type Source = string | number | { uri?: string } | null | undefined;

export type CachedImageProps = Omit<
  ImageViewProps,
  'source' | 'contentFit' | 'placeholder' | 'resizeMode'
> & {
  source: Source;
  resizeMode?: keyof typeof FIT;
  /** Shown while the picture loads, and in its place when there is none or it can't be loaded. */
  defaultSource?: Source;
  /** Shown while the picture loads, in place of `defaultSource`; null shows nothing. */
  waitingSource?: Source;
};

const FIT = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
  'scale-down': 'scale-down',
} as const;

function addressOf(source: Source) {
  const address = source && typeof source === 'object' && 'uri' in source ? source.uri : source;
  return typeof address === 'string' ? mediaAddress(address) : address;
}

/** What a picture says to people who can't see it. One without a name is decoration. */
export const nameOf = (name = '') =>
  ({
    // In browsers `alt` alone is lost once the picture has come.
    accessibilityLabel: name,
    importantForAccessibility: name ? 'auto' : 'no',
  }) as const;

/** A remote picture that stays in the phone's cache. */
export function CachedImage({
  source,
  resizeMode = 'cover',
  defaultSource,
  waitingSource = defaultSource,
  onError,
  alt,
  accessibilityLabel = alt,
  ...rest
}: CachedImageProps) {
  const [broken, setBroken] = useState<Source>();
  const address = addressOf(source);
  const isMissing = !address || address === broken;
  const shown = isMissing ? addressOf(defaultSource) : address;
  return (
    <ImageView
      {...rest}
      {...nameOf(accessibilityLabel)}
      source={shown || null}
      // Without it a recycled row shows the picture of its former goods until the next has come.
      recyclingKey={String(shown)}
      contentFit={FIT[resizeMode]}
      placeholder={isMissing ? null : addressOf(waitingSource) || null}
      placeholderContentFit={FIT[resizeMode]}
      onError={(event) => {
        setBroken(address);
        onError?.(event);
      }}
    />
  );
}
