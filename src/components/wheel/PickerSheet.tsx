import { useState } from 'react';
import { KitModal } from '@/components/overlay/KitModal';
import { ModalHeader } from '@/components/overlay/ModalHeader';
import { PickerWheel, type WheelItem } from './PickerWheel';

export type WheelSheetProps<Value> = {
  /** The owner closes the sheet, which stays open while the confirmed value is sent, and if that fails. */
  visible: boolean;
  title?: string;
  /** Also called by a tap beside the sheet and by the back key. */
  handleCancel: () => unknown;
  handleOk: (chosen: Value) => unknown;
};

export interface PickerSheetProps<Value> extends WheelSheetProps<Value> {
  data: readonly WheelItem<Value>[];
  /** Where the wheel starts; compared as a text, an unknown one shows the first row. */
  currentValue?: string | number | null;
}

/** Lets the user choose one of a few values on a wheel. */
export function PickerSheet<Value extends string | number>({
  visible,
  handleCancel,
  ...content
}: PickerSheetProps<Value>) {
  return (
    <KitModal popup maskClosable visible={visible} animationType="slide-up" onClose={handleCancel}>
      <Choice {...content} handleCancel={handleCancel} />
    </KitModal>
  );
}

function Choice<Value extends string | number>({
  title,
  data,
  currentValue,
  handleCancel,
  handleOk,
}: Omit<PickerSheetProps<Value>, 'visible'>) {
  const [chosen, setChosen] = useState(
    () => data.find(({ value }) => String(value) === String(currentValue)) ?? data[0],
  );
  return (
    <>
      <ModalHeader
        title={title}
        handleCancel={handleCancel}
        handleOk={() => chosen && handleOk(chosen.value)}
      />
      <PickerWheel
        cols={1}
        data={data}
        value={[chosen?.value]}
        onChange={([value]) => setChosen(data.find((item) => item.value === value))}
      />
    </>
  );
}
