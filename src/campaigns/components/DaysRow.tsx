import { useModal } from '@/components/overlay/ModalProvider';
import { DateRangePickerSheet } from '@/components/wheel/DateRangePickerSheet';
import { getCurrent } from '@/components/wheel/dates';
import { Row } from './Row';

type Days = { startDay: string; endDay: string };

/** The days of a copied activity may be over: its sheet offers the usual ones in their place. */
const unlessOver = (day: string) => (day < getCurrent() ? '' : day);

/** The first and the last day of an activity. */
export function DaysRow({ startDay, endDay, onChange }: Days & { onChange: (days: Days) => void }) {
  const { showBottom } = useModal();
  return (
    <Row
      label="活动时间"
      value={startDay && `${startDay}至${endDay}`}
      prompt="请选择开始和结束日期"
      onPress={() =>
        showBottom({
          scrollEnable: false,
          content: (
            <DateRangePickerSheet
              isFromActivity
              startTime={unlessOver(startDay)}
              endTime={unlessOver(endDay)}
              onConfirm={(first, last) => onChange({ startDay: first, endDay: last })}
            />
          ),
        })
      }
    />
  );
}
