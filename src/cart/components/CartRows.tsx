/*
 * Draws the cart as one flat recycling list, so that headings, goods, gifts, dividers and card
 * ends are all rows of `tree.rows`. `drawRow` picks the component by the row's `kind`, which is
 * also the list's item type, so views are reused between rows of the same kind. Reaching the end
 * of the rows mounts the recommendations in the footer, and from then on the scroll handler asks
 * them for more through a ref.
 */
import { type ReactElement, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { RecyclingList } from '@/components/list/RecyclingList';
import { createStyle } from '@/components/theme';
import { RecommendList, type RecommendListHandle } from '@/domain/cards/RecommendList';
import type { CartRow } from '../lib/cartTree';
import { useCart, useCartActions } from '../lib/useCart';
import { useLineActions } from '../lib/useLineActions';
import { CartLineRow, InvalidLineRow } from './CartLineRow';
import { CartShopHeader } from './CartShopHeader';
import { ExchangePurchaseBlocks } from './ExchangePurchaseBlocks';
import { GiftLine } from './GiftLine';
import { PromotionGroupHeader } from './PromotionGroupHeader';

/** The rows of the cart, with recommendations below. */
export function CartRows({ roomBelow }: { roomBelow: number }) {
  // With a customer set, the footer stays empty even at the end of the list.
  const { customer } = useCartActions();
  const rows = useCart(({ tree }) => tree.rows);
  // Goes from false to true and is not set back, so the recommendations stay mounted when the user
  // scrolls up again.
  const [isAtEnd, setAtEnd] = useState(false);
  // Null until the footer has mounted the recommendations, hence the optional call in `onScroll`.
  const recommendations = useRef<RecommendListHandle>(null);
  return (
    <RecyclingList
      data={rows}
      keyExtractor={({ id }) => id}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) => drawRow(item)}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.1}
      onEndReached={() => setAtEnd(true)}
      // `onEndReached` is about the cart's own rows, not the recommendations below them.
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // The height still hidden under the visible part. With content of 3,000, an offset of
        // 1,900 and a viewport of 800, 300 is left; that is less than half the viewport, 400, so
        // more is asked for. Scroll events keep coming in that zone, so `LoadMore` can be called
        // many times in a row.
        const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
        if (below < layoutMeasurement.height / 2) recommendations.current?.LoadMore();
      }}
      ListHeaderComponent={<ExchangePurchaseBlocks />}
      ListFooterComponent={
        isAtEnd && !customer ? (
          <View style={styles.recommendations}>
            <RecommendList
              ref={recommendations}
              pageType="cart"
              title="猜你喜欢"
              layoutMode="home-business"
            />
          </View>
        ) : null
      }
      contentContainerStyle={{ ...styles.content, paddingBottom: roomBelow }}
    />
  );
}

/**
 * The list reuses a row's views for the next row of its kind. Rows with a state have a key, so that nothing
 * stays typed or open.
 */
function drawRow(row: CartRow): ReactElement {
  switch (row.kind) {
    case 'promotion':
      return <PromotionGroupHeader key={row.id} {...row} />;
    // The shop header holds an open coupon sheet in its state. The key changes with the row, so
    // React mounts a new header instead of handing that state to the next shop.
    case 'shop':
      return <CartShopHeader key={row.id} {...row} />;
    case 'gift':
      return <GiftLine data={row.gift} />;
    // Without a key the mounted component is kept when its view is reused, and gets the next line
    // as a prop. State added directly to such a row would carry over to another line.
    case 'line':
      return <CartLineRow line={row.line} />;
    case 'invalidHeader':
      return <InvalidGoodsHeader />;
    case 'invalidLine':
      return <InvalidLineRow line={row.line} />;
    // The white outer view carries the padding, so the dashes stop short of the card's edges while
    // the card's background runs through.
    case 'divider':
      return (
        <View style={styles.dividerRow}>
          <View style={styles.divider} />
        </View>
      );
    // Takes the kinds not named above and draws the rounded bottom of a card. A kind newly added
    // to `CartRow` would land here without a type error, so it needs its own case.
    default:
      return <View style={styles.end} />;
  }
}

/** The heading above goods that can't be bought any more. */
function InvalidGoodsHeader() {
  // The whole list of invalid lines is handed over in one call, so a single tap covers them all.
  const lines = useCart(({ tree }) => tree.invalidLines);
  const { clearInvalid } = useLineActions();
  return (
    <View style={styles.invalid}>
      <Text accessibilityRole="header" style={styles.invalidTitle}>
        已失效商品
      </Text>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={() => clearInvalid(lines)}
        style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
      >
        <Text style={styles.clearText}>清空失效商品</Text>
      </Pressable>
    </View>
  );
}

/**
 * A card isn't one view but a run of white rows: headings such as `invalid` round the top corners,
 * `end` rounds the bottom ones, and what lies between must stay square and white to close the
 * gaps.
 */
const styles = createStyle({
  content: { paddingTop: 8, paddingHorizontal: 12 },
  // The goods bring their own margin.
  recommendations: { marginHorizontal: -12 },
  dividerRow: { paddingHorizontal: 12, backgroundColor: '$white' },
  divider: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: '$line' },
  end: {
    height: 12,
    marginBottom: 12,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: '$white',
  },
  invalid: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '$white',
  },
  invalidTitle: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$ink' },
  clear: {
    width: 100,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$fill',
  },
  clearText: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  pressed: { opacity: 0.6 },
});
