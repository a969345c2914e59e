/*
 * Shows one entry of the wallet's statement as a button, with its texts at the left and its amount
 * at the right. The entry's amount has no sign, so signedAmount and isIncome supply the sign and
 * the colour from the same row. What a press does is left to the caller.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { WalletStatementRow } from '../api';
import { isIncome, signedAmount } from '../lib/statement';

type Props = { row: WalletStatementRow; onPress: () => unknown };

export const StatementRow = ({ row, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text style={styles.title}>{row.raccountname}</Text>
      <Text style={styles.note}>{row.summary}</Text>
      <Text style={styles.note}>{row.businesstime}</Text>
    </View>
    <Text style={[styles.amount, isIncome(row) && styles.income]}>{signedAmount(row)}</Text>
  </Pressable>
);

/**
 * texts takes the width the amount leaves over, so a long name wraps instead of pushing the amount
 * out.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: '$line',
    backgroundColor: '$white',
  },
  pressed: { backgroundColor: '$fill_grey' },
  texts: { flex: 1, marginRight: 12 },
  title: { fontSize: 15, lineHeight: 22, color: '$colorText' },
  note: { fontSize: 12, lineHeight: 18, color: '$gray' },
  amount: { fontSize: 17, fontWeight: '600', color: '#000' },
  income: { color: '#c94d56' },
});
