import { useState } from 'react';
import { type ImageStyle, type StyleProp, useWindowDimensions } from 'react-native';
import { CachedImage, type CachedImageProps } from './CachedImage';
import { buildImageUrl } from './imageUrl';

type AutoHeightProps = {
  uri: string;
  /** As a rule the window's, less `margins`. */
  width?: number;
  margins?: number;
  /** Width ÷ height, where it is known before the picture has come. */
  ratio?: number;
  styles?: StyleProp<ImageStyle>;
};

/** A banner or poster: as wide as told, as high as its own proportions make it. */
export function AutoHeightImage({
  uri,
  width: given,
  margins = 0,
  ratio: expected,
  styles,
}: AutoHeightProps) {
  const window = useWindowDimensions();
  const width = given ?? window.width - margins;
  const [measured, watchRatio] = useRatio(uri);
  const ratio = measured ?? expected;
  return (
    <CachedImage
      {...watchRatio}
      source={buildImageUrl({ src: uri, width })}
      resizeMode="contain"
      // Nothing loads into an area without any height.
      style={[{ width, height: ratio ? width / ratio : 1 }, styles]}
    />
  );
}

type AutoWidthProps = {
  uri: string;
  height: number;
  /** Width ÷ height, as far as it can be told before the picture has come. */
  ratio?: number;
};

/** A logo: as high as told, as wide as its own proportions make it. */
export function AutoWidthImage({ uri, height, ratio: expected = 1 }: AutoWidthProps) {
  const [ratio = expected, watchRatio] = useRatio(uri);
  return (
    <CachedImage
      {...watchRatio}
      source={uri}
      resizeMode="contain"
      style={{ height, aspectRatio: ratio, maxWidth: 180 }}
    />
  );
}

/** Width ÷ height of the picture at an address, once it has loaded. */
function useRatio(uri: string) {
  const [known, setKnown] = useState<{ uri: string; ratio: number }>();
  const watchRatio: Partial<CachedImageProps> = {
    // A copy scaled down to the area that it has so far would have lost its proportions.
    allowDownscaling: false,
    onLoad({ source: { width, height } }) {
      if (width > 0 && height > 0) setKnown({ uri, ratio: width / height });
    },
  };
  return [known?.uri === uri ? known?.ratio : undefined, watchRatio] as const;
}
