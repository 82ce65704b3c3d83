/** The items of the fake key store, as the app's process has them in memory. */
let storedItems = new Map<string, string>();

/** The file in which the phone stores the items. While the phone is full, it can't be written. */
let file = new Map<string, string>();
let isFull = false;

export const fillPhone = (): void => {
  isFull = true;
};

function save(): void {
  if (!isFull) file = new Map(storedItems);
}

/** Restarts the app's process, which then has only what is in the file. */
export const restartProcess = (): void => {
  storedItems = new Map(file);
};

/** A fake of the app's own native module for the key store's file. */
export const SecretsFile = {
  listNames: async () => [...storedItems.keys()],
  /** Frees space on the phone. */
  async rewrite() {
    isFull = false;
    save();
  },
};

/** The calls to the key store. */
export const keyStoreCalls: string[] = [];

type Options = { keychainService: string };

const toName = (key: string, { keychainService }: Options) => `${keychainService}-${key}`;

export const ExpoSecureStore = {
  async getValueWithKeyAsync(key: string, options: Options) {
    keyStoreCalls.push(`read ${key}`);
    return storedItems.get(toName(key, options)) ?? null;
  },
  async setValueWithKeyAsync(value: string, key: string, options: Options) {
    keyStoreCalls.push(`write ${key}`);
    storedItems.set(toName(key, options), value);
    save();
  },
  async deleteValueWithKeyAsync(key: string, options: Options) {
    keyStoreCalls.push(`delete ${key}`);
    storedItems.delete(toName(key, options));
    save();
    if (isFull) throw new Error('Could not delete the item from SecureStore');
  },
};
