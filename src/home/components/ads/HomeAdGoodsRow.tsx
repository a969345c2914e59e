/*
 * Draws one advertisement as a card: a tappable picture on top, and below it a row of goods that
 * scrolls sideways. The ids in `detail` go through `useAdGoods`, and `AdGoodsPlace` draws an item
 * for each of the goods found, or a line to try again.
 */
import { ScrollView, Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import type { HomeAd } from '../../api';
import { AdGoodsPlace, AdHead, AdItem, useAdGoods, yuan } from './parts';

/** A picture above a row of goods. */
export function HomeAdGoodsRow({ detail = {} }: HomeAd) {
  // The goods are loaded anew when the text of ids changes. Until they arrive, only the head of
  // the card is filled.
  const goods = useAdGoods(detail.itemids);
  return (
    <View style={styles.card}>
      <AdHead zone={detail} label="专场" />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        <AdGoodsPlace goods={goods}>
          {(item) => (
            <AdItem key={item.id} item={item} style={styles.goods}>
              <ProductImage src={item.goods.mainImage} width={94} height={94} />
              <Text numberOfLines={2} style={styles.name}>
                {item.goods.name}
              </Text>
              <Text numberOfLines={1} style={styles.price}>
                ¥{yuan(item.goods.lowPrice)}{' '}
                <Text style={styles.former}>¥{yuan(item.goods.lowOriginalPrice)}</Text>
              </Text>
            </AdItem>
          )}
        </AdGoodsPlace>
      </ScrollView>
    </View>
  );
}

/**
 * The height is fixed and the overflow hidden, so an item must fit. The head takes 50, the padding
 * 6, the picture 94 and the name 2 + 32, which is 184 and leaves 31 for the price with its margin.
 */
const styles = createStyle({
  card: {
    height: 215,
    marginTop: 10,
    marginHorizontal: 10,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  row: { paddingHorizontal: 10, paddingTop: 6, columnGap: 10 },
  goods: { width: 94 },
  name: { height: 32, marginTop: 2, fontSize: 12, lineHeight: 16, color: '#222' },
  price: { marginTop: 4, fontSize: 13, fontWeight: 'bold', color: '$primaryColor' },
  former: {
    fontSize: 10,
    fontWeight: 'normal',
    color: '$lightGray',
    textDecorationLine: 'line-through',
  },
});
