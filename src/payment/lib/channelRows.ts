import { PayChannelName } from '@/domain/payment/channels';
import type { CashierDetail, CurrentShop } from '../api';
import { PaymentConfig, type PaymentEntry } from './PaymentConfig';

export type ChannelRow = PaymentEntry & { channelName: string };

const { B2B_PC_ADA, FRIEND_PAYMENT, WECHATPAY_APP, WECHATPAY_APP_ADA } = PayChannelName;
export const WECHAT_APPS: readonly string[] = [WECHATPAY_APP, WECHATPAY_APP_ADA];

const rowOf = (channelName: string): ChannelRow[] => {
  const entry = PaymentConfig[channelName];
  return entry && (entry.isThere?.() ?? true) ? [{ channelName, ...entry }] : [];
};

/**
 * The channels that this build can use, in the platform's order. Each of WeChat's adds payment by a friend.
 */
export const toChannelRows = ({ payChannelGroups }: Partial<CashierDetail>): ChannelRow[] =>
  (payChannelGroups ?? [])
    .flatMap(({ payChannels }) => payChannels ?? [])
    .flatMap(({ channelName }) => [
      ...rowOf(channelName),
      ...(WECHAT_APPS.includes(channelName) ? rowOf(FRIEND_PAYMENT) : []),
    ]);

/** Whether the buyer pays himself. Such a channel is chosen by default. */
export const isOwnWay = ({ channelName }: ChannelRow) => channelName !== FRIEND_PAYMENT;

/** Whether the settings of the shop decide if it can use this channel. */
export const needsShop = ({ channelName }: ChannelRow) => channelName === B2B_PC_ADA;

/** Online banking is only for some shops, and only from an amount on. */
export function stateOf(
  row: ChannelRow,
  totalAmount: number,
  { b2bPayEnable = false, b2bPayThreshold = 0 }: CurrentShop,
): 'usable' | 'greyed' | 'absent' {
  if (!needsShop(row)) return 'usable';
  if (!b2bPayEnable) return 'absent';
  return totalAmount < b2bPayThreshold ? 'greyed' : 'usable';
}
