import { View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import type { OrderGoods } from '@/domain/checkout/api';
import { FloatingLabel, SupportReturnUtils } from '@/domain/goods/CornerTag';
import { isValidObject } from '@/kernel/utils';

const ORANGE = ['#FF9535', '#F56311'] as const;
const RED = ['#FF0101', '#FF9B7B'] as const;

type Label = { label: string; colors: readonly [string, string]; width: number };

/** What a line is beside ordinary goods, by its `masterId`. */
const KINDS: Record<number, Label | undefined> = {
  5: { label: '拼团', colors: ORANGE, width: 32 },
  6: { label: '定时约惠', colors: ORANGE, width: 46 },
  8: { label: '礼品购送', colors: RED, width: 46 },
  9: { label: '礼品领取', colors: RED, width: 46 },
};
/** Exchange goods; their rows say so themselves. */
const EXCHANGES = [3, 4];
const BUNDLE: Label = { label: '品牌搭售', colors: ORANGE, width: 42 };

function labelOf({ masterId = 0, extra }: OrderGoods): Label | undefined {
  if (KINDS[masterId]) return KINDS[masterId];
  return extra?.sourceType === 1 && !EXCHANGES.includes(masterId) ? BUNDLE : undefined;
}

/** The picture of one line of an order, with what sets it apart. */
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
          startColor={kind.colors[0]}
          endColor={kind.colors[1]}
          width={kind.width}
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
