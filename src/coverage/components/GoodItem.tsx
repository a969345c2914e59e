/*
 * Draws one product with its picture, name, brand, floor price and selling price. It neither loads
 * nor changes anything, and a missing price counts as 0.
 */
import { Text, View } from 'react-native';
import { thumbUrl } from '@/components/picture/imageUrl';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { formatPrice, formatUnit } from '@/kernel/format';
import type { SupplyGoodsItem } from '../api';

/** Goods that a supplier offers: what they are, his floor price, and what shops pay. */
export function GoodItem({ item }: { item: SupplyGoodsItem }) {
  const unit = formatUnit(item.unit);
  // Prices are formatted first and compared as text by the `Set`, so two amounts that look the
  // same appear once. Formatted prices "12" and "15" give "¥12 - ¥15"; "12" twice gives just
  // "¥12". The set keeps the order of insertion, so the low price comes first.
  const prices = [
    ...new Set([item.lowPrice, item.highPrice].map((price) => formatPrice(price ?? 0))),
  ];
  return (
    <View style={styles.row}>
      <SafeImage
        source={{ uri: thumbUrl({ src: item.mainImage, width: 90, height: 90 }) }}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {item.name}
        </Text>
        <Text numberOfLines={1} style={styles.text}>
          {`品牌  ${item.brandName ?? ''}`}
        </Text>
        <Text style={styles.text}>{`底价  ¥${formatPrice(item.lowBasePrice ?? 0)}${unit}`}</Text>
        <Text style={styles.text}>
          {'售价  '}
          <Text style={styles.price}>{prices.map((price) => `¥${price}`).join(' - ')}</Text>
          {unit}
        </Text>
      </View>
    </View>
  );
}

/**
 * The picture is as large as the thumbnail requested for it, 90 by 90.
 */
const styles = createStyle({
  row: { flexShrink: 1, flexDirection: 'row', columnGap: 10 },
  picture: { width: 90, height: 90, borderRadius: 6 },
  texts: { flexShrink: 1, justifyContent: 'space-between', rowGap: 2 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  text: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  price: { fontSize: 15, fontWeight: '600', color: '$price_color' },
});
