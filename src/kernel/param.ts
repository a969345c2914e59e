import { MOBILE_NUMBER_REG } from './mobileNumber';

/**
 * Reads one parameter of a route. Links can bring any text: a reader turns it into what the screen
 * expects, and nonsense into undefined, as if the parameter were missing.
 * `Given` is what may be passed to the screen, `Read` what the screen gets.
 */
export type ParamReader<Read, Given = Read> = {
  (value: unknown): Read | undefined;
  /** For the types alone. */
  readonly given?: Given;
  readonly isNeeded?: boolean;
  readonly isHidden?: boolean;
  readonly isKept?: boolean;
  /** The readers of a record's fields, and of a list's items. */
  readonly fields?: ParamReaders;
  readonly item?: AnyReader;
};

const mark = <Reader extends ParamReader<unknown, unknown>, Marks>(reader: Reader, marks: Marks) =>
  Object.assign((value: unknown) => reader(value), reader, marks) as Reader & Marks;

/** The screen does not open without it, and so can count on it. */
export const needed = <Read, Given>(reader: ParamReader<Read, Given>) =>
  mark(reader, { isNeeded: true } as const);

/**
 * For private values, such as a card's number: no address shows them and no link brings them. The screen
 * then does without, or asks the platform.
 */
export const hidden = <Read, Given>(reader: ParamReader<Read, Given>) =>
  mark(reader, { isHidden: true } as const);

/**
 * Stays in the browser's address though it looks private: the link that brought it showed it anyway, and
 * the page needs it after a reload.
 */
export const kept = <Read, Given>(reader: ParamReader<Read, Given>) =>
  mark(reader, { isKept: true } as const);

/** A text; a blank one counts as missing. */
export const text: ParamReader<string, string | number> = (value) => {
  const one = lastOf(value);
  return typeof one === 'string' || typeof one === 'number' ? String(one) || undefined : undefined;
};

export const number: ParamReader<number, string | number> = (value) => {
  const given = text(value) ?? '';
  return /^-?\d+(\.\d+)?$/.test(given) ? Number(given) : undefined;
};

/** The number that a record has on the server. */
export const id: ParamReader<number, string | number> = (value) => {
  const given = number(value);
  return Number.isSafeInteger(given) && Number(given) > 0 ? given : undefined;
};

export const mobile: ParamReader<string> = hidden((value) => {
  const given = text(value);
  return given && MOBILE_NUMBER_REG.test(given) ? given : undefined;
});

export const flag: ParamReader<boolean, boolean | string | number> = (value) => {
  const given = String(lastOf(value));
  if (given === 'true' || given === '1') return true;
  return given === 'false' || given === '0' ? false : undefined;
};

/** One of these values and no other: `oneOf('create', 'edit')`. */
export const oneOf =
  <const Value extends string | number>(...values: Value[]): ParamReader<Value> =>
  (value) =>
    values.find((known) => String(known) === String(lastOf(value)));

/** A list. A link repeats the key for each value, or has the list as JSON text. */
export function list<Read, Given>(item: ParamReader<Read, Given>) {
  const read: ParamReader<Read[], readonly Given[] | JsonText<readonly Given[]>> = (value) => {
    const items = itemsOf(value);
    const found = items.map(item).filter((one) => one !== undefined);
    return found.length || !items.length ? found : undefined;
  };
  return mark(read, { item });
}

function itemsOf(value: unknown): unknown[] {
  const given = parse(value);
  return [Array.isArray(given) ? given : value].flat();
}

/** A record with a reader for each field, such as those in `param`. Links have it as JSON text. */
export function record<Fields extends ParamReaders>(fields: Fields) {
  const read: ParamReader<ParamsRead<Fields>, Given<Fields> | JsonText<Given<Fields>>> = (
    value,
  ) => {
    const given = parse(value);
    const found = isRecord(given) ? readParams(fields, given) : undefined;
    return found && isComplete(fields, found) ? found : undefined;
  };
  return mark(read, { fields });
}

/**
 * For a record that travels whole, as in `record({ … } satisfies FieldsOf<Address>)`: a field without
 * a reader would be lost on the way, and so doesn't compile.
 */
export type FieldsOf<Value> = { readonly [Name in keyof Value]-?: AnyReader };

