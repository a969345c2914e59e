import { SalesGroupType } from '@/domain/supplier/supplierApi';
import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';

/** The buttons over a card's figures; the last one opens a sheet with more. */
export const PRESETS = ['今日', '前7天', '前30天', '自定义'] as const;
export type Preset = 0 | 1 | 2 | 3;
export const CUSTOM = 3;
export const DAYS_30 = 2;

/** What was chosen in the sheet. */
export type DashboardRangeChoice = {
  /** 0 one of the usual ranges, 1 days, 2 whole months. */
  curTabIndex: number;
  /** Which of the usual ranges; −1 for none. */
  timeFirstIndex: number;
  /** The first and the last day, "2024-02-29". */
  curDate: readonly [start: string, end: string];
};

/** The period of figures. While a preset is chosen, `choice` is kept for the sheet's next opening. */
export type SalesPeriod = { preset: Preset; choice?: DashboardRangeChoice };

/** The day that is `days` before today, or the first day of this month or year. */
function dayBefore(days: number, toStartOf?: 'month' | 'year'): string {
  const now = new Date(serverNow());
  const month = toStartOf === 'year' ? 0 : now.getMonth();
  return formatDate(
    new Date(now.getFullYear(), month, toStartOf ? 1 : now.getDate() - days),
    'day',
  );
}

/** The times of a preset: whole days, except that today ends now. */
export const presetRange = (preset: Preset) => ({
  startTime: `${dayBefore([0, 7, 30][preset] ?? 0)} 00:00:00`,
  endTime: preset ? `${dayBefore(1)} 23:59:59` : formatDate(serverNow()),
});

/** The times of a period as they are at this moment: a page stays open over midnight. */
export function timesOf({ preset, choice }: SalesPeriod) {
  if (preset !== CUSTOM || !choice) return presetRange(preset);
  const [start, end] = choice.curDate;
  return { startTime: `${start} 00:00:00`, endTime: `${end} 23:59:59` };
}

/** The usual ranges, and what each is compared with. */
export const quickRanges = [
  { title: '今日实时', suffix: '/较昨日' },
  { title: '昨日数据', suffix: '/较前一日' },
  { title: '前7天', suffix: '/7日环比' },
  { title: '当月', suffix: '/月环比' },
  { title: '前30天', suffix: '/30日环比' },
  { title: '当年', suffix: '/年环比' },
] as const;

/** The days of a usual range, and how they are written below its title. */
export function getTimeWithType(index: number) {
  const today = dayBefore(0);
  const yesterday = dayBefore(1);
  const ranges: [string, string][] = [
    [today, today],
    [yesterday, yesterday],
    [dayBefore(7), yesterday],
    [dayBefore(0, 'month'), today],
    [dayBefore(30), yesterday],
    [dayBefore(0, 'year'), today],
  ];
  const date = ranges[index] ?? [dayBefore(0, 'year'), today];
  const label =
    index < 2
      ? formatDate(date[0], '', 'MM月dd日')
      : date.map((day) => formatDate(day, '', 'yyyy年MM月dd日')).join('-');
  return { date, label };
}

/** What the button of a chosen range reads: "2024.05.01-2024.05.31", of months "2024.01-2024.03". */
export const labelOf = ({ curTabIndex, curDate }: DashboardRangeChoice) =>
  curDate.map((day) => day.slice(0, curTabIndex === 2 ? 7 : 10).replaceAll('-', '.')).join('-');

/** Whether a line over a period has a point for each hour, day or month. */
export function stepOf({ preset, choice }: SalesPeriod): SalesGroupType {
  const { hour, day, month } = SalesGroupType;
  if (preset !== CUSTOM || !choice) return preset ? day : hour;
  const { curTabIndex, timeFirstIndex } = choice;
  if (curTabIndex) return curTabIndex === 2 ? month : day;
  return timeFirstIndex < 2 ? hour : timeFirstIndex === 5 ? month : day;
}
