type Callback<T> = (errors: { message: string } | null, result?: T) => void;

/** A fake of the device's key-value store. */
const values = new Map<string, string>();

/** While the phone is full, the store can neither write nor remove. */
export const phoneStorage = { isFull: false };

function change(callback: Callback<never>, applyChange: () => void): void {
  if (!phoneStorage.isFull) applyChange();
  callback(phoneStorage.isFull ? { message: 'database or disk is full (code 13 SQLITE_FULL)' } : null);
}

/** Keys and values that are not strings. Each would crash the app. */
export const invalidStoreValues: unknown[] = [];

const recordInvalid = (values: readonly unknown[]) =>
  invalidStoreValues.push(...values.filter((value) => typeof value !== 'string'));

export const RNCAsyncStorage = {
  getAllKeys: (callback: Callback<string[]>) => callback(null, [...values.keys()]),
  multiGet(keys: string[], callback: Callback<(string | null)[][]>) {
    recordInvalid(keys);
    callback(
      null,
      keys.map((key) => [key, values.get(key) ?? null]),
    );
  },
  multiSet(entries: [string, string][], callback: Callback<never>) {
    recordInvalid(entries.flat());
    change(callback, () => {
      for (const [key, value] of entries) values.set(key, value);
    });
  },
  multiRemove(keys: string[], callback: Callback<never>) {
    change(callback, () => {
      for (const key of keys) values.delete(key);
    });
  },
};
