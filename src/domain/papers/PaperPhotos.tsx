/*
 * Shows a titled column of photos and opens a viewer over them when one is pressed. The given
 * addresses are cleaned into one list first, and both the thumbnails and the viewer are built from
 * that list, so the position remembered on a press means the same picture in both. With no usable
 * address nothing is drawn, not even the title.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';

type Props = {
  title: string;
  urls?: readonly (string | undefined)[];
  width?: number;
  height?: number;
};

/** Pictures of a shop's papers, to be looked at; nothing where there are none. */
export function PaperPhotos({ title, urls = [], width = 300, height = 200 }: Props) {
  const [viewed, setViewed] = useState<number>();
  // Missing and blank addresses drop out here: `[undefined, '', '//host/a.jpg']` leaves one photo,
  // at position 0.
  const photos = urls.flatMap((url) => (url ? withScheme(url) : []));
  if (!photos.length) return null;
  return (
    <View style={styles.photos}>
      <Text style={styles.title}>{title}</Text>
      {photos.map((uri, at) => (
        <Pressable
          key={uri}
          accessibilityRole="button"
          accessibilityLabel={title}
          onPress={() => setViewed(at)}
        >
          <SafeImage source={{ uri }} style={[styles.photo, { width, height }]} />
        </Pressable>
      ))}
      {viewed !== undefined && (
        <ImageViewerModal
          imageUrls={photos.map((url) => ({ url }))}
          index={viewed}
          onCancel={() => setViewed(undefined)}
        />
      )}
    </View>
  );
}

const withScheme = (url: string) => (url.startsWith('http') ? url : `https:${url}`);

const styles = createStyle({
  photos: { marginTop: 12, padding: 16, rowGap: 12, backgroundColor: '$white' },
  title: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  photo: { maxWidth: '100%', alignSelf: 'center' },
});
