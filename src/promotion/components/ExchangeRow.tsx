/*
 * Draws one row of exchange goods with two separate press areas: a checkbox for choosing them and
 * a link that opens their page. The row holds no state: the choice goes out through onChoose and
 * comes back as isChosen. The stamp from stampOf both marks the picture and blocks the checkbox,
 * and usePriceText decides whether the prices are shown.
 */
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { createStyle } from '@/components/theme';
import type { OpenExchangeSku } from '@/domain/buying/types';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { openItem } from '@/domain/goods/openGoods';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import type { Customer } from '@/domain/session/customer';
import { formatPrice } from '@/kernel/format';
import { stampOf } from '../lib/shortage';

type Props = {
  goods: OpenExchangeSku;
  /**
   * This and the customer serve only to open the goods' page; they do not affect the choice.
   */
  operatorId?: number | string;
  customer?: Customer;
  isChosen: boolean;
  /** Enough goods are in the cart, so these can be chosen unless they are sold out. */
  isOpen: boolean;
  /**
   * Gets the wanted state, not a toggle. The caller must store it and pass it back as isChosen.
   */
  onChoose: (isChosen: boolean) => void;
};

/** Goods that can be had at a special price in an exchange purchase. */
export function ExchangeRow({ goods, operatorId, customer, isChosen, isOpen, onChoose }: Props) {
  // When set, one placeholder replaces both the exchange price and the struck-through regular
  // price.
  const { isNotShowPrice } = usePriceText();
  // Attribute values are joined without a separator, so "红" and "XL" read "红XL". A missing price
  // is formatted as 0 rather than left out.
  const { title, attributes, skuImageUrl, switchPrice, price } = goods;
  // Any stamp disables the checkbox even when isOpen is true, but the link keeps working, so
  // stamped goods can still be looked at.
  const stamp = stampOf(goods);
  return (
    <View style={styles.row}>
      <KitCheckbox
        accessibilityLabel={title}
        checked={isChosen}
        disabled={!isOpen || Boolean(stamp)}
        onChange={({ target }) => onChoose(target.checked)}
      />
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={title}
        onPress={() => openItem({ id: goods.itemId, operatorId }, customer)}
        style={({ pressed }) => [styles.goods, pressed && styles.pressed]}
      >
        <GoodsPicture src={skuImageUrl} size={80} stamp={stamp} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.attributes}>
            {attributes?.map(({ attrVal }) => attrVal).join('')}
          </Text>
          {isNotShowPrice ? (
            <Text style={styles.price}>{HIDDEN_PRICE}</Text>
          ) : (
            <View style={styles.prices}>
              <Text style={styles.price}>¥{formatPrice(switchPrice ?? 0)} 换购</Text>
              <Text style={styles.normal}>¥{formatPrice(price.unitRealPrice ?? 0)}</Text>
            </View>
          )}
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The row has no padding on the right; the link brings its own, so its press area reaches the
 * row's edge. The flex of goods and texts confines long titles to the width left over.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    marginBottom: 8,
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  goods: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: 10, columnGap: 12 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, rowGap: 4 },
  title: { fontSize: 14, lineHeight: 20, color: '$ink' },
  attributes: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  price: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$price_color' },
  prices: { flexDirection: 'row', alignItems: 'baseline', columnGap: 8 },
  normal: {
    fontSize: 12,
    color: '$inkFaint',
    textDecorationLine: 'line-through',
  },
});
