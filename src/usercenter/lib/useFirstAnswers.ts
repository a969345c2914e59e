import { useEffect, useState } from 'react';

/** Who gets no answer in this time, shows what there is. */
const PATIENCE = 2500;

/**
 * True once all of these have been answered for somebody: what they bring would push away what a
 * finger is about to touch, if each came by itself. Later answers change what is there.
 */
export function useFirstAnswers(whose: unknown, records: readonly { loading: boolean }[]): boolean {
  const [answered, setAnswered] = useState<{ whose: unknown }>();
  const isLoading = records.some(({ loading }) => loading);
  useEffect(() => {
    // Records that hear of somebody else begin to load in this moment.
    const timer = setTimeout(() => setAnswered({ whose }), isLoading ? PATIENCE : 0);
    return () => clearTimeout(timer);
  }, [whose, isLoading]);
  return answered !== undefined && answered.whose === whose;
}
