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
  return (
    <View style={{ width: window.width, height: window.height, overflow: 'hidden' }}>
      <CachedImage
        source={source}
        resizeMode="contain"
        style={{ position: 'absolute', width, height, top: -window.top, left: -window.left }}
      />
    </View>
  );
}
