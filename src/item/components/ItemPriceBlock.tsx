/*
 * Shows the price of goods without a single promotion in one of three layouts: a plain price or
 * range, a member price with the normal price below it, or the normal price with a card that
 * advertises the member price. One mode number, worked out once from the item context, selects the
 * layout. The price element is built before the layout is known and then placed either in the
 * plain line or inside the member card. Retail and bundle prices follow below, and both disappear
 * when prices are hidden.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { MemberPriceLabel } from '@/domain/goods/MemberPriceLabel';
import { isMultiSku } from '@/domain/goods/rules';
import { usePriceText } from '@/domain/goods/usePriceText';
import { useWho } from '@/domain/session/who';
import { formatPrice, formatUnit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useItemDetail } from '../lib/itemContext';
import { retailText } from '../lib/retailText';
import { Amount } from './Amount';

/** The price of the goods, unless a promotion sets it. */
export function ItemPriceBlock() {
  const { staticData, dynamicData } = useItemDetail();
  const { isNotShowPrice } = usePriceText();
  // Has to stay below the hooks above, which must run in the same order on every render, whether
  // or not a promotion exists.
  if (dynamicData.singlePromotion.hasSinglePromotion) return null;

  // The meaning of oldCostPrice depends on the mode: in mode 1 it is the normal price under the
  // member card, in mode 2 it is the amount inside the card, while channelMinPrice is the main
  // price in both.
  const { channelMinPrice, channelMaxPrice, oldCostPrice } = dynamicData;
  const { ispromotion, sourceType, minSkuInfo } = dynamicData;
  const { unit } = staticData.itemInfo;
  const isMultiple = isMultiSku(staticData);
  // Mode 0 is the plain price, 1 puts the price in the member card, 2 shows both. Several SKUs or
  // hidden prices force 0, so isMemberPrice 1 on goods with several SKUs still gives the plain
  // layout. A missing flag becomes -1, which matches no layout, so neither price nor card is
  // drawn.
  const mode = isMultiple || isNotShowPrice ? 0 : (dynamicData.isMemberPrice ?? -1);
  // Number makes the comparison numeric, because as texts '900' would rank above '1000'. A minimum
  // of 500 and a maximum of 800 give a range, equal values give a single price, and an undefined
  // maximum becomes NaN, which fails the test.
  const hasRange =
    mode === 0 && !isNotShowPrice && Number(channelMaxPrice) > Number(channelMinPrice);
  // A minimum of 0 still counts as a price, since only null and undefined are excluded. When
  // prices are hidden the element is built even without a minimum, and Amount decides what
  // appears.
  const hasPrice = isNotShowPrice || channelMinPrice != null;
  const price = hasPrice ? (
    <>
      <Amount fen={channelMinPrice} />
      {hasRange ? (
        <Text>
          -<Amount fen={channelMaxPrice} />
        </Text>
      ) : null}
      <Text style={styles.unit}>{formatUnit(unit)}</Text>
    </>
  ) : null;
  // An empty text removes the whole retail line, its label included.
  const retail = isNotShowPrice ? '' : retailText(dynamicData, isMultiple);
  // Read only for sourceType 1. The optional chain yields undefined when the SKU has no area data,
  // and the line below is then left out, as it is for 0.
  const bundle = sourceType === 1 ? minSkuInfo?.areaSku?.originalPrice : undefined;

  return (
    <View style={styles.block}>
      <View style={styles.line}>
        {ispromotion ? <Text style={styles.badge}>促</Text> : null}
        {price && (mode === 0 || mode === 2) ? <Text style={styles.price}>{price}</Text> : null}
        {mode === 1 && <MemberCard>{price}</MemberCard>}
      </View>
      {mode === 1 && oldCostPrice != null && (
        <Text style={styles.normal}>
          原价 <Text style={styles.bold}>{`¥${formatPrice(oldCostPrice)}`}</Text>
        </Text>
      )}
      {mode === 2 && (
        <MemberCard offersMembership>
          <Amount fen={oldCostPrice} />
        </MemberCard>
      )}
      {retail ? <Text style={styles.retail}>{`建议零售价 ${retail}`}</Text> : null}
      {bundle && !isNotShowPrice ? (
        <Text style={styles.struck}>{`品牌组合原价 ¥${formatPrice(bundle)}`}</Text>
      ) : null}
    </View>
  );
}

/**
 * The flag offersMembership only asks for the join button; the role of the user still has to allow
 * it.
 */
type MemberCardProps = { offersMembership?: boolean; children: ReactNode };

/** The price for members, and the other benefits of a membership for these goods. */
function MemberCard({ offersMembership = false, children }: MemberCardProps) {
  // Either benefit may be missing. The separator needs both, and the line itself needs at least
  // one.
  const { shipmentCost, memberCostRecovery } = useItemDetail().dynamicData;
  // Only the role 'shop' gets the button that leads to the membership page. Other roles see the
  // same card without it.
  const isBuyer = useWho().role === 'shop';
  return (
    <View style={styles.member}>
      <View style={styles.memberLine}>
        <Text style={styles.memberPrice}>{children}</Text>
        <MemberPriceLabel />
      </View>
      {shipmentCost || memberCostRecovery ? (
        <Text style={styles.benefits}>
          {shipmentCost}
          {shipmentCost && memberCostRecovery ? ' | ' : null}
          <Text style={styles.recovery}>{memberCostRecovery}</Text>
        </Text>
      ) : null}
      {offersMembership && isBuyer ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={12}
          onPress={() => NavigationService.navigate('VIPIntroduce')}
          style={styles.join}
        >
          <Text style={styles.joinText}>去开通</Text>
          <Icon type="item-right-go-arrow" size={10} color="#7A4A00" />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * The join button is taken out of the layout and pinned to the top right corner of the card, so it
 * doesn't change the card's height. The badge has equal height and lineHeight to centre its single
 * character vertically.
 */
const styles = createStyle({
  block: { rowGap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  badge: {
    height: 24,
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 24,
    fontWeight: 'bold',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  price: { flexShrink: 1, fontSize: 14, lineHeight: 32, fontWeight: '600', color: '$price_color' },
  unit: { fontSize: 13, fontWeight: 'normal', color: '$inkFaint' },
  member: {
    flexGrow: 1,
    minHeight: 55,
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: '#FFEFD3',
  },
  memberLine: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  memberPrice: { fontSize: 14, lineHeight: 28, fontWeight: '600', color: '$price_color' },
  benefits: { fontSize: 12, lineHeight: 16, color: '#7A4A00' },
  recovery: { color: '$primaryColor' },
  join: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderBottomLeftRadius: 11,
    backgroundColor: '#FFD997',
  },
  joinText: { fontSize: 12, color: '#7A4A00' },
  normal: { fontSize: 12, color: '$inkFaint' },
  bold: { fontWeight: 'bold', color: '$inkSoft' },
  retail: { fontSize: 13, color: '#F0A03A' },
  struck: { fontSize: 13, color: '$lightGray', textDecorationLine: 'line-through' },
});
