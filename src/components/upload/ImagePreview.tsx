/*
 * Shows pictures over the page in one of two ways and leaves opening and closing to the caller.
 * While `visible` is set, `picture` mode hands the list to the zooming viewer, and `card` mode
 * lays it out in a carousel inside a popup. Both pass the wish to close on through `onClose`; the
 * caller must then clear `visible`, as no state here does so.
 */
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { Popup } from '@/components/overlay/Popup';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from './ImageViewerModal';
import { thumbOf } from './viewable';

export type LabelledPicture = { url: string; label?: string };

type CardsProps = {
  imageItems: readonly LabelledPicture[];
  /** The picture shown first. */
  index?: number;
  onClose: () => void;
};

type Props = CardsProps & {
  visible: boolean;
  /** `card` shows each picture with its label, `picture` alone, to be zoomed. */
  previewMode?: 'picture' | 'card';
};

/** Pictures in large over the page. */
export function ImagePreview({ visible, previewMode = 'picture', ...rest }: Props) {
  // Leaving the tree here drops the state of `Cards`, so the next opening starts at `index` again.
  if (!visible) return null;
  if (previewMode === 'card') return <Cards {...rest} />;
  return (
    <ImageViewerModal imageUrls={rest.imageItems} index={rest.index} onCancel={rest.onClose} />
  );
}

function Cards({ imageItems, index = 0, onClose }: CardsProps) {
  // `index` seeds the page only at mount; afterwards the carousel's `afterChange` moves it. Pages
  // count from 0, so the text under the cards adds 1.
  const [page, setPage] = useState(index);
  const window = useWindowDimensions();
  // A window of 375 by 667 gives cards 327 wide and 392.4 high, from 327 * 1.2. Turned to 667 by
  // 375, the width stops at 400 and the height falls to 135, from 375 - 240.
  const width = Math.min(window.width - 48, 400);
  const height = Math.min(window.height - 240, width * 1.2);
  return (
    <Popup ring="corner" accessibilityLabel="查看图片" onClose={onClose}>
      <View style={{ width }}>
        <ControlCarousel selectedIndex={index} afterChange={setPage}>
          {imageItems.map(({ url, label }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
            <View key={at} style={styles.card}>
              <CachedImage source={thumbOf(url, width)} resizeMode="contain" style={{ height }} />
              {label ? (
                <Text numberOfLines={3} style={styles.label}>
                  {label}
                </Text>
              ) : null}
            </View>
          ))}
        </ControlCarousel>
        <Text style={styles.page}>{`${page + 1}/${imageItems.length}`}</Text>
      </View>
    </Popup>
  );
}

const styles = createStyle({
  card: { flex: 1, padding: 12, borderRadius: 12, backgroundColor: '$white' },
  label: { marginTop: 12, fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$ink' },
  // The page number needs a background, as the page behind shows through.
  page: {
    alignSelf: 'center',
    marginTop: 12,
    paddingHorizontal: 12,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 16,
    lineHeight: 28,
    color: '$white',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
