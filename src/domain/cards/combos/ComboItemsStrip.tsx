import { useState } from 'react';
import { Pressable, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { usePriceText } from '@/domain/goods/usePriceText';
import { formatPrice } from '@/kernel/format';
import { NumTag } from './NumTag';
import type { ComboComponent, ComboSubItem } from './types';

/** The goods of a goods group side by side, on the group's own page. */
export function ComboItemsStrip({
  list,
  isDetail,
}: {
  list: ComboComponent[];
  isDetail?: boolean;
}) {
  const prices = usePriceText();
  const goods = list.map(({ id, image, price, number }) => ({
    key: id,
    image,
    price: prices.formatPrice(price),
    count: number ?? 0,
  }));
  return <Strip goods={goods} isLarge more={isDetail ? '＞' : ''} />;
}

/** The goods of a goods group in a row that offers the group: here everybody sees the prices. */
export const ComboSubItemsStrip = ({ list, more }: { list: ComboSubItem[]; more?: string }) => (
  <Strip
    more={more}
    goods={list.map(({ mainImage, price, quantity }, at) => ({
      key: at,
      image: mainImage,
      price: formatPrice(price),
      count: quantity ?? 0,
    }))}
  />
);

type GiftWallProps = {
  items?: ComboSubItem[] | null;
  onShowMore: () => void;
  /** Shows that more can be seen. */
  leftIcon?: boolean;
};

/** The goods of a gift; a tap anywhere on them calls `onShowMore`. */
export const GiftWall = ({ items, onShowMore, leftIcon = false }: GiftWallProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel="商品组合" onPress={onShowMore}>
    <ComboSubItemsStrip list={items ?? []} more={leftIcon ? '>' : ''} />
  </Pressable>
);

type StripProps = {
  goods: { key: number; image?: string; price?: string | null; count: number }[];
  isLarge?: boolean;
  more?: string;
  style?: StyleProp<ViewStyle>;
};

function Strip({ goods, isLarge = false, more = '' }: StripProps) {
  const [room, setRoom] = useState(0);
  const width = isLarge ? 68 : 56;
  return (
    <View style={[styles.strip, isLarge && styles.large]}>
      <View style={styles.scroll} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
        <ScrollView
          horizontal
          // Lets the arrow keys scroll it in a browser.
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          snapToInterval={width}
          // As wide as whole goods: a price that is cut off would read as another price.
          style={room ? { width: Math.floor(room / width) * width } : undefined}
        >
          {goods.map(({ key, image, price, count }) => (
            <View key={key} style={[styles.goods, { width }]}>
              <View style={[styles.box, isLarge && styles.largeBox]}>
                <ProductImage src={image} width={44} height={44} style={styles.image} />
                <NumTag count={count} />
              </View>
              <Text style={styles.price} numberOfLines={1}>
                {price && `¥${price}`}
              </Text>
            </View>
          ))}
        </ScrollView>
      </View>
      <Text style={styles.count}>{`共${goods.length}种${more}`}</Text>
    </View>
  );
}

const styles = createStyle({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 68,
    paddingLeft: 4,
    borderRadius: 6,
    backgroundColor: '#F7F7F7',
  },
  large: { height: 93, borderRadius: 8 },
  scroll: { flex: 1 },
  goods: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 48, height: 46, alignItems: 'center', justifyContent: 'center' },
  largeBox: { width: 60, height: 60, borderRadius: 6, backgroundColor: '$white' },
  image: { borderRadius: 6 },
  price: { fontSize: 12, lineHeight: 18, color: '$darkGray' },
  // So narrow that its characters stand one below the other.
  count: { width: 21, fontSize: 12, lineHeight: 15, textAlign: 'center', color: '$lightGray' },
});
