/*
 * Draws one of two bars from its props: a button that pops the current page once the activity is
 * reached, or a grey bar that says what is still lacking. It keeps no state, so progress shows
 * only when the parent passes a new activity.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import type { ExchangeActivity } from '@/domain/buying/types';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  activity: ExchangeActivity;
  /** 2 for new customers, 3 for all; others have no bar. */
  activityType?: number;
  /** Goods are being added to the cart. */
  isWaiting: boolean;
};

/** Tells whether the cart qualifies for the exchange purchase, and leads back to the choice of its goods. */
export function ExchangeBar({ activity, activityType, isWaiting }: Props) {
  const { isValid, diffAmount = 0, exchangePurchaseType = 1 } = activity;
  // Type 2 goes by the amount alone, and a missing diffAmount counts as 0, thus as reached. Type 3
  // relies on isValid and ignores the amount.
  const isReached = activityType === 2 ? diffAmount <= 0 : isValid;
  if (activityType !== 2 && activityType !== 3) return null;
  if (isReached)
    return (
      <View style={styles.strip}>
        <Pressable accessibilityRole="button" onPress={() => NavigationService.pop()}>
          <GradientView start="#F55E4F" end={themes.$primaryColor} style={styles.bar}>
            <Text style={styles.text}>
              {activityType === 2 ? '选择换购商品' : '去选择换购商品'}
            </Text>
          </GradientView>
        </Pressable>
      </View>
    );
  // Type 2 is asked for money whatever exchangePurchaseType says. Type 3 with exchangePurchaseType
  // 2 gets the text about the number of main goods; a missing value counts as 1 and shows the
  // amount.
  const countsMoney = activityType === 2 || exchangePurchaseType === 1;
  return (
    <View style={styles.strip}>
      <View style={[styles.bar, styles.passive]}>
        {isWaiting && <Picture name="loading" style={styles.waiting} />}
        <Text style={styles.text}>
          {countsMoney ? `还差${formatPrice(diffAmount)}元可换购，去凑单` : '请添加主商品数量'}
        </Text>
      </View>
    </View>
  );
}

const styles = createStyle({
  strip: { height: 60, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '$white' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderRadius: 20,
    columnGap: 6,
  },
  passive: { backgroundColor: '#BFBFBF' },
  waiting: { width: 18, height: 18 },
  text: { fontSize: 16, color: '$white' },
});
