import { useState } from 'react';
import { useOnShow } from './page';

/** Nobody has read anything this soon. */
const READING_MS = 500;

/**
 * Whether a tap can be meant for what the caller shows: the second of two quick taps was for what
 * stood in its place before, as a page did that has just been left.
 */
export function useReadingTime(): () => boolean {
  const [shownAt, setShownAt] = useState(() => performance.now());
  useOnShow(() => setShownAt(performance.now()));
  return () => performance.now() - shownAt >= READING_MS;
}
