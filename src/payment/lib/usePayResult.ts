import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import type { PayResult } from '../api';

/** The platform learns of a payment seconds after the wallet was closed. */
const PATIENCE = 4000;
const PAUSE = 1000;

type Ask = () => Promise<PayResult | null>;
type IsFinal = (result: PayResult) => boolean;

export const isPaid = (result: PayResult | null | undefined) => result?.payStatus === 'PAY_SUCCESS';

/** Asks again until the answer will not change, or some seconds have passed. */
async function askPatiently(ask: Ask, isFinal: IsFinal): Promise<PayResult | undefined> {
  const end = Date.now() + PATIENCE;
  let newest: PayResult | undefined;
  for (;;) {
    const answer = await quietly(ask).catch(() => null);
    if (answer?.payStatus) newest = answer;
    if ((newest && isFinal(newest)) || Date.now() + PAUSE > end) return newest;
    await new Promise((done) => setTimeout(done, PAUSE));
  }
}

/**
 * What became of a payment. It is asked for whenever the page or the app comes to the front. Once
 * paid, an order stays so, whatever an older answer says.
 */
export function usePayResult(ask: Ask, isFinal: IsFinal) {
  const [result, setResult] = useState<PayResult>();
  const [isAsking, setAsking] = useState(true);
  const run = useRef(0);

  const take = (found: PayResult | undefined) =>
    setResult((known) => (isPaid(known) ? known : (found ?? known)));

  async function look() {
    if (result && isFinal(result)) return;
    const own = ++run.current;
    setAsking(true);
    const found = await askPatiently(ask, isFinal);
    if (own !== run.current && !isPaid(found)) return;
    take(found);
    setAsking(false);
  }

  useOnShow(look);
  const follow = useEffectEvent(look);
  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => state === 'active' && follow());
    return () => watch.remove();
  }, []);

  /** Asks once; rejects when there is no answer. */
  async function askOnce() {
    const found = await ask();
    take(found ?? undefined);
    return found;
  }

  return { result, isAsking, look, askOnce };
}
