type AnyFunction = (...args: never[]) => unknown;

/** The presence test of the whole app: "null" is what a stored absent value reads as. */
export function isValidObject<T>(value: T | null | undefined | '' | 0 | false): value is T {
  return Boolean(value || Number.isNaN(value)) && value !== 'null' && !isEmptyList(value);
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

export const isFunction = (value: unknown): value is AnyFunction => typeof value === 'function';

export const isObjectNotEmpty = (value: object | null | undefined): boolean =>
  value != null && Object.keys(value).length > 0;

/** A record with some fields of another one. */
export const pick = <T extends object, Name extends keyof T>(record: T, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, record[name]])) as Pick<T, Name>;

/** Cuts a list into pieces of `size`; the last may be shorter. */
export function chunkArray<T>(list: readonly T[], size: number): T[][] {
  const pieces: T[][] = [];
  if (size < 1) return pieces;
  for (let at = 0; at < list.length; at += size) pieces.push(list.slice(at, at + size));
  return pieces;
}

/** Rejects when the promise takes longer than `limit` milliseconds; its result is ignored then. */
export function within<T>(limit: number, promise: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error('It took too long')), limit);
  });
  return Promise.race([promise, end]).finally(() => clearTimeout(timer));
}

// Fifteen digits are what a number holds of a decimal without error.
const exact = (value: number) => Number(value.toPrecision(15));

/** Product of two decimals, free of binary rounding: 1.1 × 3 is 3.3. */
export const accMul = (a: number | string, b: number | string) => exact(Number(a) * Number(b));

/** Quotient of two decimals, free of binary rounding: 0.3 ÷ 0.1 is 3. */
export const accDiv = (a: number | string, b: number | string) => exact(Number(a) / Number(b));

/** Drops the empty filters of a query, in place, and returns the same record. */
export function compressQuery<T extends object>(query: T): T {
  for (const key of Object.keys(query) as (keyof T)[]) if (!query[key]) delete query[key];
  return query;
}

/** Runs `fn` once a burst of calls is over, `wait` milliseconds after the last, with its arguments. */
export function debounce<This, Args extends unknown[]>(
  fn: (this: This, ...args: Args) => unknown,
  wait = 0,
): (this: This, ...args: Args) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return function (...args) {
    clearTimeout(timer);
    timer = setTimeout(() => fn.apply(this, args), wait);
  };
}

/** Runs `fn` at once, then at most once an interval; the last call of a burst runs at its end. */
export function throttle<This, Args extends unknown[]>(
  fn: (this: This, ...args: Args) => unknown,
  interval: number,
): (this: This, ...args: Args) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastRun: number | undefined;
  return function (...args) {
    clearTimeout(timer);
    const run = () => {
      lastRun = Date.now();
      fn.apply(this, args);
    };
    if (lastRun === undefined) run();
    else timer = setTimeout(run, Math.max(0, lastRun + interval - Date.now()));
  };
}
