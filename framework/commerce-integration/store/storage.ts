import { secureStorage } from '@platform/storage/secureStorage';
import { multiGet, multiRemove, multiSet } from '@platform/storage/storage';

export const CART_ID_KEY = 'cartId';
export const CUSTOMER_ACCESS_TOKEN_KEY = 'customerAccessToken';

type Key = typeof CART_ID_KEY | typeof CUSTOMER_ACCESS_TOKEN_KEY;

type Items<K extends string = string> = {
  get(key: K): Promise<string | null>;
  set(key: K, value: string): Promise<void>;
  remove(key: K): Promise<void>;
};

export type IntegrationStorage = Items<Key>;

const deviceStorage: Items = {
  get: async (key) => (await multiGet([key]))[0]?.[1] ?? null,
  set: (key, value) => multiSet([[key, value]]),
  remove: (key) => multiRemove([key]),
};

/** Keeps one shop's data between starts of the app. The customer's token goes to the secure storage. */
export function createStorage(shop: string): IntegrationStorage {
  const secrets: Items = secureStorage('Storefront-Integration');
  const placeOf = (key: Key) => (key === CUSTOMER_ACCESS_TOKEN_KEY ? secrets : deviceStorage);
  const nameOf = (key: Key) => `integration/${shop}/${key}`;
  return {
    get: (key) => placeOf(key).get(nameOf(key)),
    set: (key, value) => placeOf(key).set(nameOf(key), value),
    remove: (key) => placeOf(key).remove(nameOf(key)),
  };
}
