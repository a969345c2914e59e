import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { compareTime } from '@/kernel/format';
import { type DateRange, DateRangeWheel } from './DateRangeWheel';
import { getCurrent, getCurrentMonthLast } from './dates';
import { useOnceAtRest } from './turning';

type Props = {
  /** The day to begin with, "2024-02-29"; by default today. */
  startTime?: string;
  /** By default the last day of this month. */
  endTime?: string;
  /** Leaves out the days before today. */
  isFromActivity?: boolean;
  onConfirm: (startTime: string, endTime: string) => unknown;
  /** Called by the cross; `showBottom` takes the callback for a tap beside the sheet. */
  onClose?: () => unknown;
};

/** Lets people choose a first and a last day: the content of `showBottom`, with its scrolling off. */
export function DateRangePickerSheet({
  startTime,
  endTime,
  isFromActivity = false,
  onConfirm,
  onClose,
}: Props) {
  const { hide } = useModal();
  const [range, setRange] = useState<DateRange>(() => [
    startTime || getCurrent(),
    endTime || getCurrentMonthLast(),
  ]);
  const confirm = useOnceAtRest(() => {
    const [start, end] = range;
    if (compareTime(start, end)) return toast.info('开始时间不能大于截止时间');
    hide();
    onConfirm(start, end);
  });

  return (
    <View style={styles.sheet}>
      <SheetHead
        title="请选择时间"
        onClose={() => {
          hide();
          onClose?.();
        }}
      />
      <DateRangeWheel
        range={range}
        onChange={setRange}
        minDate={isFromActivity ? getCurrent() : '1990-1-1'}
        maxDate="2050-12-31"
        itemHeight={40}
      />
      <Pressable
        accessibilityRole="button"
        onPress={confirm}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.ok}>确定</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  sheet: {
    height: 400,
    paddingBottom: 16,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    justifyContent: 'space-between',
    backgroundColor: '$white',
  },
  button: {
    height: 40,
    marginHorizontal: 16,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: '$brand_color',
  },
  pressed: { opacity: 0.7 },
  ok: { fontSize: 16, textAlign: 'center', color: '$white' },
});
