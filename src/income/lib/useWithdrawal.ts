import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { toCents } from '@/kernel/money';
import { isAnswer } from '@/kernel/request';
import type { Loaded } from '@/kernel/useRecord';
import { sendAndAsk } from '@/kernel/useSendOnce';
import { useSubmit } from '@/kernel/useSubmit';
import { createUserDrawcash } from '../api';
import { sharerType } from '../constants';
import { type Figures, loadFigures, refusalText, whyNot } from './withdrawal';

/**
 * Withdraws a typed amount. The platform would take the same one twice: before anything is sent, its
 * newest figures are read, and they also tell whether a withdrawal without an answer has arrived.
 */
export function useWithdrawal(variant: { pageSource?: string }, figures: Loaded<Figures>) {
  const [amount, setAmount] = useState('');
  const [isSending, setSending] = useState(false);
  /** How many withdrawals there were before the one whose fate is unknown. */
  const countBefore = useRef<number>(undefined);

  async function withdraw() {
    const early = countBefore.current === undefined && figures.value;
    const reason = early && whyNot(early, amount);
    if (reason) return void toast.info(reason, 2);

    Keyboard.dismiss();
    setSending(true);
    const newest = await loadFigures(variant);
    figures.setValue(() => newest);
    if (newest.count > (countBefore.current ?? newest.count)) return succeed();
    const newReason = whyNot(newest, amount);
    if (newReason) return void toast.info(newReason, 2);

    if (countBefore.current === undefined) countBefore.current = newest.count;
    let code = 0;
    await sendAndAsk(
      async () => {
        code = await createUserDrawcash({
          drawcash: toCents(amount),
          type: sharerType(variant).userType,
        });
      },
      async () => (await loadFigures(variant)).count > newest.count,
    ).catch((failure) => {
      if (isAnswer(failure)) countBefore.current = undefined;
      throw failure;
    });
    if (code === 0) return succeed();
    countBefore.current = undefined;
    toast.info(refusalText(code), 2);
    await figures.reload();
  }

  /** The amount goes, so that one more tap withdraws nothing. */
  async function succeed() {
    countBefore.current = undefined;
    setAmount('');
    toast.success('提现申请提交成功');
    await figures.reload();
  }

  const submit = useSubmit(
    () => withdraw().finally(() => setSending(false)),
    // The request client has told the user.
    () => {},
  );
  return { amount, setAmount, submit, isSending };
}
