/*
 * Draws the small square picture of an ordered item and lays its marks over the corners. The brand
 * image sits top right and appears only if it passes isValidObject, the return mark sits top left,
 * and a deal label goes bottom right. labelOf chooses that label from the goods, and the component
 * leaves the corner empty when it gets none.
 */
import { View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import type { OrderGoods } from '@/domain/checkout/api';
import { FloatingLabel, SupportReturnUtils } from '@/domain/goods/CornerTag';
import { type DealTag, dealTags } from '@/domain/goods/dealTags';
import { isValidObject } from '@/kernel/utils';

/** `masterId` of exchange goods: their row is labelled already. */
const EXCHANGES = [3, 4];
/**
 * The drawn label grows with its text: these four characters give a width of 4 * 7 + 18 = 46.
 */
const BUNDLE: DealTag = { label: '品牌搭售', start: '#FF9535', end: '#F56311' };

function labelOf({ masterId = 0, extra }: OrderGoods): DealTag | undefined {
  // An entry in dealTags wins over the bundle label, so goods that match both show only the
  // former.
  if (dealTags[masterId]) return dealTags[masterId];
  return extra?.sourceType === 1 && !EXCHANGES.includes(masterId) ? BUNDLE : undefined;
}

/** The picture of one line of an order, labelled with its brand and its deal. */
export function OrderLineImage({ data }: { data: OrderGoods }) {
  const { mainImage, brandImage, supportReturn, skuName } = data;
  const kind = labelOf(data);
  return (
    <View>
      <ProductImage src={mainImage} alt={skuName} width={60} height={60} style={styles.picture} />
      {isValidObject(brandImage) ? (
        <CachedImage source={brandImage} resizeMode="contain" style={styles.brand} />
      ) : null}
      <View style={styles.topLeft}>
        <SupportReturnUtils notSupportReturn={!supportReturn} />
      </View>
      {kind ? (
        <FloatingLabel
          label={kind.label}
          startColor={kind.start}
          endColor={kind.end}
          width={kind.label.length * 7 + 18}
          style={styles.bottomRight}
        />
      ) : null}
    </View>
  );
}

const styles = createStyle({
  picture: { borderRadius: 8 },
  brand: { position: 'absolute', right: 0, top: 0, width: 36, height: 18 },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
});
