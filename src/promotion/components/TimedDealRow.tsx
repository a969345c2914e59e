/*
 * Draws one card for a timed deal: picture, name, attributes and sales, then the struck-out
 * channel price above the present one, and a last line with the lowest price that the grades
 * offer. It keeps no state, and the whole card is one button. The buy picture is a plain image
 * inside it, so a tap there calls the same `onPress`.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes, useScaleSize } from '@/components/theme';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { usePriceText } from '@/domain/goods/usePriceText';
import { useWho } from '@/domain/session/who';
import type { TimedDealSku } from '../api';
import { stampOf } from '../lib/shortage';
import { buyNowPicture, priceTrendIcon } from '../pictures';

/**
 * `isRunning` only dims the buy picture. The card can be pressed either way, so `onPress` has to
 * cope with a deal that is not running.
 */
type Props = { goods: TimedDealSku; isRunning: boolean; onPress: () => unknown };

/** Goods of a timed deal, with their present price and the lowest one possible. */
export function TimedDealRow({ goods, isRunning, onPress }: Props) {
  // The scale comes from a hook, so the sizes of the two pictures are worked out while rendering
  // and can't stand in the styles below.
  const scaleSize = useScaleSize();
  // All three prices on the card go through this one function, so they are treated alike.
  const { formatPrice } = usePriceText();
  // Other roles see no buy picture, and the prices then take the full width of their row.
  const isBuyer = useWho().role === 'shop';
  // `priceGrades` must be there and must end with the lowest price, because the last line of the
  // card takes its last entry: grades of 900, 800 and 700 show 700. An empty list falls back to
  // the present `price`. `attributes` may be missing; its values are joined without a separator.
  const { skuName, mainImage, attributes, salesVolume, channelPrice, price, priceGrades } = goods;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={skuName}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.row}>
        <GoodsPicture src={mainImage} size={scaleSize(120)} stamp={stampOf(goods)} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {skuName}
          </Text>
          <Text numberOfLines={1} style={styles.attributes}>
            {attributes?.map(({ attrVal }) => attrVal).join('')}
          </Text>
          <GradientView start="#FFF5C3" end="#FFE5B2" style={styles.sales}>
            <Text style={styles.salesText}>{`当前销量：${salesVolume}`}</Text>
          </GradientView>
          <View style={styles.prices}>
            <View style={styles.fill}>
              <Text style={styles.normal}>原价 ¥{formatPrice(channelPrice)}</Text>
              <Text style={styles.label}>
                当前价 <Text style={styles.price}>¥{formatPrice(price)}</Text>
              </Text>
            </View>
            {isBuyer ? (
              <CachedImage
                source={buyNowPicture}
                style={[{ width: scaleSize(72), height: scaleSize(46) }, !isRunning && styles.dim]}
              />
            ) : null}
          </View>
        </View>
      </View>
      <View style={styles.lowest}>
        <CachedImage source={priceTrendIcon} style={styles.trend} />
        <Text style={styles.lowestText}>
          最低至 ¥ {formatPrice(priceGrades.at(-1)?.price ?? price)}
        </Text>
        <Icon type="item-right-go-arrow" size={12} color={themes.$inkFaint} />
      </View>
    </Pressable>
  );
}

/**
 * `texts` stretches to the height of the row, and `marginTop: 'auto'` pushes `prices` to its lower
 * edge, so the prices of a card with a one-line name still stand at the bottom.
 */
const styles = createStyle({
  card: {
    marginTop: 10,
    marginHorizontal: 12,
    padding: 10,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.8 },
  row: { flexDirection: 'row', columnGap: 10 },
  texts: { flex: 1, rowGap: 4 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: '$ink' },
  attributes: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  sales: { alignSelf: 'flex-start', paddingHorizontal: 6, borderRadius: 3 },
  salesText: { fontSize: 11, lineHeight: 18, color: '#A3540B' },
  prices: { flexDirection: 'row', alignItems: 'flex-end', marginTop: 'auto', columnGap: 4 },
  fill: { flex: 1 },
  normal: { fontSize: 12, color: '$inkFaint', textDecorationLine: 'line-through' },
  label: { fontSize: 12, color: '$price_color' },
  price: { fontSize: 20, lineHeight: 26, fontWeight: '600' },
  dim: { opacity: 0.4 },
  lowest: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
    columnGap: 6,
    backgroundColor: '#FFF5E7',
  },
  trend: { width: 16, height: 16 },
  '@media (max-width: 350)': { price: { fontSize: 16 } },
  lowestText: { flex: 1, fontSize: 13, lineHeight: 18, color: '#C25B00' },
});
