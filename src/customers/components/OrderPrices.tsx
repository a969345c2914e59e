/*
 * Fetches an order by its id, turns it into prices and hands them to the caller through setParams.
 * The children are drawn only when the params hold a modifyPriceRecord; until then a RecordPage
 * stands in their place.
 */
import type { ReactNode } from 'react';
import { RecordPage } from '@/components/page/RecordPage';
import { useRecord } from '@/kernel/useRecord';
import { getOrderDetail } from '../api';
import { pricesOf } from '../lib/newPrices';

type Props = {
  title: string;
  params: { modifyPriceRecord?: unknown; orderId?: number };
  setParams: (prices: ReturnType<typeof pricesOf>) => void;
  children: ReactNode;
};

/** Loads the order's lines before its prices show: neither links nor browser addresses bring them. */
export function OrderPrices({ title, params, setParams, children }: Props) {
  const { modifyPriceRecord, orderId } = params;
  const isOpen = Boolean(modifyPriceRecord);
  // With prices already there, or without an orderId, nothing is requested and the record is
  // undefined.
  const record = useRecord(async () => {
    const order = isOpen || !orderId ? undefined : await getOrderDetail(orderId);
    if (order) setParams(pricesOf(order));
    return order;
  }, [orderId]);
  if (isOpen) return children;
  return (
    <RecordPage title={title} record={record} absent="订单不存在">
      {() => null}
    </RecordPage>
  );
}
