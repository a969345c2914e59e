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

/** Saves a row as it stands. */
const asItIs: Count = {};

/**
 * What a supplier counts at his operators. Each is saved by a tap of its own, whether others are on
 * their way or not; what is counted anew meanwhile waits for the next tap.
 */
export function useCounting(skuId: Id, inventory: Loaded<InventoryRow[]>) {
  /** What is not saved yet, by operator. */
  const [counted, setCounted] = useEntries<Counts>({});
  /** What is on its way. */
  const [sent, setSent] = useState<Counts>({});
  const turns = useRef(new Map<number, ReturnType<typeof createQueue>>());
  const isInFront = useInFront();

  const send = async (row: InventoryRow, count: Count) => {
    const { operatorId, warehouseCode } = row;
    // What was not counted anew may have gone to shops since the page was opened.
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

  /** Nothing is left to save of what was counted back, unless something else is on its way. */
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
          // A login brings him back to it.
          if (status === 401) return;
          // It may have come all the same.
          quietly(inventory.reload);
          // Who has left the page no longer sees what isn't saved.
          if (!isInFront()) errorModal('库存未保存', `${operatorName}的库存未能保存，请重新设置`);
        })
        .then(() => setSent((all) => without(all, operatorId, count)));
    },
  };
}

/** Leaves what has been counted since. */
const without = (all: Counts, operatorId: number, count: Count): Counts =>
  all[operatorId] === count ? { ...all, [operatorId]: undefined } : all;
