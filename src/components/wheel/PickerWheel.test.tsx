/*
 * Tests PickerWheel and the DateWheel built on it by ending scrolls and tapping rows, then reading
 * the values passed to onChange. The value props stay fixed after a turn, so a wheel's own
 * position and the caller's value can differ within a test. The date cases check that a turn lands
 * on a day that exists and lies within the bounds.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { DateWheel } from './DateWheel';
import { PickerWheel } from './PickerWheel';

/**
 * Must equal PickerWheel's default itemHeight, so the wheels moved by rest() are rendered without
 * one of their own.
 */
const ROW = 36;
/**
 * Stops 4 points past the row, as a real scroll may: row 2 ends at 76 instead of 72 and must still
 * count as row 2. Columns are counted in the order they are rendered.
 */
const rest = (column: number, row: number) => {
  const wheel = screen.UNSAFE_getAllByType(ScrollView)[column];
  fireEvent(wheel as never, 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: 0, y: row * ROW + 4 } },
  });
};
const chosen = () => screen.getAllByRole('radio', { checked: true });

test('values come back as they stand in the data, though they are compared as texts', () => {
  const onChange = jest.fn();
  const regions = [
    { label: '北京', value: 110000 },
    { label: '上海', value: 310000 },
  ];
  const codes = [
    { label: '甲', value: '1' },
    { label: '乙', value: '2' },
  ];
  render(
    <PickerWheel<number | string>
      data={[regions, codes]}
      value={['310000', 2]}
      onChange={onChange}
    />,
  );
  expect(chosen()).toHaveLength(2);
  rest(0, 0);
  expect(onChange).toHaveBeenLastCalledWith([110000, '2'], 0);
  fireEvent.press(screen.getByText('甲'));
  // The first column is 310000 again, although its wheel was left at row 0: the columns that
  // weren't turned are read from the value prop.
  expect(onChange).toHaveBeenLastCalledWith([310000, '1'], 1);
});

test('a flat list is one column; an unknown value shows the first row', () => {
  const onChange = jest.fn();
  const data = [0, 100, 150].map((value) => ({ label: value, value }));
  render(<PickerWheel data={data} value={['?']} onChange={onChange} />);
  expect(chosen()).toHaveLength(1);
  expect(chosen()[0]).toHaveTextContent('0');
  rest(0, 2);
  // The second stop finds the wheel already at row 2, so it must not be reported again.
  rest(0, 2);
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onChange).toHaveBeenCalledWith([150], 0);
});

const day = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()];

// The day gives way first: 31 March turned to February becomes the 29th. A bound then applies to
// the whole date: 1 March 2023 lies before 20 May 2023, so the result is that bound.
test.each([
  ['a shorter month', { value: '2024-3-31' }, '2月', [2024, 2, 29]],
  ['a year without that day', { value: '2024-2-29' }, '2023年', [2023, 2, 28]],
  ['the earliest day', { value: '2024-3-1', minDate: '2023-5-20' }, '2023年', [2023, 5, 20]],
  ['the latest day', { value: '2023-12-31', maxDate: '2024-6-15' }, '2024年', [2024, 6, 15]],
  ['months', { value: '2024-3-31', mode: 'month' }, '4月', [2024, 4, 30]],
] as const)('a date wheel stays on days that exist: %s', (_, props, turnedTo, expected) => {
  const onChange = jest.fn();
  render(<DateWheel {...props} onChange={onChange} />);
  fireEvent.press(screen.getByText(turnedTo));
  expect(day(onChange.mock.calls[0][0])).toEqual(expected);
});

test('a date wheel lists nothing outside its bounds', () => {
  render(<DateWheel value="2024-2-10" minDate="2024-2-5" maxDate="2024-3-2" />);
  const labels = screen.getAllByRole('radio').map((row) => row.props.children);
  // One year, February and March, and the days from 5 to 29 February.
  expect(labels).toHaveLength(1 + 2 + 25);
  expect(screen.queryByText('4日')).toBeNull();
});
