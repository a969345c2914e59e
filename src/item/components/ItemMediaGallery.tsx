/*
 * Draws a square carousel as wide as the window: the film first, if there is one, then one page
 * for each picture. Two page numbers drive it. The current page sets the counter, the film's shown
 * state and the picture at which the viewer opens, while the furthest page reached decides which
 * pictures are mounted. A touch raises the second number by one page before a swipe has ended, so
 * the neighbouring picture can begin to load early.
 */
import { useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { CachedImage } from '@/components/picture/CachedImage';
import { thumbUrl } from '@/components/picture/imageUrl';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import { SupportReturnUtils } from '@/domain/goods/CornerTag';
import { useItemDetail } from '../lib/itemContext';
import { mediaOf } from '../lib/media';
import { ItemMainVideo } from './ItemMainVideo';

/** The film and the pictures of the goods, each loaded when the user comes to it. */
export function ItemMediaGallery({ isShown }: { isShown: boolean }) {
  const { width } = useWindowDimensions();
  const square = { width, height: width };
  const { staticData, dynamicData } = useItemDetail();
  const { pictures, video } = mediaOf(staticData);
  // Counts carousel pages from 0, the film included. The film gets a true isShown only while this
  // is 0 and the gallery itself is shown.
  const [page, setPage] = useState(0);
  /** The furthest page that the user has swiped to. Pictures load up to it. */
  const [reached, setReached] = useState(0);
  const [isOpen, setOpen] = useState(false);
  // Shift between page and picture numbers: page = at + lead. With a film and 4 pictures, picture
  // 0 is on page 1 and the counter ends at 5. Since reached starts at 0, no picture is mounted
  // beside a film until the first touch, and pictures[0] serves as the film's poster meanwhile.
  const lead = video ? 1 : 0;
  const { brandImage } = dynamicData.itemDynamicData;

  // The maximum keeps the number from falling on the way back, so pictures once mounted stay
  // mounted. A touch on page 2 gives 3, and returning to page 1 leaves it at 3.
  const reach = (next: number) => setReached((former) => Math.max(former, next));
  return (
    <View style={[styles.gallery, square]} onTouchStart={() => reach(page + 1)}>
      <ControlCarousel
        height={width}
        afterChange={(next) => {
          // Reaching the new page here as well covers a change that went further than the one page
          // granted by the touch.
          setPage(next);
          reach(next);
        }}
      >
        {video ? (
          <ItemMainVideo src={video} poster={pictures[0]} isShown={isShown && page === 0} />
        ) : null}
        {pictures.map((url, at) => (
          <Pressable
            key={url}
            accessibilityRole="button"
            accessibilityLabel={`商品图片${at + 1}`}
            onPress={() => setOpen(true)}
            style={square}
          >
            {at + lead <= reached ? (
              <SafeImage
                source={thumbUrl({ src: url, width, height: width })}
                resizeMode="cover"
                waitingSource={null}
                style={square}
              />
            ) : null}
          </Pressable>
        ))}
      </ControlCarousel>
      <View style={styles.corner} pointerEvents="none">
        <SupportReturnUtils notSupportReturn={!staticData.itemInfo.supportReturn} />
      </View>
      {brandImage ? (
        <CachedImage source={brandImage} resizeMode="stretch" style={styles.brand} />
      ) : null}
      <Text style={styles.counter}>{`${page + 1}/${pictures.length + lead}`}</Text>
      {isOpen ? (
        <ImageViewerModal
          imageUrls={pictures.map((url) => ({ url }))}
          index={page - lead}
          onCancel={() => setOpen(false)}
        />
      ) : null}
    </View>
  );
}

const styles = createStyle({
  gallery: { backgroundColor: '$fill' },
  corner: { position: 'absolute', top: 0, left: 0 },
  brand: { position: 'absolute', top: 0, right: 0, width: 64, height: 32, pointerEvents: 'none' },
  counter: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    height: 20,
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '500',
    color: '$white',
    backgroundColor: '#00000088',
    pointerEvents: 'none',
  },
});
