import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';

export type DateWheelMode = 'date' | 'month';

/** A date, or a text that begins with one: "2024-5-1", "2024/05/01". */
export type DateLike = Date | string;

/** Texts are read as local days: the platform's own reading differs by engine and time zone. */
export function toDate(value: DateLike): Date {
  if (typeof value !== 'string') return new Date(value);
  const [year = Number.NaN, month = 1, day = 1] = (value.match(/\d+/g) ?? []).map(Number);
  return new Date(year, month - 1, day);
}

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(to - from + 1, 0) }, (_, place) => from + place);

const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

export interface DateParts {
  year: number;
  month: number;
  day: number;
}

const partsOf = (date: Date): DateParts => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** The day within the bounds that is nearest to the wanted one. */
export function withinBounds({ year, month, day }: DateParts, min: Date, max: Date): Date {
  const date = new Date(year, month - 1, Math.min(day, daysIn(year, month)));
  const [first, last] = [min, max].map((bound) => {
    const { year, month, day } = partsOf(bound);
    return new Date(year, month - 1, day);
  }) as [Date, Date];
  if (date < first) return first;
  return date > last ? last : date;
}

/** What the wheels list for the shown day: only what lies within the bounds. */
export function dateColumns(shown: Date, min: Date, max: Date) {
  const [at, from, to] = [partsOf(shown), partsOf(min), partsOf(max)];
  const inFirstYear = at.year === from.year;
  const inLastYear = at.year === to.year;
  return {
    years: range(from.year, to.year),
    months: range(inFirstYear ? from.month : 1, inLastYear ? to.month : 12),
    days: range(
      inFirstYear && at.month === from.month ? from.day : 1,
      inLastYear && at.month === to.month ? to.day : daysIn(at.year, at.month),
    ),
  };
}

// Days as texts, "2024-02-29", by the phone's calendar.

export const getCurrent = () => formatDate(serverNow(), 'day');

const inThisMonth = (months: number, day: number) => {
  const now = new Date(serverNow());
  return formatDate(new Date(now.getFullYear(), now.getMonth() + months, day), 'day');
};
export const getCurrentMonthFirst = () => inThisMonth(0, 1);
export const getCurrentMonthLast = () => inThisMonth(1, 0);
