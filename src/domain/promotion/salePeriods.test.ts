/*
 * Checks the texts and the begun flag of sale periods against fixed moments, built from local date
 * parts just as formatTimestamp reads them.
 */
import { formatTimestamp, refreshTab } from './salePeriods';

const now = new Date(2027, 4, 10, 12).getTime();
/**
 * `month` counts from 1 here, while Date counts from 0: the 4 in `now` is May, so at(5, 10, 12)
 * equals `now`.
 */
const at = (month: number, day: number, hour: number, minute = 0) =>
  new Date(2027, month - 1, day, hour, minute).getTime();

test.each([
  [at(5, 10, 9, 5), '09:05', '抢购中'],
  [at(5, 10, 12), '12:00', '抢购中'],
  [at(5, 10, 23), '23:00', '开抢'],
  [at(5, 11, 20), '明天20:00', '开抢'],
  [at(5, 12, 0), '后天00:00', '开抢'],
  [at(5, 25, 20), '25日20:00', '开抢'],
  [at(5, 9, 20), '09日20:00', '抢购中'],
  [at(6, 1, 8), '06月01日', '开抢'],
])('a period that begins at %d is told as %s, %s', (startAt, time, status) => {
  expect(formatTimestamp(startAt, now)).toEqual({ time, status });
});

test('the last day of a month knows its tomorrow', () => {
  expect(formatTimestamp(at(6, 1, 8), at(5, 31, 12)).time).toBe('明天08:00');
});

test('periods stand as they do at one moment, or each at that of its answer', () => {
  const periods = [
    { id: 1, startAt: now - 1, expireAt: now + 9, currentTime: now },
    { id: 2, startAt: now + 5, expireAt: now + 9, currentTime: now },
  ];
  expect(refreshTab(periods).map(({ status }) => status)).toEqual([1, 0]);
  // The second period starts exactly at now + 5, and a start that is just reached counts as begun.
  expect(refreshTab(periods, now + 5).map(({ status }) => status)).toEqual([1, 1]);
});
