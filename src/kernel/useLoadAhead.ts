import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { quietly } from './request';
import { within } from './utils';

/** How long after the call a tap still waits for its answer, in milliseconds. */
const PATIENCE = 2_000;
/** The pause before `renew` loads, in milliseconds: most pages have closed by then, their work done. */
const STAYS = 1_000;

/**
 * Loads what a later tap needs, while the user reads or fills in the page. `take` resolves with the answer,
 * or with undefined if the call has failed or takes longer than two seconds. `renew` loads it again.
 */
export function useLoadAhead<Answer>(load: () => Promise<Answer>) {
  const held = useRef<{ answer?: Answer; patience: Promise<unknown> }>(undefined);
  const [round, setRound] = useState(0);

  function begin() {
    const loading = quietly(load, { preventToLogin: true }).then((answer) => {
      own.answer = answer;
    });
    const own: NonNullable<typeof held.current> = {
      patience: within(PATIENCE, loading).catch(() => {}),
    };
    held.current = own;
    return own;
  }

  const prepare = useEffectEvent(() => held.current ?? begin());
  useEffect(() => {
    // What the page itself loads goes first: phones make few calls at a time.
    const timer = setTimeout(() => prepare(), round && STAYS);
    return () => clearTimeout(timer);
  }, [round]);

  return {
    async take(): Promise<Answer | undefined> {
      const own = held.current ?? begin();
      await own.patience;
      return own.answer;
    },
    renew() {
      held.current = undefined;
      setRound((last) => last + 1);
    },
  };
}
