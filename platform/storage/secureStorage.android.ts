import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

const DEFAULT_SERVICE = 'default';
const INDEX = 'index';

/** Encodes a key, since the key store accepts only letters, digits, "-", "_" and ".". */
const toItemName = (key: string) => `item.${key.replace(/[^\w-]/g, (char) => `.${char.charCodeAt(0)}.`)}`;

// The key store can't list its items, so each service has a list of its own. Changes of the lists are made one after
// another.
let lastChange: Promise<unknown> = Promise.resolve();

export function secureStorage(service = DEFAULT_SERVICE): SecureStorage {
  const options = { keychainService: service };

  const keys = async (): Promise<string[]> => {
    const text = await SecureStore.getItemAsync(INDEX, options);
    return text ? text.split('\n') : [];
  };
  const changeIndex = (change: (keys: string[]) => string[]): Promise<void> => {
    const changed = lastChange.then(async () => {
      const next = change(await keys());
      if (next.length > 0) await SecureStore.setItemAsync(INDEX, next.join('\n'), options);
      else await SecureStore.deleteItemAsync(INDEX, options);
    });
    lastChange = changed.catch(() => undefined);
    return changed;
  };

  return {
    keys,
    get: (key) => SecureStore.getItemAsync(toItemName(key), options),
    async set(key, value) {
      // The key is listed first: an unlisted secret could not be found and removed.
      await changeIndex((all) => (all.includes(key) ? all : [...all, key]));
      await SecureStore.setItemAsync(toItemName(key), value, options);
    },
    async remove(key) {
      await SecureStore.deleteItemAsync(toItemName(key), options);
      await changeIndex((all) => all.filter((other) => other !== key));
    },
  };
}
