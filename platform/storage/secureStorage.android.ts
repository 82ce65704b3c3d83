import { requireNativeModule } from 'expo';
import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

/** The file in which the key store keeps all secrets. See `native/SecretsFile.kt`. */
type SecretsFile = { listNames(): Promise<string[]>; rewrite(): Promise<void> };

const getFile = () => requireNativeModule<SecretsFile>('SecretsFile');

/** Encodes a key, since the key store accepts only letters, digits, "-", "_" and ".". */
const toItemName = (key: string) => `item.${key.replace(/[^\w-]/g, (char) => `.${char.charCodeAt(0)}.`)}`;

const toKey = (itemName: string) =>
  itemName.slice('item.'.length).replace(/\.(\d+)\./g, (_text, code) => String.fromCharCode(Number(code)));

/** The secrets by their names in the file. Each is read once, since a phone may need half a second for it. */
const cache = new Map<string, Promise<string | null>>();

/** Changes run one after another, so that the last one stays. */
let lastChange: Promise<unknown> = Promise.resolve();

export function secureStorage(keychainService = 'default'): SecureStorage {
  const options = { keychainService };
  const prefix = `${keychainService}-`;

  const read = (name: string): Promise<string | null> => {
    const value = cache.get(prefix + name) ?? SecureStore.getItemAsync(name, options);
    cache.set(prefix + name, value);
    value.catch(() => cache.delete(prefix + name));
    return value;
  };
  /** Writes only changed values. `null` removes the item. */
  const write = async (name: string, value: string | null): Promise<void> => {
    if ((await read(name).catch(() => undefined)) === value) return;
    cache.set(prefix + name, Promise.resolve(value));
    try {
      if (value !== null) await SecureStore.setItemAsync(name, value, options);
      // A full phone can't replace the file, so a removed secret would return at the next start.
      else await SecureStore.deleteItemAsync(name, options).catch(() => getFile().rewrite());
    } catch (error) {
      cache.delete(prefix + name);
      throw error;
    }
  };
  const queueWrite = (key: string, value: string | null): Promise<void> => {
    const written = lastChange.then(() => write(toItemName(key), value));
    lastChange = written.catch(() => undefined);
    return written;
  };

  return {
    async keys() {
      const names = await getFile().listNames();
      return names
        .filter((name) => name.startsWith(`${prefix}item.`))
        .map((name) => toKey(name.slice(prefix.length)));
    },
    get: (key) => read(toItemName(key)),
    set: queueWrite,
    remove: (key) => queueWrite(key, null),
  };
}
