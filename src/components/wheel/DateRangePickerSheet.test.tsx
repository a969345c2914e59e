/*
 * Drives the sheet as people do, by tapping rows, tabs and the button, and checks what reaches
 * onConfirm. The sheet takes hide from the modal context, so it is opened through the real
 * provider and host instead of being rendered alone. The clock is fixed before each test, because
 * the default range and the earliest day of an activity come from today.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { type ModalOperations, ModalProvider, useModal } from '@/components/overlay/ModalProvider';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { pressButton } from '../../../tests/support/steps';
import { DateRangePickerSheet } from './DateRangePickerSheet';
import { getCurrentMonthFirst, getCurrentMonthLast } from './dates';

let modal: ModalOperations;
function Screen() {
  // Keeps the operations for open(), which can use them once render has run this component.
  modal = useModal();
  return null;
}

const onConfirm = jest.fn();

function open(props?: Partial<ComponentProps<typeof DateRangePickerSheet>>) {
  onConfirm.mockClear();
  render(
    <ModalProvider>
      <OverlayHost>
        <Screen />
      </OverlayHost>
    </ModalProvider>,
  );
  const content = <DateRangePickerSheet onConfirm={onConfirm} {...props} />;
  act(() => modal.showBottom({ scrollEnable: false, content }));
}

beforeEach(() => {
  jest.useFakeTimers();
  // Months count from 0, so this is 10 February of a leap year. At 23:30 a day taken in UTC would
  // already be the 11th in zones west of Greenwich.
  jest.setSystemTime(new Date(2024, 1, 10, 23, 30));
});
afterEach(() => {
  // Pending timers have to run while the fake clock is still in place, and inside act since they
  // may change state.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('this month has a first and a last day', () => {
  expect([getCurrentMonthFirst(), getCurrentMonthLast()]).toEqual(['2024-02-01', '2024-02-29']);
  jest.setSystemTime(new Date(2024, 11, 31));
  expect([getCurrentMonthFirst(), getCurrentMonthLast()]).toEqual(['2024-12-01', '2024-12-31']);
});

test('an untouched sheet gives from today to the end of the month', () => {
  open();
  pressButton('确定');
  expect(onConfirm).toHaveBeenCalledWith('2024-02-10', '2024-02-29');
  expect(screen.queryByText('请选择时间')).toBeNull();
});

test('the wheel turns the side that was tapped last; the end is never before the start', () => {
  open({ startTime: '2024-03-05', endTime: '2024-03-20' });
  fireEvent.press(screen.getByText('8日'));
  fireEvent.press(screen.getByRole('tab', { name: '结束 2024-03-20' }));
  // The start is now 8 March, so an end on the 7th is refused. The sheet stays open with its
  // range, and the next tap corrects it.
  fireEvent.press(screen.getByText('7日'));
  pressButton('确定');
  expect(screen.getByText('开始时间不能大于截止时间')).toBeVisible();
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('8日'));
  pressButton('确定');
  // One and the same day for both sides is a valid range.
  expect(onConfirm).toHaveBeenCalledWith('2024-03-08', '2024-03-08');
});

test('an activity cannot be moved to a day gone by, but keeps the days that it has', () => {
  open({ isFromActivity: true, startTime: '2023-12-01', endTime: '2024-02-15' });
  expect(screen.queryByText('2023年')).toBeNull();
  // The start of 2023-12-01 lies before the bound, so the wheel stands at 10 February instead.
  // Showing that day doesn't change the range; a turn would.
  expect(screen.queryByText('9日')).toBeNull();
  pressButton('确定');
  expect(onConfirm).toHaveBeenCalledWith('2023-12-01', '2024-02-15');
});
