/*
 * Turns a tap on a task's button into its effect: it opens a page or the service chat, sends a
 * request at once, or asks in a dialog first. Requests go through `run`, and the page and the
 * dialog both get its `isBusy`. The dialog opens on a tap, or when the platform answers a receive
 * request with 'purchase', and its buttons lead back to `buyFirst` and `cancel`. Receiving,
 * cancelling and buying from the dialog end with `refresh`; adding to the cart straight from a
 * task changes no task and loads nothing again.
 */
import { useState } from 'react';
import { PublicModal } from '@/components/overlay/PublicModal';
import { toast } from '@/components/overlay/toast';
import { addToCart } from '@/domain/buying/addToCart';
import { useServiceChat } from '@/domain/service/useServiceChat';
import { NavigationService } from '@/kernel/navigation';
import { insist, refusal, reloadIfRefused } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { pick } from '@/kernel/utils';
import {
  cancelTask,
  collectingTasks,
  type DisplayTask,
  type DisplayTaskDetail,
  getDisplayTaskDetail,
} from '../api';
import { ActionOperation, type DialogKey } from '../components/ActionOperation';
import { TAB_KEYS } from '../taskStatus';
import type { ActionKey } from './taskButtons';

export type Task = DisplayTask | DisplayTaskDetail;
export type HandleButton = (key: ActionKey, task: Task) => unknown;

/**
 * The actions behind the buttons of a task, one at a time. `refresh` loads the page again after a change. The
 * page has to draw `dialog`.
 */
export function useOperationGroup(refresh: () => Promise<unknown>) {
  const { isBusy, run } = useBusy();
  const openChat = useServiceChat();
  const isInFront = useInFront();
  // The user may come back to the app on a new day, with a new check-in to do.
  useOnAppReturn(() => isInFront() && refresh());
  // This stays set when the dialog closes, as `isOpen` alone decides whether it shows. The content
  // is thus still there while the dialog goes away.
  const [asked, setAsked] = useState<{ key: DialogKey; task: Task }>();
  const [isOpen, setOpen] = useState(false);

  const ask = (key: DialogKey, task: Task) => {
    setAsked({ key, task });
    setOpen(true);
  };
  const close = () => setOpen(false);

  async function receive(task: Task) {
    const { taskId } = task;
    const send = async () => {
      // An empty answer becomes `{}`, so it has no `success` and is refused with the fallback
      // text.
      const { success, result, error } = (await collectingTasks(taskId)) ?? {};
      if (!success) throw refusal(error || '领取失败，请稍后再试');
      return result;
    };
    // A task that was received on another phone, and has ended since, doesn't count as received.
    const isReceived = async () =>
      (await getDisplayTaskDetail({ taskId }))?.taskStatus === TAB_KEYS.PROCESSING;
    // A refusal throws here, so neither the toast nor the dialog below follows it.
    const result = await reloadIfRefused(doOnce(send(), isReceived), refresh);
    if (result === 'purchase') return ask('RECEIVE_TASK', task);
    // The toast blocks touches: the next task moves up into this place, where a second tap would receive it.
    toast.success('领取成功', 1, undefined, true);
    await refresh();
  }

  // This only puts the goods in the cart and doesn't receive the task. If nothing was added, the
  // dialog stays open for another try.
  async function buyFirst(task: Task) {
    if (!(await addGoods(task))) return;
    close();
    await refresh();
  }

  async function cancel({ userTaskId, taskId }: Task, reason: string) {
    // Only a received task has a `userTaskId`; without one there is nothing to cancel.
    if (!userTaskId) return;
    const sent = doOnce(
      insist(cancelTask(userTaskId, reason || undefined), '取消失败，请稍后再试'),
      () => getDisplayTaskDetail({ id: userTaskId, taskId }),
      { taskStatus: TAB_KEYS.CANCELED },
    );
    // The dialog closes only after this line, so a refused cancellation leaves it open with its
    // reason.
    await reloadIfRefused(sent, refresh);
    toast.success('取消成功');
    close();
    await refresh();
  }

  // The last branch takes every key not named before it, and `ask` accepts only a `DialogKey`. A
  // new key without a dialog therefore needs its own branch above.
  const handleBtnClick: HandleButton = (key, task) => {
    const id = Number(task.userTaskId);
    if (key === 'GO_CHECK_IN') NavigationService.navigate('PicturePunchIn', { id });
    else if (key === 'CHECK_IN_RECORD') NavigationService.navigate('PunchingCardRecord', { id });
    else if (key === 'VIEW_COUPON') NavigationService.navigate('MyCoupon');
    else if (key === 'CONTACT_SUPPORT') openChat();
    else if (key === 'RECEIVE_TASK') run(() => receive(task));
    else if (key === 'ADD_TO_CART') run(() => addGoods(task));
    else if (key !== 'AUDITING') ask(key, task);
  };

  const dialog = (
    <PublicModal
      visible={isOpen}
      onClose={close}
      content={
        asked && (
          <ActionOperation
            actionKey={asked.key}
            task={asked.task}
            isBusy={isBusy}
            onCancel={close}
            onBuy={() => run(() => buyFirst(asked.task))}
            onCancelTask={(reason) => run(() => cancel(asked.task, reason))}
          />
        )
      }
    />
  );
  return { handleBtnClick, isBusy, dialog };
}

async function addGoods({ skuList }: Task) {
  // Each product goes in with its minimum quantity. A task without products gives `false` and
  // sends nothing.
  const lines = (skuList ?? []).map((sku) => ({
    ...pick(sku, 'name', 'itemId', 'operatorId', 'price', 'shopId', 'skuId'),
    quantity: sku.minQuantity,
  }));
  return (
    lines.length > 0 &&
    addToCart(lines, undefined, { toast: '加购成功，可前往购物车查看加购的商品' })
  );
}
