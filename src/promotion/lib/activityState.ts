import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import { nextChance } from '@/kernel/nextChance';
import { useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import type { Loaded } from '@/kernel/useRecord';

/** `flowingStatus` as the platform tells it. */
export const FLOWING = { waiting: 0, running: 1, over: 2, invalid: 3 } as const;

/** When the state of a deal changes next. */
export function nextTurn({ flowingStatus, startAt, expireAt }: ActivityTimes) {
  if (flowingStatus === FLOWING.waiting) return startAt;
  return flowingStatus === FLOWING.running ? expireAt : undefined;
}

const DAY = 86_400_000;

/**
 * The end of its countdown loads a deal again. Where no answer comes then, or one that is behind the
 * time, this goes on asking: no page says "活动未开始" while its deal runs.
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
    // Each answer is a new record.
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [value]);
}
