import { useRef, useState } from 'react';
import { useEntries } from '@/components/form/interrupted';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import type { Id } from '@/kernel/id';
import { createQueue } from '@/kernel/queue';
import { insist, quietly, type RequestError } from '@/kernel/request';
import { save } from '@/kernel/sending';
import { useInFront } from '@/kernel/useInFront';
import type { Loaded } from '@/kernel/useRecord';
import type { Stock } from '../components/StockSteppers';
import { adjustInventory, type InventoryRow, searchInventory } from '../goodsApi';

type Count = Partial<Stock>;
type Counts = Readonly<Record<number, Count | undefined>>;

/** For a row that is saved without a change. */
const asItIs: Count = {};

/**
 * The stock that a supplier enters for each operator. Each row is saved by its own button, also while others
 * are being sent; a number that he changes meanwhile waits for the next tap.
 */
export function useCounting(skuId: Id, inventory: Loaded<InventoryRow[]>) {
  /** The numbers that aren't saved yet, by operator. */
  const [counted, setCounted] = useEntries<Counts>({});
  /** The numbers that are being sent, by operator. */
  const [sent, setSent] = useState<Counts>({});
  const turns = useRef(new Map<number, ReturnType<typeof createQueue>>());
  const isInFront = useInFront();

  const send = async (row: InventoryRow, count: Count) => {
    const { operatorId, warehouseCode } = row;
    // If only the warning changes, the stock may have been sold since the page was opened.
    const newest = count.realQuantity === undefined ? await searchInventory(skuId) : [];
    const now = newest.find((each) => each.operatorId === operatorId) ?? row;
    const stock: Stock = {
      realQuantity: count.realQuantity ?? now.realQuantity ?? 0,
      warningQuantity: count.warningQuantity ?? now.warningQuantity ?? 0,
    };
    const change = { ...stock, skuId: row.skuId, warehouseCode, operatorId } as const;
    await save(`stock ${row.skuId} ${operatorId}`, () =>
      insist(adjustInventory({ ...change, warehouseType: 100 }), '保存失败，请重试'),
    );
    inventory.setValue((rows) =>
      rows.map((each) => (each.operatorId === operatorId ? { ...each, ...stock } : each)),
    );
    setCounted((all) => without(all, operatorId, count));
    toast.success('保存成功');
  };

  /** Whether the numbers are those that the platform has; never while others are being sent. */
  const isSaved = (operatorId: number, count: Count) => {
    const row = inventory.value?.find((each) => each.operatorId === operatorId);
    const isSame = (name: keyof Stock) => (count[name] ?? row?.[name] ?? 0) === (row?.[name] ?? 0);
    return !sent[operatorId] && isSame('realQuantity') && isSame('warningQuantity');
  };

  return {
    count: (operatorId: number, change: Count) =>
      setCounted((all) => {
        const count = { ...all[operatorId], ...change };
        return { ...all, [operatorId]: isSaved(operatorId, count) ? undefined : count };
      }),
    stockOf: (row: InventoryRow): Stock => ({ ...row, ...counted[row.operatorId] }),
    stateOf(operatorId: number): 'saved' | 'counted' | 'sent' {
      const count = counted[operatorId] ?? sent[operatorId];
      if (!count) return 'saved';
      return count === sent[operatorId] ? 'sent' : 'counted';
    },
    saveRow(row: InventoryRow) {
      const { operatorId, operatorName } = row;
      const count = counted[operatorId] ?? asItIs;
      // The second of two quick taps.
      if (sent[operatorId] === count) return;
      setSent((all) => ({ ...all, [operatorId]: count }));
      const inTurn = turns.current.get(operatorId) ?? createQueue();
      turns.current.set(operatorId, inTurn);
      inTurn(() => send(row, count))
        .catch(({ status }: RequestError) => {
          // After the login, he is back on this page with his numbers.
          if (status === 401) return;
          // The platform may have saved it all the same.
          quietly(inventory.reload);
          // On another page, the supplier doesn't see that the row isn't saved.
          if (!isInFront()) errorModal('库存未保存', `${operatorName}的库存未能保存，请重新设置`);
        })
        .then(() => setSent((all) => without(all, operatorId, count)));
    },
  };
}

/** Removes numbers that were sent, unless there are newer ones. */
const without = (all: Counts, operatorId: number, count: Count): Counts =>
  all[operatorId] === count ? { ...all, [operatorId]: undefined } : all;
