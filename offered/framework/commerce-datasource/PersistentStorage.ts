import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/storage/secureStorage';
import type { SecureStorage } from '@platform/storage/secureStorage.types';
import * as deviceStorage from '@platform/storage/storage';
import type { SessionToken } from './records/sessionToken';

/** The values that a data source stores between app starts. */
export type PersistentStore = {
  getToken(): Promise<SessionToken | undefined>;
  setToken(token: SessionToken): Promise<void>;
  deleteToken(): Promise<void>;
  getCartId(): Promise<string | undefined>;
  setCartId(id: string): Promise<void>;
  deleteCartId(): Promise<void>;
};

type KeyValueStore = Pick<typeof deviceStorage, 'multiGet' | 'multiSet' | 'multiRemove'>;

/**
 * Runs reads and writes in the order of their calls, so that a read returns the last value even if its write was not
 * awaited. All instances share one queue, because a data source may be replaced while the old one is still writing.
 */
const runInOrder = <T>(access: () => Promise<T>): Promise<T> => runExclusive('commerce-datasource', access);

/** Stores a store's cart id on the device, and the customer's token in the secure storage. */
export class PersistentStorage implements PersistentStore {
  private readonly cartKey: string;

  constructor(
    private readonly domain: string,
    private readonly storage: KeyValueStore = deviceStorage,
    private readonly secrets: SecureStorage = secureStorage('storefront'),
  ) {
    this.cartKey = `storefrontCartId/${domain}`;
  }

  async getToken(): Promise<SessionToken | undefined> {
    return readToken(await runInOrder(() => this.secrets.get(this.domain)));
  }

  setToken(token: SessionToken): Promise<void> {
    return runInOrder(() => this.secrets.set(this.domain, JSON.stringify(token)));
  }

  deleteToken(): Promise<void> {
    return runInOrder(() => this.secrets.remove(this.domain));
  }

  async getCartId(): Promise<string | undefined> {
    const [entry] = await runInOrder(() => this.storage.multiGet([this.cartKey]));
    return entry?.[1] ?? undefined;
  }

  setCartId(id: string): Promise<void> {
    return runInOrder(() => this.storage.multiSet([[this.cartKey, id]]));
  }

  deleteCartId(): Promise<void> {
    return runInOrder(() => this.storage.multiRemove([this.cartKey]));
  }
}

/** Treats an unreadable entry as no token, so that the customer signs in again. */
function readToken(text: string | null): SessionToken | undefined {
  if (!text) return undefined;
  try {
    const { token, expiresAt } = JSON.parse(text);
    const expiry = new Date(expiresAt);
    return typeof token === 'string' && !Number.isNaN(expiry.getTime())
      ? { token, expiresAt: expiry }
      : undefined;
  } catch {
    return undefined;
  }
}
