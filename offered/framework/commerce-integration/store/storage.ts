import { secureStorage } from '@platform/storage/secureStorage';
import { multiGet, multiRemove, multiSet } from '@platform/storage/storage';

export const CART_ID_KEY = 'cartId';
export const CUSTOMER_ACCESS_TOKEN_KEY = 'customerAccessToken';

type Key = typeof CART_ID_KEY | typeof CUSTOMER_ACCESS_TOKEN_KEY;

type KeyValueStorage<K extends string = string> = {
  get(key: K): Promise<string | null>;
  set(key: K, value: string): Promise<void>;
  remove(key: K): Promise<void>;
};

export type IntegrationStorage = KeyValueStorage<Key>;

const deviceStorage: KeyValueStorage = {
  get: async (key) => (await multiGet([key]))[0]?.[1] ?? null,
  set: (key, value) => multiSet([[key, value]]),
  remove: (key) => multiRemove([key]),
};

/** Creates the persistent storage of one shop. The customer's token is stored securely. */
export function createStorage(shop: string): IntegrationStorage {
  const secrets: KeyValueStorage = secureStorage('Storefront-Integration');
  const storageFor = (key: Key) => (key === CUSTOMER_ACCESS_TOKEN_KEY ? secrets : deviceStorage);
  const toStorageKey = (key: Key) => `integration/${shop}/${key}`;
  return {
    get: (key) => storageFor(key).get(toStorageKey(key)),
    set: (key, value) => storageFor(key).set(toStorageKey(key), value),
    remove: (key) => storageFor(key).remove(toStorageKey(key)),
  };
}
