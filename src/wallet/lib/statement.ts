import { formatDate, formatPrice } from '@/kernel/format';
import type { ChargeType, WalletStatementRow } from '../api';

export const CHARGE_TYPES: readonly { label: string; value: ChargeType }[] = [
  { label: '全部', value: '' },
  { label: '收入', value: '1' },
  { label: '支出', value: '2' },
];

export const isIncome = ({ chargeuptype }: Partial<WalletStatementRow>) => chargeuptype === '1';

export const signedAmount = (row: Partial<WalletStatementRow>) =>
  `${isIncome(row) ? '+' : '-'}${formatPrice(row.amount ?? 0)}`;

/** The first and last day of a month, as parameters for the statement. */
export const monthRange = (month: Date) => ({
  begincreatedtime: formatDate(new Date(month.getFullYear(), month.getMonth(), 1), 'day'),
  endcreatedtime: formatDate(new Date(month.getFullYear(), month.getMonth() + 1, 0), 'day'),
});

export const monthText = (month: Date) => `${month.getFullYear()}年${month.getMonth() + 1}月`;

/** The font size of a figure. Long ones are smaller, as two share a row. */
export function figureSize(value: number | undefined): number {
  const excess = `${value ?? ''}`.length - 7;
  return excess > 0 ? Math.max(12, 22 - 2 * excess) : 22;
}
