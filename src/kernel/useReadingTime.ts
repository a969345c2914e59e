import { useRef } from 'react';
import { useOnShow } from './page';

/** A tap earlier than this was not meant for what has just appeared. */
const READING_MS = 500;

/**
 * Tells whether a tap can be meant for what the caller shows: the second half of a double tap was meant
 * for what stood there before. Pages, dialogs and sheets check this by themselves.
 */
export function useReadingTime(): () => boolean {
  const shownAt = useRef(0);
  useOnShow(() => {
    shownAt.current = performance.now();
  });
  return () => performance.now() - shownAt.current >= READING_MS;
}
