/*
 * Checks CountDown against a faked clock: which seconds it shows, when it calls onEnd, and how it
 * copes with sleep, the platform's clock, hidden pages and many counts at once. The tests draw a
 * count, move the time on and read the text that is shown, while one shared mock records the
 * endings. That mock is cleared after each test, so calls don't add up from one to the next.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { cloneElement } from 'react';
import { Text, View } from 'react-native';
import { hearServerTime } from '@/kernel/serverClock';
import { CountDown, type CountDownProps, getFormateTime } from './CountDown';

const onEnd = jest.fn();
const draw = (restTime: number, rest?: Partial<CountDownProps>) => (
  <CountDown restTime={restTime} onEnd={onEnd} {...rest}>
    {({ m, s }) => <Text testID="time">{`${m}:${s}`}</Text>}
  </CountDown>
);
const shown = () => screen.queryByTestId('time')?.props.children;
/**
 * Timers that fire here set state, and act makes React draw it before the next line reads the
 * text.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  onEnd.mockClear();
});

test('counts down to one second, ends once and keeps the last second', () => {
  render(draw(3000));
  const seen = [shown()];
  for (let second = 0; second < 2; second++) {
    pass(1000);
    seen.push(shown());
  }
  expect(seen).toEqual(['00:03', '00:02', '00:01']);
  expect(onEnd).not.toHaveBeenCalled();
  // One second is left at this point; the other nine would bring a second call of onEnd to light.
  pass(10_000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(shown()).toBe('00:01');
});

test('a new rest time moves a running count; drawing it again does not', () => {
  const { rerender } = render(draw(60_000));
  pass(1000);
  // The count compares the given time with the one it began with, so the same 60 seconds leave it
  // at 59, while the 120 seconds below begin anew.
  rerender(draw(60_000));
  expect(shown()).toBe('00:59');
  rerender(draw(120_000));
  expect(shown()).toBe('02:00');
  pass(1000);
  expect(shown()).toBe('01:59');
});

test('a phone that slept shows the time that is left, not the ticks it missed', () => {
  render(draw(600_000));
  // This moves the clock without firing a timer, as sleep does. With the second that follows, 300
  // of 600 seconds are gone.
  jest.setSystemTime(Date.now() + 299_000);
  pass(1000);
  expect(shown()).toBe('05:00');
});

// 3400 ms begin at 3 and not at 4, and the odd 400 ms lengthen that first second, so it still
// reads 3 after 1000 ms. 999 ms hold no whole second, but count as one.
test.each([
  [3400, ['00:03', '00:03', '00:02', '00:01']],
  [999, ['00:01']],
])('%i ms end neither early nor never', (restTime, seen) => {
  render(draw(restTime));
  for (const text of seen) {
    expect(shown()).toBe(text);
    expect(onEnd).not.toHaveBeenCalled();
    pass(Math.min(1000, restTime - 1));
  }
  pass(1000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a moment is one of the platform, whose clock the phone may be far from', () => {
  const platformNow = Date.now() + 300_000;
  hearServerTime(new Date(platformNow).toUTCString(), Date.now());
  // toUTCString drops the milliseconds, so the platform's time is heard as the start of its
  // second. The moments below count from there to come out exact.
  const whole = Math.floor(platformNow / 1000) * 1000;
  const { rerender } = render(draw(0, { until: whole + 2000 }));
  expect(shown()).toBe('00:02');
  pass(1999);
  expect(onEnd).not.toHaveBeenCalled();
  pass(1);
  expect(onEnd).toHaveBeenCalledTimes(1);
  // Two seconds have passed since then, so 60 are left. A new moment starts even a count that has
  // ended.
  rerender(draw(0, { until: whole + 62_000 }));
  expect(shown()).toBe('01:00');
  pass(60_000);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test('forty counts share one timer', () => {
  // The times lie up to 39 ms apart, so the counts don't simply fall due at the same millisecond.
  const times = Array.from({ length: 40 }, (_, place) => 60_000 + place);
  render(<View>{times.map((time) => cloneElement(draw(time), { key: time }))}</View>);
  expect(jest.getTimerCount()).toBe(1);
  pass(1000);
  expect(screen.getAllByText('00:59')).toHaveLength(40);
  expect(jest.getTimerCount()).toBe(1);
});

test('behind another page a count rests, and still tells its end', () => {
  const listeners: Record<string, () => void> = {};
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (name: string, listener: () => void) => {
      listeners[name] = listener;
      return () => {};
    },
  };
  const turn = (event: 'focus' | 'blur') => {
    // The flag turns first, so that a listener that asks for the focus gets the new answer.
    isFocused = event === 'focus';
    act(() => listeners[event]?.());
  };
  render(<NavigationContext value={navigation as never}>{draw(60_000)}</NavigationContext>);
  turn('blur');
  pass(10_000);
  // The text stands still while the page is hidden, but the end is a fixed moment, so 50 seconds
  // show on return.
  expect(shown()).toBe('01:00');
  turn('focus');
  expect(shown()).toBe('00:50');
  turn('blur');
  pass(50_000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

// NaN is falsy and draws nothing, -5000 becomes -5 seconds and shows the text for a time that is
// over, and a stopped count keeps its first value.
test.each([
  ['no number', Number.NaN, {}, undefined],
  ['a time in the past', -5000, { overText: '已结束' }, '已结束'],
  ['a stopped count', 60_000, { stop: true }, '01:00'],
])('%s runs no timer', (_, restTime, options, text) => {
  render(draw(restTime, options));
  pass(120_000);
  expect(onEnd).not.toHaveBeenCalled();
  if (text) expect(screen.getByText(text)).toBeTruthy();
  else expect(screen.toJSON()).toBeNull();
});

test('parts are padded and never cut', () => {
  // 90061 is 86400 + 3600 + 60 + 1, one of each part. The length is only a minimum, so 100 days
  // keep three digits.
  expect(getFormateTime(90061)).toEqual({ d: '01', h: '01', m: '01', s: '01', restTime: 90061 });
  expect(getFormateTime(8640000, 1)).toMatchObject({ d: '100', h: '0' });
});
