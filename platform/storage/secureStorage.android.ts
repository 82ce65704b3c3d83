import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

const DEFAULT_SERVICE = 'default';
const INDEX = 'index';

/** Encodes a key, since the key store accepts only letters, digits, "-", "_" and ".". */
const toItemName = (key: string) => `item.${key.replace(/[^\w-]/g, (char) => `.${char.charCodeAt(0)}.`)}`;

/** The items of one service. Each is read once, since a phone may need half a second for it. */
function openItems(keychainService: string) {
  const options = { keychainService };
  const known = new Map<string, Promise<string | null>>();

  const read = (name: string): Promise<string | null> => {
    const value = known.get(name) ?? SecureStore.getItemAsync(name, options);
    known.set(name, value);
    value.catch(() => known.delete(name));
    return value;
  };
  /** Writes only what has changed. Without a value, the item is removed. */
  const write = async (name: string, value: string | null): Promise<void> => {
    if ((await read(name).catch(() => undefined)) === value) return;
    known.delete(name);
    if (value === null) await SecureStore.deleteItemAsync(name, options);
    else await SecureStore.setItemAsync(name, value, options);
    known.set(name, Promise.resolve(value));
  };
  return { read, write };
}

const services = new Map<string, ReturnType<typeof openItems>>();

// Changes are made one after another, since the key store can't list its items and each service has a list of its own.
let lastChange: Promise<unknown> = Promise.resolve();

function inTurn(change: () => Promise<void>): Promise<void> {
  const changed = lastChange.then(change);
  lastChange = changed.catch(() => undefined);
  return changed;
}

export function secureStorage(service = DEFAULT_SERVICE): SecureStorage {
  const items = services.get(service) ?? openItems(service);
  services.set(service, items);

  const keys = async (): Promise<string[]> => (await items.read(INDEX))?.split('\n') ?? [];

  return {
    keys,
    get: (key) => items.read(toItemName(key)),
    set: (key, value) =>
      inTurn(async () => {
        const former = await items.read(toItemName(key)).catch(() => null);
        const listed = former === null ? await keys() : [key];
        // A new key is listed first: an unlisted secret could not be found and removed.
        if (!listed.includes(key)) await items.write(INDEX, [...listed, key].join('\n'));
        await items.write(toItemName(key), value);
      }),
    remove: (key) =>
      inTurn(async () => {
        await items.write(toItemName(key), null);
        const left = (await keys()).filter((other) => other !== key);
        await items.write(INDEX, left.join('\n') || null);
      }),
  };
}
