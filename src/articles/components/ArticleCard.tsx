/*
 * Draws an article as a card that opens the article when pressed. Layout chooses by articleType: a
 * thumbnail card puts its picture beside the text and returns early, while the rest go through
 * Plain, with the title, then three pictures, one or none, and a line with author and age below.
 * Pinned stands before the author in both arrangements.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { getDateDiff } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { ArticleSummary } from '../api';

/**
 * Only the id of the article travels along. The title is a fixed word for the page's header, not
 * the headline of the article.
 */
const open = ({ id }: ArticleSummary) =>
  NavigationService.navigate('Article', {
    articleId: id,
    title: '详情',
    buttons: false,
    needShare: true,
    hasHeadline: true,
  });

/** An article in a list, laid out as its author chose. */
export const ArticleCard = ({ article }: { article: ArticleSummary }) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={article.title}
    onPress={() => open(article)}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <Layout article={article} />
  </Pressable>
);

/**
 * An articleType that is unknown or missing ends in the plain card without pictures, so an article
 * of a new type still shows its title, author and age.
 */
function Layout({ article }: { article: ArticleSummary }) {
  const { title, headImageUrl, headImageUrl2, headImageUrl3, articleType } = article;
  // Handled apart from the others because here author and age share one text beside the picture,
  // whereas Plain sets them at opposite ends of a row.
  if (articleType === 'app-thumbnail')
    return (
      <View style={styles.row}>
        <View style={styles.besidePicture}>
          <Text numberOfLines={3} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={[styles.small, styles.underTitle]}>
            <Pinned article={article} />
            {article.author}
            {'  '}
            {getDateDiff(article.updatedAt)}
          </Text>
        </View>
        <SafeImage source={headImageUrl} resizeMode="cover" style={styles.thumbnail} />
      </View>
    );
  // The card with several pictures keeps three places even if an address is missing, so the
  // remaining pictures don't grow. In a card 355 wide, margins of 20 and two gaps of 10 leave 315:
  // each picture is 105 wide and, at a ratio of 1.25, 84 high.
  const pictures =
    articleType === 'app-multiple' ? (
      <View style={styles.three}>
        {[headImageUrl, headImageUrl2, headImageUrl3].map((source, at) => (
          <SafeImage
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place
            key={at}
            source={source}
            resizeMode="cover"
            style={styles.third}
          />
        ))}
      </View>
    ) : articleType === 'app-pic' ? (
      <SafeImage source={headImageUrl} resizeMode="cover" style={styles.wide} />
    ) : null;
  return (
    <Plain article={article}>
      <Text style={[styles.title, styles.alone]}>{title}</Text>
      {pictures}
    </Plain>
  );
}

/**
 * The author takes the space that is left and is cut to one line, while the age doesn't shrink: a
 * long name can't push it out of the row.
 */
const Plain = ({ article, children }: { article: ArticleSummary; children: ReactNode }) => (
  <>
    {children}
    <View style={styles.bottom}>
      <Text numberOfLines={1} style={[styles.small, styles.author]}>
        <Pinned article={article} />
        {article.author}
      </Text>
      <Text style={[styles.small, styles.time]}>{getDateDiff(article.updatedAt)}</Text>
    </View>
  </>
);

/**
 * Has to stand inside another Text, as in both layouts: there it flows in the same line and takes
 * over the font size, changing only the color. The spaces after the word keep it apart from the
 * author.
 */
const Pinned = ({ article }: { article: ArticleSummary }) =>
  article.top === 'yes' ? <Text style={styles.pinned}>{'置顶   '}</Text> : null;

const styles = createStyle({
  card: { marginTop: 10, marginHorizontal: 10, borderRadius: 6, backgroundColor: '$white' },
  pressed: { opacity: 0.7 },
  title: { fontSize: 18, lineHeight: 22, color: '#2A2A2A' },
  alone: { margin: 10 },
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: 10 },
  besidePicture: { flex: 1, marginRight: 10 },
  underTitle: { marginTop: 10 },
  thumbnail: { width: 120, height: 90, borderRadius: 5 },
  wide: { height: 140, marginHorizontal: 10, borderRadius: 5 },
  three: { flexDirection: 'row', columnGap: 10, marginHorizontal: 10 },
  third: { flex: 1, aspectRatio: 1 / 0.8, borderRadius: 5 },
  bottom: { flexDirection: 'row', justifyContent: 'space-between', padding: 10 },
  author: { flex: 1 },
  time: { flexShrink: 0 },
  small: { fontSize: 14, lineHeight: 20, color: '#9B9B9B' },
  pinned: { color: '$primaryColor' },
});
