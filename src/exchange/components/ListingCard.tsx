/*
 * Draws one listing as a card whose parts depend on the tab and on whether the goods are still
 * listed. In tab 2 the shop sees its own goods: a badge with their state, the price beside the
 * time, and how many shops want them. In the other tabs the price stands beside the buttons, and
 * goods no longer listed carry a stamp. What the buttons do is up to the caller, which passes them
 * as children.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { formatDate, formatPrice } from '@/kernel/format';
import type { BoardRow } from '../api';
import { LISTED, type TabNumber } from '../constants';

type Props = {
  /**
   * 2 switches to the owner's view; 1 differs from 0 only by its badge.
   */
  tab: TabNumber;
  row: BoardRow;
  /**
   * Reached only from a row that has a remark, as nothing can be pressed without one.
   */
  onRemark: () => unknown;
  /** Opens the list of shops that want the goods. */
  onWants: () => unknown;
  /** The buttons. */
  children: ReactNode;
};

/** One listing of the board. */
export function ListingCard({ tab, row, onRemark, onWants, children }: Props) {
  // Any status other than `LISTED` counts as delisted and fades the card.
  const isListed = row.status === LISTED;
  const isOwn = tab === 2;
  // The owner's card tells the same by its badge, so the stamp is kept for the other tabs. The
  // head and the facts must leave room for it, which is why they depend on this too.
  const hasStamp = !isOwn && !isListed;
  // Built once and placed in one of two lines, depending on the tab. Only a price above 0 is
  // formatted as an amount; 0, null and undefined show 议价.
  const price = (
    <Text style={styles.price}>
      ¥{row.price && row.price > 0 ? formatPrice(row.price) : '议价'}
    </Text>
  );
  return (
    <View style={[styles.card, !isListed && styles.closed]}>
      <View style={[styles.head, hasStamp && styles.besideStamp]}>
        {tab === 1 ? <Text style={[styles.badge, styles.wanted]}>我想要</Text> : null}
        {isOwn ? (
          <Text style={[styles.badge, isListed ? styles.on : styles.off]}>
            {isListed ? '上架' : '下架'}
          </Text>
        ) : null}
        <Text numberOfLines={2} style={styles.name}>
          {row.goodsName}
        </Text>
      </View>
      <View style={[styles.facts, hasStamp && styles.besideStamp]}>
        <Text style={styles.fact}>数量：{row.quantity}</Text>
        <Text style={styles.fact}>单位：{row.unit}</Text>
        <Text style={styles.fact}>剩余效期：{row.residueValidPeriod}</Text>
      </View>
      {row.remark ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={4}
          onPress={onRemark}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Text numberOfLines={2} style={styles.fact}>
            备注：{row.remark}
          </Text>
        </Pressable>
      ) : null}
      <View style={styles.line}>
        <View style={styles.time}>
          <Icon type="ic-time" size={12} color={themes.$inkFaint} />
          <Text style={styles.timeText}>{formatDate(row.updatedAt)}</Text>
        </View>
        {isOwn ? price : null}
      </View>
      <View style={[styles.line, styles.actions]}>
        {isOwn ? <WantCount {...row} onPress={onWants} /> : price}
        <View style={styles.buttons}>{children}</View>
      </View>
      {hasStamp ? (
        <View pointerEvents="none" style={styles.stamp}>
          <Text style={styles.stampText}>已下架</Text>
        </View>
      ) : null}
    </View>
  );
}

type WantCountProps = Pick<BoardRow, 'wantCount' | 'isUnread'> & { onPress: () => unknown };

function WantCount({ wantCount, isUnread, onPress }: WantCountProps) {
  // The empty view holds the left place: in a line with `space-between`, a lone child would move
  // to the start and take the buttons with it. The negated test also catches an undefined count,
  // which `wantCount <= 0` would let through.
  if (!(wantCount > 0)) return <View />;
  // 99 gives '99人想要', 100 gives '99+人想要'.
  const text = `${wantCount > 99 ? '99+' : wantCount}人想要`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isUnread ? `${text}，有新消息` : text}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.wants, pressed && styles.pressed]}
    >
      <Text style={styles.wantsText}>{text}</Text>
      {isUnread ? <View style={styles.dot} /> : null}
    </Pressable>
  );
}

/**
 * The stamp is 75 wide and stands 4 beyond the right edge, where the card clips it, so it reaches
 * 71 into the card. Less the card's padding of 12 that is 59, and `besideStamp` keeps 64 free.
 * These numbers have to change together.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 8, overflow: 'hidden' },
  closed: { opacity: 0.6 },
  head: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 6 },
  besideStamp: { paddingRight: 64 },
  badge: {
    marginTop: 2,
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 18,
    color: '$white',
  },
  wanted: { backgroundColor: '$primaryColor' },
  on: { backgroundColor: '$successColor' },
  off: { backgroundColor: '$inkFaint' },
  name: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  fact: { fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  actions: { minHeight: 32 },
  time: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  timeText: { fontSize: 12, color: '$inkFaint' },
  price: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$price_color' },
  buttons: { flexShrink: 1, flexDirection: 'row', justifyContent: 'flex-end', marginRight: -5 },
  wants: { flexDirection: 'row', columnGap: 2 },
  wantsText: { fontSize: 14, color: '$primaryColor' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '$primaryColor' },
  pressed: { opacity: 0.5 },
  stamp: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 75,
    height: 75,
    borderWidth: 2,
    borderRadius: 38,
    borderColor: '$inkFaint',
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '20deg' }],
  },
  stampText: { fontSize: 16, fontWeight: '600', color: '$inkFaint' },
});
