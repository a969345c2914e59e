/*
 * Draws one order line as a card: picture with a deal label, name, barcode, attributes, price and
 * quantity. The label is derived from the line's own codes, with goods bought as part of a
 * combination checked before the table of deal types. Missing optional values mostly just leave
 * their part out.
 */
import { Text, View } from 'react-native';
import { Tag } from '@/components/text/Tag';
import { createStyle, whiteCard } from '@/components/theme';
import type { OrderGoods } from '@/domain/checkout/api';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { type DealTag, dealTags } from '@/domain/goods/dealTags';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { kindOfLine } from '@/domain/goods/goodsCodes';
import { PriceBlock } from '@/domain/goods/PriceBlock';

/** The tags of deals by `marketingActivityType`, which numbers them otherwise than `masterId`. */
const TAGS: Record<number, DealTag | undefined> = {
  2: { label: '新人换购', start: '#3DBE6C', end: '#20A162' },
  3: { label: '换购', start: '#5A9CF8', end: '#3173E8' },
  7: dealTags[6],
  8: dealTags[5],
};
/**
 * For parts of a combination whose `masterId` isn't 8.
 */
const BUNDLE: DealTag = { label: '品牌搭售', start: '#5A9CF8', end: '#3173E8' };

/**
 * Both `sourceType` and `comboItem` must be 1 for a combination; its `marketingActivityType` is
 * then ignored. Otherwise the table decides: type 7 gives `dealTags[6]`, while a missing type
 * becomes 0, which has no entry and so no label.
 */
function tagOf({ extra, masterId, marketingActivityType = 0 }: OrderGoods): DealTag | undefined {
  if (extra?.sourceType !== 1 || extra.comboItem !== 1) return TAGS[marketingActivityType];
  return masterId === 8 ? dealTags[8] : BUNDLE;
}

/** One line of an order. */
export function OrderGoodsCard({ line }: { line: OrderGoods }) {
  // A missing quantity is shown as "x0".
  const { skuName, barcode, attrs, isMemberPrice, quantity = 0 } = line;
  // The label's width follows from its text: four characters give 4 * 8 + 14 = 46, two give 30.
  const tag = tagOf(line);
  // An empty result draws no tag beside the price.
  const kind = kindOfLine(line.bizCode);
  return (
    <View style={styles.card}>
      <GoodsPicture
        src={line.mainImage}
        name={skuName}
        size={70}
        brandImage={line.brandImage}
        notSupportReturn={!line.supportReturn}
      >
        {tag ? (
          <FloatingLabel
            label={tag.label}
            startColor={tag.start}
            endColor={tag.end}
            width={tag.label.length * 8 + 14}
            style={styles.label}
          />
        ) : null}
      </GoodsPicture>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {skuName}
        </Text>
        {barcode ? <Text style={styles.note}>{`条形码：${barcode}`}</Text> : null}
        <Text numberOfLines={1} style={styles.note}>
          {attrs?.map(({ attrVal }) => attrVal).join(' ')}
        </Text>
        <View style={styles.bottom}>
          <PriceBlock
            size="small"
            isMemberPrice={isMemberPrice}
            price={line.preferSalePrice}
            oldCostPrice={line.oldCostPrice}
            unit={line.unit}
            style={styles.price}
          />
          {kind ? <Tag text={kind} /> : null}
          <Text style={styles.quantity}>{`x${quantity}`}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * `label` is positioned absolutely so that it lies over the picture's corner without moving it.
 * `price` takes the free width and pushes the kind and the quantity to the right.
 */
const styles = createStyle({
  card: { ...whiteCard, minHeight: 90, flexDirection: 'row', padding: 10 },
  label: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, marginLeft: 10 },
  name: { fontSize: 14, lineHeight: 20, color: '$colorText' },
  note: { marginTop: 2, fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  bottom: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4, marginTop: 4 },
  price: { flex: 1 },
  quantity: { fontSize: 13, lineHeight: 18, color: '$colorText' },
});
