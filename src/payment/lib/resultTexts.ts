import type { PayResult } from '@/domain/payment/api';
import { PayChannelName } from '@/domain/payment/channels';
import { PaymentConfig } from './PaymentConfig';

/** Names of channels that the cashier doesn't list: the wallets' web pages. */
const WEB_PAGES: { readonly [channel: string]: string | undefined } = {
  [PayChannelName.ALIPAY_WAP_ADA]: '支付宝',
  [PayChannelName.WECHATPAY_H5_ADA]: '微信支付',
};

/** The numbers of the orders that were paid together. */
export const orderNumbers = ({ subOrderIds, orderId }: PayResult): string =>
  Array.isArray(subOrderIds) ? subOrderIds.join('、') : String(orderId);

/** The names of the channels through which the money came. */
export function payMethodText({ paidJournalList }: PayResult, isCashOnDelivery: boolean): string {
  if (isCashOnDelivery) return '货到付款';
  if (!paidJournalList?.length) return '线上支付';
  const names = paidJournalList
    .filter(({ payStatus }) => payStatus === 'PAY_SUCCESS')
    .flatMap(({ payChannel }) => PaymentConfig[payChannel]?.name ?? WEB_PAGES[payChannel] ?? []);
  return [...new Set(names)].join('、');
}
