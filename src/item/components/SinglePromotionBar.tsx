/*
 * Draws a strip for goods whose promotion is a presale, and nothing for others. The deposit, the
 * least order quantity and the unit come from the product page's shared context, so it has to
 * stand inside that provider. Its own state is whether the rule sheet is open: the icon beside the
 * note opens it, and the sheet's `onHide` closes it. `onEnd` goes unchanged to the countdown.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { SINGLE_PROMOTIONS } from '../constants';
import { useItemDetail } from '../lib/itemContext';
import { Amount } from './Amount';
import { PromotionCountDown } from './PromotionCountDown';
import { PromotionRuleSheet } from './PromotionRuleSheet';

const START = '#F51E1D';

/** The bar of a presale below the pictures, with its deposit and a countdown. */
export function SinglePromotionBar({ onEnd }: { onEnd: () => unknown }) {
  const { staticData, dynamicData } = useItemDetail();
  const [showsRules, setShowsRules] = useState(false);
  const { singlePromotion, sku } = dynamicData;
  // This return has to stay below the hooks: React needs the same hooks in the same order on every
  // render, and the promotion type can change between renders.
  if (singlePromotion.promotionType !== 'presell') return null;
  const { name } = SINGLE_PROMOTIONS.presell;
  // The least quantity falls back to 1 when the SKU has no `areaSku`. With the unit 瓶 the note
  // then reads "预售 · 1瓶起订".
  return (
    <GradientView start={START} end="#FC7A2C" style={styles.bar}>
      <View style={styles.offer}>
        <Text style={styles.price}>
          <Amount fen={singlePromotion.presellPay} />
          <Text style={styles.deposit}> 定金</Text>
        </Text>
        <View style={styles.line}>
          <Icon type="ic-zorva-icon-test1" size={12} color="#FFFFFF" />
          <Text style={styles.note}>
            {`${name} · ${sku.areaSku?.minQuantity ?? 1}${staticData.itemInfo.unit}起订`}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${name}规则`}
            hitSlop={12}
            onPress={() => setShowsRules(true)}
          >
            <Icon type="ic-zorva-shuoming" size={14} color="#FFFFFF" />
          </Pressable>
        </View>
      </View>
      <PromotionCountDown onEnd={onEnd} ground="rgba(0,0,0,0.22)" color="#FFFFFF" />
      <PromotionRuleSheet
        promotionType="presell"
        visible={showsRules}
        onHide={() => setShowsRules(false)}
      />
    </GradientView>
  );
}

const styles = createStyle({
  bar: { minHeight: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  offer: { flex: 1, rowGap: 2 },
  price: { fontSize: 14, lineHeight: 30, fontWeight: '600', color: '$white' },
  deposit: { fontSize: 13, fontWeight: 'normal' },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  note: { fontSize: 12, color: '$white' },
});
