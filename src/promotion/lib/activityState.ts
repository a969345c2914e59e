import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import { nextChance } from '@/kernel/nextChance';
import { useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import type { Loaded } from '@/kernel/useRecord';

/** The platform's values of `flowingStatus`. */
export const FLOWING = { waiting: 0, running: 1, over: 2, invalid: 3 } as const;

/** The time at which a deal begins or ends next. */
export function nextTurn({ flowingStatus, startAt, expireAt }: ActivityTimes) {
  if (flowingStatus === FLOWING.waiting) return startAt;
  return flowingStatus === FLOWING.running ? expireAt : undefined;
}

const DAY = 86_400_000;

/**
 * Loads a deal again when it begins or ends. It repeats that until an answer has the new state, so that no
 * page says "活动未开始" while the deal is running.
 */
export function useActivityTurn({
  value,
  reload,
}: Pick<Loaded<ActivityTimes>, 'value' | 'reload'>) {
  useOnShow(() => {
    const wait = ((value && nextTurn(value)) ?? Infinity) - serverNow();
    if (!(wait < DAY)) return;
    let isWanted = true;
    const timer = setTimeout(
      async () => {
        for (let attempt = 0; isWanted; attempt++) {
          await nextChance(attempt);
          if (isWanted) await reload();
        }
      },
      Math.max(0, wait),
    );
    // Each answer is a new `value`, which starts this effect again.
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [value]);
}
