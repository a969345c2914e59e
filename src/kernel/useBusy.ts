import { useState } from 'react';
import { useSubmit } from './useSubmit';

/** Runs what a tap starts, one thing at a time, and tells the page while it runs. */
export function useBusy() {
  const [isBusy, setBusy] = useState(false);
  const run = useSubmit(async (work: () => Promise<unknown>) => {
    setBusy(true);
    await work().finally(() => setBusy(false));
  });
  return { isBusy, run };
}

/** The `run` of a page, for its parts. */
export type Run = ReturnType<typeof useBusy>['run'];
