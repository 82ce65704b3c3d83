import type { NetworkConfig } from '@framework/storefront-api/http';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import type { Middleware } from './Middleware';
import type { PersistentStore } from './PersistentStorage';

export type DataSourceConfig = NetworkConfig & {
  /** The store's storefront address, to which every document goes. */
  domain: string;
  /** Whose prices and whose language; without them, the store's own. */
  country?: string;
  language?: string;
  /** What the token may read besides the open catalogue. Texts may hold several words, with commas between them. */
  extraAccessScopes?: readonly string[] | string;
  /** Optional parts of listed products and of listed orders. */
  productIndexExpansion?: readonly string[] | string;
  productsExpansion?: readonly string[] | string;
  orderListExpansion?: readonly string[] | string;
  metafieldsIdentifiers?: readonly HasMetafieldsIdentifier[];
  middleware?: Middleware;
  persistentStorage?: PersistentStore;
  /** How long before its end a customer's token is renewed, in milliseconds. */
  tokenRefreshWindow?: number;
  /** Card payments are for trial only. */
  testPayment?: boolean;
  /** The wait between two looks for the order of a paid checkout, in milliseconds. */
  retryTimeout?: number;
};
