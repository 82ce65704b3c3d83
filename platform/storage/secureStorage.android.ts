import { requireNativeModule } from 'expo';
import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

const DEFAULT_SERVICE = 'default';
const INDEX = 'index';

/** Encodes a key, since the key store accepts only letters, digits, "-", "_" and ".". */
const toItemName = (key: string) => `item.${key.replace(/[^\w-]/g, (char) => `.${char.charCodeAt(0)}.`)}`;

/** The items of one service. Each is read once, since a phone may need half a second for it. */
function openItems(keychainService: string) {
  const options = { keychainService };
  const cache = new Map<string, Promise<string | null>>();

  const read = (name: string): Promise<string | null> => {
    const value = cache.get(name) ?? SecureStore.getItemAsync(name, options);
    cache.set(name, value);
    value.catch(() => cache.delete(name));
    return value;
  };
  /** Writes only changed values. `null` removes the item. */
  const write = async (name: string, value: string | null): Promise<void> => {
    if ((await read(name).catch(() => undefined)) === value) return;
    cache.set(name, Promise.resolve(value));
    try {
      if (value === null) await SecureStore.deleteItemAsync(name, options).catch(recreateSecretsFile);
      else await SecureStore.setItemAsync(name, value, options);
    } catch (error) {
      cache.delete(name);
      throw error;
    }
  };
  const listKeys = async (): Promise<string[]> => (await read(INDEX))?.split('\n') ?? [];
  /** Reads all items, and returns the function that writes them again. */
  const createBackup = async (): Promise<() => Promise<void>> => {
    const names = [INDEX, ...(await listKeys()).map(toItemName)];
    const values = await Promise.all(names.map((name) => read(name).catch(() => null)));
    return async () => {
      for (const [index, name] of names.entries()) {
        const value = values[index];
        if (value) await SecureStore.setItemAsync(name, value, options);
      }
    };
  };
  return { createBackup, listKeys, read, write };
}

const services = new Map<string, ReturnType<typeof openItems>>();

/**
 * Deletes the file with all secrets, and writes the remaining ones again. A full phone can't replace the file, so a
 * removed secret would return at the next start; deleting needs no space.
 */
async function recreateSecretsFile(): Promise<void> {
  const backups = await Promise.all([...services.values()].map(({ createBackup }) => createBackup()));
  await requireNativeModule<{ delete(): Promise<void> }>('SecretsFile').delete();
  for (const restore of backups) await restore();
}

// Changes run one after another, since the key store can't list its items and each service has its own list.
let lastChange: Promise<unknown> = Promise.resolve();

function queueWrite(change: () => Promise<void>): Promise<void> {
  const changed = lastChange.then(change);
  lastChange = changed.catch(() => undefined);
  return changed;
}

export function secureStorage(service = DEFAULT_SERVICE): SecureStorage {
  const items = services.get(service) ?? openItems(service);
  services.set(service, items);

  return {
    keys: items.listKeys,
    get: (key) => items.read(toItemName(key)),
    set: (key, value) =>
      queueWrite(async () => {
        const previous = await items.read(toItemName(key)).catch(() => null);
        const keys = previous === null ? await items.listKeys() : [key];
        // A new key is listed first, since an unlisted secret could never be removed.
        if (!keys.includes(key)) await items.write(INDEX, [...keys, key].join('\n'));
        await items.write(toItemName(key), value);
      }),
    remove: (key) =>
      queueWrite(async () => {
        await items.write(toItemName(key), null);
        const remainingKeys = (await items.listKeys()).filter((other) => other !== key);
        await items.write(INDEX, remainingKeys.join('\n') || null);
      }),
  };
}
