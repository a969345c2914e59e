/*
 * Draws one row of a sale period as a single link: picture, name, a bar with the part sold, and a
 * price strip. The helpers in flashSale work out the sold part, the stock text and whether the
 * goods are sold out, so this code only lays out their results. The parent says through hasStarted
 * whether the sale runs, which switches the badge, the strip's colours and the call to buy.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes, useScaleSize } from '@/components/theme';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { formatMoney, formatPrice } from '@/kernel/format';
import type { FlashSaleGoods } from '../api';
import { isSoldOut, soldPart, stockText } from '../lib/flashSale';

/**
 * The row does not look at the clock, so the parent must pass a new hasStarted when the sale
 * begins.
 */
type Props = { goods: FlashSaleGoods; hasStarted: boolean; onPress: () => unknown };

/** Goods of a sale period, with their price and the quantity that is left. */
export function FlashSaleRow({ goods, hasStarted, onPress }: Props) {
  // The hook returns a scaling function, which is applied to 120. One result serves as width and
  // height, so the picture stays square.
  const size = useScaleSize()(120);
  // Hidden prices replace the sale price with a placeholder and remove the former price as well as
  // the call to buy.
  const { isNotShowPrice } = usePriceText();
  // Here minPrice is the sale price in large type and maxPrice the former one, struck through. The
  // call to buy is plain text inside the link, so the row can be pressed even when it is missing.
  const { name, mainImage, minPrice, maxPrice } = goods;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={name}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <ProductImage src={mainImage} width={size} height={size} style={styles.picture} />
        {hasStarted ? <Text style={styles.badge}>抢购中</Text> : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.stock}>
          <SoldBar part={soldPart(goods)} />
          <Text style={styles.stockText}>{stockText(goods)}</Text>
        </View>
        <GradientView {...(hasStarted ? RUNS : WAITS)} style={styles.prices}>
          <View style={styles.sums}>
            <Text numberOfLines={1} style={styles.yuan}>
              ￥
              <Text style={styles.price}>
                {isNotShowPrice ? HIDDEN_PRICE : formatPrice(minPrice)}
              </Text>
            </Text>
            {isNotShowPrice ? null : (
              <Text style={styles.former}>{`￥${formatMoney(maxPrice, { section: false })}`}</Text>
            )}
          </View>
          {hasStarted && !isNotShowPrice && !isSoldOut(goods) ? (
            <Text style={styles.buy}>去抢购</Text>
          ) : null}
        </GradientView>
      </View>
    </Pressable>
  );
}

/**
 * The strip's gradient while the sale runs; WAITS is used before it starts.
 */
const RUNS = { start: '#FF3B30', end: '#FF8A5C' };
const WAITS = { start: '#FF7C03', end: '#FFB25C' };

/**
 * The sold part is multiplied by this width: 0.5 fills 36, and the knob's left edge is at 36 - 8.5
 * = 27.5, centred on the fill's end. At 0 the knob stays at 0 instead of -8.5. At 1 it reaches
 * 80.5, still inside the gap of 14 before the stock text. The part is not clamped here, so it must
 * lie between 0 and 1.
 */
const WIDTH = 72;
const KNOB = 17;

/** How much of the goods is sold, as a part of the whole. */
const SoldBar = ({ part }: { part: number }) => (
  <View style={styles.bar}>
    <View style={[styles.fill, { width: WIDTH * part }]} />
    <View style={[styles.knob, { left: part ? WIDTH * part - KNOB / 2 : 0 }]}>
      <Icon type="ic-zorva-hotxuanzhong" size={11} color={themes.$white} />
    </View>
  </View>
);

/**
 * The knob's top of -4 centres it on the bar: (9 - 17) / 2. The badge repeats the picture's corner
 * radius of 6 so that their corners coincide, and overflow hidden clips the background of these
 * texts to their rounded corners.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    marginTop: 10,
    marginHorizontal: 12,
    padding: 10,
    borderRadius: 8,
    columnGap: 12,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.8 },
  picture: { borderRadius: 6 },
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 7,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 15,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  texts: { flex: 1, justifyContent: 'space-between', rowGap: 6 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  stock: { flexDirection: 'row', alignItems: 'center', columnGap: 14 },
  stockText: { fontSize: 12, color: '$primaryColor' },
  bar: { width: WIDTH, height: 9, borderRadius: 5, backgroundColor: '#F9CFD1' },
  fill: { height: 9, borderRadius: 5, backgroundColor: '$primaryColor' },
  knob: {
    position: 'absolute',
    top: -4,
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF6B3D',
  },
  prices: {
    height: 39,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 6,
    columnGap: 6,
  },
  sums: { flex: 1 },
  yuan: { fontSize: 12, lineHeight: 20, color: '$white' },
  price: { fontSize: 18, fontWeight: '600' },
  former: {
    fontSize: 11,
    lineHeight: 13,
    color: '$white',
    opacity: 0.9,
    textDecorationLine: 'line-through',
  },
  buy: {
    paddingHorizontal: 8,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 24,
    fontWeight: '600',
    color: '$primaryColor',
    backgroundColor: '$white',
  },
});
