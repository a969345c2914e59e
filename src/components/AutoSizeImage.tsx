import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { buildImageUrl } from './imageUrl';
import { SafeImage } from './SafeImage';
import { useAspectRatio } from './useAspectRatio';

type AutoHeightProps = { uri: string; width: number; styles?: StyleProp<ImageStyle> };

/** A banner or poster: as wide as told, as high as its own proportions make it. */
export function AutoHeightImage({ uri, width, styles }: AutoHeightProps) {
  const url = buildImageUrl({ src: uri, width });
  const ratio = useAspectRatio(url);
  return <SafeImage source={url} style={[{ height: ratio ? width / ratio : 0, width }, styles]} />;
}

type AutoWidthProps = { uri: string; height: number };

/** A logo: as high as told, as wide as its own proportions make it. */
export function AutoWidthImage({ uri, height }: AutoWidthProps) {
  const aspectRatio = useAspectRatio(uri) ?? 1;
  return <Image source={{ uri }} style={{ height, aspectRatio, maxWidth: 180 }} />;
}
