import type { NetworkConfig } from '@framework/storefront-api/http';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';

export type DataSourceConfig = NetworkConfig & {
  /** The domain of the store's storefront API. */
  domain: string;
  /** The country for prices and the language for text. They default to those of the store. */
  country?: string;
  language?: string;
  /** The optional access scopes of the storefront token, as a list or comma-separated text. */
  extraAccessScopes?: readonly string[] | string;
  /** Optional parts of listed products and orders, loaded only if they are included here. */
  productIndexExpansion?: readonly string[] | string;
  productsExpansion?: readonly string[] | string;
  orderListExpansion?: readonly string[] | string;
  metafieldsIdentifiers?: readonly HasMetafieldsIdentifier[];
};
