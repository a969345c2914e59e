import type { UserCoupon } from '@/domain/buying/userCoupon';
import type { LuckyDrawInfo } from '@/domain/promotion/luckyDraw';
import type { ActivityPopup } from '../api';

/** The pop-ups of the home after the start. Only one shows at a time. */
export type HomePopup =
  | { kind: 'notices' }
  | { kind: 'coupons'; coupons: UserCoupon[] }
  | { kind: 'activity'; data: ActivityPopup }
  | { kind: 'wheel'; data: LuckyDrawInfo }
  /** A record is loading, with which a page will be opened. */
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

/** The pop-up that is open. It lives outside the home, which is rebuilt when the page is pulled down. */
export const homePopups = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  get: () => shown,

  /** Shows a pop-up, and resolves when it was closed. */
  show(popup: HomePopup): Promise<void> {
    homePopups.close();
    publish(popup);
    return new Promise((resolve) => {
      whenClosed = resolve;
    });
  },
  /** Gives the open pop-up newer data. */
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

  /** Call it when the home is shown. It returns what to call when the home is hidden. */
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
  /** Resolves when the home is in front, as nothing may pop up over another page. */
  untilInFront: () =>
    isInFront ? Promise.resolve() : new Promise<void>((resolve) => waiting.push(resolve)),
};
