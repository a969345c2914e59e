/*
 * Runs `useInterval` on fake timers and counts its ticks, first for fixed delays and limits, then
 * across rerenders that swap the callback or the limit.
 */
import { renderHook } from '@testing-library/react-native';
import { useInterval } from './useInterval';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [1000, 3, 3],
  [1000, null, 10],
  [1000, 0, 0],
  [null, null, 0],
])(
  'with a delay of %s and a limit of %s it ticks %i times in ten seconds',
  (delay, limit, ticks) => {
    const callback = jest.fn();
    renderHook(() => useInterval(callback, delay, limit));
    jest.advanceTimersByTime(10_000);
    expect(callback).toHaveBeenCalledTimes(ticks);
  },
);

test('a new callback does not restart the timer, a new limit does', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender } = renderHook(
    ({ callback, limit }: { callback: () => void; limit: number }) =>
      useInterval(callback, 1000, limit),
    { initialProps: { callback: first, limit: 2 } },
  );
  jest.advanceTimersByTime(900);
  // A restart at 900 ms would put the first tick at 1900; the tick at 1000 shows that the timer
  // ran on.
  rerender({ callback: second, limit: 2 });
  jest.advanceTimersByTime(100);
  expect(second).toHaveBeenCalledTimes(1);
  // The new limit reruns the effect with its count at 0, so one more tick is allowed: 1 + 1 makes
  // 2, though 5 seconds pass.
  rerender({ callback: second, limit: 1 });
  jest.advanceTimersByTime(5000);
  expect(second).toHaveBeenCalledTimes(2);
  expect(first).not.toHaveBeenCalled();
});
