// Small general functions that belong to no feature.

/** "fooBarBaz" is "foo_bar_baz", "parseHTMLText" is "parse_html_text". */
export const fromCamelCase = (text: string, separator = '_') =>
  text
    .replace(/([a-z\d])([A-Z])/g, `$1${separator}$2`)
    .replace(/([A-Z]+)([A-Z][a-z\d]+)/g, `$1${separator}$2`)
    .toLowerCase();

/**
 * A run of capitals stops before the capital that begins the next word: "parseHTMLText" gives
 * "parse", "HTML", "Text". Digits stay with the lower-case letters before them. Without a match
 * `match` gives null, hence the empty list.
 */
const wordsOf = (text: string) =>
  text.match(/[A-Z]{2,}(?=[A-Z][a-z]+\d*|\b)|[A-Z]?[a-z]+\d*|[A-Z]|\d+/g) ?? [];

/**
 * Each word is lowered after its first letter, so "HTML" becomes "Html"; the first letter of the
 * whole is lowered last.
 */
export function toCamelCase(text: string): string {
  const joined = wordsOf(text)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join('');
  return joined.charAt(0).toLowerCase() + joined.slice(1);
}

export const toKebabCase = (text: string) =>
  wordsOf(text)
    .map((word) => word.toLowerCase())
    .join('-');

export const flatten = (list: readonly unknown[], depth = 1): unknown[] => list.flat(depth);

export const mapValues = <T, R>(
  record: Record<string, T>,
  fn: (value: T, key: string, record: Record<string, T>) => R,
): Record<string, R> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, fn(value, key, record)]));

/**
 * Where `fn` gives the same key for two entries, the later value replaces the earlier one.
 */
export const mapKeys = <T>(
  record: Record<string, T>,
  fn: (value: T, key: string, record: Record<string, T>) => string,
): Record<string, T> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [fn(value, key, record), value]));

/**
 * Builds a new object from the entries that remain; `record` itself keeps all its keys.
 */
export const omit = <T extends object, Key extends keyof T>(
  record: T,
  keys: readonly Key[],
): Omit<T, Key> =>
  Object.fromEntries(
    Object.entries(record).filter(([key]) => !(keys as readonly PropertyKey[]).includes(key)),
  ) as Omit<T, Key>;

/** "NaN", or the name of the built-in type: "Number", "Array", "Null", ... */
export const getVariableType = (value: unknown): string =>
  Number.isNaN(value) ? 'NaN' : Object.prototype.toString.call(value).slice(8, -1);

/**
 * The name must match exactly, capitals included. NaN is of type "NaN" here and not "Number".
 */
export const isVariableType = (value: unknown, type: string) => getVariableType(value) === type;
