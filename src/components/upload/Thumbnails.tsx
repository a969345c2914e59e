import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from './ImageViewerModal';

type Props = {
  urls: readonly string[];
  width?: number;
  height?: number;
  /** What screen readers call each, before its number. */
  name?: string;
};

/** Small pictures in rows; a tap shows them over the whole screen. */
export function Thumbnails({ urls, width = 90, height = width, name = '图片' }: Props) {
  const [viewed, setViewed] = useState<number>();
  return (
    <View style={styles.pictures}>
      {urls.map((url, at) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing forbids the same picture twice
          key={at}
          accessibilityRole="button"
          accessibilityLabel={`${name}${at + 1}`}
          onPress={() => setViewed(at)}
        >
          <ProductImage src={url} width={width} height={height} />
        </Pressable>
      ))}
      {viewed === undefined ? null : (
        <ImageViewerModal
          imageUrls={urls.map((url) => ({ url }))}
          index={viewed}
          onCancel={() => setViewed(undefined)}
        />
      )}
    </View>
  );
}

const styles = createStyle({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
