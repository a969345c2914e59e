import { createContext, use, useEffect, useState } from 'react';

type Reload = () => Promise<unknown>;

/** What the parts of a page load again when it is pulled down. */
const PulledParts = createContext<Set<Reload>>(new Set());
export const PulledPage = PulledParts.Provider;

export function usePulling() {
  const [parts] = useState(() => new Set<Reload>());
  return { parts, reloadParts: () => Promise.all([...parts].map((reload) => reload())) };
}

/** Calls a part's `reload` when the page is pulled down. */
export function useReloadWithPage(reload: Reload) {
  const parts = use(PulledParts);
  useEffect(() => {
    parts.add(reload);
    return () => void parts.delete(reload);
  }, [parts, reload]);
}
