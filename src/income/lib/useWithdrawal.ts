import { useState } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { toCents } from '@/kernel/money';
import { tellFailure } from '@/kernel/notify';
import { NO_ANSWER, refusal } from '@/kernel/request';
import { withdraw } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import type { Loaded } from '@/kernel/useRecord';
import { createUserDrawcash } from '../api';
import { sharerType } from '../constants';
import { type Figures, findWithdrawals, loadFigures, refusalText, whyNot } from './withdrawal';

/** Said when another phone or an earlier tap has withdrawn money: the user may not want to do it again. */
const ANOTHER_CAME = '已有一笔新的提现，请先核对';

/** Withdraws the typed amount, after checking it against the newest figures. */
export function useWithdrawal(variant: { pageSource?: string }, figures: Loaded<Figures>) {
  const [amount, setAmount] = useState('');
  const { isBusy: isSending, run } = useBusy();

  async function send() {
    const seen = figures.value;
    if (!seen) return;
    const reason = whyNot(seen, amount);
    if (reason) return void toast.info(reason, 2);

    Keyboard.dismiss();
    const drawcash = toCents(amount);
    let newest = seen;
    async function list() {
      const [withdrawals, now] = await Promise.all([
        findWithdrawals(variant),
        loadFigures(variant),
      ]);
      newest = now;
      return withdrawals;
    }
    const sending = withdraw(variant.pageSource ?? 'income', drawcash, list, async () => {
      const hasAnother = newest.count > seen.count;
      const newReason = whyNot(newest, amount) ?? (hasAnother ? ANOTHER_CAME : undefined);
      if (newReason) throw refusal(newReason);
      const request = { drawcash, type: sharerType(variant).userType };
      const code = Number((await createUserDrawcash(request)) ?? Number.NaN);
      if (code === 0) return;
      if (code) throw refusal(refusalText(code));
      // An empty answer is neither a success nor a refusal: the money may be on its way.
      const unknown = new Error(NO_ANSWER);
      tellFailure(unknown, '提现结果未知，请稍后核对');
      throw unknown;
    }).then((isNew) => {
      // Clears the field, so that one more tap withdraws nothing.
      setAmount('');
      if (isNew) toast.success('提现申请提交成功');
    });
    return sending.finally(figures.reload);
  }

  return { amount, setAmount, submit: () => run(send), isSending };
}
