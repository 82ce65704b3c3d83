import { g } from '@/core/guards/g';

const isRecord = g.object();

/** A copy without entries that are `undefined`; null stays. */
export function cleanObject<T extends object>(record: T): T {
  const copy = { ...record };
  for (const [key, value] of Object.entries(copy)) {
    if (value === undefined) Reflect.deleteProperty(copy, key);
  }
  return copy;
}

export function omitKeys<T extends object, K extends keyof T>(record: T, keys: readonly K[]): Omit<T, K> {
  const copy = { ...record };
  for (const key of keys) Reflect.deleteProperty(copy, key);
  return copy;
}

export const hasOwn = <T extends object>(record: T, key: PropertyKey): key is keyof T =>
  Object.hasOwn(record, key);

/** Lists items by their key. Items without a key are left out, and the last one of a key counts. */
export function arrayToKeyRecord<T>(
  items: readonly T[] | null | undefined,
  getKey: (item: T) => string | null | undefined,
): Record<string, T> {
  const entries = (items ?? []).flatMap((item) => {
    const key = getKey(item);
    return key ? [[key, item] as const] : [];
  });
  return Object.fromEntries(entries);
}

/** Makes a record that says for each value of an enumeration whether it is selected. */
export function enumToObject<V extends string>(
  enumeration: Record<string, V>,
  selected?: readonly unknown[] | null,
): Record<V, boolean> {
  const entries = Object.values(enumeration).map((value) => [value, selected?.includes(value) ?? false]);
  return Object.fromEntries(entries);
}

/** The first key with exactly this value. */
export const getObjectKeyByValue = (value: unknown, record: object): string | undefined =>
  Object.entries(record).find(([, held]) => held === value)?.[0];

/** Compares records in depth; lists and other values must be identical. */
export function deepEqual(first: object, second: object): boolean {
  if (first === second) return true;
  const entries = Object.entries(first);
  if (entries.length !== Object.keys(second).length) return false;
  return entries.every(([key, value]) => {
    const other: unknown = Reflect.get(second, key);
    return isRecord(value) && isRecord(other) ? deepEqual(value, other) : value === other;
  });
}

export const selector = <T extends object, K extends keyof T>(record: T, key: K): T[K] => record[key];

/** Gives the start value of a `reduce` that fills a record, typed as the finished record. */
export const getStartTypedReduceObject = <T extends object>(record: Partial<T> = {}): Partial<T> => record;
