type Callback<T> = (errors: { message: string } | null, result?: T) => void;

/** A fake of the device's key-value store. */
const values = new Map<string, string>();

/** While the phone is full, the store can neither write nor remove. */
export const phone = { isFull: false };

function change(done: Callback<never>, make: () => void): void {
  if (!phone.isFull) make();
  done(phone.isFull ? { message: 'database or disk is full (code 13 SQLITE_FULL)' } : null);
}

/** Keys and values that are not strings. Each would close the app. */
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
    change(done, () => {
      for (const [key, value] of entries) values.set(key, value);
    });
  },
  multiRemove(keys: string[], done: Callback<never>) {
    change(done, () => {
      for (const key of keys) values.delete(key);
    });
  },
};
