/*
 * Fills GiftCard with what is needed to buy a set: the former price struck out, the current price,
 * a picture that serves as the buy button, and the minimum quantity. Buying and showing the goods
 * are passed to the parent through onBuy and onShowParts. A salesman gets the same card without
 * the button.
 */
import { Pressable, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, useScaleSize } from '@/components/theme';
import { useWho } from '@/domain/session/who';
import { formatPrice, Unit } from '@/kernel/format';
import type { GiftGoods } from '../giftApi';
import { buyNowPicture } from '../pictures';
import { GiftCard } from './GiftCard';

type Props = { goods: GiftGoods; onShowParts: () => void; onBuy: () => void };

/** A gift set that can be bought. */
export function GiftGoodsCard({ goods, onShowParts, onBuy }: Props) {
  const scaleSize = useScaleSize();
  // Taken from the session, so the parent needn't know who is looking.
  const isSalesman = useWho().role === 'salesman';
  const { name, mainImage, minQuantity, unit } = goods;
  // Formatted ahead of the markup because the results also decide what is drawn: an empty one
  // drops its line, so no bare ¥ is left standing.
  const [former, price] = [formatPrice(goods.originalPrice), formatPrice(goods.lowPrice)];
  // The button is just an image, so the label with the set's name is what a screen reader has to
  // go by. A missing minimum reads as 1.
  return (
    <GiftCard
      name={name}
      picture={mainImage}
      parts={goods.comboSubItemInfos}
      onShowParts={onShowParts}
    >
      <View style={styles.bottom}>
        <View style={styles.prices}>
          {former ? <Text style={styles.normal}>{`原价 ¥${former}`}</Text> : null}
          {price ? <Text style={styles.price}>{`¥${price}`}</Text> : null}
        </View>
        {isSalesman ? null : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`购买${name ?? ''}`}
            hitSlop={6}
            onPress={onBuy}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <CachedImage
              source={buyNowPicture}
              resizeMode="contain"
              style={{ width: scaleSize(72), height: scaleSize(46) }}
            />
          </Pressable>
        )}
      </View>
      <Text style={styles.least}>{`${minQuantity ?? 1}${Unit(unit)}起订`}</Text>
    </GiftCard>
  );
}

/**
 * In bottom, the automatic top margin takes up the free height of the text column, so the prices
 * and the minimum sit at its lower end even when the name is short.
 */
const styles = createStyle({
  bottom: { flexDirection: 'row', alignItems: 'flex-end', marginTop: 'auto' },
  prices: { flex: 1 },
  normal: { fontSize: 12, color: '$inkFaint', textDecorationLine: 'line-through' },
  price: { fontSize: 20, lineHeight: 26, fontWeight: '600', color: '$price_color' },
  pressed: { opacity: 0.7 },
  least: { fontSize: 12, textAlign: 'right', color: '$inkSoft' },
});
