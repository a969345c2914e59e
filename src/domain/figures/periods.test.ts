/*
 * Checks how a period becomes times, a label and a step for the chart. Where the result depends on
 * the present moment, the test first sets the clock through `at`, and the real clock returns after
 * each test.
 */
import {
  type DashboardRangeChoice,
  getTimeWithType,
  labelOf,
  presetRange,
  type SalesPeriod,
  stepOf,
  timesOf,
} from './periods';

/**
 * The strings carry no time zone, so `Date` reads them as local time. The code under test uses
 * local days too, and the results don't depend on the zone of the machine.
 */
const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
afterEach(() => jest.useRealTimers());

/**
 * The days are fixed to February 2024, a leap year, so the last day is the 29th.
 */
const choice = (curTabIndex: number, timeFirstIndex = -1): DashboardRangeChoice => ({
  curTabIndex,
  timeFirstIndex,
  curDate: ['2024-02-01', '2024-02-29'],
});

test('today lasts until now, and is another day in the morning', () => {
  at('2024-03-01T22:15:30');
  const period: SalesPeriod = { preset: 0 };
  expect(timesOf(period)).toEqual({
    startTime: '2024-03-01 00:00:00',
    endTime: '2024-03-01 22:15:30',
  });
  // The same `period` object is used again on the next day: its times have to be worked out at
  // each call, not when it was made.
  at('2024-03-02T07:00:00');
  expect(timesOf(period)).toEqual({
    startTime: '2024-03-02 00:00:00',
    endTime: '2024-03-02 07:00:00',
  });
  // Seven whole days that end yesterday: 24 to 29 February are six, and 1 March is the seventh.
  expect(presetRange(1)).toEqual({
    startTime: '2024-02-24 00:00:00',
    endTime: '2024-03-01 23:59:59',
  });
  // A choice left over from the sheet must not count while a preset other than 3 is chosen.
  expect(timesOf({ preset: 1, choice: choice(2) })).toEqual(presetRange(1));
  expect(timesOf({ preset: 3, choice: choice(2) })).toEqual({
    startTime: '2024-02-01 00:00:00',
    endTime: '2024-02-29 23:59:59',
  });
});

// The moments lie on the edges of months and years: on 1 May the current month is a single day,
// and yesterday falls in April.
test.each([
  ['2024-05-01T12:00:00', 0, '2024-05-01', '2024-05-01', '05月01日'],
  ['2024-05-01T12:00:00', 1, '2024-04-30', '2024-04-30', '04月30日'],
  ['2024-05-01T12:00:00', 2, '2024-04-24', '2024-04-30', '2024年04月24日-2024年04月30日'],
  ['2024-05-01T12:00:00', 3, '2024-05-01', '2024-05-01', '2024年05月01日-2024年05月01日'],
  ['2024-03-31T12:00:00', 4, '2024-03-01', '2024-03-30', '2024年03月01日-2024年03月30日'],
  ['2025-01-01T00:00:01', 5, '2025-01-01', '2025-01-01', '2025年01月01日-2025年01月01日'],
])('at %s the usual range %i is from %s to %s', (now, index, start, end, label) => {
  at(now);
  expect(getTimeWithType(index)).toEqual({ date: [start, end], label });
});

// The number is the expected `SalesGroupType`: 4 for hours, 5 for days, 6 for months.
test.each<[string, SalesPeriod, number, string]>([
  ['today', { preset: 0 }, 4, ''],
  ['7 days, whatever was chosen before', { preset: 1, choice: choice(2) }, 5, ''],
  ['yesterday', { preset: 3, choice: choice(0, 1) }, 4, '2024.02.01-2024.02.29'],
  ['this year', { preset: 3, choice: choice(0, 5) }, 6, '2024.02.01-2024.02.29'],
  ['days', { preset: 3, choice: choice(1) }, 5, '2024.02.01-2024.02.29'],
  ['months', { preset: 3, choice: choice(2) }, 6, '2024.02-2024.02'],
])('a line over %s', (_, period, step, label) => {
  expect(stepOf(period)).toBe(step);
  // Periods that aren't custom have no label to compare, so the empty string in their rows is
  // never checked.
  if (period.preset === 3 && period.choice) expect(labelOf(period.choice)).toBe(label);
});
