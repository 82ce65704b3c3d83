/** Returns a copy without `undefined` entries; null stays. */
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

/** Maps items by their key. Items without a key are ignored, and the last item of a key counts. */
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
