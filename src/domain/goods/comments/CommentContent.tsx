import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import { checkUrl } from '../shapeItem';

/** Whole stars, whatever the platform sends. */
export const Stars = ({ rate = 0 }: { rate?: number }) => (
  <Text accessibilityLabel={`${rate}星`} style={styles.stars}>
    {'★'.repeat(Math.min(5, Math.max(0, Math.round(Number(rate) || 0))))}
  </Text>
);

type PicturesProps = { images?: string[] | null; size?: number };

/** Pictures of a comment; a tap shows them over the whole screen. */
export function CommentPictures({ images, size = 90 }: PicturesProps) {
  const [viewed, setViewed] = useState<number>();
  if (!images?.length) return null;
  const urls = images.map(checkUrl);
  return (
    <View style={styles.pictures}>
      {urls.map((url, at) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing forbids the same picture twice
          key={at}
          accessibilityRole="button"
          accessibilityLabel={`评价图片${at + 1}`}
          onPress={() => setViewed(at)}
        >
          <ProductImage src={url} width={size} height={size} style={styles.picture} />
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

type ContentProps = { context?: string; images?: string[] | null };

export const CommentContent = ({ context, images }: ContentProps) => (
  <View style={styles.content}>
    <Text style={styles.text}>{context}</Text>
    <CommentPictures images={images} />
  </View>
);

const styles = createStyle({
  stars: { fontSize: 13, letterSpacing: 1, color: '$primaryColor' },
  content: { rowGap: 10 },
  text: { minHeight: 20, fontSize: 15, lineHeight: 22, color: '$ink' },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  picture: { borderWidth: 0.5, borderColor: '#F0F0F0', borderRadius: 8 },
});
