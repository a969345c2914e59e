import { useRef, useState } from 'react';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import type { PayResult } from './api';
import { askPatiently } from './askPatiently';

type Ask = () => Promise<PayResult | null>;
/** Some payments take longer than `askPatiently` waits: then the page asks again at this interval. */
const PAUSE = 3000;
export const isPaid = (result: PayResult | null | undefined) => result?.payStatus === 'PAY_SUCCESS';

/**
 * What became of a payment. It is asked for whenever the page or the app comes to the front. Once
 * paid, an order stays so, whatever an older answer says.
 */
export function usePayResult(ask: Ask, isFinal: (result: PayResult) => boolean) {
  const [result, setResult] = useState<PayResult>();
  const [isAsking, setAsking] = useState(true);
  const run = useRef(0);

  const take = (found: PayResult | undefined) =>
    setResult((known) => (isPaid(known) ? known : (found ?? known)));

  // An answer without `payStatus` counts as no answer.
  const askForState = () => ask().then((answer) => (answer?.payStatus ? answer : undefined));

  async function look() {
    if (result && isFinal(result)) return;
    const own = ++run.current;
    setAsking(true);
    const found = await askPatiently(askForState, isFinal);
    if (own !== run.current && !isPaid(found)) return;
    take(found);
    setAsking(false);
  }

  useOnShow(look);
  useOnAppReturn(look);

  const mayChange = !isAsking && !(result && isFinal(result));
  useOnShow(() => {
    if (!mayChange) return;
    const timer = setInterval(() => quietly(askForState).then(take, () => {}), PAUSE);
    return () => clearInterval(timer);
  }, [mayChange]);

  /** Asks once; rejects when there is no answer. */
  async function askOnce() {
    const found = await ask();
    take(found ?? undefined);
    return found;
  }

  return { result, isAsking, look, askOnce };
}
