import type { UserCoupon } from '@/domain/promotion/coupon';
import type { LuckyDrawInfo } from '@/domain/promotion/luckyDraw';
import type { ActivityPopup } from '../api';

/** What the home shows over itself after the start; one at a time. */
export type HomePopup =
  | { kind: 'notices' }
  | { kind: 'coupons'; coupons: UserCoupon[] }
  | { kind: 'activity'; data: ActivityPopup }
  | { kind: 'wheel'; data: LuckyDrawInfo }
  /** A record loads that a page is opened with. */
  | { kind: 'busy' };

let shown: HomePopup | undefined;
let whenClosed = () => {};
let isInFront = false;
let waiting: (() => void)[] = [];
const listeners = new Set<() => void>();

function publish(next: HomePopup | undefined) {
  shown = next;
  for (const listener of [...listeners]) listener();
}

/** Outlives the home screen, which a pull to refresh builds anew. */
export const homePopups = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  get: () => shown,

  /** Resolves when it has been closed. */
  show(popup: HomePopup): Promise<void> {
    homePopups.close();
    publish(popup);
    return new Promise((resolve) => {
      whenClosed = resolve;
    });
  },
  /** Puts newer data into what is shown. */
  update(popup: HomePopup) {
    if (shown?.kind === popup.kind) publish(popup);
  },
  close() {
    if (!shown) return;
    const tell = whenClosed;
    whenClosed = () => {};
    publish(undefined);
    tell();
  },

  /** The home is shown; returns what to call when it no longer is. */
  homeShown() {
    isInFront = true;
    const held = waiting;
    waiting = [];
    for (const goOn of held) goOn();
    return () => {
      isInFront = false;
      if (shown?.kind === 'activity' || shown?.kind === 'coupons') homePopups.close();
    };
  },
  /** Nothing pops up over another page. */
  untilInFront: () =>
    isInFront ? Promise.resolve() : new Promise<void>((resolve) => waiting.push(resolve)),
};
