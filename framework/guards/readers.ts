import { isObject } from './isObject';

/** Converts a value from outside the app to the wanted type. Returns undefined when that is impossible. */
export type Reader = (value: unknown) => unknown;

type EntryReader = (name: string, value: unknown) => unknown;

const LENGTH = /^\s*([+-]?(?:\d+\.?\d*|\.\d+))(?:px)?\s*$/i;

export function number(value: unknown): number | undefined {
  if (typeof value === 'number') return value;
  const length = typeof value === 'string' && LENGTH.exec(value);
  return length ? Number(length[1]) : undefined;
}

export function text(value: unknown): string | undefined {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

/** Reads a number, or a text such as "50%" or "auto". */
export const size = (value: unknown): number | string | undefined => number(value) ?? text(value);

export function boolean(value: unknown): boolean | undefined {
  if (value === 'true') return true;
  if (value === 'false') return false;
  return typeof value === 'boolean' ? value : undefined;
}

/** Reads a function, which only the app's own code can pass. */
export const code: Reader = (value) => (typeof value === 'function' ? value : undefined);

export const nothing: Reader = () => undefined;

/** Reads one of the given words, which are separated by spaces. */
export function oneOf(words: string): Reader {
  const known = new Set<unknown>(words.split(/\s+/));
  return (value) => (known.has(value) ? value : undefined);
}

export const firstOf =
  (...readers: readonly Reader[]): Reader =>
  (value) =>
    readers.reduce<unknown>((found, read) => found ?? read(value), undefined);

/** Reads a list. One wrong element makes the whole list undefined. */
export const listOf =
  (read: Reader): Reader =>
  (value) => {
    const elements = Array.isArray(value) ? value.map(read) : [undefined];
    return elements.includes(undefined) ? undefined : elements;
  };

/** Reads a record's entries, and leaves out those that come back undefined. */
export function readEntries(record: object, read: EntryReader): Record<string, unknown> {
  const entries = Object.entries(record).map(([name, value]) => [name, read(name, value)] as const);
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}

export const recordOf =
  (read: EntryReader): Reader =>
  (value) =>
    isObject(value) ? readEntries(value, read) : undefined;
