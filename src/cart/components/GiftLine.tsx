/*
 * Renders a gift in one of two forms, and supplies the quantity label that exchange goods use as
 * well. As a choice, the gift is a checkbox row with its real price, and a press is reported to
 * the parent, which owns the checked state. Otherwise it is a link to the item's page, priced at
 * zero. Both forms show the same label, in which a shortage comes before the kind of goods, and
 * the kind before the count.
 */
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { type CheckEvent, CheckMark } from '@/components/form/KitCheckbox';
import { ProductImage } from '@/components/picture/ProductImage';
import { Tag } from '@/components/text/Tag';
import { createStyle } from '@/components/theme';
import { CART_GIFT_INVALID_TYPE } from '@/domain/buying/cartCodes';
import type { CartLine } from '@/domain/buying/types';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { ITEM_BUSINESS_TYPE } from '@/domain/goods/goodsCodes';
import { openItem } from '@/domain/goods/openGoods';
import { formatPrice } from '@/kernel/format';
import { useCartActions } from '../lib/useCart';

type Props = {
  data: CartLine;
  /** "select" lets the user choose it. */
  type?: 'normal' | 'select';
  checked?: boolean;
  /**
   * Receives the wanted state in the shape of a checkbox event. The parent has to pass the new
   * value back as `checked`, since the row remembers nothing.
   */
  handleCheckboxChange?: (event: CheckEvent) => unknown;
  /** In place of the tag for the kind of goods. */
  productTag?: string;
  style?: StyleProp<ViewStyle>;
};

/** A gift: one that goes with the order, or one to choose. */
export function GiftLine({
  data,
  type = 'normal',
  checked = false,
  handleCheckboxChange,
  productTag,
  style,
}: Props) {
  const { customer } = useCartActions();
  const { title, skuImageUrl, checkBoxLocked, price } = data;
  const attributes = (data.attributes ?? []).map(({ attrVal }) => attrVal).join(' ');
  // Built before the two forms part, so both show the same label.
  const quantity = <GiftQuantity data={data} productTag={productTag} />;
  if (type === 'select') {
    // The lock only stops a new choice. A gift that is already ticked can still be given up: with
    // `checked` and `checkBoxLocked` both true, `isLocked` is false and the row reacts to a press.
    const isLocked = !checked && checkBoxLocked;
    // The whole row is the control, and `CheckMark` has no handler of its own. A press sends the
    // opposite of the current `checked`, so an unticked row reports true. Without a handler the
    // press does nothing.
    return (
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={checked}
        aria-disabled={isLocked}
        disabled={isLocked}
        onPress={() => handleCheckboxChange?.({ target: { checked: !checked } })}
        style={[styles.choice, isLocked && styles.locked, style]}
      >
        <View style={styles.tick}>
          <CheckMark checked={checked} />
        </View>
        <ProductImage src={skuImageUrl} width={96} height={96} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.attributes}>
            {attributes}
          </Text>
          <View style={styles.priceRow}>
            <Text style={styles.price}>¥{formatPrice(price.unitRealPrice)}</Text>
            {quantity}
          </View>
        </View>
      </Pressable>
    );
  }
  // The price is a literal here, whatever `data.price` holds. `checked`, `checkBoxLocked` and the
  // change handler have no effect in this form.
  return (
    <Pressable
      accessibilityRole="link"
      onPress={() => openItem({ id: data.itemId, operatorId: data.operatorId }, customer)}
      style={({ pressed }) => [styles.gift, pressed && styles.pressed, style]}
    >
      <View>
        <ProductImage src={skuImageUrl} width={48} height={48} style={styles.picture} />
        <FloatingLabel label="赠品" width={28} style={styles.badge} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.giftTitle}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.attributes}>
          {attributes}
        </Text>
      </View>
      <View style={styles.end}>
        {quantity}
        <Text style={styles.price}>¥0</Text>
      </View>
    </Pressable>
  );
}

/**
 * Asks for just these three fields, so that a chosen exchange sku can be passed as well as a cart
 * line.
 */
type Quantity = Pick<CartLine, 'quantity' | 'extra' | 'itemAttributes'>;

/** How many there are of a gift or exchange goods, unless they have run out. */
export function GiftQuantity({
  data: { quantity, extra, itemAttributes },
  productTag,
  outOfStock = '赠品缺货',
}: {
  data: Quantity;
  productTag?: string;
  outOfStock?: string;
}) {
  // Comes first, so that a shortage shows even for goods that have a tag.
  if (extra?.giftLineInventoryStatus === CART_GIFT_INVALID_TYPE.lockStock)
    return <Text style={styles.short}>{outOfStock}</Text>;
  // The caller's tag wins over the one derived from the goods. A tag takes the place of the count:
  // an e-book with quantity 3 reads 电子书, other goods without a tag read x3.
  const kind = productTag ?? getProductTypeTagByType(itemAttributes?.itemBusinessType);
  return kind ? <Tag text={kind} /> : <Text style={styles.quantity}>x{quantity}</Text>;
}

/**
 * Any type but e-books, and a missing one, gives undefined, which makes `GiftQuantity` fall back
 * to the count.
 */
const getProductTypeTagByType = (type: number | undefined) =>
  type === ITEM_BUSINESS_TYPE.ebook ? '电子书' : undefined;

/**
 * `picture`, `texts`, `attributes` and `price` serve both forms, so a change to one of them shows
 * in both.
 */
const styles = createStyle({
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingLeft: 40,
    paddingRight: 12,
    backgroundColor: '#FAFAFA',
  },
  pressed: { opacity: 0.7 },
  badge: { position: 'absolute', left: 0, top: 0 },
  picture: { borderRadius: 6, backgroundColor: '$colorBackground' },
  texts: { flex: 1, marginLeft: 12, rowGap: 2 },
  title: { fontSize: 14, lineHeight: 20, color: '$ink' },
  giftTitle: { fontSize: 13, lineHeight: 18, color: '$ink' },
  attributes: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  end: { marginLeft: 12, alignItems: 'flex-end', rowGap: 2 },
  price: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
  quantity: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  short: { fontSize: 12, lineHeight: 18, color: '$primaryColor' },
  choice: { flexDirection: 'row', alignItems: 'center', padding: 12, backgroundColor: '$white' },
  locked: { opacity: '$opacity_disabled' },
  tick: { width: 32 },
  priceRow: {
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
