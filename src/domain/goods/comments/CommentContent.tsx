/*
 * Draws the parts of a comment that buyers wrote or chose. `CommentContent` sets the pictures
 * below the text, while `Stars` is left for callers to place. The rating is rounded and then held
 * between 0 and 5, so 4.6 and 7 both give five stars, and a value that is no number gives none.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { Thumbnails } from '@/components/upload/Thumbnails';
import { checkUrl } from '../shapeItem';

/** Whole stars, whatever the platform sends. */
export const Stars = ({ rate = 0 }: { rate?: number }) => (
  <Text accessibilityLabel={`${rate}星`} style={styles.stars}>
    {'★'.repeat(Math.min(5, Math.max(0, Math.round(Number(rate) || 0))))}
  </Text>
);

type PicturesProps = { images?: string[] | null; size?: number };

/** Pictures of a comment; a tap shows them over the whole screen. */
export const CommentPictures = ({ images, size }: PicturesProps) =>
  images?.length ? <Thumbnails urls={images.map(checkUrl)} width={size} name="评价图片" /> : null;

type ContentProps = { context?: string; images?: string[] | null };

/**
 * Without a text the line still keeps its `minHeight` of 20.
 */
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
});
