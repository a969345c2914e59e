/*
 * Plays calls on a faked phone clock against a platform clock `ahead` of it, and bounds how far
 * `serverNow` lags after each answer.
 */
import { hearServerTime, serverNow } from './serverClock';

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 4, 1, 8) }));
afterEach(() => jest.useRealTimers());

test('comes close to the platform’s time from below; a phone whose clock is set learns it anew', () => {
  expect(serverNow()).toBe(Date.now());

  let ahead = 123_456;
  const behind = () => Date.now() + ahead - serverNow();
  const call = (way: number, back: number) => {
    const sentAt = Date.now();
    jest.advanceTimersByTime(way);
    const header = new Date(Date.now() + ahead).toUTCString();
    jest.advanceTimersByTime(back);
    hearServerTime(header, sentAt);
    expect(behind()).toBeGreaterThanOrEqual(0);
    hearServerTime(null, sentAt);
  };

  call(900, 700);
  expect(behind()).toBeLessThan(1700);
  // Rounds vary the fraction that the header drops: at best 96 ms plus 60 for the way back, 156
  // behind.
  for (let step = 0; step < 12; step++) {
    call(40 + step, 60);
    jest.advanceTimersByTime(730);
  }
  expect(behind()).toBeLessThan(160);

  // The platform's time is unchanged: only the phone goes back an hour.
  ahead += 3_600_000;
  jest.setSystemTime(Date.now() - 3_600_000);
  call(40, 60);
  expect(behind()).toBeLessThan(1100);
});
