type Callback<T> = (errors: null, result?: T) => void;

/** A stand-in for the device's key-value store. */
const values = new Map<string, string>();

/** Keys and values that are no texts. Each would close the app. */
export const refusedByStore: unknown[] = [];

const check = (texts: readonly unknown[]) =>
  refusedByStore.push(...texts.filter((text) => typeof text !== 'string'));

export const RNCAsyncStorage = {
  getAllKeys: (done: Callback<string[]>) => done(null, [...values.keys()]),
  multiGet(keys: string[], done: Callback<(string | null)[][]>) {
    check(keys);
    done(
      null,
      keys.map((key) => [key, values.get(key) ?? null]),
    );
  },
  multiSet(entries: [string, string][], done: Callback<never>) {
    check(entries.flat());
    for (const [key, value] of entries) values.set(key, value);
    done(null);
  },
  multiRemove(keys: string[], done: Callback<never>) {
    for (const key of keys) values.delete(key);
    done(null);
  },
};
