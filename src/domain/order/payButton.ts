import type { OrderHead } from './orderRecord';

type PayButton = {
  text: string;
  /** `merged`: together with its merged orders; `balance`: opens the order confirmation first. */
  way: 'cashier' | 'merged' | 'balance';
};

/** How an order is paid now; a presale whose rest is not due yet has no button. */
export function payButtonOf({
  isInGroup,
  isPreSale,
  isForcePayment,
  canPayLast,
  status,
}: Partial<OrderHead>): PayButton | undefined {
  if (isInGroup === 1) return { text: '合并支付', way: 'merged' };
  if (!isPreSale) return { text: '去支付', way: 'cashier' };
  if (isForcePayment === 0 && canPayLast === 1) return { text: '支付尾款', way: 'balance' };
  if (isForcePayment) {
    if (canPayLast === 1) return { text: '支付尾款', way: 'cashier' };
    if (status !== 201) return { text: '支付定金', way: 'cashier' };
    if (canPayLast === 0) return undefined;
  }
  return { text: '去支付', way: 'cashier' };
}
