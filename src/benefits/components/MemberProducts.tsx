/*
 * Lays out the memberships as a horizontal row of radio cards, with price, former price and a
 * corner mark. The choice belongs to the parent: a press reports the card's index through
 * `onChoose`, and the card is highlighted once `chosen` comes back with that index.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { MemberProduct } from '@/domain/promotion/membershipApi';
import { accDiv } from '@/kernel/utils';

type Props = {
  products: MemberProduct[];
  /**
   * A position in `products`, not a `skuId`: if the list is replaced or reordered, the same number
   * may point to another membership.
   */
  chosen: number;
  onChoose: (index: number) => unknown;
};

/**
 * Corner marks by `priceType`; a type without an entry gets no mark.
 */
const MARKS: Record<number, string | undefined> = { 1: '首次专享', 2: '限时特惠' };

/** The memberships side by side, of which one is chosen. */
export function MemberProducts({ products, chosen, onChoose }: Props) {
  // Follows the window, so the cards resize on rotation. At a width of 375 a card is (375 - 68) /
  // 3, about 102.3; three of them with two gaps of 12 and the padding of 12 at both ends take 355.
  // Further cards are reached by scrolling.
  const width = (useWindowDimensions().width - 68) / 3;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.panel}
      contentContainerStyle={styles.row}
    >
      {products.map(({ productName, price, originalPrice, priceType, skuId }, index) => {
        // A missing type becomes 0, which has no entry in `MARKS`.
        const mark = MARKS[priceType ?? 0];
        const isChosen = index === chosen;
        return (
          <Pressable
            key={skuId}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(index)}
            style={[styles.card, { width }, isChosen && styles.chosen]}
          >
            <Text numberOfLines={1} style={styles.name}>
              {productName}
            </Text>
            <Text numberOfLines={1} style={styles.sign}>
              ¥<Text style={styles.price}>{accDiv(price, 100)}</Text>
            </Text>
            {originalPrice && originalPrice > price ? (
              <Text numberOfLines={1} style={styles.before}>
                {`原价￥${accDiv(originalPrice, 100)}`}
              </Text>
            ) : null}
            {mark ? (
              <View style={styles.mark}>
                <Text style={styles.markText}>{mark}</Text>
              </View>
            ) : null}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * `overflow: 'hidden'` on the card clips the mark, which sits in the top left corner, to the
 * rounded border.
 */
const styles = createStyle({
  panel: { borderRadius: 8, backgroundColor: '$white' },
  row: { padding: 12, columnGap: 12 },
  card: {
    height: 100,
    borderWidth: 1,
    borderColor: '#FFDAB5',
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 2,
    overflow: 'hidden',
    backgroundColor: '#FFFCF8',
  },
  chosen: { backgroundColor: '#FFD6AC' },
  name: { fontSize: 13, fontWeight: 'bold', color: '#5E3A14' },
  sign: { fontSize: 12, color: '#8A3A14' },
  price: { fontSize: 18, fontWeight: 'bold' },
  before: { fontSize: 11, textDecorationLine: 'line-through', color: '#A08B76' },
  mark: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 4,
    borderBottomRightRadius: 8,
    backgroundColor: '$primaryColor',
  },
  markText: { fontSize: 11, lineHeight: 16, color: '$white' },
});
