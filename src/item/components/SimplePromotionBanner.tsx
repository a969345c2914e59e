/*
 * Draws the price cut over a stretched background picture: the reduced price and the struck one on
 * the left, the badge and countdown on the right. Prices, units and promotion come from the item
 * context, while onEnd is passed through to the countdown, which calls it when the promotion
 * begins or ends.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { usePriceText } from '@/domain/goods/usePriceText';
import { formatUnit } from '@/kernel/format';
import { SINGLE_PROMOTIONS } from '../constants';
import { useItemDetail } from '../lib/itemContext';
import { Amount, StruckAmount } from './Amount';
import { PromotionCountDown } from './PromotionCountDown';

/** The banner of a price cut, with the lower price and a countdown. */
export function SimplePromotionBanner({ onEnd }: { onEnd: () => unknown }) {
  const { staticData, dynamicData } = useItemDetail();
  // The flag is tested here for the retail line only, which has to vanish with its label when
  // prices are hidden. The two other amounts go through Amount and StruckAmount.
  const { isNotShowPrice, formatPrice } = usePriceText();
  // The price of the SKU is the struck one here, and activityPrice is the one to pay. The retail
  // price has a unit of its own, which may differ from that of the goods.
  const { singlePromotion, price, dynamicOriginalPrice, minSkuInfoOriginalPriceUnit } = dynamicData;
  // Since other types leave here, the badge below can take the name of the simple promotion
  // directly.
  if (singlePromotion.promotionType !== 'simple') return null;
  return (
    <View style={styles.banner}>
      <Picture name="price_cut" contentFit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.offer}>
        <View style={styles.prices}>
          <Text style={styles.price}>
            <Amount fen={singlePromotion.activityPrice} />
            {formatUnit(staticData.itemInfo.unit)}
          </Text>
          <StruckAmount fen={price} color="rgba(255,255,255,0.75)" />
        </View>
        {Number(dynamicOriginalPrice) > 0 && !isNotShowPrice ? (
          <Text style={styles.retail}>
            {`建议零售价 ¥${formatPrice(dynamicOriginalPrice)}${formatUnit(minSkuInfoOriginalPriceUnit)}`}
          </Text>
        ) : null}
      </View>
      <View style={styles.time}>
        <Text style={styles.badge}>{SINGLE_PROMOTIONS.simple.name}</Text>
        <PromotionCountDown onEnd={onEnd} ground="#FFFFFF" color="#EE483D" daysMark="天 :" />
      </View>
    </View>
  );
}

/**
 * Only the offer has a flex value, so it takes the width that the countdown leaves. On the badge,
 * overflow hidden clips the background of the text to its rounded corners.
 */
const styles = createStyle({
  banner: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  offer: { flex: 1.2, rowGap: 2 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  price: { fontSize: 14, lineHeight: 30, fontWeight: '600', color: '$white' },
  retail: { fontSize: 13, opacity: 0.8, color: '$white' },
  time: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 6 },
  badge: {
    width: 33,
    height: 16,
    marginTop: 1,
    borderRadius: 8,
    borderBottomLeftRadius: 0,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 16,
    textAlign: 'center',
    color: '$primaryColor',
    backgroundColor: '$white',
  },
});
