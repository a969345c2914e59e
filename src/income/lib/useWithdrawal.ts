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

/** From another phone, or by an earlier tap: who sees it may not want to withdraw any more. */
const ANOTHER_CAME = '已有一笔新的提现，请先核对';

/**
 * Withdraws a typed amount. The platform would take the same one twice: before anything is sent, its
 * newest figures are read, and they also tell whether a withdrawal without an answer has arrived.
 */
export function useWithdrawal(variant: { pageSource?: string }, figures: Loaded<Figures>) {
  const [amount, setAmount] = useState('');
  const [isSending, setSending] = useState(false);
  /** A withdrawal whose fate is unknown, and how many there were before. */
  const unsure = useRef<{ amount: string; countBefore: number }>(undefined);

  async function withdraw() {
    const seen = figures.value;
    if (!seen) return;
    const reason = unsure.current ? undefined : whyNot(seen, amount);
    if (reason) return void toast.info(reason, 2);

    Keyboard.dismiss();
    setSending(true);
    const newest = await loadFigures(variant);
    figures.setValue(() => newest);
    const sent = unsure.current;
    if (sent && newest.count > sent.countBefore) {
      unsure.current = undefined;
      if (sent.amount === amount) return succeed();
    }
    const hasAnother = newest.count > seen.count;
    const newReason = whyNot(newest, amount) ?? (hasAnother ? ANOTHER_CAME : undefined);
    if (newReason) {
      toast.info(newReason, 2);
      // What came meanwhile may have changed only some of the figures that were read.
      return figures.reload();
    }

    unsure.current = { amount, countBefore: newest.count };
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
      if (isAnswer(failure)) unsure.current = undefined;
      throw failure;
    });
    if (code === 0) return succeed();
    unsure.current = undefined;
    toast.info(refusalText(code), 2);
    await figures.reload();
  }

  /** The amount goes, so that one more tap withdraws nothing. */
  async function succeed() {
    unsure.current = undefined;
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
