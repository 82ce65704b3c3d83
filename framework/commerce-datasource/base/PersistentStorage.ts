import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/secureStorage';
import type { SecureStorage } from '@platform/secureStorage.types';
import * as deviceStorage from '@platform/storage';
import type { SessionToken } from '../records/sessionToken';

/** What a data source keeps across runs. */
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
 * Each access waits for those before it: a read finds what was written last, though nobody waited for the write. All
 * stores share one line, since a data source may be replaced while the old one still writes.
 */
const inOrder = <T>(access: () => Promise<T>): Promise<T> => runExclusive('commerce-datasource', access);

/** Keeps one store's cart id on the device, and the customer's token among the secrets. */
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
    return readToken(await inOrder(() => this.secrets.get(this.domain)));
  }

  setToken(token: SessionToken): Promise<void> {
    return inOrder(() => this.secrets.set(this.domain, JSON.stringify(token)));
  }

  deleteToken(): Promise<void> {
    return inOrder(() => this.secrets.remove(this.domain));
  }

  async getCartId(): Promise<string | undefined> {
    const [entry] = await inOrder(() => this.storage.multiGet([this.cartKey]));
    return entry?.[1] ?? undefined;
  }

  setCartId(id: string): Promise<void> {
    return inOrder(() => this.storage.multiSet([[this.cartKey, id]]));
  }

  deleteCartId(): Promise<void> {
    return inOrder(() => this.storage.multiRemove([this.cartKey]));
  }
}

/** An entry that cannot be read counts as none: the customer signs in again. */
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
