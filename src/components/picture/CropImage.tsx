import { View } from 'react-native';
import { CachedImage, type CachedImageProps } from './CachedImage';

export type CropWindow = { top?: number; left?: number; width?: number; height?: number };

type Props = {
  source: CachedImageProps['source'];
  crop?: CropWindow;
  /** Size at which the whole sheet is drawn. */
  width: number;
  height: number;
};

/** One cell of a sheet of pictures. */
export function CropImage({ source, crop, width, height }: Props) {
  const window = { top: 0, left: 0, width, height, ...crop };
  // Cut at the edges of the sheet: a larger box would show its cell beside the middle.
  const size = {
    width: Math.min(window.width, width - window.left),
    height: Math.min(window.height, height - window.top),
  };
  return (
    <View style={[size, { overflow: 'hidden' }]}>
      <CachedImage
        source={source}
        resizeMode="contain"
        style={{ position: 'absolute', width, height, top: -window.top, left: -window.left }}
      />
    </View>
  );
}
