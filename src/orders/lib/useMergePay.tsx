/*
 * Remembers which unpaid orders are ticked and starts a single payment for them. The state holds
 * ids alone; on each render they are matched with the loaded rows, and the count, the tick for all
 * and the payment work on the result. One order goes straight to the cashier, while several first
 * need their common payment data and a dialog. The ticks are dropped when the page is shown and
 * when the dialog reports a merge.
 */
import { useState } from 'react';
import { useModal } from '@/components/overlay/ModalProvider';
import { loadMergePayDialog } from '@/domain/order/loadMergePayDialog';
import type { Order, OrderRecord } from '@/domain/order/orderRecord';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { getMergePayOrderInfo } from '../api';

const NEVER_MERGED = 5;

/** Whether an unpaid order can be paid together with others: one paid online, not merged yet. */
export const canBeMerged = ({ isInGroup, paymentInfos, isPreSale, orderType }: Order) =>
  isInGroup !== 1 &&
  paymentInfos?.[0]?.paymentMethod === 0 &&
  !isPreSale &&
  orderType !== NEVER_MERGED;

/** The orders that are ticked to be paid at once. */
export function useMergePay(rows: readonly OrderRecord[], run: Run, reload: () => unknown) {
  const modal = useModal();
  const isInFront = useInFront();
  const [ticked, setTicked] = useState<readonly number[]>([]);
  const clear = () => setTicked([]);
  useOnShow(clear);

  // With rows 4 and 7 eligible, the ticks 7, 9, 4 give the chosen orders 7, 4: the order of
  // ticking is kept.
  const eligible = rows.flatMap(({ order }) => (canBeMerged(order) ? order : []));
  // Ticked orders that were cancelled or paid meanwhile are left out.
  const chosen = ticked.flatMap((id) => eligible.find(({ orderId }) => orderId === id) ?? []);

  const pay = () => {
    const [first, ...others] = chosen;
    if (!first) return;
    if (!others.length) {
      NavigationService.navigate('Cashier', { orderId: first.purchaseOrderId ?? 0 });
      return;
    }
    run(async () => {
      const ids = chosen.map(({ orderId }) => orderId);
      // Data and dialog are loaded side by side. Failed data turns into null and leads to a reload
      // of the list, whereas a rejection by the dialog's loader goes on to `run`.
      const [data, MergePayDialog] = await Promise.all([
        getMergePayOrderInfo(ids).catch(() => null),
        loadMergePayDialog(),
      ]);
      if (!data) return reload();
      if (!isInFront() || !MergePayDialog) return;
      const content = (
        <MergePayDialog data={data} use="create" onMerged={clear} onRefused={reload} />
      );
      modal.showBottom({ content, scrollEnable: false });
    });
  };

  return {
    isTicked: ({ orderId }: Order) => ticked.includes(orderId),
    // The id is taken out before it is added, so ticking twice doesn't store it twice.
    tick: ({ orderId }: Order, isTicked: boolean) =>
      setTicked((known) => [
        ...known.filter((id) => id !== orderId),
        ...(isTicked ? [orderId] : []),
      ]),
    count: chosen.length,
    isAll: chosen.length > 0 && chosen.length === eligible.length,
    // Stores the ids of eligible rows only, so orders that can't be merged stay unticked.
    tickAll: (isTicked: boolean) =>
      setTicked(isTicked ? eligible.map(({ orderId }) => orderId) : []),
    clear,
    pay,
  };
}
