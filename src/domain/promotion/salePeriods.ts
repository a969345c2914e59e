import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** Goods that are cheaper for some hours. Times are in ms, money is in fen. */
export type FlashSalePeriod = {
  id: number;
  operatorId?: number;
  startAt: number;
  expireAt: number;
  /** The platform's clock, when it answered. */
  currentTime?: number;
  activityList?:
    | { id: number; name?: string; mainImage?: string; minPrice?: number | null }[]
    | null;
};

/** A period as its tab shows it at a moment. */
export type StampedPeriod = FlashSalePeriod & {
  /** The texts for when it begins, and whether it has begun. */
  time: string;
  text: string;
  status: 0 | 1;
  currentTime: number;
};

export const getPPDSList = (operatorId: Id) =>
  request<FlashSalePeriod[] | null>('/api/promotion/preferentialLimitTimeActivity/getList', {
    method: 'POST',
    data: { operatorId },
  });

const pad = (value: number) => String(value).padStart(2, '0');

/** The texts for a period's beginning, as seen at `now`: the nearer it is, the shorter. */
export function formatTimestamp(startAt: number, now: number) {
  const [start, today] = [new Date(startAt), new Date(now)];
  const clock = `${pad(start.getHours())}:${pad(start.getMinutes())}`;
  const [month, day] = [pad(start.getMonth() + 1), pad(start.getDate())];
  const isIn = (days: number) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + days).toDateString() ===
    start.toDateString();
  const isSameMonth =
    start.getFullYear() === today.getFullYear() && start.getMonth() === today.getMonth();

  let time = `${month}月${day}日`;
  if (isIn(0)) time = clock;
  else if (isIn(1)) time = `明天${clock}`;
  else if (isIn(2)) time = `后天${clock}`;
  else if (isSameMonth) time = `${day}日${clock}`;
  return { time, status: now >= startAt ? '抢购中' : '开抢' };
}

/** The periods as they stand at `now`, or each at the moment of its answer. */
export const refreshTab = (periods: readonly FlashSalePeriod[], now?: number): StampedPeriod[] =>
  periods.map((period) => {
    const currentTime = now ?? period.currentTime ?? 0;
    const { time, status: text } = formatTimestamp(period.startAt, currentTime);
    return { ...period, time, text, currentTime, status: currentTime >= period.startAt ? 1 : 0 };
  });

/** The next time at which a period begins or ends; `Infinity` if none does. */
export const nextChange = (periods: readonly FlashSalePeriod[], now: number): number =>
  Math.min(
    ...periods.flatMap(({ startAt, expireAt }) => [startAt, expireAt]).filter((time) => time > now),
  );
