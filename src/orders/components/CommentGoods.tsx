/*
 * Draws one row with the picture, name, barcode, attributes and price of an order line. It holds
 * no state and loads nothing: the page passes in a record of the shape that `getCommentOrderLine`
 * returns.
 */
import { Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { skuAttributes } from '@/domain/order/orderRecord';
import { formatPrice, formatUnit } from '@/kernel/format';
import type { LineToComment } from '../api';

type Props = Pick<LineToComment, 'skuInfo' | 'unit'>;

/** The goods of an order line, on the pages for comments. */
export function CommentGoods({ skuInfo, unit }: Props) {
  // The fallback covers both null and undefined, so a line without goods still renders: the fields
  // are then undefined, and the barcode label stays with nothing after it.
  const { skuName, skuImage, skuAttr, barcode, extra } = skuInfo ?? {};
  // An empty result drops the whole price text, and the unit with it, as the unit is nested
  // inside.
  const price = formatPrice(extra?.selling_price);
  return (
    <View style={styles.row}>
      <ProductImage
        src={skuImage}
        width={90}
        height={90}
        resizeMode="contain"
        style={styles.image}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {skuName}
        </Text>
        <Text style={styles.note}>{`条形码: ${barcode ?? ''}`}</Text>
        <Text numberOfLines={1} style={styles.note}>
          {skuAttributes(skuAttr).join('  ')}
        </Text>
        {price ? (
          <Text style={styles.price}>
            {`¥${price}`}
            <Text style={styles.note}>{formatUnit(unit)}</Text>
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', columnGap: 10, paddingVertical: 6 },
  image: { borderRadius: 6 },
  texts: { flex: 1, rowGap: 3 },
  name: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  note: { fontSize: 12, lineHeight: 17, fontWeight: 'normal', color: '$inkSoft' },
  price: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: '$darkGray' },
});
