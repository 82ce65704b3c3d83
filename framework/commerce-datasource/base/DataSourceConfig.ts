import type { NetworkConfig } from '@framework/storefront-api/http';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import type { Middleware } from './Middleware';
import type { PersistentStore } from './PersistentStorage';

export type DataSourceConfig = NetworkConfig & {
  /** The address of the store's storefront API. */
  domain: string;
  /** The country for prices and the language for texts. Without them the store's own are used. */
  country?: string;
  language?: string;
  /** The optional access scopes of the storefront token: a list, or one text with commas. */
  extraAccessScopes?: readonly string[] | string;
  /** Optional parts of listed products and orders that are read only when they are named here. */
  productIndexExpansion?: readonly string[] | string;
  productsExpansion?: readonly string[] | string;
  orderListExpansion?: readonly string[] | string;
  metafieldsIdentifiers?: readonly HasMetafieldsIdentifier[];
  middleware?: Middleware;
  persistentStorage?: PersistentStore;
  /** A customer's token is renewed this many milliseconds before it expires. */
  tokenRefreshWindow?: number;
  /** Marks card payments as tests, which charge nothing. */
  testPayment?: boolean;
  /** The wait between two requests for the order of a paid checkout, in milliseconds. */
  retryTimeout?: number;
};
