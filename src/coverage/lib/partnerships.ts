import { cooperationMode, type VendorPartnership } from '../api';

const statuses: Record<number, { text: string; color: string } | undefined> = {
  0: { text: '审核中', color: '#F28956' },
  1: { text: '可用', color: '#29BD7F' },
  [-1]: { text: '不可用', color: '#999999' },
  [-2]: { text: '驳回', color: '#DB3524' },
};
/** The status of the agreement with an operator, in the list and on its details. */
export const statusOf = (status: number | null | undefined) =>
  statuses[status ?? Number.NaN] ?? { text: '审核中', color: '#999999' };

/** What the list is filtered by; an empty value lets all through. */
export const filterOptions = {
  cooperationMode: [
    { label: '全部', value: '' },
    { label: '底价模式', value: '1' },
    { label: '服务费模式', value: '2' },
  ],
  status: [
    { label: '全部', value: '' },
    { label: '审核中', value: '0' },
    { label: '可用', value: '1' },
    { label: '不可用', value: '-1' },
    { label: '驳回', value: '-2' },
  ],
} as const;

/** "服务费模式（5%）" */
export function modeText({ cooperationMode: mode, feeRate }: VendorPartnership): string {
  if (mode !== cooperationMode.serviceFee) return '底价模式';
  return `服务费模式${feeRate || feeRate === 0 ? `（${feeRate}%）` : ''}`;
}
