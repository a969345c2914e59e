/*
 * Draws one row per order line: the picture with up to two tags, then name, attributes, price and
 * quantity. `masterId` picks both tags, the upper left one from `KINDS` and the lower right one
 * from `dealTags`, and `Mark` draws either. `showsDeals` hides the lower tag altogether but the
 * upper one only for kind 2. Missing lines count as an empty list, so nothing is drawn.
 */
import { Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { type DealTag, dealTags } from '@/domain/goods/dealTags';
import { usePriceText } from '@/domain/goods/usePriceText';
import type { FriendPayLine } from '@/domain/payment/api';

/**
 * Spread into a tag as its `start` and `end`, which `Mark` hands on as the label's two colours. A
 * tag without them passes undefined for both.
 */
const GREEN = { start: '#3FC27B', end: '#12A150' };
const BLUE = { start: '#6AA1FF', end: '#3173E8' };

/** The tag of a line that isn't ordinary goods. Group buys and other deals are tagged in another corner. */
const KINDS: Record<number, DealTag> = {
  0: { label: '赠品' },
  2: { label: '惊喜商品' },
  3: { label: '新人换购', ...GREEN },
  4: { label: '换购', ...BLUE },
};

type Props = {
  lines: readonly FriendPayLine[] | undefined;
  /** False shows only the tags of goods that are free or cheaper. */
  showsDeals?: boolean;
};

/** The goods of an order that somebody else pays. */
export function PayOrderLines({ lines = [], showsDeals = true }: Props) {
  const { formatPrice } = usePriceText();
  return lines.map((line, place) => {
    // 0 is a real kind, the gift, so a line without `masterId` must not fall back to it; -1 has no
    // entry in `KINDS`.
    const kind = line.masterId ?? -1;
    // With `showsDeals` false, kind 2 loses its tag while kinds 0, 3 and 4 keep theirs.
    const corner = kind === 2 && !showsDeals ? undefined : KINDS[kind];
    // The label from `dealTags` goes first; `sourceType` 1 counts only where the kind has none
    // there.
    const deal = dealTags[kind]?.label ?? (line.sourceType === 1 ? '品牌搭售' : undefined);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: lines have no number of their own
      <View key={place} style={styles.row}>
        <View style={styles.frame}>
          <ProductImage src={line.skuImage} width={80} height={80} alt={line.skuName} />
          {corner ? <Mark tag={corner} style={styles.topLeft} /> : null}
          {deal && showsDeals ? <Mark tag={{ label: deal }} style={styles.bottomRight} /> : null}
        </View>
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2}>
            {line.skuName}
          </Text>
          {line.skuAttr?.map(({ attrVal }) => (
            <Text key={attrVal} style={styles.attribute}>
              {attrVal}
            </Text>
          ))}
          <View style={styles.bottom}>
            <Text style={styles.price}>{`¥${formatPrice(line.displayFee ?? 0)}`}</Text>
            <Text style={styles.attribute}>{`X${line.quantity ?? 0}`}</Text>
          </View>
        </View>
      </View>
    );
  });
}

/**
 * The width follows the number of characters, 10 for each and 10 more: `赠品` gets 30 and `惊喜商品`
 * gets 50.
 */
const Mark = ({ tag: { label, start, end }, style }: { tag: DealTag; style: object }) => (
  <FloatingLabel
    label={label}
    startColor={start}
    endColor={end}
    width={label.length * 10 + 10}
    style={style}
  />
);

const styles = createStyle({
  row: { flexDirection: 'row', paddingVertical: 12 },
  frame: { width: 80, height: 80, borderRadius: 6, overflow: 'hidden', backgroundColor: '$fill' },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, marginLeft: 12 },
  name: { fontSize: 14, lineHeight: 20, color: '$colorText' },
  attribute: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  bottom: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 'auto',
    paddingTop: 4,
  },
  price: { fontSize: 14, fontWeight: '600', color: '$colorText' },
});
