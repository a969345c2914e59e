import { useModal } from '@/components/overlay/ModalProvider';
import { DateRangePickerSheet } from '@/components/wheel/DateRangePickerSheet';
import { Row } from './Row';

type Days = { startDay: string; endDay: string };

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
              startTime={startDay}
              endTime={endDay}
              onConfirm={(first, last) => onChange({ startDay: first, endDay: last })}
            />
          ),
        })
      }
    />
  );
}
