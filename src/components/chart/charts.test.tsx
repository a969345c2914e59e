/*
 * Renders the charts through their lazy wrappers and checks what a finger and a screen reader are
 * told, then checks the axis figures on their own. Each chart test has to call `show` before
 * `touch`, as places are worked out from the width that `show` reports.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { tellTouch } from '../page/touches';
import { BarChart, LineChart, RingChart } from './charts';
import { axisText, marksFor } from './figures';

const COLORS = ['#111111', '#222222'];

/** 320 wide, as on a phone. */
async function show(chart: React.ReactElement, name: string) {
  render(chart);
  // Waits for the chart's code to load.
  const place = await screen.findByLabelText(name);
  const layout = { x: 0, y: 0, width: 320, height: 200 };
  // Nothing is laid out in a test, so the width would stay 0 without this event.
  for (const part of place.findAll((view) => typeof view.props.onLayout === 'function'))
    fireEvent(part, 'layout', { nativeEvent: { layout } });
  await act(async () => {});
}

/**
 * Plays a whole tap, since the chart is told of it only at the end.
 */
const touch = (x: number, y: number) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('tap'), [
      { state: State.BEGAN, x, y },
      { state: State.ACTIVE, x, y },
      { state: State.END, x, y },
    ]),
  );

const days = (...values: number[]) => values.map((value, at) => ({ label: `0${at + 1}日`, value }));

test('a finger on a line is told the value at its place', async () => {
  const chart = <LineChart rows={days(5, 20000, 10)} name="销售额" unit="元" />;
  await show(chart, '销售额走势：01日 5元，03日 10元，最高 02日 2万元');
  await touch(180, 60);
  expect(await screen.findByText('销售额: 2万')).toBeTruthy();
  // Beyond the last row, which is at 304, so the touch counts for that row.
  await touch(319, 60);
  expect(await screen.findByText('销售额: 10')).toBeTruthy();
});

test('a finger on a bar is told its value, also where two have one name', async () => {
  const rows = [
    { label: '鼓楼区', value: 10000 },
    { label: '鼓楼区', value: 30 },
  ];
  await show(<BarChart rows={rows} name="销售额" />, '鼓楼区 10,000，鼓楼区 30');
  await touch(100, 150);
  expect(await screen.findByText('销售额    30')).toBeTruthy();
  // A touch with no tap on the chart after it takes the value away.
  act(tellTouch);
  expect(screen.queryByText('销售额    30')).toBeNull();
});

test('a ring tells shares, of nothing too', async () => {
  await show(<RingChart rows={days(3, 1)} colors={COLORS} />, '01日 75%，02日 25%');
  screen.unmount();
  await show(<RingChart rows={days(0, 0)} colors={COLORS} />, '01日 0%，02日 0%');
  // The ring's right half is the first slice.
  await touch(160 + 70, 140);
  // With a total of 0 both slices are halves, so they can still be touched.
  expect(await screen.findByText('01日: 0')).toBeTruthy();
});

test('an axis ends beyond its values, at whole numbers', () => {
  // For 17300 a quarter is 4325, the next round step is 5000, and four steps reach beyond the
  // value.
  expect([0, 2, 9, 17300].map(marksFor)).toEqual([
    [0, 1],
    [0, 1, 2],
    [0, 5, 10],
    [0, 5000, 10000, 15000, 20000],
  ]);
});

test('figures beside an axis', () => {
  expect([9999, 10000, 15000, 20000].map(axisText)).toEqual(['9999', '1万', '1.5万', '2万']);
});