/** A parameter without its hidden parts, however deep they are: what addresses may show and links may bring. */
function openPart({ isHidden, fields, item }: AnyReader, value: unknown): unknown {
  if (isHidden) return undefined;
  if (!fields && !item) return value;
  const given = parse(value);
  let open: unknown;
  if (fields && isRecord(given)) open = openParts(fields, given);
  else if (item && Array.isArray(given)) open = given.map((one) => openPart(item, one));
  else return item ? openPart(item, value) : value;
  return typeof value === 'string' ? JSON.stringify(open) : open;
}

/** The same for parameters by name. Those that nobody has declared stay as they are. */
export const openParts = (readers: ParamReaders, given: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(given).flatMap(([name, value]) => {
      const reader = Object.hasOwn(readers, name) ? readers[name] : undefined;
      const open = reader ? openPart(reader, value) : value;
      return open === undefined ? [] : [[name, open]];
    }),
  );

/** What only another screen can pass and no link can bring: a function, a record as it is. */
export const passed =
  <Value extends object>(): ParamReader<Value> =>
  (value) => {
    const isThing = typeof value === 'function' || (typeof value === 'object' && value !== null);
    const isFromLink = [value]
      .flat()
      .some((one) => typeof one === 'string' || written.has(one as object));
    return isThing && !isFromLink ? (value as Value) : undefined;
  };

// biome-ignore lint/suspicious/noExplicitAny: readers of all kinds
type AnyReader = ParamReader<any, any>;
export type ParamReaders = { readonly [name: string]: AnyReader };

type NeededOf<Readers> = {
  [Name in keyof Readers]: Readers[Name] extends { readonly isNeeded: true } ? Name : never;
}[keyof Readers];
type ReadBy<Reader> = Reader extends ParamReader<infer Read, infer _> ? Read : never;
type GivenTo<Reader> = Reader extends ParamReader<infer _, infer Given> ? Given : never;

export type ParamsRead<Readers> = {
  [Name in NeededOf<Readers>]: ReadBy<Readers[Name]>;
} & { [Name in Exclude<keyof Readers, NeededOf<Readers>>]?: ReadBy<Readers[Name]> };

export type ParamsGiven<Readers> = {
  [Name in NeededOf<Readers>]: GivenTo<Readers[Name]>;
} & { [Name in Exclude<keyof Readers, NeededOf<Readers>>]?: GivenTo<Readers[Name]> };

/** Servers write null for what they don't know. */
type Given<Readers> = { [Name in keyof Readers]?: GivenTo<Readers[Name]> | null };

export const readParams = <Readers extends ParamReaders>(readers: Readers, given: object = {}) =>
  Object.fromEntries(
    Object.entries(readers).flatMap(([name, read]) => {
      const value = Object.hasOwn(given, name)
        ? read((given as Record<string, unknown>)[name])
        : undefined;
      return value === undefined ? [] : [[name, value]];
    }),
  ) as ParamsRead<Readers>;

/** False when a parameter is missing that its screen can't do without. */
export const isComplete = (readers: ParamReaders, found: object) =>
  Object.entries(readers).every(([name, { isNeeded }]) => !isNeeded || Object.hasOwn(found, name));

/** JSON text that remembers what it was written from. */
export type JsonText<Value> = string & { readonly writtenFrom: Value };

/** Screens get records as JSON text in the route parameter `param`: links can carry it. */
export const writeParam = <const Value>(value: Value) =>
  JSON.stringify(value ?? {}) as JsonText<Value>;

/** Reads a stored or passed record; any other text gives an empty one. */
export function readParam<T extends object>(text: unknown): Partial<T> {
  const value = parse(text);
  return typeof value === 'object' && value !== null ? value : {};
}

/** A text may have been encoded once more on its way through a link. */
const parse = (value: unknown): unknown =>
  typeof value === 'string' ? (parseJson(value) ?? parseJson(decode(value))) : value;

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Where a link repeats a key, its last value counts. */
const lastOf = (value: unknown): unknown => (Array.isArray(value) ? value.at(-1) : value);

/** The records that were read from a text: links could have brought them. */
const written = new WeakSet<object>();

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text, (_, value) => {
      if (typeof value === 'object' && value !== null) written.add(value);
      return value;
    });
  } catch {
    return undefined;
  }
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}
