import { Image, type ImageProps } from 'expo-image';

export type CachedImageProps = Omit<ImageProps, 'contentFit'> & {
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /** Shown while the picture loads and when it can't be loaded. */
  defaultSource?: ImageProps['placeholder'];
};

const FIT = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

/** A remote picture that stays in the phone's cache. */
export function CachedImage({ resizeMode = 'cover', defaultSource, ...rest }: CachedImageProps) {
  return <Image {...rest} contentFit={FIT[resizeMode]} placeholder={defaultSource} />;
}
