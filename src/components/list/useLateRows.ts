import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { useOnHide } from '@/kernel/page';
import { useInFront } from '@/kernel/useInFront';

type Late<Key, Extra> = {
  list: () => Pick<FlashListRef<unknown>, 'computeVisibleIndices'> | null;
  /** What the list shows; when it changes, the additions that wait are checked again. */
  content: unknown;
  /** The index of the row behind which the addition belongs; below 0 when the row has gone. */
  indexOf: (key: Key) => number;
  /** Shows the addition. */
  place: (key: Key, extra: Extra) => void;
};

/**
 * Adds something that comes late right behind a row. It waits until that place is below the screen, or another
 * screen covers the list, so that nothing moves under a finger. `look` goes to the list's scroll events.
 */
export function useLateRows<Key, Extra>(late: Late<Key, Extra>) {
  const isInFront = useInFront();
  const [waiting] = useState(() => createWaiting<Key, Extra>());
  useEffect(() => waiting.follow({ ...late, isInFront }));
  useEffect(waiting.look, [waiting, late.content]);
  useEffect(() => waiting.stop, [waiting]);
  useOnHide(waiting.hide);
  return { add: waiting.add, look: waiting.look };
}

/** Until then the next screen has slid over the list. */
const COVERED_MS = 600;

function createWaiting<Key, Extra>() {
  type Shown = Late<Key, Extra> & { isInFront: () => boolean };
  let shown: Shown | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const waiting = new Map<Key, Extra>();
  /** What was in sight last. */
  let seen = { first: 0, last: 0 };

  function look() {
    if (!shown || !waiting.size) return;
    const isSeen = shown.isInFront();
    if (isSeen) seen = rangeOf(shown.list());
    for (const [key, extra] of waiting) {
      const index = shown.indexOf(key);
      if (index >= 0 && index < (isSeen ? seen.last : seen.first)) continue;
      waiting.delete(key);
      if (index < 0) continue;
      shown.place(key, extra);
      // The addition moves the places of the others, which are checked again.
      return;
    }
  }
  function lookWhenCovered() {
    clearTimeout(timer);
    timer = setTimeout(look, COVERED_MS);
  }

  return {
    look,
    follow(newest: Shown) {
      shown = newest;
    },
    stop: () => clearTimeout(timer),
    hide() {
      if (shown) seen = rangeOf(shown.list());
      lookWhenCovered();
    },
    add(key: Key, extra: Extra) {
      waiting.set(key, extra);
      if (shown?.isInFront()) look();
      else lookWhenCovered();
    },
  };
}

function rangeOf(list: ReturnType<Late<unknown, unknown>['list']>) {
  try {
    const { startIndex: first = -1, endIndex: last = -1 } = list?.computeVisibleIndices() ?? {};
    if (last >= 0) return { first, last };
  } catch {
    // The list has not been laid out yet.
  }
  return { first: 0, last: Number.POSITIVE_INFINITY };
}
