import { useState } from 'react';
import { type DateLike, type DateWheelMode, dateColumns, toDate, withinBounds } from './dates';
import { PickerWheel, type PickerWheelProps } from './PickerWheel';

export interface DateWheelProps
  extends Pick<PickerWheelProps<number>, 'itemStyle' | 'itemHeight' | 'indicatorStyle' | 'style'> {
  /** "month" leaves the day out. */
  mode?: DateWheelMode;
  /** Where the wheel starts; a new value turns it there. Today when absent. */
  value?: DateLike;
  minDate?: DateLike;
  maxDate?: DateLike;
  /** In month mode the day stays that of `value`, as far as the month has it. */
  onChange?: (date: Date) => void;
}

const NAMES = ['年', '月', '日'];

/** Wheels for year, month and day that list only days within the bounds. */
export function DateWheel({
  mode = 'date',
  value,
  minDate = '1920-2-1',
  maxDate = '2050-12-31',
  onChange,
  ...look
}: DateWheelProps) {
  const [min, max] = [toDate(minDate), toDate(maxDate)];
  const given = value === undefined ? undefined : toDate(value).setHours(0, 0, 0, 0);
  const [turned, setTurned] = useState<{ from?: number; to: Date }>();
  // A turn counts until the caller gives another value.
  const wanted = turned && turned.from === given ? turned.to : new Date(given || Date.now());
  const shown = withinBounds(
    { year: wanted.getFullYear(), month: wanted.getMonth() + 1, day: wanted.getDate() },
    min,
    max,
  );
  const { years, months, days } = dateColumns(shown, min, max);
  const columns = [
    years.map((year) => ({ label: `${year}年`, value: year })),
    months.map((month) => ({ label: `${month}月`, value: month })),
    days.map((day) => ({ label: `${day}日`, value: day })),
  ];

  const turn = ([year = 0, month = 1, day]: number[]) => {
    const to = withinBounds({ year, month, day: day ?? shown.getDate() }, min, max);
    setTurned({ from: given, to });
    onChange?.(to);
  };

  return (
    <PickerWheel
      {...look}
      data={columns.slice(0, mode === 'month' ? 2 : 3)}
      value={[shown.getFullYear(), shown.getMonth() + 1, shown.getDate()]}
      onChange={turn}
      names={NAMES}
    />
  );
}
