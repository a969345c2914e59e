/*
 * Shows the pictures of a gift as squares as wide as the window, with a counter in the corner, and
 * opens the tapped one in a viewer. Two states drive it: page follows the carousel through
 * afterChange and feeds the counter, and viewed holds the index of the opened picture.
 */
import { useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';

/** The pictures of a gift, one after the other; a tap shows them large. */
export function GiftCarousel({ images = [] }: { images?: { url: string }[] }) {
  const { width } = useWindowDimensions();
  // The width comes from a hook, so the squares follow a rotated or resized window.
  const square = { width, height: width };
  const [page, setPage] = useState(0);
  // Undefined means closed. Index 0 is a real picture, so the check below compares with undefined
  // instead of testing for a truthy value.
  const [viewed, setViewed] = useState<number>();
  // A single picture neither turns by itself nor wraps around.
  const hasMore = images.length > 1;
  // The key builds a new carousel when the number of pictures changes, but page keeps its old
  // value, so the counter caps it: page 4 with 3 pictures left gives min(4, 2) + 1, shown as 3/3.
  return (
    <View style={[styles.ground, square]}>
      <ControlCarousel
        key={images.length}
        height={width}
        autoplay={hasMore}
        infinite={hasMore}
        dots={false}
        afterChange={setPage}
      >
        {images.map(({ url }, at) => (
          <Pressable
            key={url}
            accessibilityRole="button"
            accessibilityLabel={`查看图片${at + 1}`}
            onPress={() => setViewed(at)}
          >
            <SafeImage source={url} resizeMode="cover" style={square} />
          </Pressable>
        ))}
      </ControlCarousel>
      {images.length ? (
        <Text
          style={styles.count}
        >{`${Math.min(page, images.length - 1) + 1}/${images.length}`}</Text>
      ) : null}
      {viewed === undefined ? null : (
        <ImageViewerModal imageUrls={images} index={viewed} onCancel={() => setViewed(undefined)} />
      )}
    </View>
  );
}

const styles = createStyle({
  ground: { backgroundColor: '$white' },
  count: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    paddingHorizontal: 10,
    lineHeight: 22,
    borderRadius: 11,
    overflow: 'hidden',
    fontSize: 12,
    color: '$white',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
