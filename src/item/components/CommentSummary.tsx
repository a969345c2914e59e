/*
 * Shows a card with the number of comments and a preview of those in the page it is given. The
 * heading and the button below the list both call the same onClick, so the caller decides where
 * the full list opens. Each entry is drawn from the comment's parent record, with the name masked
 * and the text cut to two lines. Nothing is loaded here.
 */
import { Pressable, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { createStyle } from '@/components/theme';
import { CommentPictures, Stars } from '@/domain/goods/comments/CommentContent';
import { maskName } from '@/domain/goods/comments/maskName';
import { checkUrl } from '@/domain/goods/shapeItem';
import type { CommentPage, ItemComment } from '@/domain/goods/types';
import { formatDate } from '@/kernel/format';
import { Card } from './Section';

/**
 * Undefined comments are treated as an empty page, which hides the card. The default doesn't cover
 * null, so a caller with a null page has to turn it into undefined.
 */
type Props = { comments: CommentPage | undefined; onClick: () => void };

/** The number of comments on the goods, and the first of them. */
export function CommentSummary({ comments = {}, onClick }: Props) {
  // The total and the list are read separately: a total of 12 without data still gives the
  // heading, but no entries and no button.
  const { total = 0, data } = comments;
  // Written as a negated comparison so that a null total hides the card too, as zero does; the
  // default above replaces only undefined.
  if (!(total > 0)) return null;
  return (
    <Card style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`评论，共${total}条`}
        onPress={onClick}
        style={styles.header}
      >
        <Text style={styles.title}>{`评论(${total})`}</Text>
        <Icon type="ic-zorva-right" size={14} color="#C9CDD4" />
      </Pressable>
      {data?.length ? (
        <>
          {data.map((comment) => (
            <Comment key={comment.parent.id} comment={comment} />
          ))}
          <KitButton
            size="small"
            style={styles.button}
            textStyle={styles.buttonText}
            onPress={onClick}
          >
            查看所有评论
          </KitButton>
        </>
      ) : null}
    </Card>
  );
}

/**
 * Only the parent record is unpacked, so anything else in the comment is not shown. An avatar
 * address passes through checkUrl only if there is one; an empty value goes to AvatarImage
 * unchanged. The whole page is listed without a cut, so its size sets the height of the card.
 */
const Comment = ({ comment: { parent } }: { comment: ItemComment }) => (
  <View style={styles.comment}>
    <View style={styles.who}>
      <AvatarImage src={parent.userAvatar && checkUrl(parent.userAvatar)} width={36} height={36} />
      <View style={styles.name}>
        <Text numberOfLines={1} style={styles.nameText}>
          {maskName(parent.userName)}
        </Text>
        <Stars rate={parent.rate} />
      </View>
      <Text style={styles.date}>{formatDate(parent.createdAt, 'day')}</Text>
    </View>
    <Text numberOfLines={2} style={styles.text}>
      {parent.context}
    </Text>
    <CommentPictures images={parent.images} size={96} />
  </View>
);

/**
 * The name takes the free width of its row, which pushes the date to the right edge; a long name
 * is cut to one line instead of moving it.
 */
const styles = createStyle({
  card: { paddingHorizontal: 12, paddingBottom: 12 },
  header: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 15, fontWeight: '600', color: '$ink' },
  comment: { marginBottom: 16, rowGap: 8 },
  who: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { flex: 1 },
  nameText: { fontSize: 14, lineHeight: 18, color: '$darkGray' },
  date: { alignSelf: 'flex-start', fontSize: 12, lineHeight: 18, color: '$lightGray' },
  text: { fontSize: 14, lineHeight: 20, color: '$ink' },
  button: { alignSelf: 'center', width: 120, height: 30, borderRadius: 15 },
  buttonText: { fontSize: 13 },
});
