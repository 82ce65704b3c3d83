import { isObject } from './isObject';

/** Converts an external value to the expected type. Returns undefined if that is impossible. */
export type Reader<T = unknown> = (value: unknown) => T | undefined;

export type Read<R> = R extends Reader<infer T> ? T : never;

type EntryReader<T> = (name: string, value: unknown) => T | undefined;

const LENGTH = /^\s*([+-]?(?:\d+\.?\d*|\.\d+))(?:px)?\s*$/i;

export function readNumber(value: unknown): number | undefined {
  if (typeof value === 'number') return value;
  const length = typeof value === 'string' && LENGTH.exec(value);
  return length ? Number(length[1]) : undefined;
}

export function readText(value: unknown): string | undefined {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

/** Reads a number, or a string such as "50%" or "auto". */
export const readSize = (value: unknown): number | string | undefined => readNumber(value) ?? readText(value);

/** Reads a number or a string, without converting a string such as "50" to a number. */
export const readNumberOrText = (value: unknown): number | string | undefined =>
  typeof value === 'number' ? value : readText(value);

export function readBoolean(value: unknown): boolean | undefined {
  if (value === 'true') return true;
  if (value === 'false') return false;
  return typeof value === 'boolean' ? value : undefined;
}

/** Reads a function, which only the app's own code can pass. */
export const readFunction: Reader<never> = (value) =>
  typeof value === 'function' ? (value as never) : undefined;

export const ignored: Reader<never> = () => undefined;

/** Accepts any value, for code that checks it itself. */
export const anything: Reader = (value) => value;

type SplitWords<T extends string, Result = never> = T extends `${infer Word} ${infer Rest}`
  ? SplitWords<Rest, Result | Word>
  : Result | T;

/** Reads one of the given strings, which are separated by spaces. */
export function oneOf<const T extends string>(words: T): Reader<SplitWords<T>> {
  const allowed = new Set<unknown>(words.split(/\s+/));
  return (value) => (allowed.has(value) ? (value as SplitWords<T>) : undefined);
}

export const firstOf =
  <R extends readonly Reader[]>(...readers: R): Reader<Read<R[number]>> =>
  (value) =>
    readers.reduce<unknown>((result, read) => result ?? read(value), undefined) as Read<R[number]>;

/** Reads a list. One invalid element makes the whole list undefined. */
export const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) => {
    const elements = Array.isArray(value) ? value.map(read) : [undefined];
    return elements.includes(undefined) ? undefined : (elements as T[]);
  };

/** Reads a list of strings. A single string counts as a list. */
export const readStrings: Reader<readonly string[]> = (value) =>
  Array.isArray(value) ? value.flatMap((each) => readText(each) ?? []) : listOf(readText)([value]);

/** Reads an object's entries. If `read` returns undefined, the entry is omitted. */
export function readEntries<T>(record: object, read: EntryReader<T>): Record<string, T> {
  const entries = Object.entries(record).map(([name, value]) => [name, read(name, value)] as const);
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as Record<string, T>;
}

export const recordOf =
  <T>(read: EntryReader<T>): Reader<Record<string, T>> =>
  (value) =>
    isObject(value) ? readEntries(value, read) : undefined;

/** Memoizes a reader by object, so that the result keeps its identity across renders. */
export function memoize<T>(read: (value: object) => T | undefined): Reader<T> {
  const cache = new WeakMap<object, T | undefined>();
  return (value) => {
    if (typeof value !== 'object' || value === null) return undefined;
    if (!cache.has(value)) cache.set(value, read(value));
    return cache.get(value);
  };
}

export type Fields = Readonly<Record<string, Reader>>;

/** The type of an object that is read by these fields. */
export type ReadFields<F extends Fields> = { readonly [K in keyof F]?: Read<F[K]> };

export type RecordReader<F extends Fields> = Reader<ReadFields<F>> & { readonly fields: F };

/** Reads the given fields of an object, each with its own reader, and omits all others. */
export function fieldsOf<F extends Fields>(fields: F): RecordReader<F> {
  const read = memoize((record) => {
    if (Array.isArray(record)) return undefined;
    const entries = Object.entries(fields).map(([name, each]) => [name, each(Reflect.get(record, name))]);
    return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as ReadFields<F>;
  });
  return Object.assign(read, { fields });
}

/** Reads a list, and omits invalid elements. */
export function eachOf<R extends Reader>(element: R): Reader<readonly Read<R>[]> & { element: R } {
  const read = memoize((list) =>
    Array.isArray(list) ? (list.map(element).filter((each) => each !== undefined) as Read<R>[]) : undefined,
  );
  return Object.assign(read, { element });
}
