/*
 * Lets the buyer choose how many points to spend on the order and shows what they are worth. The
 * numbers shown come from the order, while the component's own state only says which overlay is
 * open. A choice in the sheet goes out through handlePointChange, and the new number appears when
 * the parent passes in a changed order. choicesOf works out the sheet's entries from the minimum,
 * the maximum and the step.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import type { PointsDeduction, PreOrderData } from '@/domain/checkout/api';
import { formatPrice } from '@/kernel/format';
import { PointRuleModal } from './PointRuleModal';

type Props = {
  preOrderData: PreOrderData;
  handlePointChange: (points: number) => unknown;
};

/** Points that pay a part of the order. */
export function PointSection({ preOrderData, handlePointChange }: Props) {
  const [isPicking, setPicking] = useState(false);
  const [isRuleOpen, setRuleOpen] = useState(false);
  // This return has to stay below the two useState calls, since hooks must run in the same order
  // on each render.
  if (!preOrderData.visibleInfo?.memberPointsIsVisible) return null;
  // Without deduction data the empty object leaves available undefined: the remark takes the place
  // of the picker, and the balance reads 0.
  const deduction = preOrderData.memberPointsDeductionInfo ?? {};
  const { available, displayRemark, chosenIntegral = 0, deductAmount = 0, point = 0 } = deduction;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.label}>积分</Text>
        <View style={styles.content}>
          {available ? (
            <>
              <Text style={styles.text}>可用</Text>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`使用${chosenIntegral}积分`}
                hitSlop={10}
                onPress={() => setPicking(true)}
                style={({ pressed }) => [styles.points, pressed && styles.pressed]}
              >
                <Text style={styles.text}>{chosenIntegral}</Text>
                <Icon type="ic-zorva-xiala" size={10} color={themes.$lightGray} />
              </Pressable>
              <Text style={styles.text}>
                积分抵<Text style={styles.amount}>{`¥${formatPrice(deductAmount)}`}</Text>
              </Text>
            </>
          ) : (
            <Text numberOfLines={1} style={styles.remark}>
              {displayRemark}
            </Text>
          )}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="积分说明"
            hitSlop={12}
            onPress={() => setRuleOpen(true)}
          >
            <Icon type="ic-zorva-shuoming" size="xs" color={themes.$lightGray} />
          </Pressable>
        </View>
      </View>
      <Text style={styles.balance}>{`共${point}积分`}</Text>
      {available ? (
        <PickerSheet
          visible={isPicking}
          data={choicesOf(deduction).map((value) => ({ label: value, value }))}
          currentValue={chosenIntegral}
          handleCancel={() => setPicking(false)}
          handleOk={(points) => {
            // The sheet closes at once and doesn't wait for handlePointChange, whose result is
            // ignored here.
            setPicking(false);
            handlePointChange(points);
          }}
        />
      ) : null}
      <PointRuleModal visible={isRuleOpen} close={() => setRuleOpen(false)} />
    </View>
  );
}

/** The numbers of points to choose from: 0, the minimum, and each step above it. */
export function choicesOf({
  minExchangeValue: min = 0,
  maxExchangeValue: max = 0,
  exchangeUnit: step = 0,
}: PointsDeduction): number[] {
  // Rounding down keeps the last choice within the maximum: from 100 to 260 in steps of 50 there
  // are floor(160 / 50) = 3 steps, ending at 250. The check on step avoids a division by 0, which
  // would give an infinite length, and the one on max avoids a negative count.
  const steps = step > 0 && max > min ? Math.floor((max - min) / step) : 0;
  // One entry more than there are steps, because the first is the minimum itself. With no steps at
  // all the minimum alone remains, even if the maximum is lower.
  const choices = Array.from({ length: steps + 1 }, (_, at) => min + at * step);
  // The 0 lets the buyer use no points. The Set drops the second 0 when the minimum is 0 too, so 0
  // to 200 by 100 gives 0, 100, 200 and the sheet gets no entry twice.
  return [...new Set([0, ...choices])];
}

const styles = createStyle({
  card: {
    minHeight: 48,
    marginHorizontal: 12,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 14, color: '$colorText' },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 6,
    marginLeft: 16,
  },
  text: { fontSize: 14, color: '$colorText' },
  amount: { color: '$price_color' },
  points: {
    minWidth: 56,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 6,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: '$colorTextDisabled',
    borderRadius: 4,
  },
  pressed: { opacity: 0.6 },
  remark: { flexShrink: 1, fontSize: 13, color: '$colorTextNote' },
  balance: { marginTop: 4, fontSize: 12, textAlign: 'right', color: '$colorTextNote' },
});
