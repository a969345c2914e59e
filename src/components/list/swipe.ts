import type { ReactNode, Ref } from 'react';

export type SwipeEvents = {
  onSwipeableOpenStartDrag: () => void;
  onSwipeableWillOpen: () => void;
  onSwipeableClose: () => void;
};

/** What a row asks of that which slides it, on phones and in browsers. */
export type SwipeableProps = SwipeEvents & {
  ref: Ref<{ close: () => void }>;
  /** What lies under the right end of the row. */
  renderRightActions: () => ReactNode;
  children: ReactNode;
};
