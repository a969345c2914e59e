/*
 * Shows one comment as a card and lets its source decide how much of it is private. `CommentRow`
 * draws the writer, the stars and the date, then hands the texts to `CommentThread`, which draws
 * the comment and its replies with the same `CommentContent`. The buyer's own comments also get
 * the goods they are about, with a way to the order. `CommentThread` takes no source, only whether
 * to mask names, so it can be used without the card.
 */
import { Pressable, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, whiteCard } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { checkUrl } from '../shapeItem';
import type { CommentText, ItemComment } from '../types';
import { CommentContent, Stars } from './CommentContent';
import { maskName } from './maskName';

/**
 * - item-detail: what other buyers say of goods, their names masked;
 * - comment-center: the buyer's own comments, with their orders.
 */
export type CommentSource = 'item-detail' | 'comment-center';

/**
 * Without a `source` the row counts as the buyer's own and shows names unmasked, so a list that
 * strangers read has to pass 'item-detail'.
 */
type Props = { data: ItemComment; source?: CommentSource };

/** A comment with all replies. */
export function CommentRow({ data: { parent, children }, source = 'comment-center' }: Props) {
  // One flag keeps the differences together: plain names, the ordered goods and the button for a
  // further comment belong to the buyer's own list, masked names to the other.
  const isOwn = source === 'comment-center';
  const { userAvatar, userName, createdAt, rate, id, skuOrderId } = parent;
  // The button for a further comment goes away as soon as there is one reply, whoever wrote it.
  // Its screen gets the order line as a list even though there is one at most; without a
  // `skuOrderId` the list is empty.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <AvatarImage src={userAvatar && checkUrl(userAvatar)} width={40} height={40} />
        <View style={styles.who}>
          <Text numberOfLines={1} style={styles.name}>
            {isOwn ? userName : maskName(userName)}
          </Text>
          <Stars rate={rate} />
        </View>
        <Text style={styles.date}>{formatDate(createdAt, 'day')}</Text>
      </View>
      {isOwn ? <OrderedGoods parent={parent} /> : null}
      <CommentThread parent={parent} replies={children} omitted={!isOwn} />
      {isOwn && !children?.length ? (
        <ActionButton
          isHighlight
          actionText="追加评论"
          styles={styles.more}
          onPress={() =>
            NavigationService.navigate('CreateComment', {
              parentId: id,
              orderLineIds: writeParam(skuOrderId ? [skuOrderId] : []),
              from: 'comment-center',
            })
          }
        />
      ) : null}
    </View>
  );
}

/** The goods of a comment; a tap opens their order. */
const OrderedGoods = ({ parent }: Pick<ItemComment, 'parent'>) => {
  // Without an `orderId` the goods still show, but a tap does nothing. `operatorId` goes along to
  // the order's page as it came.
  const { itemName, skuImage, skuAttributes, orderId, operatorId } = parent;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`查看订单：${itemName ?? ''}`}
      onPress={() => orderId && NavigationService.navigate('OrderDetail', { orderId, operatorId })}
      style={({ pressed }) => [styles.goods, pressed && styles.pressed]}
    >
      <ProductImage src={skuImage} width={60} height={60} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.itemName}>
          {itemName}
        </Text>
        <View style={styles.attributes}>
          {skuAttributes?.map(({ attrVal }) => (
            <Text key={attrVal} style={styles.attribute}>
              {attrVal}
            </Text>
          ))}
        </View>
      </View>
    </Pressable>
  );
};

type ThreadProps = {
  parent: CommentText;
  /**
   * Null, missing and empty all draw the comment alone. Replies keep the order in which they come,
   * and one without an id takes its position as its key.
   */
  replies?: CommentText[] | null;
  /** Names of others are masked. */
  omitted?: boolean;
};

/**
 * The `userType` of a reply that is headed as a further comment, without a name. Other replies are
 * headed by their writer's name, which is masked where `omitted` is set.
 */
const FOLLOW_UP = 4;

/** The text and pictures of a comment, and of all replies to it. */
export const CommentThread = ({ parent, replies, omitted = false }: ThreadProps) => (
  <>
    <CommentContent {...parent} />
    {replies?.map((reply, at) => (
      <View key={reply.id ?? at} style={styles.reply}>
        <View style={styles.replyHead}>
          <Text numberOfLines={1} style={styles.replyTitle}>
            {reply.userType === FOLLOW_UP
              ? '追加评价'
              : `${omitted ? maskName(reply.userName) : (reply.userName ?? '')}回复`}
          </Text>
          <Text style={styles.date}>{formatDate(reply.createdAt, 'day')}</Text>
        </View>
        <CommentContent {...reply} />
      </View>
    ))}
  </>
);

/**
 * The `goods` box is 84 high, so its centred picture of 60 leaves 12 above and below, the same as
 * the padding at the sides.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 12 },
  head: { flexDirection: 'row', columnGap: 8 },
  who: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: 16, lineHeight: 20, fontWeight: '600', color: '$darkGray' },
  date: { fontSize: 12, lineHeight: 20, color: '$lightGray' },
  goods: {
    height: 84,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '#FAFAFA',
  },
  pressed: { opacity: 0.6 },
  picture: { borderRadius: 8 },
  texts: { flex: 1, rowGap: 4 },
  itemName: { fontSize: 13, lineHeight: 18, color: '$ink' },
  attributes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5 },
  attribute: { fontSize: 12, color: '$inkSoft' },
  reply: { paddingTop: 12, rowGap: 8, borderTopWidth: 0.5, borderTopColor: '$backgroundColorBase' },
  replyHead: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 12 },
  replyTitle: { flexShrink: 1, fontSize: 16, lineHeight: 20, color: '$primaryColor' },
  more: { alignSelf: 'flex-end', margin: 0 },
});
