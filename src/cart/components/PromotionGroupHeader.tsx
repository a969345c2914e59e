/*
 * Draws the band above cart lines that share a promotion: its label, its progress and a single
 * action. The action follows the promotion's state: once it is satisfied and its kind has gifts,
 * it opens the page for choosing them, and until then it looks for more goods. What the gift page
 * needs goes through the shared store and not through navigation parameters. A promotion over
 * several shops also gets a tick for all its lines and rounded upper corners.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import type { CartPromotion } from '@/domain/buying/types';
import { PromotionActivityText } from '@/domain/promotion/PromotionActivityText';
import { promotionKind } from '@/domain/promotion/promotionText';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import type { PlacedLine } from '../lib/cartTree';
import { findMoreFor } from '../lib/makeUp';
import { useCartActions } from '../lib/useCart';
import { CartTick } from './CartTick';

type Props = {
  promotion: CartPromotion;
  /** The lines that the promotion counts. */
  lines: readonly PlacedLine[];
  /** Whether the promotion counts goods of several shops. */
  isCrossActivity: boolean;
};

/** The heading above goods that share a promotion: what it offers, and what is still missing for it. */
export function PromotionGroupHeader({ promotion, lines, isCrossActivity }: Props) {
  const { customer, owner, join } = useCartActions();
  const { display, satisfied, selectedGiftLineQuantities = 0, activityLabel } = promotion;
  // Both conditions are needed: a promotion with gifts that isn't satisfied yet still leads to
  // more goods. A key for which `promotionKind` finds nothing counts as having no gifts.
  const hasGifts = satisfied && promotionKind(display.key)?.hasGifts;

  // Passes on the ids of the lines and not the lines themselves. The fields of `owner` are spread
  // last, so one of them named `promotion` or `cartLineIds` would replace the value given here.
  function chooseGifts() {
    const cartLineIds = lines.map(({ cartLineId }) => cartLineId);
    // Must come before `navigate`, so that the gift page finds this promotion in the store and not
    // one left from an earlier visit.
    store.set('giftCommonData', { promotion, cartLineIds, ...owner });
    NavigationService.navigate('ChooseGift');
  }

  // The button's text follows the same `hasGifts` as its press, so the two can't disagree: with
  // gifts it reads 更换赠品 if, say, 2 are selected and 领取赠品 if none are, and without gifts 去凑单. A
  // missing `limitedQuantity` is passed on as a `maxCount` of 0.
  return (
    <View style={[styles.band, isCrossActivity && styles.rounded]}>
      <GradientView start="#FFF4F1" end="#FFFFFF" isVertical style={styles.row}>
        {isCrossActivity ? (
          // Goods of a promotion over several shops can't be ordered with an easy order.
          <CartTick lines={lines} name={`全选${activityLabel ?? ''}`} onTick={() => join(false)} />
        ) : null}
        {activityLabel ? <Text style={styles.label}>{activityLabel}</Text> : null}
        <View style={styles.text}>
          <PromotionActivityText
            activity={promotion}
            satisfied={satisfied}
            giftData={{
              pageType: 'cart',
              selectedCount: selectedGiftLineQuantities,
              maxCount: Number(display.details.limitedQuantity ?? 0),
            }}
            style={styles.progress}
          />
        </View>
        <Pressable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => (hasGifts ? chooseGifts() : findMoreFor(promotion, customer))}
          style={({ pressed }) => [styles.action, pressed && styles.pressed]}
        >
          <Text style={styles.actionText}>
            {hasGifts ? (selectedGiftLineQuantities > 0 ? '更换赠品' : '领取赠品') : '去凑单'}
          </Text>
          <Icon type="item-right-go-arrow" size={10} color={themes.$primaryColor} />
        </Pressable>
      </GradientView>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on `band` is needed with `rounded`, as the gradient inside would otherwise
 * cover the corners.
 */
const styles = createStyle({
  band: { backgroundColor: '$white', overflow: 'hidden' },
  rounded: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  label: {
    marginRight: 4,
    paddingHorizontal: 3,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 16,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  text: { flex: 1, paddingVertical: 5 },
  progress: { fontSize: 12 },
  action: { marginLeft: 4, flexDirection: 'row', alignItems: 'center' },
  actionText: { fontSize: 12, lineHeight: 18, color: '$primaryColor' },
  pressed: { opacity: 0.6 },
});
