import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { reloadIfRefused } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import {
  type BoardRow,
  deleteExchangeGoods,
  deleteWantGoods,
  updateExchangeGoodsStatus,
} from '../api';
import { DELISTED, LISTED } from '../constants';
import { findRow } from './findRow';

/**
 * The buttons for a shop's own listings and wants. `onDone` is called after a change, `onOutdated` after a
 * refusal, when another phone has changed what the board shows.
 */
export function useListingActions(onDone: () => unknown, onOutdated: () => unknown) {
  const { isBusy, run } = useBusy();
  const ask = (question: string, change: () => Promise<unknown>) =>
    showConfirmDialog(
      '',
      question,
      () =>
        run(async () => {
          await reloadIfRefused(change(), onOutdated);
          onDone();
        }),
      { okText: '确认', activeOk: true },
    );

  return {
    isBusy,
    toggle({ id, status }: BoardRow) {
      const next = status === LISTED ? DELISTED : LISTED;
      const word = next === LISTED ? '上' : '下';
      ask(`是否${word}架该货品？`, async () => {
        await doOnce(updateExchangeGoodsStatus({ id, status: next }), () => findRow(2, { id }), {
          status: next,
        });
        toast.info(`${word}架成功`);
      });
    },
    remove({ id }: BoardRow) {
      ask('是否删除该货品？', async () => {
        await doOnce(deleteExchangeGoods(id), async () => !(await findRow(2, { id })));
        toast.success('删除成功');
      });
    },
    /** Removes the shop's want, not the listing, which belongs to another shop. */
    removeWant({ wantId = 0 }: BoardRow) {
      ask('是否删除该货品？', () =>
        doOnce(deleteWantGoods(wantId), async () => !(await findRow(1, { wantId }))),
      );
    },
  };
}
