/** A stand-in for the key store, which refuses names with some characters and can't list its items. */
const items = new Map<string, string>();

/** The calls that the key store got. */
export const work: string[] = [];

type Options = { keychainService: string };

const toName = (key: string, { keychainService }: Options) => `${keychainService}-${key}`;

export const ExpoSecureStore = {
  async getValueWithKeyAsync(key: string, options: Options) {
    work.push(`read ${key}`);
    return items.get(toName(key, options)) ?? null;
  },
  async setValueWithKeyAsync(value: string, key: string, options: Options) {
    work.push(`write ${key}`);
    items.set(toName(key, options), value);
  },
  async deleteValueWithKeyAsync(key: string, options: Options) {
    work.push(`delete ${key}`);
    items.delete(toName(key, options));
  },
};
