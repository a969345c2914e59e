import { useState } from 'react';
import { type FriendPayOrder, requestFriendPayInfo } from '@/domain/payment/api';
import { askPatiently } from '@/domain/payment/askPatiently';
import { payStateOf } from '@/domain/payment/friendPay';
import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { useOnAppReturn } from '@/kernel/useReturnToApp';

/** An order that somebody else can pay. It loads again when the page or the app is shown. */
export function useBehalfOrder(purchaseOrderId: number) {
  const [isConfirming, setConfirming] = useState(false);
  const load = () => requestFriendPayInfo(purchaseOrderId);
  const order = useRecord(load, [purchaseOrderId], { reloadOnShow: true });
  useOnAppReturn(() => quietly(order.reload));

  /** Call it after a payment: it waits some seconds for the platform to receive it. */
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
