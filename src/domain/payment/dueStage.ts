import type { Id } from '@/kernel/id';
import { getCheckoutDetailById, requestFriendPayInfo } from './api';
import { payStateOf, REST_IS_DUE } from './friendPay';
import { isPaid } from './usePayResult';

/**
 * A presale is paid twice: 1 is its deposit, or the whole of any other order, 2 is the rest. Tells
 * what is due for a purchase or, where nothing is, what was paid last.
 */
export async function dueStage(orderId: Id): Promise<1 | 2> {
  const status = (await requestFriendPayInfo(orderId))?.status;
  if (status === REST_IS_DUE) return 2;
  if (payStateOf(status) === 'unpaid') return 1;
  return isPaid(await getCheckoutDetailById({ orderId, stage: 2 })) ? 2 : 1;
}
