import { serverNow } from './serverClock';
export const FORMAT = {
  sDateMD: 'MM/dd',
  sDate: 'yyyy/MM/dd',
  dDate: 'yyyy-MM-dd',
  tDate: 'yyyy.MM.dd',
  hDate: 'yyyy-MM-dd HH',
  cnDate: 'yyyy年MM月dd日',
  cnTime: 'yyyy年MM月dd日 HH:mm:ss',
  time: 'yyyy/MM/dd HH:mm:ss',
  dTime: 'yyyy-MM-dd HH:mm:ss',
  timezone: 'Asia/Shanghai',
} as const;

type Time = number | string | Date;
type Nothing = null | undefined | '' | false;

export type MoneyOptions = {
  /** Groups the digits before the decimal point. */
  section?: boolean;
  sectionSize?: number;
  sectionSeparator?: string;
  precision?: number;
  /** How many units of the given amount make one of the result: 100 fen are a yuan. */
  originMultiple?: number;
  prefix?: string;
  formatter?: (text: string) => string;
};

/** An amount in fen as a yuan text such as "1,234.56". What is no amount counts as zero. */
export function formatMoney(
  value: number | string | null | undefined,
  {
    section = true,
    sectionSize = 3,
    sectionSeparator = ',',
    precision = 2,
    originMultiple = 100,
    prefix = '',
    formatter,
  }: MoneyOptions = {},
): string {
  const amount = Number.parseFloat(`${value}`) || 0;
  let [whole = '', decimals] = (amount / originMultiple).toFixed(precision).split('.');
  if (section) {
    const groups = new RegExp(`(\\d)(?=(\\d{${sectionSize}})+$)`, 'g');
    whole = whole.replace(groups, (digit) => digit + sectionSeparator);
  }
  const text = prefix + (decimals ? `${whole}.${decimals}` : whole);
  return formatter ? formatter(text) : text;
}

/**
 * A price in fen as a yuan text without needless zeros: 123450 is "1,234.5". An absent price comes
 * back unchanged, so that callers can test the result for presence.
 */
export function formatPrice<Amount extends number | string | null | undefined>(
  amount: Amount,
  digits = 2,
  trimZeros = true,
): string | Extract<Amount, null | undefined> {
  if (amount === null || amount === undefined) return amount as Extract<Amount, null | undefined>;
  const text = formatMoney(amount, { precision: digits });
  return trimZeros && digits > 0 ? text.replace(/\.?0+$/, '') : text;
}

/** 12345 is "12,345"; what is missing counts as zero. */
export const formatCount = (count: number | string | null | undefined) =>
  formatMoney(count, { precision: 0, originMultiple: 1 });

/** The name of a list with the number of its rows, once that is known: "已领取(3)". */
export const nameWithCount = (name: string, count: number | undefined) =>
  count === undefined ? name : `${name}(${count})`;

/** Percent text of a per mille value: 125 is "12.5". */
export const formatPercent = (perMille: number) =>
  perMille % 10 ? (perMille / 10).toFixed(1) : String(perMille / 10);

/** A sales unit as it stands after a quantity. */
export function Unit(unit?: string | null): string {
  if (!unit) return 'pcs';
  return unit.length > 3 ? '' : unit;
}

/** A sales unit as it stands after a price. */
export const formatUnit = (unit?: string | null) => Unit(unit) && `/${Unit(unit)}`;

/** A shop's name as other shops may see it. */
export function privacNameformatStr(name?: string | null): string {
  const letters = [...(name ?? '')];
  return letters.length > 2 ? `${letters[0]}**${letters.at(-1)}` : letters.fill('*', 1).join('');
}

const DATE_TEXT =
  /^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})(?:[ T](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?$/;

/** A date text without a zone is local time, also the bare day, which `Date` would take as UTC. */
function toDate(time: Time): Date {
  const parts = typeof time === 'string' && DATE_TEXT.exec(time.trim());
  if (!parts) return new Date(time);
  const [year = 0, month = 1, day, hours, minutes, seconds] = parts
    .slice(1)
    .map((part) => Number(part ?? 0));
  return new Date(year, month - 1, day, hours, minutes, seconds);
}

/** `kind` "time" and "day" have patterns of their own; without a kind `pattern` counts. */
export function formatDate(
  time: Time | Nothing,
  kind: 'time' | 'day' | '' | null = 'time',
  pattern: string = FORMAT.dTime,
): string {
  if (!time && time !== 0) return '';
  const date = toDate(time);
  if (Number.isNaN(date.getTime())) return '';
  const fields: Record<string, number> = {
    yyyy: date.getFullYear(),
    MM: date.getMonth() + 1,
    dd: date.getDate(),
    HH: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  };
  const chosen = kind ? { time: FORMAT.dTime, day: FORMAT.dDate }[kind] : pattern || FORMAT.dTime;
  return chosen.replace(/yyyy|MM|dd|HH|mm|ss/g, (field) =>
    String(fields[field]).padStart(field.length, '0'),
  );
}

/** Milliseconds of a date text in local time, in whole seconds; NaN when it is no date. */
export const formatStringTime = (time: Time) => Math.floor(toDate(time).getTime() / 1000) * 1000;

/**
 * The time at which something is surely over. A text tells its end in whole seconds, and it may last
 * until the named second has passed.
 */
export const endOf = (time: Time) => formatStringTime(time) + 1000;

/** True when `a` is strictly later than `b`. */
export const compareTime = (a: Time, b: Time) => toDate(a).getTime() > toDate(b).getTime();

const MINUTE = 60_000;
const SPANS = [
  [30 * 24 * 60 * MINUTE, '月前'],
  [7 * 24 * 60 * MINUTE, '周前'],
  [24 * 60 * MINUTE, '天前'],
  [60 * MINUTE, '小时前'],
  [MINUTE, '分钟前'],
] as const;

/** How long ago a time was; nothing for a time to come. */
export function getDateDiff(timestamp: number): string | undefined {
  const elapsed = serverNow() - timestamp;
  if (!(elapsed >= 0)) return undefined;
  const span = SPANS.find(([length]) => elapsed >= length);
  return span ? Math.floor(elapsed / span[0]) + span[1] : '刚刚';
}
