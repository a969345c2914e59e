import type { PayResult } from '@/domain/payment/api';
import { PaymentConfig } from './PaymentConfig';

/** The numbers of the orders that were paid together. */
export const orderNumbers = ({ subOrderIds, orderId }: PayResult): string =>
  Array.isArray(subOrderIds) ? subOrderIds.join('、') : String(orderId);

/** The channels that brought money, each once. */
export function payMethodText({ paidJournalList }: PayResult, isCashOnDelivery: boolean): string {
  if (isCashOnDelivery) return '货到付款';
  if (!paidJournalList?.length) return '线上支付';
  const names = paidJournalList
    .filter(({ payStatus }) => payStatus === 'PAY_SUCCESS')
    .flatMap(({ payChannel }) => PaymentConfig[payChannel]?.name ?? []);
  return [...new Set(names)].join('、');
}
