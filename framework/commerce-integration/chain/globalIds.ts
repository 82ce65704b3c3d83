import { decodeId, readResourceId } from '@framework/storefront-api/ids';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** The storefront finds a record by its global id or by its handle. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** The bare number of a product's global id; any other text as it is. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');
