import { useEffect } from 'react';
import { type CommonWords, getHotWords } from '@/domain/goods/api';
import { store, useCommonData } from '@/kernel/store';
import { SEARCH_CONFIG } from './constants';

declare module '@/kernel/storeItems' {
  interface CommonItems {
    searchCommonWords: CommonWords;
  }
}

const NONE: CommonWords = { hotWords: [], defaultWord: '' };
let isAsking = false;

/** Popular search words, and the default word of an empty search; loaded again until both are there. */
export function useCommonWords(): CommonWords {
  const words = useCommonData((data) => data.searchCommonWords) ?? NONE;
  useEffect(() => {
    const known = store.get('searchCommonWords');
    if (isAsking || (known?.hotWords?.length && known.defaultWord)) return;
    isAsking = true;
    getHotWords(SEARCH_CONFIG.hotWordsNum)
      .then((answer) => answer && store.set('searchCommonWords', { ...NONE, ...answer }))
      // The request client tells a failure.
      .catch(() => {})
      .finally(() => {
        isAsking = false;
      });
  }, []);
  return words;
}
