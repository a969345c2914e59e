import type { PayResult } from '@/domain/payment/api';
import { PayChannelName } from '@/domain/payment/channels';
import { PaymentConfig } from './PaymentConfig';

/** The cashier has no rows for the wallets' web pages, but some people pay there. */
const WEB_PAGES: { readonly [channel: string]: string | undefined } = {
  [PayChannelName.ALIPAY_WAP_ADA]: '支付宝',
  [PayChannelName.WECHATPAY_H5_ADA]: '微信支付',
};

/** The numbers of the orders that were paid together. */
export const orderNumbers = ({ subOrderIds, orderId }: PayResult): string =>
  Array.isArray(subOrderIds) ? subOrderIds.join('、') : String(orderId);

/** The channels that brought money, each once. */
export function payMethodText({ paidJournalList }: PayResult, isCashOnDelivery: boolean): string {
  if (isCashOnDelivery) return '货到付款';
  if (!paidJournalList?.length) return '线上支付';
  const names = paidJournalList
    .filter(({ payStatus }) => payStatus === 'PAY_SUCCESS')
    .flatMap(({ payChannel }) => PaymentConfig[payChannel]?.name ?? WEB_PAGES[payChannel] ?? []);
  return [...new Set(names)].join('、');
}
