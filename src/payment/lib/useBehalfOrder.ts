import { useState } from 'react';
import { type FriendPayOrder, requestFriendPayInfo } from '@/domain/payment/api';
import { askPatiently } from '@/domain/payment/askPatiently';
import { payStateOf } from '@/domain/payment/friendPay';
import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { useOnAppReturn } from '@/kernel/useReturnToApp';

/** The order that somebody else may pay, asked for at each show and on return to the app. */
export function useBehalfOrder(purchaseOrderId: number) {
  const [isConfirming, setConfirming] = useState(false);
  const load = () => requestFriendPayInfo(purchaseOrderId);
  const order = useRecord(load, [purchaseOrderId], { reloadOnShow: true });
  useOnAppReturn(() => quietly(order.reload));

  /** After a payment: for some seconds an unpaid order may only be one that has not heard of it. */
  async function confirm() {
    setConfirming(true);
    const before = order.value?.status;
    const isKnown = ({ status }: FriendPayOrder) =>
      status !== before || payStateOf(status) !== 'unpaid';
    const newest = await askPatiently(load, isKnown);
    if (newest) order.setValue(() => newest);
    setConfirming(false);
  }
  return { order, confirm, isConfirming };
}
