import { nextChance } from '@/kernel/nextChance';
import { useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import type { Loaded } from '@/kernel/useRecord';
import type { ActivityTimes } from '../api';

/** `flowingStatus` as the platform tells it. */
export const FLOWING = { waiting: 0, running: 1, over: 2, invalid: 3 } as const;

/** When the state of a deal changes next. */
export function nextTurn({ flowingStatus, startAt, expireAt }: ActivityTimes) {
  if (flowingStatus === FLOWING.waiting) return startAt;
  return flowingStatus === FLOWING.running ? expireAt : undefined;
}

/**
 * The end of its countdown loads a deal again. Where no answer came then, or one that is behind the
 * time, this goes on asking: no page says "活动未开始" while its deal runs.
 */
export function useActivityTurn({
  value,
  loading,
  reload,
}: Omit<Loaded<ActivityTimes>, 'setValue'>) {
  useOnShow(() => {
    if (!value || loading || !((nextTurn(value) ?? Infinity) <= serverNow())) return;
    let isWanted = true;
    nextChance(0).then(() => {
      if (isWanted) reload();
    });
    return () => {
      isWanted = false;
    };
  }, [value, loading]);
}
