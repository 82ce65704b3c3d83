/** Returns a record that shows for each value of an enumeration whether it is selected. */
export function enumToObject<V extends string>(
  enumeration: Record<string, V>,
  selected?: readonly unknown[] | null,
): Record<V, boolean> {
  const entries = Object.values(enumeration).map((value) => [value, selected?.includes(value) ?? false]);
  return Object.fromEntries(entries);
}

/** Returns the first key with exactly this value. */
export const getObjectKeyByValue = (value: unknown, record: object): string | undefined =>
  Object.entries(record).find(([, candidate]) => candidate === value)?.[0];

export const selector = <T extends object, K extends keyof T>(record: T, key: K): T[K] => record[key];

/** Returns the initial value of a `reduce` that fills a record, typed as the finished record. */
export const getStartTypedReduceObject = <T extends object>(record: Partial<T> = {}): Partial<T> => record;

export const reverseArray = <T>(list: readonly T[] | null | undefined): T[] | undefined =>
  list ? [...list].reverse() : undefined;
