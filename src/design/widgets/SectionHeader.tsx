/*
 * Draws the line above a widget's goods: a title as text or picture on the left, and an optional
 * link on the right. The settings are passed in as they come from the design, so each may be
 * missing. `gotoPage` receives `moreLink` unchanged.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { CachedImage } from '@/components/picture/CachedImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';

export type SectionSettings = {
  /**
   * Governs the whole header: when it is off or missing, the link to more goods isn't drawn
   * either.
   */
  showTitle: boolean;
  /** "image": a picture takes the place of the title. */
  headerType: string;
  sectionTitle: { src?: string };
  /**
   * Needed even when a picture is shown, as it is the picture's `alt` and part of the label read
   * out for the link.
   */
  titleText: string;
  titleColor: string;
  moreLink: string;
};
type Props = Partial<SectionSettings> & { gotoPage: (link: string) => void };

/** The title above a widget's goods, with a way to more of them. */
export function DesignSectionHeader({
  showTitle = false,
  headerType,
  sectionTitle,
  titleText = '',
  titleColor = '#333',
  moreLink,
  gotoPage,
}: Props) {
  if (!showTitle) return null;
  // Both conditions must hold. With "image" but no `src`, the text is shown instead.
  const hasPicture = headerType === 'image' && sectionTitle?.src;
  return (
    <View style={styles.header}>
      {hasPicture ? (
        <CachedImage
          source={buildImageUrl({ src: sectionTitle.src, width: 68, height: 17 })}
          alt={titleText}
          resizeMode="contain"
          style={styles.picture}
        />
      ) : (
        <Text
          accessibilityRole="header"
          style={[styles.title, { color: titleColor }]}
          numberOfLines={1}
        >
          {titleText}
        </Text>
      )}
      {moreLink ? (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={`更多${titleText}`}
          hitSlop={12}
          onPress={() => gotoPage(moreLink)}
          style={styles.more}
        >
          <Text style={styles.moreText}>更多</Text>
          <Icon type="ic-zorva-right" size={12} color="#86909C" />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `picture` has the same 68 by 17 that is asked of `buildImageUrl`, so the two belong together.
 * The title's limit of 200 keeps a long one from pushing the link out of the line.
 */
const styles = createStyle({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 12,
  },
  picture: { width: 68, height: 17 },
  title: { maxWidth: 200, fontSize: 16, fontWeight: '700' },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: 12, color: '$inkFaint' },
});
