import { decodeId, readResourceId } from '@framework/storefront-api/ids';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** Tells a record's global id from its handle. The storefront finds records by either. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** The number in a product's global id. Any other text is returned unchanged. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');
