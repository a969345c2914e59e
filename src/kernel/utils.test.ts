/*
 * Holds the helpers to their edge cases: what counts as present, decimals, list pieces and empty
 * filters. The wrappers for bursts run on a fake clock, so that their times can be compared
 * exactly.
 */
import {
  accDiv,
  accMul,
  chunkArray,
  compressQuery,
  debounce,
  isValidObject,
  throttle,
} from './utils';

test.each([
  [undefined, false],
  [null, false],
  ['null', false],
  ['', false],
  [0, false],
  [false, false],
  [[], false],
  ['0', true],
  [' ', true],
  [Number.NaN, true],
  [{}, true],
  [[0], true],
])('%p counts as present: %p', (value, expected) => {
  expect(isValidObject<unknown>(value)).toBe(expected);
});

test('decimals are worked out without binary rounding', () => {
  expect(accMul(1.1, 3)).toBe(3.3);
  expect(accMul('19.9', 100)).toBe(1990);
  expect(accDiv(0.3, 0.1)).toBe(3);
  expect(accDiv(150, 100)).toBe(1.5);
});

test('a list is cut into pieces, the last one shorter', () => {
  expect(chunkArray([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(chunkArray([], 2)).toEqual([]);
});

test('empty filters leave the query itself', () => {
  // NaN goes although `isValidObject` counts it as present: a filter is dropped for being falsy,
  // and so is 0.
  const query = { a: 0, b: '', c: 'x', d: null, e: Number.NaN };
  expect(compressQuery(query)).toBe(query);
  expect(query).toEqual({ c: 'x' });
});

describe('bursts of calls', () => {
  const calls: [number, string][] = [];
  let start: number;
  const note = (name: string) => calls.push([Date.now() - start, name]);
  beforeEach(() => {
    jest.useFakeTimers();
    calls.length = 0;
    start = Date.now();
  });
  afterEach(() => jest.useRealTimers());

  function callEvery(step: number, fn: (name: string) => void) {
    for (const name of ['first', 'second', 'third']) {
      fn(name);
      jest.advanceTimersByTime(step);
    }
    jest.runAllTimers();
  }

  test('debounce runs once, after the last', () => {
    // The calls come at 0, 100 and 200, each cancelling the timer before it, so the last runs at
    // 200 + 300.
    callEvery(100, debounce(note, 300));
    expect(calls).toEqual([[500, 'third']]);
  });

  test('throttle runs at once and at the end of the interval', () => {
    // The calls come at 0, 200 and 400. The first runs at once; the third replaces the second's
    // timer and waits 1000 - 400 = 600.
    callEvery(200, throttle(note, 1000));
    expect(calls).toEqual([
      [0, 'first'],
      [1000, 'third'],
    ]);
  });
});
