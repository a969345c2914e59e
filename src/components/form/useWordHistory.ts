import { useEffect, useSyncExternalStore } from 'react';
import { createQueue } from '@/kernel/queue';
import { appStorage } from '@/kernel/storage';

/** Storage keys of the searched words. They belong to one user: the next one must not find them. */
const historyKeys = ['searchHistory', 'searchHistory_goodsData', 'order-search-his'] as const;
export type HistoryKey = (typeof historyKeys)[number];

const NONE: readonly string[] = [];
/** What the storage holds, as far as it was read: a page that opens again shows it at once. */
const known = new Map<HistoryKey, readonly string[]>();
const listeners = new Set<() => void>();
const inTurn = createQueue();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

function show(key: HistoryKey, words: readonly string[]) {
  known.set(key, words);
  for (const listener of [...listeners]) listener();
}

async function read(key: HistoryKey): Promise<readonly string[]> {
  const text = await appStorage.get(key);
  try {
    const words: unknown = JSON.parse(text ?? '');
    return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : NONE;
  } catch {
    return NONE;
  }
}

/** Changes run one after the other, each on what is stored by then. */
const change = (key: HistoryKey, next: (words: readonly string[]) => readonly string[]) =>
  inTurn(async () => {
    const words = next(await read(key));
    show(key, words);
    await appStorage.set(key, words.length ? JSON.stringify(words) : null);
  });

/** For a logout: removes all searched words. */
export const forgetSearches = () => Promise.all(historyKeys.map((key) => change(key, () => NONE)));

/**
 * The words that were searched for, newest first, as they are kept under a key of the storage. At
 * most `limit` of them; a word that is searched again moves to the front.
 */
export function useWordHistory(key: HistoryKey, limit = Number.POSITIVE_INFINITY) {
  const words = useSyncExternalStore(subscribe, () => known.get(key) ?? NONE);
  useEffect(() => void change(key, (stored) => stored), [key]);
  return {
    words,
    addWord: (word: string) =>
      void change(key, (stored) => [
        word,
        ...stored.slice(0, limit - 1).filter((other) => other !== word),
      ]),
    clearWords: () => void change(key, () => NONE),
  };
}
