import { useRef } from 'react';
import { useOnShow } from './page';

/** Nobody has read anything this soon. */
const READING_MS = 500;

/**
 * Whether a tap can be meant for what the caller shows: the second of two quick taps was for what
 * stood in its place before. Pages, dialogs and sheets that come or go see to that by themselves.
 */
export function useReadingTime(): () => boolean {
  const shownAt = useRef(0);
  useOnShow(() => {
    shownAt.current = performance.now();
  });
  return () => performance.now() - shownAt.current >= READING_MS;
}
