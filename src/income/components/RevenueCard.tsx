/*
 * Shows a sharing shop its total earnings and the part it can withdraw, with links to the income
 * details and the withdrawal page. Both amounts come from one record, loaded with `SHARER` as the
 * user type. When loading fails, a retry line takes the place of the total, while the strip with
 * the withdrawal button stays usable. Both links carry the same params.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle, themes } from '@/components/theme';
import { getMineData } from '@/domain/service/salesmen';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { MARKETING_PLANS, SHARER } from '../constants';

/**
 * The target pages tell a shop from a salesman by this value: without it `sharerType` returns an
 * empty object, and their requests go out with no `userType`. `as const` keeps the literal type,
 * which would otherwise widen to `string`.
 */
const variant = { pageSource: MARKETING_PLANS } as const;

/** What a shop has earned by sharing goods. */
export function RevenueCard() {
  // The query depends on no props, hence the empty list. Reloading on show matters because the
  // withdrawal page opened from here can change both amounts.
  const income = useRecord(() => getMineData({ userType: SHARER }), [], { reloadOnShow: true });
  // Both are undefined until an answer with `data` has come. The texts fall back to an empty
  // string where formatting gives nothing, so the currency sign then stands alone.
  const { total, account } = income.value?.data ?? {};
  return (
    <View style={styles.card}>
      <GradientView style={styles.top}>
        <View style={styles.row}>
          <Text style={styles.title}>我的收益</Text>
          <Pressable
            accessibilityRole="link"
            hitSlop={10}
            style={styles.row}
            onPress={() => NavigationService.navigate('IncomeDetail', variant)}
          >
            <Text style={styles.light}>收益明细</Text>
            <Icon type="ic-zorva-right" size={12} color={themes.$white} />
          </Pressable>
        </View>
        {income.failure ? (
          <RetryLine onReload={income.reload} style={styles.retry} />
        ) : (
          <View style={styles.total}>
            <Text style={styles.sum}>{`¥ ${formatPrice(total) ?? ''}`}</Text>
            <Text style={styles.light}>累计收益</Text>
          </View>
        )}
      </GradientView>
      <View style={[styles.row, styles.strip]}>
        <Text style={styles.note}>
          可提现收益：<Text style={styles.account}>{`￥${formatPrice(account) ?? ''}`}</Text>
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          style={({ pressed }) => [styles.withdraw, pressed && styles.pressed]}
          onPress={() => NavigationService.navigate('Withdrawal', variant)}
        >
          <Text style={styles.withdrawText}>我要提现</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` lets the card's rounded corners clip the gradient. `top` has a fixed
 * height, in which `total` takes what the title row leaves and centres the sum there.
 */
const styles = createStyle({
  card: { margin: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: '$white' },
  top: { height: 130, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$white' },
  light: { fontSize: 13, lineHeight: 18, color: '$white' },
  total: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 4 },
  sum: { fontSize: 30, lineHeight: 38, fontWeight: '600', color: '$white' },
  retry: { marginTop: 12, borderRadius: 8, backgroundColor: '$white' },
  strip: { height: 52, paddingHorizontal: 12 },
  note: { fontSize: 14, color: '$inkSoft' },
  account: { fontWeight: '600', color: '$price_color' },
  withdraw: {
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 15,
    backgroundColor: '$primaryColor',
  },
  withdrawText: { fontSize: 13, lineHeight: 18, color: '$white' },
  pressed: { opacity: 0.7 },
});
