/*
 * Loads a salesman's income and shows it as four figures, with the amount he can withdraw below
 * them. The record is loaded again whenever the page is shown, so the amounts can change after a
 * visit to the withdrawal page. Until there is data, the same layout is drawn with bare currency
 * signs, and both links work without waiting for it.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { getMineData } from '@/domain/service/salesmen';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { Card } from './EntryCard';

/** A salesman's income. */
export function IncomeCard() {
  const { value } = useRecord(() => getMineData(), [], { reloadOnShow: true });
  // The empty object stands in while nothing has loaded and when the answer has no data, so each
  // amount below is simply undefined and needs no check of its own.
  const income = value?.data ?? {};
  // Only undefined leaves the amount blank, giving "¥" alone. A real 0 still goes through
  // `formatPrice`, so an income of nothing can be told from one that hasn't loaded.
  const money = (fen: number | undefined) => `¥${fen === undefined ? '' : formatPrice(fen)}`;
  // The order here is the order on the card: at half the width each, the first two pairs form the
  // upper row and the last two the lower. The label is also the React key, so no two may be the
  // same. `as const` keeps each pair a tuple; without it, label and amount would both get the type
  // of either.
  const figures = [
    ['本月预估总收益', income.monthPre],
    ['累计收益', income.total],
    ['本月收益', income.month],
    ['昨日收益', income.yesterday],
  ] as const;
  // Built apart from the body because `Card` takes it as `right` and places it at the far end of
  // the title row.
  const details = (
    <Pressable
      accessibilityRole="link"
      hitSlop={8}
      style={styles.details}
      onPress={() => NavigationService.navigate('IncomeDetail')}
    >
      <Text style={styles.note}>收益明细</Text>
      <Icon type="item-right-go-arrow" size={12} color="#86909C" />
    </Pressable>
  );
  return (
    <Card title="我的收益" right={details}>
      <View style={styles.figures}>
        {figures.map(([label, fen]) => (
          <View key={label} style={styles.figure}>
            <Text style={styles.amount}>{money(fen)}</Text>
            <Text style={styles.note}>{label}</Text>
          </View>
        ))}
      </View>
      <View style={styles.foot}>
        <Text style={styles.note}>
          可提现收益：<Text style={styles.account}>{money(income.account)}</Text>
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          style={({ pressed }) => [styles.withdraw, pressed && styles.pressed]}
          onPress={() => NavigationService.navigate('Withdrawal')}
        >
          <Text style={styles.withdrawText}>我要提现</Text>
        </Pressable>
      </View>
    </Card>
  );
}

const styles = createStyle({
  details: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  note: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 4 },
  figure: { width: '50%', alignItems: 'center', paddingVertical: 8, rowGap: 4 },
  amount: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$ink' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 0.5,
    borderTopColor: '$line',
  },
  account: { fontSize: 14, fontWeight: '600', color: '$primaryColor' },
  withdraw: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: '$primaryColor',
    borderRadius: 12,
  },
  withdrawText: { fontSize: 12, lineHeight: 16, color: '$primaryColor' },
  pressed: { opacity: 0.6 },
});
