import { useState } from 'react';

/** Nobody has read anything this soon. */
const READING_MS = 500;

/**
 * Whether a tap can be meant for what the caller shows: the second of two quick taps was for what
 * stood in its place before.
 */
export function useReadingTime(): () => boolean {
  const [shownAt] = useState(() => performance.now());
  return () => performance.now() - shownAt >= READING_MS;
}
