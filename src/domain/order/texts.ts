import { virtualCoinUnit } from '@/kernel/constants';
import { formatPrice } from '@/kernel/format';
import type { Order } from './orderRecord';

/** A missing amount counts as 0. */
export const yuan = (fen: number | null | undefined) => `¥${formatPrice(fen ?? 0)}`;

/** What an order costs, in the platform's own coin where it was paid in that. */
export const costOf = ({ extraInfo }: Order, fen: number | null | undefined) =>
  extraInfo?.virtualCoinAmount ? `${extraInfo.virtualCoinAmount} ${virtualCoinUnit}` : yuan(fen);

const METHODS = ['在线支付', '货到付款', '线下支付'];
export const methodText = (paymentMethod: number | undefined) => METHODS[paymentMethod ?? -1] ?? '';
