import { useState } from 'react';
import { KitModal } from '@/components/overlay/KitModal';
import { ModalHeader } from '@/components/overlay/ModalHeader';
import { DateWheel, type DateWheelProps } from './DateWheel';
import { type DateLike, toDate } from './dates';
import type { WheelSheetProps } from './PickerSheet';

export interface DatePickerModalProps
  extends WheelSheetProps<Date>,
    Pick<DateWheelProps, 'mode' | 'minDate' | 'maxDate'> {
  /** Where the wheels start, and what "确定" gives while nobody has turned them; by default today. */
  currentValue?: DateLike | null;
}

/** Lets the user choose a day, or a month, up to today unless `maxDate` says otherwise. */
export function DatePickerModal({ visible, handleCancel, ...content }: DatePickerModalProps) {
  return (
    <KitModal popup maskClosable visible={visible} animationType="slide-up" onClose={handleCancel}>
      <DateChoice {...content} handleCancel={handleCancel} />
    </KitModal>
  );
}

function DateChoice({
  title,
  currentValue,
  maxDate,
  handleCancel,
  handleOk,
  ...bounds
}: Omit<DatePickerModalProps, 'visible'>) {
  const [chosen, setChosen] = useState(() => readDate(currentValue));
  return (
    <>
      <ModalHeader title={title} handleCancel={handleCancel} handleOk={() => handleOk(chosen)} />
      <DateWheel {...bounds} maxDate={maxDate ?? new Date()} value={chosen} onChange={setChosen} />
    </>
  );
}

function readDate(value: DateLike | null | undefined) {
  const date = toDate(value || new Date());
  return Number.isNaN(date.getTime()) ? new Date() : date;
}
