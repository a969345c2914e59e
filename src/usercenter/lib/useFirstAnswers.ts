import { useEffect, useState } from 'react';

/** How long the page waits for the answers, before it shows what it has. */
const PATIENCE = 2500;

/**
 * True once all records have loaded for this user. Each one loading by itself would move the page just as
 * somebody taps it. Later answers change the page at once.
 */
export function useFirstAnswers(whose: unknown, records: readonly { loading: boolean }[]): boolean {
  const [answered, setAnswered] = useState<{ whose: unknown }>();
  const isLoading = records.some(({ loading }) => loading);
  useEffect(() => {
    // When the user changes, his records begin to load only now, and `isLoading` is still false.
    const timer = setTimeout(() => setAnswered({ whose }), isLoading ? PATIENCE : 0);
    return () => clearTimeout(timer);
  }, [whose, isLoading]);
  return answered !== undefined && answered.whose === whose;
}
