import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

const DEFAULT_SERVICE = 'default';
const INDEX = 'index';

/** The key store takes letters, digits, "-", "_" and "." only. */
const toItemName = (key: string) => `item.${key.replace(/[^\w-]/g, (char) => `.${char.charCodeAt(0)}.`)}`;

// The key store cannot list its items, so each service keeps a list of its own; changes to it wait in line.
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
      // Listed first: a secret that is not could not be found and taken away.
      await changeIndex((all) => (all.includes(key) ? all : [...all, key]));
      await SecureStore.setItemAsync(toItemName(key), value, options);
    },
    async remove(key) {
      await SecureStore.deleteItemAsync(toItemName(key), options);
      await changeIndex((all) => all.filter((other) => other !== key));
    },
  };
}
